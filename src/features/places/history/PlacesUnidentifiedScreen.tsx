/*
 * Lists the visits that still have to be identified and opens the pressed one on the Visit screen.
 * The rows come from PlacesStore, read together with the viewer, while a fetch for the last few
 * days is requested alongside. What the page shows depends on two facts: whether unidentified
 * visits are left, and whether there were visits at all in those days. With neither, it stays
 * empty below its header, so a user without visits isn't told that they are done.
 */
import { Text, View } from 'react-native';
import { PlacesActionCreators } from '@/core/places/PlacesActionCreators';
import { PlacesStore } from '@/core/places/PlacesStore';
import type { Visit } from '@/core/places/records';
import { getLastDays } from '@/core/text/days';
import { TextUtils } from '@/core/text/TextUtils';
import { UserStore } from '@/core/user/UserStore';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useStableStores } from '@/shared/hooks/useStableStores';
import type { ScreenProps } from '@/shared/navigation';
import { Picture } from '@/shared/picture';
import { bold, centred, circle, defineSheet, iconStyle, medium, textStyle, useSheet } from '@/shared/styling';
import { Button, EmptyState, Page, Screen, ScreenHeader, Touchable } from '@/shared/ui';
import { fetchLastDays } from '../days';

const STORES = [PlacesStore];
/**
 * Used both for the fetch and for the check that there were visits. The two must cover the same
 * days, or the check would look at days that this screen never asks for.
 */
const DAYS = 7;

/**
 * The viewer can be missing, so its id is passed on as possibly undefined. The unidentified visits
 * are asked for without a range of days, unlike `hasVisits`.
 */
function buildState() {
  const viewer = UserStore.getViewer();
  return {
    viewer,
    hasVisits: PlacesStore.getAllVisitsForDays(viewer?.id, getLastDays(DAYS)).length > 0,
    unidentifiedVisits: PlacesStore.getUnidentifiedVisits(viewer?.id),
  };
}

export default function PlacesUnidentifiedScreen({ navigation }: ScreenProps<'PlacesUnidentified'>) {
  const styles = sheet();
  const { viewer, hasVisits, unidentifiedVisits } = useStableStores(STORES, buildState, []);
  useDelayedFetches([[0, () => fetchLastDays(PlacesActionCreators.fetchSmartVisitsByDays, viewer, DAYS, true)]]);
  // The heading reads "1 New Place found!" for 1 and "8 New Places found!" for 8. From 9 on it
  // leaves the number out.
  const count = unidentifiedVisits.length;
  return (
    <Screen>
      <ScreenHeader />
      <Page padded>
        {count > 0 && (
          <Text role="heading" style={styles.headline}>
            {`${count > 8 ? '' : count} New Place${count > 1 ? 's' : ''} found!`}
          </Text>
        )}
        {count === 0 && hasVisits && (
          <EmptyState icon="controls/check.png" title="You’re all done!">
            <Button
              kind="secondary"
              label="View your Places timeline"
              onPress={() => navigation.push('Places', { from: 'tracking' })}
            />
          </EmptyState>
        )}
        <View>
          {unidentifiedVisits.map((visit) => (
            <UnidentifiedRow
              key={visit.id}
              visit={visit}
              onPress={() => navigation.push('Visit', { from: 'tracking', visitId: visit.id })}
            />
          ))}
        </View>
      </Page>
    </Screen>
  );
}

function UnidentifiedRow({ visit: { startTime, endTime, duration }, onPress }: { visit: Visit; onPress: () => void }) {
  const styles = useSheet(sheet);
  // Durations are in seconds, so this means under 20 minutes. At exactly 1200 the row has its
  // usual look, and the long style starts only above 10,800, which is three hours.
  const brief = duration < 1200;
  // Names the weekday of the start only, so a stay from Friday night into Saturday is listed under
  // Friday.
  const line = `${TextUtils.durationFormat(duration)} on ${startTime.format('dddd')}`;
  return (
    <Touchable label={line} onPress={onPress} style={styles.row}>
      <View style={[styles.bubble, brief && styles.briefBubble]}>
        <Text style={styles.question}>?</Text>
      </View>
      <View style={styles.texts}>
        <Text style={brief ? styles.brief : duration > 10_800 ? styles.long : styles.usual}>{line}</Text>
        <Text style={styles.times}>{`${startTime.format('h:mm a')}–${endTime.format('h:mm a')}`}</Text>
      </View>
      <Picture name="arrows/arrow_white.png" style={styles.arrow} />
    </Touchable>
  );
}

const sheet = defineSheet(({ colors, text }) => ({
  headline: { ...text.title, marginBottom: 8, textAlign: 'center' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 16,
    paddingVertical: 16,
    borderTopWidth: 1,
    borderColor: colors.hairline,
  },
  bubble: {
    ...circle(48),
    ...centred,
    borderWidth: 2,
    borderColor: colors.selected,
  },
  briefBubble: { borderColor: colors.textQuiet, opacity: 0.8 },
  question: textStyle(bold, 22),
  texts: { flex: 1, gap: 2 },
  brief: textStyle(medium, 14, '#8db5ca'),
  usual: textStyle(medium, 16, '#a9e1ff'),
  long: textStyle(medium, 17, '#ffe823'),
  times: { ...text.caption, color: colors.textMuted },
  arrow: iconStyle(20, colors.textMuted),
}));
