/*
 * Shows the menu for entering data as a page of coloured bands, with recent values under some of
 * the buttons. The buttons come from the lists in menu.ts, and pressing one hands its `open`
 * function the shared `opener`. Values take another path: a fetch fills the stores, useStores runs
 * `latestValues` on them, and Buttons looks up each text by the key of its item. The page is
 * therefore usable before any data has arrived.
 */
import { useState } from 'react';
import { Text, View } from 'react-native';
import { useStores } from '@/core/flux';
import { SongActionCreators } from '@/core/music/SongActionCreators';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { TextUtils } from '@/core/text/TextUtils';
import { now } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { analytics } from '@/platform/analytics';
import { isIos } from '@/platform/os';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { SlantView } from '@/shared/image';
import { type ScreenProps, useOnOpened } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { circle, defineSheet, GUTTER, iconStyle, ifSmall, ThemeProvider, useSheet } from '@/shared/styling';
import { colors as night } from '@/shared/theme';
import { Button, Page, Screen, Touchable } from '@/shared/ui';
import { PageHeading } from '../PageHeading';
import {
  ADVANCED_BUTTONS,
  latestValues,
  MAIN_BUTTONS,
  type MenuItem,
  type OpenItemParams,
  VAULT_BUTTONS,
} from './menu';

/**
 * Kept outside the component, so that useStores gets the same array at each render.
 */
const STORES = [TarrowStore, UserStore];
/**
 * Each colour is used for a band and for the slanted edge that leads into it, so the two can't
 * drift apart.
 */
const [WHITE, BLUE, GREY] = ['#ffffff', '#14507f', '#e6ecf2'];
const SLANT = 28;

export default function AddScreen({ from, navigation }: ScreenProps<'Add'>) {
  // `now` itself is passed, not its result, so it runs only for the first render. The period then
  // stays the same while the screen is open, even past midnight.
  const [opened] = useState(now);
  const first = opened.subtract(3, 'days');
  // Also kept in state, so the store lookups get the same array at each render. For a screen
  // opened on the 10th, the period starts on the 7th.
  const [days] = useState(() => TextUtils.getDayRange(first, opened));
  const viewer = UserStore.getViewer();
  // Without a viewer the map is empty, and the buttons show only their titles and fixed notes.
  const values = useStores(STORES, () => (viewer ? latestValues(viewer, days) : {}), [viewer]);

  useOnOpened(() => analytics.logEvent('Setup_Screen'));
  // Nothing is awaited or returned here: the results reach the screen through the stores.
  const fetchValues = () => {
    // Days that are already complete in the store aren't fetched again. This return skips the
    // songs as well.
    if (!viewer?.id || TarrowStore.hasCompleteDays(viewer.id, days)) return;
    TarrowActionCreators.fetchTarrowDateRangeData(viewer.id, first.dayKey(), opened.dayKey(), true);
    SongActionCreators.fetchLatestSongsForUser(viewer.id, 50);
  };
  useDelayedFetches([[0, fetchValues]]);

  // One object serves all buttons, so a new kind of button that needs more context gets it by
  // extending OpenItemParams.
  const opener: OpenItemParams = { navigate: navigation.navigate, from, userId: viewer?.id ?? '' };
  // Calls the sheet with a fixed argument instead of useSheet, so these styles don't depend on the
  // surrounding theme. Only `slant` and `caption` are taken from here; Buttons and Vault fetch
  // their own.
  const styles = sheet(false);
  // Each slant is drawn at the bottom of one band in the colour of the next: white under the
  // heading, blue at the end of the white band, grey at the end of the blue one. When bands are
  // reordered, the slants must change with them. The light theme wraps the white and grey bands
  // only, and the blue band keeps the surrounding theme.
  return (
    <Screen edges="top">
      <Page>
        <PageHeading
          icon="add/settings.png"
          title="Enter data"
          line={
            'Most of the data tracked in Quorvel can be detected automatically, but you can also input your\u00a0recent activity or measurements here!'
          }
        />
        <SlantView color={WHITE} height={SLANT} style={styles.slant} />
        <View style={{ backgroundColor: WHITE }}>
          <ThemeProvider light>
            <Buttons items={MAIN_BUTTONS} values={values} opener={opener} />
          </ThemeProvider>
          <SlantView color={BLUE} height={SLANT} style={styles.slant} />
        </View>
        <View style={{ backgroundColor: BLUE }}>
          <Text role="heading" style={styles.caption}>
            ADVANCED
          </Text>
          <Buttons items={ADVANCED_BUTTONS} values={values} opener={opener} />
          <SlantView color={GREY} height={SLANT} style={styles.slant} />
        </View>
        <ThemeProvider light>
          <Vault opener={opener} />
        </ThemeProvider>
      </Page>
    </Screen>
  );
}

interface ButtonsProps {
  items: MenuItem[];
  /**
   * By the key of the item. A missing or undefined value leaves just the title.
   */
  values: Record<string, string | undefined>;
  opener: OpenItemParams;
}

/**
 * A component of its own because useSheet has to run below the ThemeProvider of its band to get
 * that band's colours.
 */
function Buttons({ items, values, opener }: ButtonsProps) {
  const styles = useSheet(sheet);
  // `note` defaults to the looked-up value, so a fixed note wins: Mood shows 'Check Daily', while
  // Running shows its latest run. The default reads `key`, which must therefore stand before
  // `note` in the pattern.
  return (
    <View style={styles.buttons}>
      {items.map(({ key, title, icon, note = values[key], open }) => (
        <Touchable key={key} label={title} value={note} onPress={() => open(opener)} style={styles.button}>
          <View style={styles.disc}>
            <Picture name={icon} style={styles.icon} />
          </View>
          <Text style={styles.title}>{title}</Text>
          {note ? (
            <Text numberOfLines={2} style={styles.value}>
              {note}
            </Text>
          ) : null}
        </Touchable>
      ))}
    </View>
  );
}

/**
 * Takes no values, so these buttons show only their titles.
 */
function Vault({ opener }: { opener: OpenItemParams }) {
  const styles = useSheet(sheet);
  // A column has no key of its own and borrows that of its first item, so the first items must
  // differ between columns. 'Integrations' is always told that it was opened from 'setup',
  // whatever `opener.from` holds.
  return (
    <View style={styles.vault}>
      <View style={styles.vaultHeading}>
        <Picture name="lock.png" style={styles.icon} />
        <View style={styles.grow}>
          <Text role="heading" style={styles.overline}>
            VAULT
          </Text>
          <Text style={styles.line}>{'Vuvid is 100% private and not\u00a0viewable by friends'}</Text>
        </View>
      </View>
      <View style={styles.columns}>
        {VAULT_BUTTONS.map((column) => (
          <View key={column[0]?.key} style={styles.column}>
            {column.map(({ key, title, emoji, open }) => (
              <Touchable key={key} label={title} onPress={() => open(opener)} style={styles.vaultButton}>
                <Text style={styles.sign}>{isIos ? emoji : '+'}</Text>
                <Text style={styles.title}>{title}</Text>
              </Touchable>
            ))}
          </View>
        ))}
      </View>
      <Text role="heading" style={[styles.overline, styles.automation]}>
        AUTOMATION
      </Text>
      <Button label="Connect other devices & apps" onPress={() => opener.navigate('Integrations', { from: 'setup' })} />
    </View>
  );
}

/**
 * At a width of 30%, three buttons fit in a row and a fourth wraps, so the six main buttons take
 * two rows and the nine advanced ones three. `vault` grows to fill what is left of the page with
 * its grey.
 */
const sheet = defineSheet(({ colors, text, pick }) => ({
  // Overlaps the band below by a point. Otherwise a thin line could show between the two at some zoom levels.
  slant: { marginBottom: -1 },
  caption: { ...text.overline, marginTop: 14, textAlign: 'center' },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', rowGap: 20, paddingVertical: 20 },
  button: { width: '30%', alignItems: 'center', paddingHorizontal: 2 },
  disc: {
    ...circle(ifSmall(52, 60)),
    alignItems: 'center',
    justifyContent: 'center',
    marginBottom: 8,
    backgroundColor: pick(night.hairline, colors.selectedSoft),
  },
  icon: iconStyle(28, pick(colors.text, colors.selected)),
  title: { ...text.label, fontSize: 16 },
  value: { ...text.caption, textAlign: 'center', color: pick(colors.textSoft, colors.textMuted) },
  vault: { flexGrow: 1, gap: 14, padding: GUTTER, paddingBottom: 128, backgroundColor: GREY },
  vaultHeading: { flexDirection: 'row', alignItems: 'center', gap: 14 },
  grow: { flex: 1 },
  overline: text.overline,
  line: text.detail,
  columns: { flexDirection: 'row', gap: 10 },
  column: { flex: 1, gap: 10 },
  vaultButton: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: 54,
    paddingHorizontal: 14,
    borderRadius: 14,
    backgroundColor: colors.background,
  },
  sign: { ...text.heading, color: colors.selected },
  automation: { marginTop: 18 },
}));
