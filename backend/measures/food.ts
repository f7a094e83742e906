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

/** Hours without food, from the day's last meal to a first one at the same time the next day. */
export function fasted({ food }: Facts): number | undefined {
  const times = food.filter(({ caption }) => caption !== 'Skipped').map(({ time }) => Date.parse(time));
  const hours = 24 - (Math.max(...times) - Math.min(...times)) / 3_600_000;
  // Whoever flies over the date line can eat for longer than a day on one day, which then tells of no fast.
  return times.length > 1 && hours > 0 ? hours : undefined;
}
