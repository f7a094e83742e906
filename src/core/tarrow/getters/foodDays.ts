import type { DayRangeEntry } from '@/core/text/TextUtils';
import { isMeal, isSkipped, MEALS } from '../meals';
import type { FoodItem } from '../records';
import type { TarrowState, UserId } from '../state';
import type { FoodDayInfo } from '../summaries';

const AMOUNTS = ['calories', 'carbohydrates', 'protein', 'fat', 'fiber', 'alcohol', 'caffeine', 'sugar'] as const;

/** A meal with fewer calories than this counts as fasting. */
const LEAST_CALORIES = 10;

function addItem(info: FoodDayInfo, item: FoodItem): void {
  const { meal, calories = 0, water = 0, caffeine = 0, analyzedBy } = item;
  const skipped = isSkipped(item);
  for (const amount of AMOUNTS) info[amount] += item[amount] || 0;
  if (!skipped) {
    if (calories > 0 || water > 0 || caffeine > 0 || analyzedBy) item.analyzed = true;
    info.items.push(item);
  }
  if (!isMeal(meal)) return;
  if (!skipped && !calories && !analyzedBy) info[`${meal}Unidentified`] = true;
  if (skipped || (calories > 0 && calories < LEAST_CALORIES)) info[meal] ||= 'fasting';
  else if (!item.analyzed || calories > LEAST_CALORIES) info[meal] = 'food';
}

function describeDay({ date, moment }: DayRangeEntry, items: readonly FoodItem[]): FoodDayInfo {
  const info: FoodDayInfo = {
    date,
    moment,
    breakfast: false,
    lunch: false,
    dinner: false,
    breakfastUnidentified: false,
    lunchUnidentified: false,
    dinnerUnidentified: false,
    calories: 0,
    carbohydrates: 0,
    protein: 0,
    fat: 0,
    fiber: 0,
    alcohol: 0,
    caffeine: 0,
    sugar: 0,
    items: [],
  };
  for (const item of items) addItem(info, item);
  return info;
}

/**
 * Adds what was eaten to each day. Days without any data are returned as they are.
 *
 * `fasting` is the number of hours before a day's first meal. They count from the last meal of the previous day that has
 * data, or from 00:00 of the day itself if there is no such meal.
 */
export function getFoodInfoByDays(
  state: TarrowState,
  userId: UserId,
  days: readonly DayRangeEntry[],
): (DayRangeEntry & Partial<FoodDayInfo>)[] {
  if (!state.users.get(userId ?? '')?.days.size) return [];
  let lastMeal: FoodItem | undefined;
  return days.map((day) => {
    if (!state.readDay(userId, day.date)) return day;
    const info = describeDay(day, state.readList(userId, day.date, 'food')?.oldestFirst() ?? []);
    const firstMeal = info.items[0];
    if (firstMeal) {
      const hours = firstMeal.time.diff(lastMeal?.time ?? day.moment, 'hour');
      if (hours > 5) info.fasting = Math.min(hours, 23);
    } else if (MEALS.every((meal) => info[meal] === 'fasting')) {
      info.fasting = 24;
      info.skipped = true;
    }
    lastMeal = info.items.at(-1);
    return info;
  });
}
