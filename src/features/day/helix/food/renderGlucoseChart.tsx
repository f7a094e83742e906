/*
 * Draws a day's glucose readings as one coloured line and writes the highest and the lowest value
 * beside it. The line and both labels get their horizontal positions from `timeToCardX` and their
 * heights from the scale in `plan`, so a label stays near the reading it belongs to.
 */
import { Text, View } from 'react-native';
import type { BloodsugarReading } from '@/core/tarrow/records';
import type { DayBloodsugar } from '@/core/tarrow/summaries';
import { GradientChart } from '@/shared/chart';
import { lazySheet } from '@/shared/styling';
import { fonts } from '@/shared/theme';
import { GLUCOSE_CARD_SIZE, type GlucoseLayout, isNearRightEdge, timeToCardX } from './glucoseScale';

/**
 * The chart starts this far left of the first reading and ends this far beyond the card. With a
 * card width of 344 and a first reading at 100, it starts at 98 and is 248 wide, up to 346.
 */
const MARGIN = 2;

const TONES = [
  { value: 10, color: '#8fa72d' },
  { value: 65, color: '#416c95' },
  { value: 80, color: '#0a972f' },
  { value: 110, color: '#e2e033' },
  { value: 140, color: '#f73265' },
];

interface ExtremeProps {
  reading: Partial<BloodsugarReading>;
  plan: GlucoseLayout;
  top: number;
}

/** The value of the day's highest or lowest reading, next to the line. */
function Extreme({ reading: { glucose, time }, plan: { date, cardWidth }, top }: ExtremeProps) {
  // A glucose of 0 counts as missing, so the `?? 0` in the callers never puts a label on the card.
  if (!glucose || !time) return null;
  // Near the right edge the text is anchored by its end: with both widths at 344 and `left` at
  // 300, `right` is 344 - 306 = 38.
  const left = timeToCardX(time, date);
  return (
    <Text
      allowFontScaling={false}
      style={[
        styles.extreme,
        { top },
        isNearRightEdge(left, cardWidth)
          ? { right: GLUCOSE_CARD_SIZE.width - Math.min(left + 6, cardWidth - 4) }
          : { left: Math.max(4, left - 6) },
      ]}
    >
      {glucose}
      <Text style={styles.unit}> mg/dL</Text>
    </Text>
  );
}

/** Many readings as a line, which starts at the first one. Its colour depends on the value. */
export function renderGlucoseChart({ items, min, max }: DayBloodsugar, plan: GlucoseLayout) {
  const { date, scale } = plan;
  const points = items.map(({ time, glucose }) => ({ x: timeToCardX(time, date), y: glucose }));
  // Without readings this would be Infinity, so `items` must have at least one.
  const first = Math.min(...points.map(({ x }) => x));
  return (
    <>
      <View style={[styles.chart, { left: first - MARGIN }]}>
        <GradientChart
          data={points}
          width={GLUCOSE_CARD_SIZE.width - first + 2 * MARGIN}
          height={GLUCOSE_CARD_SIZE.height}
          margin={MARGIN}
          strokeWidth={1.4}
          xMaxProp={GLUCOSE_CARD_SIZE.width}
          yMinProp={scale.low}
          yMaxProp={scale.high}
          gradientData={TONES}
        />
      </View>
      <Extreme reading={max} plan={plan} top={Math.max(4, scale.top(max.glucose ?? 0) - 18)} />
      <Extreme
        reading={min}
        plan={plan}
        top={Math.min(GLUCOSE_CARD_SIZE.height - 18, scale.top(min.glucose ?? 0) + 4)}
      />
    </>
  );
}

const styles = lazySheet({
  chart: { position: 'absolute', top: 0 },
  extreme: { position: 'absolute', fontFamily: fonts.medium, fontSize: 10, lineHeight: 14, color: '#ffffff' },
  unit: { fontSize: 8, color: 'rgba(255,255,255,0.5)' },
});
