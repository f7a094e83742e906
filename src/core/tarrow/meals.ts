import type { Visit } from '@/core/places/records';
import type { FoodItem, Meal } from './records';

export const MEALS: readonly Meal[] = ['breakfast', 'lunch', 'dinner'];

export const isMeal = (name: string | undefined): name is Meal => MEALS.some((meal) => meal === name);

/** An item without a meal counts as lunch. */
export const mealOfFoodItem = ({ foodItemType, meal }: FoodItem): Meal =>
  MEALS.find((name) => foodItemType === name || meal === name) ?? 'lunch';

/** Whether the user marked the meal as skipped. */
export const isSkipped = ({ caption }: Pick<FoodItem, 'caption'>): boolean => caption === 'Skipped';

/**
 * Black coffee or water doesn't break a fast, but an item that wasn't analyzed yet might. The back end uses this function
 * too, so that its charts count the hours of fasting like the food tab.
 */
export const breaksFast = (item: Pick<FoodItem, 'caption' | 'analyzedBy' | 'calories'>): boolean =>
  !isSkipped(item) && (!item.analyzedBy || (item.calories ?? 0) > 15);

/** The shortest eating window, in seconds: with a single meal, the fast would otherwise last almost 24 hours. */
export const MIN_EATING_SECONDS = 7200;

/** Returns the visit whose id the item has, or else one during which it was eaten. */
export const visitOf = ({ gvisitId, time }: FoodItem, visits: readonly Visit[]): Visit | undefined =>
  visits.findLast(({ id, startTime, endTime }) =>
    gvisitId ? id === gvisitId : startTime?.isBefore(time) && endTime?.isAfter(time),
  );
