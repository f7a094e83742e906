/*
 * Draws the sleep periods of a night as bars on one line, placed relative to the night's date.
 * Without a date, or without a range for a period, no bar is drawn.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import type { Night } from '@/core/sleep/records';
import { parseDay } from '@/core/time';
import { AxisBar, axisRangeOf, sleepPeriodsOf } from '../parts/timeline';

export const dayOfNight = ({ date }: Night) => (date ? parseDay(date) : undefined);

/** A night on an axis from the noon before it to the noon after it. */
export function NightBars({
  night,
  line,
  bar,
}: {
  night: Night;
  line: StyleProp<ViewStyle>;
  bar: StyleProp<ViewStyle>;
}) {
  const day = dayOfNight(night);
  return (
    <View style={line}>
      {sleepPeriodsOf(night).map((item) => {
        // `axisRangeOf` counts in percent of the day from its midnight, so the 50 added below puts
        // midnight in the middle: 06:00, at 25, lands at 75.
        const stretch = day && axisRangeOf(item, day);
        return (
          stretch && (
            <AxisBar key={`${item.id}${stretch.start}`} start={stretch.start + 50} end={stretch.end + 50} style={bar} />
          )
        );
      })}
    </View>
  );
}
