import { isSkipped, MEALS, MIN_EATING_SECONDS } from '../../src/core/tarrow/meals';
import { endsFast, type Food } from '../food/records';
import type { DayFacts } from './facts';

/** The total of a nutrient in the day's analysed food; undefined without any. */
export function nutrientTotal(nutrient: string): (facts: DayFacts) => number | undefined {
  return ({ food }) => {
    const amounts = food.flatMap((item) => {
      const amount = item[nutrient];
      return typeof amount === 'number' ? amount : [];
    });
    return amounts.length ? amounts.reduce((sum, amount) => sum + amount, 0) : undefined;
  };
}

/** Hours without food on a day, as the food tab counts them; undefined until the day is over. */
export function fastingHours({ food, isOver }: DayFacts): number | undefined {
  if (!isOver) return undefined;
  const timesOf = (items: Food[]) => items.map(({ time }) => Date.parse(time));
  const start = Math.min(...timesOf(food.filter(endsFast)));
  // Without food that ends a fast, the day counts as 24 hours of fasting only if every meal has an entry, such as
  // "Skipped". Otherwise the user may have eaten without logging it.
  if (start === Number.POSITIVE_INFINITY)
    return MEALS.every((meal) => food.some((item) => item.meal === meal)) ? 24 : undefined;
  const end = Math.max(...timesOf(food.filter((item) => !isSkipped(item))));
  const hours = 24 - Math.max(MIN_EATING_SECONDS, (end - start) / 1000) / 3600;
  // After a flight over the date line, a day's meals can span more than 24 hours, and its fast is unknown.
  return hours > 0 ? hours : undefined;
}
