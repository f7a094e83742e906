import { View } from 'react-native';
import type { DateTime } from '@/core/time';
import { lazySheet } from '@/shared/styling';
import { Icon } from './blocks';
import { CardText } from './CardText';
import { absoluteFromTop, CARD_SIZE, pt } from './measures';

/** The position of a chart of weight or body fat, between the title and the dates below the chart. */
export const weightChartPosition = absoluteFromTop(pt(70), CARD_SIZE - pt(70) - pt(34));

function getWeightTimeTick(quarter: number, start: DateTime, end: DateTime, long: boolean): string {
  return start.add((quarter * end.diff(start)) / 4, 'millisecond').format(long ? 'MMM YYYY' : 'MMM D');
}

/** Four dates under a chart of `days` days. */
export function WeightTicks({ start, days, endsNow }: { start: DateTime; days: number; endsNow?: boolean }) {
  const end = start.add(days, 'days');
  return (
    <View style={styles.ticks}>
      {[1, 2, 3, 4].map((quarter) => (
        <View key={quarter} style={styles.slot}>
          <View style={styles.tick}>
            <Icon name="arrows/arrow-up.png" size={8} color="rgba(205,225,255,0.5)" />
            <CardText kind="note">
              {quarter === 4 && endsNow ? 'Now' : getWeightTimeTick(quarter, start, end, days > 50)}
            </CardText>
          </View>
        </View>
      ))}
    </View>
  );
}

const styles = lazySheet({
  // The dates end before the card's right edge, as the chart above them does. The newest value is to the right of the
  // chart.
  ticks: { position: 'absolute', bottom: 8, left: 0, right: 0.15 * CARD_SIZE, flexDirection: 'row' },
  slot: { flex: 1, alignItems: 'flex-end' },
  tick: { width: pt(70), marginRight: pt(-35), alignItems: 'center' },
});
