import { View } from 'react-native';
import type { HrvSample } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import { lazySheet } from '@/shared/styling';
import { CardText } from './CardText';
import { percent, pt, S } from './measures';

const charts = {
  day: { top: 220, highest: 76, tone: '32%, 0.74', crowdedAbove: 20, most: 120 },
  range: { top: 150, highest: 100, tone: '55%, 0.98', crowdedAbove: 40, most: Number.POSITIVE_INFINITY },
} as const;

interface Props {
  chart: keyof typeof charts;
  hrv: readonly HrvSample[];
  /** The times at the chart's left and right edge. */
  start: DateTime;
  end: DateTime;
  frame: { top: number; height: number; left: number; right: number };
}

const LABEL = { width: pt(24), height: pt(18) };

/** Positions are in percent. A label that would be written over an earlier one is left out. */
export function hrvMarkers({ chart, hrv, start, end, frame }: Props) {
  const { top, highest, tone, crowdedAbove, most } = charts[chart];
  const crowded = hrv.length > crowdedAbove;
  const room = { x: (100 * LABEL.width) / (S - frame.left - frame.right), y: (100 * LABEL.height) / frame.height };
  const written: { x: number; y: number }[] = [];
  return hrv.slice(0, most).flatMap(({ id, time, hrv: value }) => {
    if (!value) return [];
    const level = Math.min(highest, (100 * value) / top);
    const [x, y] = [TextUtils.getTimePositionBetween(time, start, end), 100 - level];
    const free = written.every((other) => Math.abs(other.x - x) >= room.x || Math.abs(other.y - y) >= room.y);
    const labelled = free && (chart === 'range' || !crowded);
    if (labelled) written.push({ x, y });
    const label = labelled && { value, named: !crowded || value > 80, unit: value > 40 && !crowded };
    return { id, x, y, label, color: `hsla(${Math.min(140, 1.88 * level - 5)}, 96%, ${tone})` };
  });
}

/** Readings of heart-rate variability: the higher and the greener, the better. */
export function HrvMarkers(props: Props) {
  const markers = hrvMarkers(props);
  return (
    <View style={[styles.chart, props.frame]}>
      {markers.map(({ id, x, y, color }) => (
        <View key={id} style={[styles.marker, { left: percent(x), top: percent(y), backgroundColor: color }]} />
      ))}
      {markers.map(
        ({ id, x, y, label }) =>
          label && (
            <View key={id} style={[styles.label, { left: percent(x), top: percent(y) }]}>
              {label.named && (
                <CardText kind="note" size={6.5}>
                  HRV
                </CardText>
              )}
              <CardText kind="strong" size={label.value < 50 ? 8 : 9}>
                {Math.round(label.value)}
                {label.unit && (
                  <CardText kind="note" size={6}>
                    {' ms'}
                  </CardText>
                )}
              </CardText>
            </View>
          ),
      )}
    </View>
  );
}

const styles = lazySheet({
  chart: { position: 'absolute' },
  marker: { position: 'absolute', width: pt(2), height: pt(7), borderRadius: 1 },
  label: {
    position: 'absolute',
    width: pt(30),
    height: LABEL.height,
    marginTop: -LABEL.height,
    justifyContent: 'flex-end',
  },
});
