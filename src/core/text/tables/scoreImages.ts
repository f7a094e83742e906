import type { PictureName } from '@/pictures';

const STEPS = [5, 10, 15, 20, 25, 30, 35, 40, 45, 50, 55, 60, 65, 70, 75, 80, 85, 90, 95] as const;

/**
 * Scores are shown in these steps. Returns the first step that isn't below the score, but a score of 16 still counts as 15.
 */
const stepOf = (score: number) => STEPS.find((step) => score <= (step === 15 ? 16 : step)) ?? 100;

export function getSleepScoreImage(score: number): PictureName {
  const step = stepOf(score);
  return `algo/sleep_${step === 5 ? 10 : step}.png`;
}

export const getScoreMeterImage = (score: number): PictureName => `academy/chapter/meter_${stepOf(score)}.png`;
