import type { Person } from '../account/person';
import { addDays, type Day, daysFrom, type HourlyAppUse, seededRandom } from '../life';

/**
 * The app's demo loads charts for fixed days in 2019, for which there are no data here. Returns the day that is shown
 * instead: the latest one with both productive and other computer use.
 */
export function pickDayForDemo({ life }: Person): Day {
  const yesterday = addDays(life.today(), -1);
  const isFull = (day: Day) => new Set(life.planOf(day).apps.map(({ productivity }) => productivity > 0)).size > 1;
  return daysFrom(addDays(yesterday, -13), yesterday).reverse().find(isFull) ?? yesterday;
}

/**
 * The demo loads charts for apps that the sample data lack. Returns the app that is shown instead: an unproductive one for
 * a website, and a productive one for anything else.
 */
export function pickAppForDemo(name: string, used: readonly HourlyAppUse[]): string {
  const alike = used.filter(({ productivity }) => productivity > 0 !== name.includes('.'));
  return alike.length ? seededRandom('stand-in', name).pick(alike).activity : name;
}
