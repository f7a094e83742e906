/*
 * Draws the gradient chart in its different types from two made-up series, one with gaps and one
 * without. The data is computed once at load and involves no randomness, so the charts look the
 * same each time and can be compared.
 */
import { getSizes } from '@/core/screen/ScreenSizes';
import { GradientChart, type GradientStop } from '@/shared/chart';
import { colors, lightColors } from '@/shared/theme';
import type { SectionProps } from '.';
import { Specimen } from './Specimen';

/**
 * Leaves 14 on each side. It is read once at load, so a later change of window size does not reach
 * the charts.
 */
const width = getSizes().windowWidth - 28;

/** A day of glucose, every quarter of an hour, with the sensor off for a while and one lone reading in between. */
const glucose = Array.from({ length: 80 }, (_, i) => {
  // A bell-shaped rise that peaks at "at": the meal of height 34 adds 34 at its centre and about
  // 11 four readings away.
  const meal = (at: number, height: number) => height * Math.exp(-((i - at) ** 2) / 14);
  // Switches off readings 21 to 29 and 31 to 37, which leaves 30 standing alone. They become 0,
  // below the yMinProp of 1 given to the chart.
  const off = (i > 20 && i < 30) || (i > 30 && i < 38);
  return { x: i, y: off ? 0 : 30 + meal(16, 34) + meal(46, 48) + meal(66, 62) + 3 * Math.sin(i * 1.7) };
});
const glucoseBands: GradientStop[] = [
  { value: 20, color: '#f7455d' },
  { value: 35, color: '#35c46c' },
  { value: 60, color: '#c4d207' },
  { value: 90, color: '#f7455d' },
];

const moods = [52, 61, 48, 70, 78, 66, 81, 74, 40, 33, 58, 72, 88, 84, 90, 69].map((y, x) => ({ x, y }));
/**
 * These stops are fractions and run from high to low, while glucoseBands has plain values from low
 * to high, so both forms and both orders get drawn.
 */
const moodBands: GradientStop[] = [
  { percentValue: 0.9, color: '#49cc09' },
  { percentValue: 0.5, color: '#c4d207' },
  { percentValue: 0.1, color: '#c01b05' },
];

export default function Charts({ light }: SectionProps) {
  const blue = (light ? lightColors : colors).selected;
  return (
    <>
      <Specimen name="GradientChart: gaps and a lone value">
        <GradientChart
          data={glucose}
          width={width}
          height={180}
          margin={4}
          strokeWidth={2}
          yMaxProp={100}
          yMinProp={1}
          gradientData={glucoseBands}
        />
      </Specimen>
      <Specimen name="GradientChart: the highest stop first">
        <GradientChart data={moods} width={width} height={120} margin={4} gradientData={moodBands} />
      </Specimen>
      <Specimen name="GradientChart: dotted-linear-chart">
        <GradientChart chartType="dotted-linear-chart" data={moods} width={width} height={80} margin={4} color={blue} />
      </Specimen>
      <Specimen name="GradientChart: scatter-chart">
        <GradientChart
          chartType="scatter-chart"
          data={moods}
          width={width}
          height={80}
          margin={4}
          strokeWidth={8}
          gradientData={moodBands}
        />
      </Specimen>
    </>
  );
}
