import type { Person } from '../account/person';
import { type AppSpan, addDays, type Day, daysFrom, dice } from '../life';

/** The app's canned days ask for the charts of days in 2019. The last day with both work and pastimes stands in. */
export function standInDay({ life }: Person): Day {
  const yesterday = addDays(life.today(), -1);
  const isFull = (day: Day) => new Set(life.planOf(day).apps.map(({ productivity }) => productivity > 0)).size > 1;
  return daysFrom(addDays(yesterday, -13), yesterday).reverse().find(isFull) ?? yesterday;
}

/** They name apps of their own, too: a website gets the hours of a pastime, anything else those of a tool. */
export function standInApp(name: string, used: readonly AppSpan[]): string {
  const alike = used.filter(({ productivity }) => productivity > 0 !== name.includes('.'));
  return alike.length ? dice('stand-in', name).pick(alike).activity : name;
}
