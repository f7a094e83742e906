import type { ReactNode } from 'react';
import { View } from 'react-native';
import type { ComputerDay } from '@/core/tarrow/summaries';
import { clamp } from '@/core/text/numeric';
import type { DayRangeEntry } from '@/core/text/TextUtils';
import { circle, lazySheet } from '@/shared/styling';
import { pickByExceededThreshold } from '../parts/measures';

/** How a calendar shows one day's value. */
export interface DotStyle {
  scale: number;
  opacity: number;
  color: string;
}

type Bands = readonly (readonly [above: number, color: string])[];
/**
 * How a dot's size or opacity grows with its value. From the value `full` on, the dot has its full size or opacity. `least`
 * is the smallest size or opacity, as a share of the full one.
 */
type Growth = readonly [full: number, least: number];

const [BEST, BETTER, GOOD, FAIR, POOR, BAD] = ['#37bb82', '#3bcc75', '#3f9470', '#fdcf1c', '#f57f21', '#cf3f2f'];
const [NO_DATA, REST] = ['#3a6a7e', 'rgba(255,255,255,0.22)'];

const rule =
  (size: Growth, strength: Growth, bands: Bands, otherwise: string) =>
  (value: number, graded = value): DotStyle => ({
    scale: clamp(value / size[0], size[1], 1),
    opacity: clamp(value / strength[0], strength[1], 1),
    color: pickByExceededThreshold(graded, bands) ?? otherwise,
  });

// biome-ignore format: a table
const bands = {
  manySteps: [[14_000, BEST], [10_000, BETTER], [7500, GOOD]],
  fewSteps: [[6000, FAIR], [3000, POOR], [0, BAD]],
  meters: [[9000, BEST], [5000, BETTER], [3500, GOOD], [2000, FAIR], [0, '#dfff2e']],
  workouts: [[1, BETTER], [0, GOOD]],
  focus: [[0.8, BEST], [0.65, BETTER], [0.4, GOOD], [0.3, FAIR], [0.2, POOR]],
} satisfies Record<string, Bands>;

const online = rule([50_000, 0.1], [40_000, 0.4], bands.focus, BAD);
export const UNKNOWN_DOT: DotStyle = { scale: 0.1, opacity: 1, color: NO_DATA };

export const dotStyles = {
  /** On a month's card, low values aren't graded. */
  monthSteps: rule([18_000, 0.1], [16_000, 0.75], bands.manySteps, NO_DATA),
  steps: rule([18_000, 0.1], [16_000, 0.75], [...bands.manySteps, ...bands.fewSteps], NO_DATA),
  runs: rule([6000, 0.2], [7000, 0.75], bands.meters, REST),
  bikes: rule([35_000, 0.3], [40_000, 0.5], bands.meters, REST),
  gyms: rule([1.5, 0.2], [1, 1], bands.workouts, REST),
  computer: (day?: Pick<ComputerDay, 'total' | 'ratio'> | null) =>
    day ? online(day.total, Number(day.ratio)) : UNKNOWN_DOT,
};

export const Dot = ({ size, scale, opacity, color }: DotStyle & { size: number }) => (
  <View style={[styles.dot, circle(size * scale), { opacity, backgroundColor: color }]} />
);

interface GridProps {
  days: readonly DayRangeEntry[];
  width: number;
  cellHeight: number;
  children: (day: DayRangeEntry) => ReactNode;
}

/** Days in seven columns, Sunday first. */
export function MonthGrid({ days, width, cellHeight, children }: GridProps) {
  const column = width / 7;
  // Slightly narrower, because rounding could otherwise move the seventh column to the next row.
  const cell = [styles.cell, { width: column - 0.1, height: cellHeight }];
  return (
    <View style={[styles.grid, { width }]}>
      <View style={{ width: (days[0]?.moment.day() ?? 0) * (column - 0.1) }} />
      {days.map((day) => (
        <View key={`day-${day.date}`} style={cell}>
          {children(day)}
        </View>
      ))}
    </View>
  );
}

const styles = lazySheet({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { alignItems: 'center', justifyContent: 'center' },
  dot: { position: 'absolute' },
});
