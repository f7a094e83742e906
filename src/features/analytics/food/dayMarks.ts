import type { FoodItem } from '@/core/tarrow/records';
import type { FoodDayInfo } from '@/core/tarrow/summaries';
import type { DayRangeEntry } from '@/core/text/TextUtils';

/** A day without any data has only a date. */
export type FoodDay = Pick<DayRangeEntry, 'date'> & Partial<FoodDayInfo>;

export type MealDotKind = 'identified' | 'fasting' | 'unidentified';

/** An analysed item with fewer calories is at most a drink, such as black coffee. It gets the "fasting" dot. */
const FASTING_BELOW = 15;
const MEAL_ABOVE = 10;

/** The position of an item in the column of its day, in percent from the top. Minutes are ignored. */
const heightOf = ({ time }: FoodItem): number => (100 * time.hour()) / 24;

export function mealDotOf(item: FoodItem): { kind: MealDotKind; top: number } {
  const { analyzed, calories } = item;
  const fasting = calories !== undefined && calories < FASTING_BELOW;
  return { kind: !analyzed ? 'unidentified' : fasting ? 'fasting' : 'identified', top: heightOf(item) };
}

const isMeal = ({ analyzed, calories = 0 }: FoodItem): boolean => !analyzed || calories > MEAL_ABOVE;

/**
 * Returns the bar from the first real meal to the last item. `top` and `bottom` are the distances from the column's ends,
 * in percent.
 */
export function eatingWindow(items: readonly FoodItem[]): { top: number; bottom: number } | undefined {
  const [first, last] = [items.find(isMeal), items.at(-1)];
  if (!first || !last || first === last) return undefined;
  const top = heightOf(first) - 2;
  return top < 1 ? undefined : { top, bottom: 100 - heightOf(last) - 6 };
}
