/*
 * Draws a calendar of days under weekday headings, with an arrow below that points at today's
 * column. No day is given a column explicitly: the cells simply wrap after seven, so the list has
 * to start on a Monday and have no gaps. A missing or repeated day would shift each later one
 * under the wrong heading. The headings, the days and the arrow all take their width from
 * `COLUMN`.
 */
import { Text, View } from 'react-native';
import { type DateTime, now } from '@/core/time';
import { FittedText } from '@/platform/FittedText';
import { Picture } from '@/shared/picture';
import { bold, defineSheet, iconStyle, medium, paleBlue, textShadow, textStyle } from '@/shared/styling';
import { Touchable } from '@/shared/ui';

const WEEKDAYS = ['Mon', 'Tue', 'Wed', 'Thu', 'Fri', 'Sat', 'Sun'];
/**
 * Counts columns from Monday, while `day()` counts from Sunday as 0: Monday gives (1 + 6) % 7 = 0
 * and Sunday (0 + 6) % 7 = 6.
 */
const columnOf = (day: DateTime): number => (day.day() + 6) % 7;

export interface CalendarDay {
  date: DateTime;
  /** Fills `percent` of the width of the day's circle. Without `fill`, the circle is empty. */
  fill?: { percent: number; label?: string; color?: string };
}

interface Props {
  /** Consecutive days, in any order. Days before the first Monday are left out. */
  days: readonly CalendarDay[];
  handleDayPress: (day: DateTime) => void;
}

/** Weeks as rows of circles, for a dark background. */
export function StreakCalendar({ days, handleDayPress }: Props) {
  const styles = sheet();
  // Sorts a copy, because `sort` works in place and the array belongs to the caller.
  const sorted = [...days].sort((a, b) => a.date.valueOf() - b.date.valueOf());
  // If the days begin on a Thursday, this is 4 and the first four are dropped. Without any Monday
  // it is -1, and only the headings and the arrow are drawn.
  const monday = sorted.findIndex(({ date }) => columnOf(date) === 0);
  // Becomes the left margin of the arrow's cell: on a Wednesday, 2 × 14.28 = 28.56 per cent.
  const today = columnOf(now());
  return (
    <View>
      <View style={styles.grid}>
        {WEEKDAYS.map((weekday) => (
          <View key={weekday} style={styles.cell}>
            <Text allowFontScaling={false} style={styles.weekday}>
              {weekday}
            </Text>
            <Picture name="arrows/arrow-down.png" style={styles.arrow} />
          </View>
        ))}
        {monday >= 0 &&
          sorted.slice(monday).map((day) => <Day key={day.date.valueOf()} day={day} onPress={handleDayPress} />)}
      </View>
      <View style={[styles.cell, { marginLeft: `${COLUMN * today}%` }]}>
        <Picture name="arrows/arrow-up.png" style={[styles.arrow, today === 6 && styles.arrowOnSunday]} />
        <Text allowFontScaling={false} numberOfLines={1} style={styles.today}>
          Today
        </Text>
      </View>
    </View>
  );
}

function Day({ day: { date, fill }, onPress }: { day: CalendarDay; onPress: (day: DateTime) => void }) {
  const styles = sheet();
  // The circle itself shows no date, so the accessible label has to carry it.
  const name = date.format('dddd, MMMM D');
  return (
    <Touchable label={fill?.label ? `${name}: ${fill.label}` : name} onPress={() => onPress(date)} style={styles.cell}>
      <View style={styles.circle}>
        {fill && (
          <View
            style={[
              styles.fill,
              { width: `${fill.percent}%`, backgroundColor: fill.color ?? '#30a569' },
              !fill.label && styles.dim,
            ]}
          />
        )}
        {fill?.label ? (
          <FittedText allowFontScaling={false} style={styles.label}>
            {fill.label}
          </FittedText>
        ) : null}
      </View>
    </Touchable>
  );
}

/** Just under a seventh, so that rounding never pushes Sunday into the next row. */
const COLUMN = 14.28;

const sheet = defineSheet(({ colors }) => {
  // The height follows the width, so a fill of 50 per cent is a smaller circle, half as wide and
  // half as high, and not a half-filled one.
  const round = { aspectRatio: 1, borderRadius: 100 };
  return {
    grid: { flexDirection: 'row', flexWrap: 'wrap' },
    cell: { width: `${COLUMN}%`, alignItems: 'center', paddingVertical: 3 },
    weekday: textStyle(medium, 12, paleBlue(0.7)),
    today: textStyle(bold, 12, colors.text),
    arrow: iconStyle(9, paleBlue(0.5)),
    arrowOnSunday: { tintColor: 'rgba(255,255,255,0.8)' },
    circle: { ...round, width: '80%', alignItems: 'center', justifyContent: 'center', backgroundColor: paleBlue(0.08) },
    fill: { ...round, position: 'absolute' },
    dim: { opacity: 0.5 },
    label: { ...textStyle(bold, 13), ...textShadow(0.7, 1, 2), maxWidth: '90%', textAlign: 'center' },
  };
});
