/*
 * Reads what a user ate and drank from the day lists in the state and shapes it for display. A
 * single day gives meals, totals and tags, or the water drunk, and an empty object if the day has
 * no such list. A range of days gives one flat list of food items. Skipped meals are kept in the
 * lists by meal, but left out wherever food is listed as eaten.
 */
import { FoodAnalysis } from '@/core/food/FoodAnalysis';
import type { Visit } from '@/core/places/records';
import type { DayRangeEntry } from '@/core/text/TextUtils';
import { sum } from '../extremes';
import { foodTags } from '../foodTags';
import { isSkipped, mealOfFoodItem, visitOf } from '../meals';
import type { FoodItem, Meal } from '../records';
import type { TarrowState, UserId } from '../state';
import type { DayFood, DayWater } from '../summaries';
import { newestFirst } from '../Timeline';

/** Also sets the `visit` of each item, if it belongs to one of `visits`. */
export function getFoodByDay(
  state: TarrowState,
  userId: UserId,
  date: string,
  visits: readonly Visit[] = [],
): Partial<DayFood> {
  const items = state.readList(userId, date, 'food')?.oldestFirst();
  if (!items) return {};
  // Sets the visit on the items before they are filtered, so the same objects show it in each list
  // below. An item that matches none of `visits` keeps the visit it had.
  for (const item of items) item.visit = visitOf(item, visits) ?? item.visit;
  const itemsOf = (meal: Meal): FoodItem[] => items.filter((item) => mealOfFoodItem(item) === meal);
  const food = items.filter((item) => !isSkipped(item));
  // Either calories or `analyzedBy` is enough to count as analyzed. Calories of 0 count as
  // missing.
  const needAnalysis = food.filter(({ analyzedBy, calories }) => !analyzedBy && !calories).length;
  const totals = FoodAnalysis.getFoodTotals(items);
  return {
    breakfast: itemsOf('breakfast'),
    lunch: itemsOf('lunch'),
    dinner: itemsOf('dinner'),
    food,
    totals: { ...totals, needAnalysis },
    tags: foodTags(totals),
    needAnalysis,
  };
}

/** Newest first. Without `all`, leaves out items whose calories, water and caffeine are all close to zero. */
export function getAllFoodItemsByDays(
  state: TarrowState,
  userId: UserId,
  days: readonly DayRangeEntry[],
  all = false,
): FoodItem[] {
  // The limits are strict: an item with exactly 5 calories and nothing else is left out.
  const items = days
    .flatMap(({ date }) => state.readList(userId, date, 'food')?.oldestFirst() ?? [])
    .filter((item) => !isSkipped(item))
    .filter(({ calories = 0, water = 0, caffeine = 0 }) => all || calories > 5 || water > 5 || caffeine > 5);
  return newestFirst(items, ({ time }) => time);
}

export function getWaterByDay(state: TarrowState, userId: UserId, date: string): Partial<DayWater> {
  const drinks = state.readList(userId, date, 'waters')?.all();
  if (!drinks) return {};
  const drunk = drinks.filter(({ milliliter }) => milliliter);
  // Each drink is cut to whole millilitres before adding, so 250.9 and 100.9 make 350, not 351.
  // The listed drinks keep their exact amounts.
  return { totalWater: sum(drunk.map(({ milliliter = 0 }) => Math.trunc(milliliter))), drinks: drunk };
}

/** Always empty: the nutrients of a day are in `totals` of `getFoodByDay`. */
export function getNutrientsByDay(): Record<string, never> {
  return {};
}
