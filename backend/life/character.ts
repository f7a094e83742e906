import { homes, journeys, offices, type Town } from './atlas';
import { addDays, type Day, daysUntil, weekdayOf } from './calendar';
import { seededRandom } from './seed';
import type { DayType, Place } from './types';

/** The fields of a plan that are empty unless the person tracks them. */
export const TRACKABLE_DATA_TYPES = [
  'night',
  'workouts',
  'meals',
  'meditations',
  'moods',
  'apps',
  'steps',
  'heart',
  'hrv',
  'restingBpm',
  'weight',
] as const;
export type TrackableDataType = (typeof TRACKABLE_DATA_TYPES)[number];

/**
 * How many days of data a sample person has by default, up to and including `referenceDay`, the day on which the data file
 * was created.
 */
export const SAMPLE_DAYS = 420;
/**
 * The number of days after which small sample events repeat, such as a skipped breakfast. Journeys repeat only after
 * `SAMPLE_DAYS`. Both are whole weeks, so that an event stays on its weekday.
 */
const OFTEN = 42;

/**
 * Sample events are defined by `ago`, which says how many days before `referenceDay` they happened. After `referenceDay`,
 * they repeat. `ago` is then negative, and this returns the `ago` of the earlier day whose events are repeated.
 */
export const wrapDaysAgo = (ago: number, every = OFTEN): number => (ago < 0 ? ((ago % every) + every) % every : ago);

/** What makes one sample life different from another. */
export interface Character {
  seed: string;
  home: Place;
  office: Place;
  /** How often and how far this person moves; 1 is a sporty one. */
  active: number;
  /** Has special events: journeys, a cold, days without data, and the two sample days of `fullAndShortDay`. */
  eventful: boolean;
  /**
   * How many days of data this person has, up to and including `referenceDay`. The default is `SAMPLE_DAYS`. If there are
   * fewer than `NEWCOMER_DAYS`, they are counted up to today instead.
   */
  days?: number;
  /** The data that this person tracks, by default everything. */
  tracks?: readonly TrackableDataType[];
  /**
   * Has a cold on `referenceDay` and the five days before it. After that, six healthy days and six days with a cold
   * alternate.
   */
  ill?: boolean;
  /** From two days before `referenceDay` on, eats on every third day only, and nothing after lunch. */
  fasting?: boolean;
}

export const createCharacter = (
  seed: string,
  home: number,
  office: number,
  active: number,
  eventful = false,
): Character => ({
  seed,
  home: homes[home] ?? homes[0],
  office: offices[office] ?? offices[0],
  active,
  eventful,
});

export type Outing = 'walk' | 'hike' | 'marathon';

/** What `eventful` people do on some Sundays. The key is the number of whole weeks from that Sunday to `referenceDay`. */
const outings: Record<number, Outing> = { 2: 'walk', 3: 'hike', 8: 'marathon' };

/**
 * What is special about a day. `from` and `to` are the towns in which the person sleeps before and after it, unless at
 * home.
 */
export interface DayEvents {
  story: DayType;
  /** What a Sunday morning is spent on, in place of the usual run. */
  outing?: Outing;
  from?: Town;
  to?: Town;
}

/**
 * Returns two sample days on which the screens of a day can be tried. The full day has data for every row. It is the last
 * day from Monday to Friday before `referenceDay`. The short day has hardly any data. It is a Sunday before the full day.
 *
 * If the full day is a Monday, the short day is eight days before it, not one. The screens of the full day also load the
 * night of the day before, which must be recorded, and a short day has no recorded night.
 */
export function fullAndShortDay(referenceDay: Day): { full: Day; short: Day } {
  let full = addDays(referenceDay, -1);
  while (weekdayOf(full) > 4) full = addDays(full, -1);
  return { full, short: addDays(full, -1 - (weekdayOf(full) || 7)) };
}

/** The cold of `eventful` people: its first and its last day, in days before `referenceDay`. */
const cold = [37, 33] as const;
/** The days on which the phone of `eventful` people was off, in days before `referenceDay`. */
const gaps = [260, 121, 120, 119];

export function dayEventsOf(day: Day, referenceDay: Day, { eventful, ill }: Character): DayEvents {
  const ago = daysUntil(day, referenceDay);
  if (ill && wrapDaysAgo(ago, 12) <= 5) return { story: 'cold' };
  if (eventful) {
    const { full, short } = fullAndShortDay(addDays(day, wrapDaysAgo(ago)));
    const inYear = wrapDaysAgo(ago, SAMPLE_DAYS);
    // Tests `ago` instead of `inYear`, because gaps don't repeat after `referenceDay` as colds and journeys do.
    if (gaps.includes(ago)) return { story: 'gap' };
    if (day === short && ago >= 0) return { story: 'short' };
    if (inYear <= cold[0] && inYear >= cold[1]) return { story: 'cold' };
    const journey = journeys.find((one) => inYear <= one.ago && inYear >= one.ago - one.nights.length);
    if (journey) {
      const night = journey.ago - inYear;
      return { story: 'trip', from: journey.nights[night - 1], to: journey.nights[night] };
    }
    if (day === full) return { story: 'full' };
    if (weekdayOf(day) === 6) return { story: 'weekend', outing: outings[Math.floor(inYear / 7)] };
  }
  return { story: weekdayOf(day) > 4 ? 'weekend' : 'work' };
}

/** The hour at which the person wakes up. */
export function wakesAt(day: Day, { story }: DayEvents, { seed }: Character): number {
  if (story === 'full') return 6.75;
  if (story === 'short') return 7;
  return (
    seededRandom(seed, day, 'wakes').between(-0.4, 0.5) +
    { work: 6.7, weekend: 8.1, trip: 7.9, cold: 8.9, gap: 7 }[story]
  );
}

/** The hour at which the person goes to bed at the end of a day; 25 is 1 am of the next day. */
export function goesToBedAt(day: Day, { story }: DayEvents, next: DayEvents, { seed }: Character): number {
  if (story === 'full' || next.story === 'full') return 23.1;
  if (next.story === 'short') return 23.5;
  const late = { work: 22.9, weekend: 24, trip: 23.6, cold: 22.3, gap: 23 }[next.story];
  return late + seededRandom(seed, day, 'to bed').between(-0.45, 0.6);
}
