import { isSkipped, LEAST_EATING, MEALS } from '../../src/core/tarrow/meals';
import { endsFast, type Food } from '../food/records';
import type { Facts } from './facts';

/** What the day's analysed meals held of one nutrient; undefined on days without any. */
export function eaten(nutrient: string): (facts: Facts) => number | undefined {
  return ({ food }) => {
    const amounts = food.flatMap((item) => {
      const amount = item[nutrient];
      return typeof amount === 'number' ? amount : [];
    });
    return amounts.length ? amounts.reduce((sum, amount) => sum + amount, 0) : undefined;
  };
}

/** Hours without food on a day, as the food tab counts them. Nobody knows them before the day is over. */
export function fasted({ food, isOver }: Facts): number | undefined {
  if (!isOver) return undefined;
  const timesOf = (items: Food[]) => items.map(({ time }) => Date.parse(time));
  const start = Math.min(...timesOf(food.filter(endsFast)));
  // Somebody who has logged nothing may have eaten all the same.
  if (start === Number.POSITIVE_INFINITY)
    return MEALS.every((meal) => food.some((item) => item.meal === meal)) ? 24 : undefined;
  const end = Math.max(...timesOf(food.filter((item) => !isSkipped(item))));
  const hours = 24 - Math.max(LEAST_EATING, (end - start) / 1000) / 3600;
  // Whoever flies over the date line can eat for longer than a day on one day, which then tells of no fast.
  return hours > 0 ? hours : undefined;
}
