import { MEALS } from '@/core/tarrow/meals';
import type { Meal } from '@/core/tarrow/records';
import type { MealTrackingState } from '@/core/tarrow/summaries';

interface Rule {
  /** If more meal slots than this in a row are empty at the end of a day, the streak ends. */
  allowedGap?: number;
  /** The last day is not over yet, so its empty slots don't end the streak. */
  spareToday?: boolean;
}

/**
 * Counts the meal slots that were logged in a row, and in all. A skipped meal counts as logged. `days` run from the oldest
 * to today. A streak only ends at the end of a day. So after too many empty slots, a meal later on the same day still saves
 * it.
 */
export function mealStreak(
  days: readonly Partial<Record<Meal, MealTrackingState>>[],
  { allowedGap = 2, spareToday = false }: Rule = {},
): { currentMealStreak: number; totalMeals: number } {
  let currentMealStreak = 0;
  let totalMeals = 0;
  let gap = 0;
  days.forEach((day, index) => {
    for (const meal of MEALS) {
      gap = day[meal] ? 0 : gap + 1;
      if (!day[meal]) continue;
      currentMealStreak += 1;
      totalMeals += 1;
    }
    const spared = spareToday && index === days.length - 1;
    if (gap > allowedGap && !spared) currentMealStreak = 0;
  });
  return { currentMealStreak, totalMeals };
}
