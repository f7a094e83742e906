import type { Person } from '../account/person';
import { type AppSpan, addDays, type Day, daysFrom, dice } from '../life';

/**
 * The app's demo has fixed days in 2019 and loads charts for them. The last day with both productive and other computer use
 * takes their place.
 */
export function standInDay({ life }: Person): Day {
  const yesterday = addDays(life.today(), -1);
  const isFull = (day: Day) => new Set(life.planOf(day).apps.map(({ productivity }) => productivity > 0)).size > 1;
  return daysFrom(addDays(yesterday, -13), yesterday).reverse().find(isFull) ?? yesterday;
}

/**
 * The demo also names apps that the sample data lack. A website gets the hours of an unproductive app, anything else those
 * of a productive one.
 */
export function standInApp(name: string, used: readonly AppSpan[]): string {
  const alike = used.filter(({ productivity }) => productivity > 0 !== name.includes('.'));
  return alike.length ? dice('stand-in', name).pick(alike).activity : name;
}
