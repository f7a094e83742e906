import { Text, View } from 'react-native';
import type { DateTime } from '@/core/time';
import { defineSheet, medium, textStyle, useSheet } from '@/shared/styling';

/** Returns a tick for every 15 minutes from the start. The last tick is at the end, or less than 15 minutes after it. */
function quartersBetween(start: DateTime, end: DateTime): DateTime[] {
  const ticks = [start];
  for (let tick = start; tick.isBefore(end); ticks.push(tick)) tick = tick.add(15, 'minutes');
  return ticks;
}

/** The ticks of a time ruler, one for every 15 minutes. Only full hours have a label. */
export function QuarterTicks({ start, end }: { start: DateTime; end: DateTime }) {
  const styles = useSheet(sheet);
  return quartersBetween(start, end).map((tick) => {
    const isFullHour = tick.minute() === 0;
    // The row ends at the last tick, so there is no room after it.
    const isLast = !tick.isBefore(end.startOf('minute'));
    return (
      <View key={tick.valueOf()} testID="quarter" style={isLast ? styles.last : styles.tick}>
        <View style={[styles.line, isFullHour && styles.tallLine]} />
        {isFullHour && (
          <Text allowFontScaling={false} style={styles.hour}>
            {tick.format('h')}
          </Text>
        )}
      </View>
    );
  });
}

const sheet = defineSheet(({ colors }) => ({
  tick: { flex: 1 },
  last: { width: 0 },
  line: { width: 1, height: 3, backgroundColor: colors.textQuiet },
  tallLine: { height: 7 },
  hour: {
    ...textStyle(medium, 9, colors.textQuiet, 11),
    position: 'absolute',
    top: 8,
    left: -14,
    width: 28,
    textAlign: 'center',
  },
}));
