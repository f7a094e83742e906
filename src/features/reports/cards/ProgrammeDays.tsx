/*
 * Draws a row of equally wide days, each with a circle that turns green and gets a tick when
 * something was logged, above the weekday or "Now". The two exported predicates look at nothing
 * but the day they are given, so a card that uses them judges a day by the same rule as this row.
 * An empty list draws nothing.
 */
import { Text, View } from 'react-native';
import { now } from '@/core/time';
import { Picture } from '@/shared/picture';
import { circle, defineSheet, iconStyle, ifSmall, medium, textStyle, useSheet } from '@/shared/styling';
import type { ProgrammeDay } from './records';

/**
 * A day without a date has no key to match, so it does not count as today.
 */
export const isToday = ({ date }: ProgrammeDay): boolean => date?.dayKey() === now().dayKey();
export const isLogged = ({ logs }: ProgrammeDay): boolean => Boolean(logs?.length);

/** The days of an insight or an experiment, ticked where something was logged. */
export function ProgrammeDays({ days }: { days: readonly ProgrammeDay[] }) {
  const styles = useSheet(sheet);
  if (days.length === 0) return null;
  return (
    <View style={styles.days}>
      {days.map((day, index) => {
        // Together they choose the border: green for a logged today, blue for a today without
        // logs, none for other days. The key below falls back to the position for days without a
        // date.
        const [today, logged] = [isToday(day), isLogged(day)];
        return (
          <View key={day.date?.valueOf() ?? index} style={styles.day}>
            <View
              style={[styles.circle, logged && styles.logged, today && (logged ? styles.todayLogged : styles.today)]}
            >
              {logged && <Picture name="controls/check.png" accessibilityLabel="Logged" style={styles.check} />}
            </View>
            <Text allowFontScaling={false} style={[styles.label, today && (logged ? styles.nowLogged : styles.now)]}>
              {today ? 'Now' : day.date?.format('ddd')}
            </Text>
          </View>
        );
      })}
    </View>
  );
}

const sheet = defineSheet(({ colors, pick }) => ({
  days: { flexDirection: 'row', alignSelf: 'stretch' },
  day: { flex: 1, alignItems: 'center', gap: 3 },
  circle: {
    ...circle(ifSmall(20, 24)),
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.hairline,
  },
  logged: { backgroundColor: '#2bc440' },
  today: { borderWidth: 2, borderColor: '#10abfc' },
  todayLogged: { borderWidth: 2, borderColor: '#38fdac' },
  check: iconStyle(13),
  label: textStyle(medium, ifSmall(9, 10), colors.textMuted),
  now: { color: '#10abfc' },
  nowLogged: { color: pick('#38fdac', colors.good) },
}));
