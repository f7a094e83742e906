import type { PictureName } from '@/pictures';

const STEPS = [5, 10, 15, 20, 25, 30, 35, 40, 45, 50, 55, 60, 65, 70, 75, 80, 85, 90, 95] as const;

/**
 * There are pictures only for every fifth score. Returns the lowest of these that isn't below the score. A score of 16
 * still gets the picture of 15.
 */
const stepOf = (score: number) => STEPS.find((step) => score <= (step === 15 ? 16 : step)) ?? 100;

export function getSleepScoreImage(score: number): PictureName {
  const step = stepOf(score);
  return `algo/sleep_${step === 5 ? 10 : step}.png`;
}

export const getScoreMeterImage = (score: number): PictureName => `academy/chapter/meter_${stepOf(score)}.png`;
