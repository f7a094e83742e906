/*
 * Places one reading on a chart as a coloured bar, with its value beside it if there is room. Its
 * position is in percent, so the parent has to cover exactly the chart's area.
 */
import { StyleSheet, View } from 'react-native';
import { CardText } from './CardText';
import { percent, pt } from './measures';

/**
 * `top` is the reading at 100 percent of the height, and `highest` caps the level: on a `day`
 * chart, readings above about 167 stay at 76 percent.
 */
const charts = {
  day: { top: 220, highest: 76, tone: '32%, 0.74', crowdedAbove: 20 },
  range: { top: 150, highest: 100, tone: '55%, 0.98', crowdedAbove: 40 },
} as const;

interface Props {
  chart: keyof typeof charts;
  /** Milliseconds. */
  hrv: number;
  /** Percent of the chart's width. */
  at: number;
  /** How many readings the chart holds. */
  count: number;
}

/** One reading of heart-rate variability: the higher and the greener, the better. */
export function HrvMarker({ chart, hrv, at, count }: Props) {
  if (!hrv) return null;
  const { top, highest, tone, crowdedAbove } = charts[chart];
  const crowded = count > crowdedAbove;
  // On a `range` chart, 75 gives level 50 and a hue of 89, between red and green.
  const level = Math.min(highest, (100 * hrv) / top);
  const color = `hsla(${Math.min(140, 1.88 * level - 5)}, 96%, ${tone})`;
  // A crowded `day` chart shows bare bars, while `range` keeps the numbers.
  const hasValue = chart === 'range' || !crowded;
  return (
    <View style={[styles.marker, { left: percent(at), top: percent(100 - level), borderLeftColor: color }]}>
      {hasValue && (!crowded || hrv > 80) && (
        <CardText kind="label" size={6.5} style={styles.name}>
          HRV
        </CardText>
      )}
      {hasValue && (
        <CardText kind="strong" size={hrv < 50 ? 8 : 9} lines={1}>
          {Math.round(hrv)}
          {hrv > 40 && !crowded && (
            <CardText kind="note" size={6}>
              {' ms'}
            </CardText>
          )}
        </CardText>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  marker: { position: 'absolute', minHeight: pt(6), borderLeftWidth: pt(2), paddingLeft: pt(1.5) },
  name: { letterSpacing: 0.4 },
});
