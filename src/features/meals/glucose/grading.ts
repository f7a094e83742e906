/*
 * Grades a cluster's glucose response by averaging two scores, one for the rise and one for the
 * height of the peak, and then picks a label for the result. The chart reads levels through
 * glucoseOf too, so a missing level counts as 0 in both places.
 */
import type { BloodsugarReading } from '@/core/tarrow/records';
import { clamp } from '@/core/text/numeric';
import type { MealCluster } from '../mealState';

/** The first row whose threshold is exceeded applies. */
const SPIKE_LABELS = [
  [80, 'Stable'],
  [75, 'Variable'],
  [60, 'Elevated'],
  [45, 'Slight Spike'],
  [35, 'Spike'],
  [20, 'High Spike'],
  [10, 'Major Spike'],
] as const;

export interface GlucoseResponse {
  maxItem: BloodsugarReading;
  minItem: BloodsugarReading;
  /** From 1 to 100; higher is steadier. */
  severity: number;
  /**
   * "Extreme Spike" if the severity is 10 or less.
   */
  spikeLabel: string;
}

export const glucoseOf = ({ glucose }: BloodsugarReading): number => glucose ?? 0;

/** Grades how glucose reacted in the 90 minutes after eating. Returns undefined if there are no readings in that time. */
export function getGlucoseData({
  startTime,
  glucose = [],
}: Pick<MealCluster, 'startTime' | 'glucose'>): GlucoseResponse | undefined {
  const end = startTime.add(90, 'minutes');
  const before = glucose.filter(({ time }) => time.isBefore(startTime)).map(glucoseOf);
  const graded = glucose.filter(({ time }) => !time.isBefore(startTime) && !time.isAfter(end));
  if (!graded.length) return undefined;

  const maxItem = graded.reduce((highest, reading) => (glucoseOf(reading) > glucoseOf(highest) ? reading : highest));
  const minItem = graded.reduce((lowest, reading) => (glucoseOf(reading) < glucoseOf(lowest) ? reading : lowest));
  const peak = glucoseOf(maxItem);
  const range = peak - glucoseOf(minItem);
  // 0 stands for no readings before the meal. The rise is then measured from the lowest graded
  // reading.
  const preAverage = before.length ? Math.min(110, before.reduce((sum, level) => sum + level) / before.length) : 0;
  const spikeScore = clamp(105 - 2.5 * (preAverage ? peak - preAverage : range), 5, 100);
  const peakScore = clamp(100 - 1.8 * (peak - 110), 5, 100);
  const mean = (spikeScore + peakScore) / 2;
  // With an average of 100 before, a peak of 120 and a low of 95, the scores are 55 and 82. Their
  // mean of 68.5 loses a quarter of the range of 25, which leaves 62.25: "Elevated".
  const severity = range > 5 && mean > 50 ? clamp(mean - 0.25 * range, 1, 100) : mean;
  const spikeLabel = SPIKE_LABELS.find(([above]) => severity > above)?.[1] ?? 'Extreme Spike';
  return { maxItem, minItem, severity, spikeLabel };
}
