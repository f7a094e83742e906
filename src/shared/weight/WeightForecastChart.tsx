/*
 * Draws past and expected weights as dots on one percent grid, with a vertical line at the
 * present. The caller's frame fixes the time span and the weight range; `plot` turns each reading
 * into percentages from the left and from below, and `Point` puts a dot there. The first few
 * forecast dots get a label, and without a forecast a request for more data takes their place.
 * Readings may be null or partial, so the drawing tolerates missing fields.
 */
import { memo } from 'react';
import { Text, View } from 'react-native';
import { TextUtils } from '@/core/text/TextUtils';
import type { Person } from '@/core/text/units';
import { now } from '@/core/time';
import { Picture } from '@/shared/picture';
import { acrossOf, type Frame, positionOf, type Reading } from './plot';
import { styles } from './styles';

interface Props extends Frame {
  past: readonly Reading[];
  /**
   * Null, undefined and an empty list all lead to the advice instead of forecast dots.
   */
  future?: readonly Reading[] | null;
  viewer: Person;
  /** The weights are somebody else's. */
  guest?: boolean;
}

/** So many forecast readings say what they are. */
const LABELLED = 3;

/** Recent weights and those to expect, on both sides of a line for the present. */
export const WeightForecastChart = memo(function WeightForecastChart({ past, future, viewer, guest, ...frame }: Props) {
  // Not clamped: a frame that ended half its own length ago gives 150. If start and end fall in
  // the same second, the division by zero yields no finite number, and the line falls back to the
  // left edge.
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

/**
 * A missing time would leave nothing after "on", but `Point` draws no reading without a time, so
 * such a label never shows.
 */
function labelOf(reading: Reading, viewer: Person): Label {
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
  // No position means a missing time, a missing or zero weight, or a frame without a usable range.
  // Otherwise, with readings from 150 to 160 pounds, the axis runs from 148 to 162, and 155 stands
  // at 100 * 7 / 14 = 50% from below.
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

/**
 * The no-break spaces keep groups such as "5 days" on one line.
 */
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
