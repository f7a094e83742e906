/*
 * Shows the practice days of an insight as rows and decides what a press on one of them does. The
 * date of a day, compared with today, and its logged items give a standing, which selects the
 * label, the alert and the look. A press on the open row calls onDone, and the other rows only
 * answer with an alert, so nothing but today can be logged here. The component keeps no state of
 * its own, so a row changes once the caller passes new days.
 */
import { Text, View } from 'react-native';
import { now } from '@/core/time';
import { alert } from '@/platform/alert';
import { Picture } from '@/shared/picture';
import {
  bold,
  centred,
  circle,
  defineSheet,
  iconStyle,
  ifSmall,
  paleBlue,
  textStyle,
  useSheet,
} from '@/shared/styling';
import { Touchable } from '@/shared/ui';
import { DONE_BACKGROUND, rowStyle } from '../parts';
import type { PracticeDay } from './chapterState';

/**
 * DAYS is a Record over this union, so a standing added here does not compile until it has a label
 * there.
 */
type Standing = 'open' | 'doneToday' | 'done' | 'skipped' | 'ahead';

/**
 * The label of a day, and the alert that a press on the day shows. "open" has no alert, because a press marks today as
 * done.
 */
const DAYS: Record<Standing, { text(weekday: string): string; answer?: [title: string, message: string] }> = {
  open: { text: () => 'Mark as done today' },
  doneToday: {
    text: () => 'I did this today!',
    answer: [
      'Already saved!',
      'This insight has been done for today. Check again tomorrow to keep working on the insight and logging your progress',
    ],
  },
  done: {
    text: (weekday) => `Did insight ${weekday}`,
    answer: [
      'Already saved!',
      'You already logged your progress on this day. Great job. Keep checking the insight to store your progress, and then continue to the next insight once you are ready.',
    ],
  },
  skipped: {
    text: (weekday) => `Skipped ${weekday}`,
    answer: [
      'This day was in the past',
      'Insights can only be saved for the current time.\n\nIf you missed a day, that is fine. You can spend as much time on an insight as you want before continuing, until you feel you have done it thoroughly and are ready to continue to the next one.',
    ],
  },
  ahead: {
    text: (weekday) => weekday,
    answer: [
      'Check back tomorrow!',
      'Each day, you can come back to this chapter to mark your insight as saved and log your progress. This helps build your new habits, so in the future you can keep doing it even without daily reminders or logging in the app',
    ],
  },
};

/**
 * Compares day keys directly, which relies on keys that sort in date order. On a Wednesday, with
 * items on Monday only, Monday is done, Tuesday skipped, Wednesday open and Thursday ahead.
 */
function standingOf({ date, items }: PracticeDay): Standing {
  const today = now().dayKey();
  // Today is handled before the past, because a day without items is not skipped until it is over.
  if (date === today) return items.length ? 'doneToday' : 'open';
  if (date > today) return 'ahead';
  return items.length ? 'done' : 'skipped';
}

export function PracticeStrip({ days, onDone }: { days: readonly PracticeDay[]; onDone: () => void }) {
  const styles = useSheet(sheet);
  return (
    <View style={styles.strip}>
      {days.map((day) => {
        const standing = standingOf(day);
        const { text, answer } = DAYS[standing];
        const label = text(day.moment.format('dddd'));
        // Never true together with open, which requires an empty list. The tick is therefore green
        // for a logged day and plain for the open one.
        const logged = day.items.length > 0;
        return (
          <Touchable
            key={day.date}
            label={label}
            onPress={() => (answer ? alert(...answer) : onDone())}
            style={[styles.day, standing === 'open' && styles.open, standing === 'doneToday' && styles.doneToday]}
          >
            <View style={[styles.weekday, logged && styles.logged, standing === 'open' && styles.onOpen]}>
              <Text style={styles.weekdayText}>{day.moment.format('ddd').toUpperCase()}</Text>
            </View>
            <Text style={[styles.text, !logged && standing !== 'open' && styles.quiet]}>{label}</Text>
            {standing === 'ahead' && <Picture name="lock_solid.png" style={styles.lock} />}
            {(logged || standing === 'open') && (
              <Picture name="check.png" style={logged ? styles.greenTick : styles.tick} />
            )}
          </Touchable>
        );
      })}
    </View>
  );
}

/**
 * The circle of 38 with a padding of 6 above and below makes a row of 50, so the radius of 25
 * rounds its ends fully. The open and doneToday styles follow day in the array and replace its
 * background.
 */
const sheet = defineSheet(({ colors, text }) => ({
  strip: { gap: 6 },
  day: { ...rowStyle(12), padding: 6, paddingRight: 16, borderRadius: 25, backgroundColor: paleBlue(0.05) },
  open: { backgroundColor: '#1668e3' },
  doneToday: { backgroundColor: 'rgba(61,220,132,0.2)' },
  weekday: { ...centred, ...circle(38), backgroundColor: paleBlue(0.14) },
  onOpen: { backgroundColor: 'rgba(0,10,40,0.25)' },
  logged: { backgroundColor: DONE_BACKGROUND },
  weekdayText: textStyle(bold, 11),
  text: { ...text.label, flex: 1, fontSize: ifSmall(14, 16) },
  quiet: { color: colors.textQuiet },
  lock: iconStyle(16, colors.textQuiet),
  tick: iconStyle(18),
  greenTick: iconStyle(18, colors.good),
}));
