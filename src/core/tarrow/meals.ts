import type { Visit } from '@/core/places/records';
import type { FoodItem, Meal } from './records';

export const MEALS: readonly Meal[] = ['breakfast', 'lunch', 'dinner'];

export const isMeal = (name: string | undefined): name is Meal => MEALS.some((meal) => meal === name);

/** What names no meal is shown with lunch. */
export const mealOf = ({ foodItemType, meal }: FoodItem): Meal =>
  MEALS.find((name) => foodItemType === name || meal === name) ?? 'lunch';

/** A meal that the person says not to have had. */
export const isSkipped = ({ caption }: Pick<FoodItem, 'caption'>): boolean => caption === 'Skipped';

/**
 * Black coffee or water ends no fast; what nobody has analysed yet might. The back end goes by it too, so that all fasts
 * are as long as the timer says.
 */
export const breaksFast = (item: Pick<FoodItem, 'caption' | 'analyzedBy' | 'calories'>): boolean =>
  !isSkipped(item) && (!item.analyzedBy || (item.calories ?? 0) > 15);

/** Seconds that count as eating at least: a single meal would otherwise leave a fast of almost 24 hours. */
export const LEAST_EATING = 7200;

/** The visit that the item names, else one during which it was eaten. */
export const visitOf = ({ gvisitId, time }: FoodItem, visits: readonly Visit[]): Visit | undefined =>
  visits.findLast(({ id, startTime, endTime }) =>
    gvisitId ? id === gvisitId : startTime?.isBefore(time) && endTime?.isAfter(time),
  );
