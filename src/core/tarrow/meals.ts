import type { Visit } from '@/core/places/records';
import type { FoodItem, Meal } from './records';

export const MEALS: readonly Meal[] = ['breakfast', 'lunch', 'dinner'];

export const isMeal = (name: string | undefined): name is Meal => MEALS.some((meal) => meal === name);

/** What names no meal is shown with lunch. */
export const mealOf = ({ foodItemType, meal }: FoodItem): Meal =>
  MEALS.find((name) => foodItemType === name || meal === name) ?? 'lunch';

/** A meal that the person says not to have had. */
export const isSkipped = ({ caption }: FoodItem): boolean => caption === 'Skipped';

/** The visit that the item names, else one during which it was eaten. */
export const visitOf = ({ gvisitId, time }: FoodItem, visits: readonly Visit[]): Visit | undefined =>
  visits.findLast(({ id, startTime, endTime }) =>
    gvisitId ? id === gvisitId : startTime?.isBefore(time) && endTime?.isAfter(time),
  );
