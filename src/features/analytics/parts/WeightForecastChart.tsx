import { memo } from 'react';
import { Text, View } from 'react-native';
import type { WeightForecastPoint } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import type { UserWithUnits } from '@/core/text/units';
import { type DateTime, now } from '@/core/time';
import { Picture } from '@/shared/picture';
import { ifSmall, lazySheet, medium, regular, system, textStyle } from '@/shared/styling';

type Reading = Partial<WeightForecastPoint> | null | undefined;

/** How many pounds the axis extends below the lowest and above the highest reading. */
const MARGIN = 2;

interface Frame {
  startTime: DateTime;
  endTime: DateTime;
  /** The reading with the lowest weight, and the one with the highest. */
  min: Reading;
  max: Reading;
}

/** The horizontal position of a time in percent: below 0 or above 100 if it lies outside the frame. */
const acrossOf = (time: DateTime, { startTime, endTime }: Frame): number =>
  (100 * (time.unix() - startTime.unix())) / (endTime.unix() - startTime.unix());

/** The position of a reading in percent from the left and from the bottom, or undefined if it cannot be computed. */
function positionOf(reading: Reading, frame: Frame): { left: number; bottom: number } | undefined {
  const { time, pounds } = reading ?? {};
  const { min, max } = frame;
  if (!time || !pounds || min?.pounds === undefined || max?.pounds === undefined) return undefined;
  const lowest = min.pounds - MARGIN;
  const left = acrossOf(time, frame);
  const bottom = (100 * (pounds - lowest)) / (max.pounds + MARGIN - lowest);
  return Number.isFinite(left) && Number.isFinite(bottom) ? { left, bottom } : undefined;
}

interface Props extends Frame {
  past: readonly Reading[];
  future?: readonly Reading[] | null;
  viewer: UserWithUnits;
  /** The weights belong to another user. */
  guest?: boolean;
}

/** How many readings of the forecast have a label. */
const LABELLED = 3;

/** Shows recent weights and the forecast, with a vertical line for the present between them. */
export const WeightForecastChart = memo(function WeightForecastChart({ past, future, viewer, guest, ...frame }: Props) {
  const present = acrossOf(now(), frame);
  return (
    <View style={styles.band}>
      <View style={styles.plot}>
        <Picture
          name="gradients/gradient_bottom.png"
          tint="#00aeef"
          style={[styles.now, { left: `${Number.isFinite(present) ? present : 0}%` }]}
        />
        {past.map((reading, index) => (
          <Point key={reading?.id ?? index} reading={reading} frame={frame} />
        ))}
        {future?.length ? (
          future.map((reading, index) => (
            <Point
              key={reading?.id ?? index}
              reading={reading}
              frame={frame}
              forecast
              label={index < LABELLED ? labelOf(reading, viewer) : undefined}
            />
          ))
        ) : (
          <Advice guest={guest} />
        )}
      </View>
    </View>
  );
});

type Label = readonly [weight: string, date: string];

function labelOf(reading: Reading, viewer: UserWithUnits): Label {
  const unit = TextUtils.getWeightUnit(viewer);
  const weight = TextUtils.getFormattedWeight(reading?.pounds, unit === 'kg', 0);
  return [`${weight} ${unit}`, `on ${reading?.time?.format('MMM DD') ?? ''}`];
}

interface PointProps {
  reading: Reading;
  frame: Frame;
  forecast?: boolean;
  label?: Label;
}

function Point({ reading, frame, forecast, label }: PointProps) {
  const position = positionOf(reading, frame);
  if (!position) return null;
  return (
    <View style={[styles.point, { left: `${position.left}%`, bottom: `${position.bottom}%` }]}>
      <View style={[styles.dot, forecast && styles.dotForecast]} />
      {label ? (
        <View style={styles.label}>
          <Text allowFontScaling={false} style={styles.weight}>
            {label[0]}
          </Text>
          <Text allowFontScaling={false} style={styles.date}>
            {label[1]}
          </Text>
        </View>
      ) : null}
    </View>
  );
}

const ASK = 'Track your weight for 5\u00a0days in\u00a0a\u00a0row\u00a0to\u00a0see\u00a0the future!';

function Advice({ guest }: { guest?: boolean }) {
  return (
    <View style={styles.advice}>
      <Text style={styles.adviceTitle}>{guest ? 'More data needed' : ASK}</Text>
      <Text style={styles.adviceText}>
        {'Weigh yourself at a consistent time, wearing\u00a0the\u00a0same amount of clothes'}
      </Text>
    </View>
  );
}

const DOT = 10;
const LABEL = 72;

const styles = lazySheet({
  // The label of a low point at the end of the forecast extends below the chart.
  band: { height: 144, marginBottom: 16 },
  plot: { position: 'absolute', left: 8, right: 32, top: 0, bottom: 12 },
  // The picture of this line is a gradient that fades towards the top. The background colour keeps the line visible there.
  now: { position: 'absolute', top: 0, bottom: 0, width: 1, backgroundColor: 'rgba(0,174,239,0.35)' },
  point: { position: 'absolute', width: 0, height: 0 },
  dot: {
    position: 'absolute',
    left: -DOT / 2,
    top: -DOT / 2,
    width: DOT,
    height: DOT,
    borderRadius: DOT / 2,
    backgroundColor: '#3169f9',
  },
  dotForecast: { backgroundColor: '#ffbe31' },
  label: { position: 'absolute', left: -LABEL / 2, top: DOT / 2 + 3, width: LABEL, alignItems: 'center' },
  weight: textStyle(medium, 12, '#fff', 14),
  date: textStyle(regular, 10, 'rgba(205,225,255,0.7)', 12),
  advice: {
    position: 'absolute',
    left: '16%',
    right: 0,
    top: 24,
    padding: 14,
    borderRadius: 12,
    backgroundColor: 'rgba(8,14,22,0.95)',
  },
  adviceTitle: textStyle(medium, ifSmall(14, 16), '#ffbe31', ifSmall(18, 20)),
  adviceText: { marginTop: 4, ...textStyle(system, ifSmall(10, 11), '#f3dcae', ifSmall(13, 15)) },
});
