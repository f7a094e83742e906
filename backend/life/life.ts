import {
  bloodPressureOf,
  bodyfatOf,
  glucoseOf,
  heartRatesOf,
  hrvOf,
  ketonesOf,
  nightOf,
  restingHeartRateOf,
  weightOf,
} from './body';
import { addDays, type Day, dayAt, daysUntil, type Span, type Timestamp, timeAt } from './calendar';
import { type Character, SAMPLE_DAYS, TRACKABLE_DATA_TYPES } from './character';
import { lazyRecord } from './lazyRecord';
import { drinksOf, mealsOf } from './meals';
import { hourlyAppUseOf, meditationsOf, moodsOf } from './mind';
import { staysBegunOn, stepsOf, tripsOf, workoutsOf } from './movement';
import { songsOf } from './music';
import { type DayOutline, dayOutlineOf } from './outline';
import { weatherOf } from './sky';
import type { DayPlan, Life, Stay } from './types';

/**
 * Sample people with fewer days of data than this always remain newcomers. Each new day replaces their first one, so the
 * number of their days stays the same.
 */
export const NEWCOMER_DAYS = 14;
/** The most days that a stay at home lasts, for example with a cold. */
const MOST_DAYS_AT_HOME = 8;

const empty = (day: Day): DayPlan => ({
  day,
  story: 'gap',
  night: undefined,
  stays: [],
  trips: [],
  workouts: [],
  meals: [],
  drinks: [],
  meditations: [],
  moods: [],
  apps: [],
  steps: [],
  stepCount: 0,
  heart: [],
  hrv: [],
  restingBpm: undefined,
  pressure: undefined,
  glucose: [],
  ketones: [],
  weight: undefined,
  bodyfat: undefined,
  songs: [],
  weather: [],
});

/**
 * Generates a person's life up to now. Without a character it is empty, as for a new user. Events are placed relative to
 * `referenceDay`, the day on which the data file was created, so that a past day never changes.
 *
 * `offset` returns the person's current UTC offset in minutes. It also applies to past days, as in the app. Otherwise the
 * app would show in winter that summer days began at 11 pm.
 */
export function createLife(
  who: Character | undefined,
  referenceDay: Day,
  now: () => Timestamp,
  offset: () => number,
): Life {
  const clock = {
    at: (day: Day, hours: number) => timeAt(day, hours, offset()),
    dayAt: (time: Timestamp) => dayAt(time, offset()),
  };
  const today = () => clock.dayAt(now());
  if (!who) return { ...clock, referenceDay, first: today(), today, now, planOf: empty };

  const days = who.days ?? SAMPLE_DAYS;
  const born = addDays(referenceDay, 1 - days);
  const first = days < NEWCOMER_DAYS ? addDays(today(), 1 - days) : born;

  const untracked = TRACKABLE_DATA_TYPES.filter((name) => who.tracks && !who.tracks.includes(name));
  let shown = offset();
  const outlines = new Map<Day, DayOutline>();
  const staysByDay = new Map<Day, Stay[]>();
  const plans = new Map<Day, { minute: number; plan: DayPlan }>();

  function outline(day: Day): DayOutline | undefined {
    if (day < born || !who) return undefined;
    const known = outlines.get(day) ?? dayOutlineOf(day, referenceDay, who, shown);
    outlines.set(day, known);
    return known;
  }

  function staysFrom(day: Day): Stay[] {
    const dayOutline = outline(day);
    const stays =
      staysByDay.get(day) ?? (dayOutline ? staysBegunOn(dayOutline, (days) => outline(addDays(day, days))) : []);
    staysByDay.set(day, stays);
    return stays;
  }

  function createPlan(day: Day, dayOutline: DayOutline): DayPlan {
    const until = now();
    const begun = <T extends { start: Timestamp }>(all: T[]) => all.filter(({ start }) => start <= until);
    const over = <T extends Span>(all: T[]) => all.filter(({ end }) => end <= until);
    const past = <T extends { time: Timestamp }>(all: T[]) => all.filter(({ time }) => time <= until);
    const one = <T extends { time: Timestamp }>(value: T | undefined) =>
      value && value.time <= until ? value : undefined;
    const before = outline(addDays(day, -1));
    // A day's readings go on until the person is in bed, which may be after midnight. Those after midnight are dropped,
    // because the app looks for them on the next day, which has readings of its own.
    const untilMidnight = <T extends { time: Timestamp } | { start: Timestamp }>(all: T[]) =>
      all.filter((one) => ('time' in one ? one.time : one.start) < dayOutline.time(24));

    const stays = () => {
      // The place where the night was spent is the last stay of an earlier day.
      let earlier: Stay | undefined;
      for (let days = 1; days <= MOST_DAYS_AT_HOME && !earlier; days++) earlier = staysFrom(addDays(day, -days)).at(-1);
      const own = staysFrom(day);
      return begun(earlier && earlier.end > dayOutline.time(0) ? [earlier, ...own] : own).map((stay) =>
        stay.end > until ? { ...stay, end: until } : stay,
      );
    };

    const plan: DayPlan = lazyRecord<DayPlan>({
      day: () => day,
      story: () => dayOutline.events.story,
      night: () => {
        const night = nightOf(dayOutline, before);
        return night && night.end <= until ? night : undefined;
      },
      stays,
      trips: () => over(tripsOf(dayOutline)),
      workouts: () => over(workoutsOf(dayOutline, plan.trips, plan.stays)),
      meals: () => past(mealsOf(dayOutline, plan)),
      drinks: () => past(drinksOf(dayOutline)),
      meditations: () => over(meditationsOf(dayOutline)),
      moods: () => past(moodsOf(dayOutline, plan)),
      apps: () => begun(hourlyAppUseOf(dayOutline, plan)),
      steps: () => over(stepsOf(dayOutline, plan)),
      stepCount: () => plan.steps.reduce((sum, { steps }) => sum + steps, 0),
      heart: () => untilMidnight(past(heartRatesOf(dayOutline, plan))),
      hrv: () => past(hrvOf(dayOutline)),
      restingBpm: () => one(restingHeartRateOf(dayOutline)),
      pressure: () => bloodPressureOf(dayOutline, plan),
      glucose: () => untilMidnight(past(glucoseOf(dayOutline, plan))),
      ketones: () => past(ketonesOf(dayOutline)),
      weight: () => one(weightOf(dayOutline)),
      bodyfat: () => bodyfatOf(dayOutline, plan),
      songs: () => untilMidnight(begun(songsOf(dayOutline))),
      weather: () => past(weatherOf(dayOutline)),
      ...Object.fromEntries(untracked.map((name) => [name, () => empty(day)[name]])),
    });
    return plan;
  }

  function planOf(day: Day): DayPlan {
    if (shown !== offset()) {
      shown = offset();
      outlines.clear();
      staysByDay.clear();
      plans.clear();
    }
    const dayOutline = outline(day);
    if (!dayOutline || day < first || day > today() || dayOutline.events.story === 'gap') return empty(day);
    // The latest days can still change: today goes on, and so may a stay at home that began days ago. So their plans are
    // generated again every minute.
    const minute = daysUntil(day, today()) > MOST_DAYS_AT_HOME ? 0 : Math.floor(now() / 60_000);
    const known = plans.get(day);
    if (known?.minute === minute) return known.plan;
    const plan = createPlan(day, dayOutline);
    plans.set(day, { minute, plan });
    return plan;
  }

  return { ...clock, referenceDay, first, today, now, planOf };
}
