import { View } from 'react-native';
import type { HrvSample } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import { lazySheet } from '@/shared/styling';
import { CardText } from './CardText';
import { CARD_SIZE, percent, pt } from './measures';

/** `highest` is the highest position of a marker, in percent of the chart. The space above it is for the label. */
const charts = {
  day: { top: 220, highest: 76, tone: '32%, 0.74', crowdedAbove: 20, most: 120 },
  range: { top: 150, highest: 91, tone: '55%, 0.98', crowdedAbove: 40, most: Number.POSITIVE_INFINITY },
} as const;

/** An area of the chart. Its edges are in percent of the chart's size. */
interface Box {
  left: number;
  right: number;
  top: number;
  bottom: number;
}

interface Props {
  chart: keyof typeof charts;
  hrv: readonly HrvSample[];
  /** The times at the chart's left and right edge. */
  start: DateTime;
  end: DateTime;
  frame: { top: number; height: number; left: number; right: number };
  /** The areas of the chart that something else covers. */
  covered?: readonly Box[];
}

const MARKER = { width: pt(2), height: pt(7) };
const LABEL = { width: pt(24), height: pt(18) };

const overlap = (one: Box, other: Box) =>
  one.left < other.right && other.left < one.right && one.top < other.bottom && other.top < one.bottom;

/**
 * Returns a marker for each sample, with positions in percent. A label is left out if it would overlap another label, a
 * marker or a `covered` area.
 */
export function hrvMarkers({ chart, hrv, start, end, frame, covered = [] }: Props) {
  const { top, highest, tone, crowdedAbove, most } = charts[chart];
  const crowded = hrv.length > crowdedAbove;
  const across = (length: number) => (100 * length) / (CARD_SIZE - frame.left - frame.right);
  const down = (length: number) => (100 * length) / frame.height;
  const markers = hrv.slice(0, most).flatMap(({ id, time, hrv: value }) => {
    if (!value) return [];
    const level = Math.min(highest, (100 * value) / top);
    const [x, y] = [TextUtils.getTimePositionBetween(time, start.withZoneOf(time), end.withZoneOf(time)), 100 - level];
    return { id, x, y, value, color: `hsla(${Math.min(140, 1.88 * level - 5)}, 96%, ${tone})` };
  });

  const taken = [
    ...covered,
    ...markers.map(({ x, y }) => ({
      left: x,
      right: x + across(MARKER.width),
      top: y,
      bottom: y + down(MARKER.height),
    })),
  ];
  const labelled = new Set<string>();
  // Labels the highest markers first, because there is free space above them.
  for (const { id, x, y } of chart === 'range' || !crowded ? [...markers].sort((a, b) => a.y - b.y) : []) {
    const label = { left: x, right: x + across(LABEL.width), top: y - down(LABEL.height), bottom: y };
    if (taken.some((other) => overlap(label, other))) continue;
    taken.push(label);
    labelled.add(id);
  }
  return markers.map(({ value, ...marker }) => ({
    ...marker,
    label: labelled.has(marker.id) && { value, named: !crowded || value > 80, unit: value > 40 && !crowded },
  }));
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
  marker: { position: 'absolute', ...MARKER, borderRadius: 1 },
  label: {
    position: 'absolute',
    width: pt(30),
    height: LABEL.height,
    marginTop: -LABEL.height,
    justifyContent: 'flex-end',
  },
});
