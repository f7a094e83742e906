import { type StyleProp, Text, View, type ViewStyle } from 'react-native';
import type { DateTime } from '@/core/time';
import { TimelineStyles as styles } from '../styles/TimelineStyles';

/** A tick for every quarter of an hour, up to the first that is not before the end. */
function quartersBetween(start: DateTime, end: DateTime): DateTime[] {
  const ticks = [start];
  for (let tick = start; tick.isBefore(end); ticks.push(tick)) tick = tick.add(15, 'minutes');
  return ticks;
}

/** Only full hours are named. Where the last tick lies beside the others is for the caller to say. */
export function renderHourlyTimeTicksBetween(
  start: DateTime,
  end: DateTime,
  _ignored?: unknown,
  style?: StyleProp<ViewStyle>,
  format = 'h',
) {
  const last = end.format('h:mm a');
  const ticks = quartersBetween(start, end);
  const firstLast = ticks.findIndex((tick) => tick.isAfter(end) || tick.format('h:mm a') === last);
  return ticks.map((tick, index) => {
    const isFullHour = tick.minute() === 0;
    return (
      <View key={tick.valueOf()} style={[styles.xTimelineTick, index < firstLast ? style : styles.xTimelineTickLast]}>
        <View style={[styles.xTimelineTickLine, isFullHour && styles.xTimelineTickLineTall]} />
        {isFullHour && (
          <Text allowFontScaling={false} style={styles.xTimelineTickText}>
            {tick.format(format)}
          </Text>
        )}
      </View>
    );
  });
}
