import type { HealthScoreAnalysis, HealthScoreRecord } from '@/core/insights/records';

/** In percent. */
export const MIN_ACCURACY_FOR_SCORE = 20;

/**
 * Returns the health score as shown. Missing data make a score low, so points are added: the lower the accuracy, the more.
 * If the accuracy is below `MIN_ACCURACY_FOR_SCORE`, returns 0, and screens hide the score. With `exact`, no points are
 * added, because some users chose to be graded strictly.
 */
export function getRoundedHealthScoreNumber(
  score: Pick<HealthScoreRecord, 'totalScore'> | null | undefined,
  analysis: Pick<HealthScoreAnalysis, 'accuracy'> | null | undefined,
  exact: boolean,
): number {
  const total = score?.totalScore ?? 0;
  const accuracy = analysis?.accuracy ?? 100;
  if (accuracy < MIN_ACCURACY_FOR_SCORE) return 0;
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

/** `intensity` goes from 0, a recovery, to 10. */
export const getColorForIntensity = (intensity: number): string =>
  INTENSITIES.find(([bound]) => intensity < bound)?.[1] ?? 'rgba(0,0,0,0.1)';
