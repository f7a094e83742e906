/*
 * Words the estimates of calories and waiting time that the meal page shows.
 */
import { TextUtils } from '@/core/text/TextUtils';
import { roundToWhole } from '../items';

/** Calories are estimates, so they are shown as a range. */
export function calorieRange(calories: number): string {
  const about = (factor: number) => TextUtils.fuzzyNumberFormat(roundToWhole(factor * calories));
  // Before formatting, 500 calories give 475 to 545, and 1000 give 950 to 1080.
  return `${about(0.95)}–${about(calories >= 1000 ? 1.08 : 1.09)}`;
}

export function formatAnalysisWait(photos: number): string {
  // 3 photos give 4–24 hours, 6 give 7–42.
  const hours = `${Math.min(photos > 5 ? 16 : 4, 1 + photos)}–${Math.min(42, 8 * photos)} hours,`;
  return photos > 1
    ? `your ${photos} new photos is ${hours} so the nutrients should be ready for review tomorrow. `
    : `this photo is ${hours} so check back later today for new insights. `;
}
