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
import { addDays, type Day, dayAt, daysUntil, type Span, type Time, timeAt } from './calendar';
import { type Character, SAMPLE_DAYS, TRACKED_FIELDS } from './character';
import { type Frame, frameOf } from './frame';
import { lazyRecord } from './lazyRecord';
import { drinksOf, mealsOf } from './meals';
import { appsOf, meditationsOf, moodsOf } from './mind';
import { staysBegunOn, stepsOf, waysOf, workoutsOf } from './movement';
import { songsOf } from './music';
import { weatherOf } from './sky';
import type { Life, Plan, Stay } from './types';

/**
 * Sample people with fewer days of data than this always remain newcomers. Each new day replaces their first one, so the
 * number of their days stays the same.
 */
export const NEWCOMER_DAYS = 14;
/** The most days that a stay at home lasts, for example with a cold. */
const MOST_DAYS_AT_HOME = 8;

const empty = (day: Day): Plan => ({
  day,
  story: 'gap',
  night: undefined,
  stays: [],
  ways: [],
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
export function createLife(who: Character | undefined, referenceDay: Day, now: () => Time, offset: () => number): Life {
  const clock = {
    at: (day: Day, hours: number) => timeAt(day, hours, offset()),
    dayAt: (time: Time) => dayAt(time, offset()),
  };
  const today = () => clock.dayAt(now());
  if (!who) return { ...clock, referenceDay, first: today(), today, now, planOf: empty };

  const days = who.days ?? SAMPLE_DAYS;
  const born = addDays(referenceDay, 1 - days);
  const first = days < NEWCOMER_DAYS ? addDays(today(), 1 - days) : born;

  const untracked = TRACKED_FIELDS.filter((name) => who.tracks && !who.tracks.includes(name));
  let shown = offset();
  const frames = new Map<Day, Frame>();
  const staysByDay = new Map<Day, Stay[]>();
  const plans = new Map<Day, { minute: number; plan: Plan }>();

  function frame(day: Day): Frame | undefined {
    if (day < born || !who) return undefined;
    const known = frames.get(day) ?? frameOf(day, referenceDay, who, shown);
    frames.set(day, known);
    return known;
  }

  function staysFrom(day: Day): Stay[] {
    const dayFrame = frame(day);
    const stays = staysByDay.get(day) ?? (dayFrame ? staysBegunOn(dayFrame, (days) => frame(addDays(day, days))) : []);
    staysByDay.set(day, stays);
    return stays;
  }

  function createPlan(day: Day, dayFrame: Frame): Plan {
    const until = now();
    const begun = <T extends { start: Time }>(all: T[]) => all.filter(({ start }) => start <= until);
    const over = <T extends Span>(all: T[]) => all.filter(({ end }) => end <= until);
    const past = <T extends { time: Time }>(all: T[]) => all.filter(({ time }) => time <= until);
    const one = <T extends { time: Time }>(value: T | undefined) => (value && value.time <= until ? value : undefined);
    const before = frame(addDays(day, -1));
    // Readings after midnight are left out, because the app looks for them on the next day, which has readings of its own.
    const untilMidnight = <T extends { time: Time } | { start: Time }>(all: T[]) =>
      all.filter((one) => ('time' in one ? one.time : one.start) < dayFrame.time(24));

    const stays = () => {
      // The place where the night was spent is the last stay of an earlier day.
      let earlier: Stay | undefined;
      for (let days = 1; days <= MOST_DAYS_AT_HOME && !earlier; days++) earlier = staysFrom(addDays(day, -days)).at(-1);
      const own = staysFrom(day);
      return begun(earlier && earlier.end > dayFrame.time(0) ? [earlier, ...own] : own).map((stay) =>
        stay.end > until ? { ...stay, end: until } : stay,
      );
    };

    const plan: Plan = lazyRecord<Plan>({
      day: () => day,
      story: () => dayFrame.events.story,
      night: () => {
        const night = nightOf(dayFrame, before);
        return night && night.end <= until ? night : undefined;
      },
      stays,
      ways: () => over(waysOf(dayFrame)),
      workouts: () => over(workoutsOf(dayFrame, plan.ways, plan.stays)),
      meals: () => past(mealsOf(dayFrame, plan)),
      drinks: () => past(drinksOf(dayFrame)),
      meditations: () => over(meditationsOf(dayFrame)),
      moods: () => past(moodsOf(dayFrame, plan)),
      apps: () => begun(appsOf(dayFrame, plan)),
      steps: () => over(stepsOf(dayFrame, plan)),
      stepCount: () => plan.steps.reduce((sum, { steps }) => sum + steps, 0),
      heart: () => untilMidnight(past(heartRatesOf(dayFrame, plan))),
      hrv: () => past(hrvOf(dayFrame)),
      restingBpm: () => one(restingHeartRateOf(dayFrame)),
      pressure: () => bloodPressureOf(dayFrame, plan),
      glucose: () => untilMidnight(past(glucoseOf(dayFrame, plan))),
      ketones: () => past(ketonesOf(dayFrame)),
      weight: () => one(weightOf(dayFrame)),
      bodyfat: () => bodyfatOf(dayFrame, plan),
      songs: () => untilMidnight(begun(songsOf(dayFrame))),
      weather: () => past(weatherOf(dayFrame)),
      ...Object.fromEntries(untracked.map((name) => [name, () => empty(day)[name]])),
    });
    return plan;
  }

  function planOf(day: Day): Plan {
    if (shown !== offset()) {
      shown = offset();
      frames.clear();
      staysByDay.clear();
      plans.clear();
    }
    const dayFrame = frame(day);
    if (!dayFrame || day < first || day > today() || dayFrame.events.story === 'gap') return empty(day);
    // The latest days can still change: today goes on, and so may a stay at home that began days ago. So their plans are
    // generated again every minute.
    const minute = daysUntil(day, today()) > MOST_DAYS_AT_HOME ? 0 : Math.floor(now() / 60_000);
    const known = plans.get(day);
    if (known?.minute === minute) return known.plan;
    const plan = createPlan(day, dayFrame);
    plans.set(day, { minute, plan });
    return plan;
  }

  return { ...clock, referenceDay, first, today, now, planOf };
}
