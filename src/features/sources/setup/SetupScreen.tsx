/*
 * Lists the kinds of data by section and marks each one as found, not set up or unknown. The time
 * range is fixed when the screen mounts; the delayed fetches request the data, and their results
 * come back through the stores, from which `buildSetupState` derives `findings`. Each row gets its
 * finding, an optional graph and two actions: pressing the row navigates, and pressing the
 * question mark sets the topic of the single `HelpPanel` that all rows share.
 */
import { useEffect, useState } from 'react';
import { Text, View } from 'react-native';
import { MoodActionCreators } from '@/core/mood/MoodActionCreators';
import { SongActionCreators } from '@/core/music/SongActionCreators';
import { PlacesActionCreators } from '@/core/places/PlacesActionCreators';
import { SleepActionCreators } from '@/core/sleep/SleepActionCreators';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { TextUtils } from '@/core/text/TextUtils';
import { now } from '@/core/time';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { analytics } from '@/platform/analytics';
import { isIos } from '@/platform/os';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useStableStores } from '@/shared/hooks/useStableStores';
import type { ScreenProps } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { centred, circle, defineSheet, GUTTER, iconStyle, ifSmall, textStyle, useSheet } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { BackButton, Page, Screen, Touchable } from '@/shared/ui';
import { AuthWebView, trendAddress } from '@/shared/webview';
import { HelpPanel } from './HelpPanel';
import type { HelpTopic } from './helpContents';
import { type DataKindRow, SECTIONS } from './kinds';
import { buildSetupState, SETUP_STORES, type TimeRange } from './setupState';

const DAYS = 7;

/** Shows which kinds of data have reached the account in the last week, and how to add the others. */
export default function SetupScreen({ navigation, from }: ScreenProps<'Setup'>) {
  const styles = sheet(false);
  // The initializer runs once, so the range keeps its identity between renders and can serve as a
  // dependency of the store state below. It starts at midnight seven days back: opened on the 15th
  // at 10:00, it runs from the 8th at 00:00 to the 15th at 10:00 and so touches eight calendar
  // days.
  const [week] = useState<TimeRange>(() => ({ start: now().subtract(DAYS, 'days').startOf('day'), end: now() }));
  const { userId, username, findings, offline } = useStableStores(SETUP_STORES, () => buildSetupState(week), [week]);
  const [help, setHelp] = useState<HelpTopic>();

  // The empty dependency list logs one visit per mount, however often the stores change.
  useEffect(() => analytics.logEvent('Setup_Screen'), []);
  const [first, last] = [week.start.dayKey(), week.end.dayKey()];
  // No result is used here, since the screen reads the stores. The requests need a user id, so
  // `when` holds them back until there is one. Songs are requested by number and DNA without
  // dates; the others get the first and last day of the range.
  useDelayedFetches(
    [
      [0, () => TarrowActionCreators.fetchTarrowDateRangeData(userId, first, last, true)],
      [0, () => PlacesActionCreators.fetchSmartVisitsByDays(userId, username, first, last)],
      [0, () => SleepActionCreators.fetchSmartSleepForDays(userId, username, first, last)],
      [0, () => SongActionCreators.fetchLatestSongsForUser(userId, 50)],
      [0, () => UserActionCreators.fetchDna(userId)],
      [0, () => MoodActionCreators.fetchMoodsForDays(userId, first, last)],
    ],
    { when: Boolean(userId), key: userId },
  );

  // The `analytics` field is renamed because it would otherwise hide the imported `analytics`
  // module.
  function handleItemPress({ key, analytics: place }: DataKindRow) {
    const empty = !findings[key];
    // A row with a place in the analytics goes there whether or not data were found. Only rows
    // without one, and other than `dna`, choose between the `setup` and `trends` pages by `empty`.
    if (place) {
      const { section, subsection } = place;
      // The spread leaves `subsection` out of the parameters when there is none, instead of
      // passing it as undefined.
      navigation.navigate('Analytics', { section, userId, ...(subsection && { subsection }) });
    } else if (key === 'dna') navigation.navigate('DNA', { from });
    else navigation.navigate('Info', { page: empty ? 'setup' : 'trends', item: key, from, empty });
  }

  // Gives undefined for a row without a trend, which `DataRow` takes as having no graph.
  const graphOf = (type?: string) =>
    type && trendAddress({ username, days: DAYS, start: week.start, query: { type, unlabeled: 'true' } });

  // The headers double as keys, and a section without a header gets an empty one, so at most one
  // section can go without.
  return (
    <Screen>
      <Page padded contentContainerStyle={styles.page}>
        <View style={styles.header}>
          <Picture name="sync/settings.png" accessibilityLabel="Setup" style={styles.gear} />
          <BackButton style={styles.back} />
        </View>
        {SECTIONS.map(({ header = '', rows }) => (
          <View key={header}>
            {header ? <Text style={styles.sectionHeader}>{header}</Text> : null}
            {rows.map((row) => (
              <DataRow
                key={row.key}
                row={row}
                // With `false`, the row asks the user to set up this kind of data. While offline, there may be data that
                // were not fetched, so `false` becomes undefined.
                found={findings[row.key] || (offline ? undefined : findings[row.key])}
                graph={graphOf(row.trend)}
                onPress={() => handleItemPress(row)}
                onHelp={() => setHelp(row.help)}
              />
            ))}
          </View>
        ))}
      </Page>
      <HelpPanel topic={help} onClose={() => setHelp(undefined)} />
    </Screen>
  );
}

interface RowProps {
  row: DataKindRow;
  /**
   * A string means found, and is shown as the caption; `true` means found with nothing more to
   * say. `false` shows the SETUP badge, while undefined shows neither badge nor caption, because
   * nothing is known.
   */
  found: boolean | string | undefined;
  /**
   * Drawn only if `found` is truthy, so a row without data does not load a web view.
   */
  graph: string | undefined;
  onPress: () => void;
  onHelp: () => void;
}

function DataRow({ row: { key, help, smallIcon, smallTitle }, found, graph, onPress, onHelp }: RowProps) {
  const styles = useSheet(sheet);
  const title = TextUtils.getCategoryDisplayName(key);
  const caption = typeof found === 'string' ? found : undefined;
  // Completes the spoken label, so that the state is not conveyed by the badge alone: `false`
  // gives the title followed by "not set up", a string gives the title and the caption, and `true`
  // or undefined leaves just the title.
  const said = found === false ? 'not set up' : caption;
  // The help button is a sibling of the large touch target, not a child, so pressing it does not
  // also open the row. Its container is rendered even without help, which keeps the right edges of
  // all rows aligned. The button measures 22, and a `hitSlop` of 11 on each side brings the touch
  // area to 44.
  return (
    <View style={styles.row}>
      <Touchable label={said ? `${title}, ${said}` : title} onPress={onPress} style={styles.target}>
        <View style={[styles.tile, found ? styles.litTile : null]}>
          {key === 'weather' ? (
            <Text style={styles.glyph}>{TextUtils.weatherIcon({ icon: 'cloudy' })}</Text>
          ) : (
            <Picture name={TextUtils.getDataImage(key)} style={iconStyle(smallIcon ? 20 : 24)} />
          )}
        </View>
        <View style={styles.words}>
          <Text style={[styles.title, smallTitle && styles.smallTitle]}>{title}</Text>
          {caption ? (
            <Text numberOfLines={2} style={styles.caption}>
              {caption}
            </Text>
          ) : null}
        </View>
        {found && graph ? (
          <View style={styles.graph}>
            <AuthWebView url={graph} startInLoadingState automaticallyAdjustContentInsets={false} />
          </View>
        ) : null}
        {found === false && <Text style={styles.setup}>SETUP</Text>}
        {isIos && <Picture name="arrows/arrow_right.png" style={styles.arrow} />}
      </Touchable>
      <View style={styles.helpRoom}>
        {help && (
          <Touchable label={`Help with ${title}`} hitSlop={11} onPress={onHelp} style={styles.help}>
            <Text style={styles.helpMark}>?</Text>
          </Touchable>
        )}
      </View>
    </View>
  );
}

/**
 * `litTile` and `smallTitle` are applied after their base styles, so they need to name only what
 * changes. `words` takes the width that the graph, the badge and the arrow leave over, which is
 * why long captions are cut after two lines. `glyph` needs the weather font, as the weather icon
 * is drawn as text and not as a picture.
 */
const sheet = defineSheet(({ colors, text }) => ({
  page: { gap: 0 },
  header: { ...centred, height: ifSmall(52, 88) },
  gear: iconStyle(ifSmall(32, 64), colors.textSoft),
  back: { position: 'absolute', top: 4, left: 0 },
  sectionHeader: { ...text.overline, marginTop: 26, marginBottom: 4, letterSpacing: 2 },
  row: { flexDirection: 'row', alignItems: 'center', borderBottomWidth: 1, borderColor: colors.pressed },
  target: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: ifSmall(6, 10), minHeight: 64 },
  tile: { ...centred, ...circle(ifSmall(34, 40)), backgroundColor: colors.card },
  litTile: { backgroundColor: colors.panel },
  glyph: textStyle(fonts.weather, 18, '#fff', 26),
  words: { flex: 1 },
  title: { ...text.label, fontSize: ifSmall(13, 16), lineHeight: 20 },
  smallTitle: { fontSize: ifSmall(10.5, 12.5), lineHeight: 16 },
  caption: { ...text.caption, fontSize: ifSmall(11, 12), lineHeight: 15, color: colors.textMuted },
  graph: { width: '38%', height: 48 },
  setup: {
    ...text.overline,
    paddingHorizontal: 11,
    paddingVertical: 5,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: colors.good,
    fontSize: 11,
    color: colors.good,
  },
  arrow: iconStyle(14, colors.textQuiet),
  helpRoom: { width: 14 + GUTTER, alignItems: 'flex-end' },
  help: { ...centred, ...circle(22), borderWidth: 1, borderColor: colors.hairline },
  helpMark: textStyle(fonts.medium, 13, colors.textMuted),
}));
