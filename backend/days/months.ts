/*
 * Groups a person's days into months and adds up steps, visits, cities and photos for each.
 * `trackedMonths` decides which months count and gathers their data, and `monthlyTotals` reduces
 * that to numbers.
 */
import type { Person } from '../account/person';
import type { Backend } from '../backend';
import { addDays, type Day, daysFrom, formatUtc, seededId, seededRandom } from '../life';
import { DayFacts } from '../measures';
import { visitsOf } from '../places/visits';

/** Returns the photos of a day. Most were taken on journeys. They are only counted, never shown. */
export function photosOn({ life }: Person, day: Day) {
  const { stays, story } = life.planOf(day);
  // One seeded generator serves the whole day, so adding or reordering draws changes the numbers
  // of all later photos.
  const chance = seededRandom(day, 'photos');
  return stays.slice(1).flatMap((stay, i) => {
    const count = story === 'trip' ? chance.whole(1, 5) : chance.whole(0, 1);
    return Array.from({ length: count }, (_, n) => ({
      id: seededId(day, 'photo', i, n),
      time: formatUtc(stay.start + ((stay.end - stay.start) * n) / count),
      likes: chance.whole(0, 6),
      favorites: chance.whole(0, 40),
    }));
  });
}

export const firstOfMonth = (day: Day): Day => `${day.slice(0, 7)}-01`;
/**
 * Adding 32 days to the first of a month always lands in the next month: 2026-02-01 becomes
 * 2026-03-05, whose month begins on 03-01, and the day before is 02-28.
 */
export const lastOfMonth = (day: Day): Day => addDays(firstOfMonth(addDays(firstOfMonth(day), 32)), -1);

/** Returns the months that have data for a report, in order. */
export function trackedMonths(backend: Backend, owner: Person, origin: string) {
  const { life } = owner;
  const today = life.today();
  // Written records may lie before the first day of `life`, so their days are included. Days after
  // today are dropped.
  const past = [...backend.written.possibleDays(owner), ...daysFrom(life.first, today)].filter((day) => day <= today);
  return [...new Set(past.map(firstOfMonth))].sort().flatMap((month) => {
    const days = daysFrom(month, lastOfMonth(month)).filter((day) => day <= today);
    // A month in which no day has known facts is skipped, so the result can have gaps.
    if (!days.some((day) => new DayFacts(backend, owner, day).isKnown)) return [];
    const visits = visitsOf(backend, owner, days, origin);
    return {
      month,
      days,
      steps: days.reduce((sum, day) => sum + life.planOf(day).stepCount, 0),
      visits,
      cities: [...new Set(visits.flatMap(({ city }) => city ?? []))],
    };
  });
}

/** The totals of each month. */
export const monthlyTotals = (backend: Backend, owner: Person) =>
  trackedMonths(backend, owner, '').map(({ month, days, steps, visits, cities }) => ({
    month,
    step_count: steps,
    visit_count: visits.length,
    city_count: cities.length,
    photo_count: days.reduce((sum, day) => sum + photosOn(owner, day).length, 0),
  }));
