import type { HealthScoreAnalysis, HealthScoreRecord } from '@/core/insights/records';

/** What a health score needs before it is shown, in percent. */
export const ACCURACY_NEEDED = 20;

/**
 * The health score as shown. Little data makes a score low, so it is raised by half of what the data
 * leaves open, and hidden as 0 while there is next to none. `exact` leaves the raise out, for people who
 * asked to be graded hard.
 */
export function getRoundedHealthScoreNumber(
  score: Pick<HealthScoreRecord, 'totalScore'> | null | undefined,
  analysis: Pick<HealthScoreAnalysis, 'accuracy'> | null | undefined,
  exact: boolean,
): number {
  const total = score?.totalScore ?? 0;
  const accuracy = analysis?.accuracy ?? 100;
  if (accuracy < ACCURACY_NEEDED) return 0;
  const bonus = Math.trunc((100 - accuracy) / 2.2);
  return !exact && bonus > 5 ? Math.trunc(total + bonus / 2) : total;
}

/** Degrees on the colour wheel: green from 90 to 110 mg/dL, red far from it. */
export function getGlucoseHue(glucose: number): number {
  if (glucose >= 90 && glucose <= 110) return 120;
  const hue = glucose < 90 ? ((glucose - 50) / 50) * 120 : 120 * (1 - (2.2 * (glucose - 120)) / 80);
  return Math.max(0, hue);
}

const INTENSITIES = [
  [1, '#1cdb64'],
  [2, '#95c90e'],
  [4, '#e2d913'],
  [6, '#db9c00'],
  [8, '#dd5e00'],
  [10, '#e41816'],
  [12, '#ff1919'],
] as const;

/** How bad a symptom is, from 0, a recovery, to 10. */
export const getColorForIntensity = (intensity: number): string =>
  INTENSITIES.find(([bound]) => intensity < bound)?.[1] ?? 'rgba(0,0,0,0.1)';
