/*
 * Maps the name of a measure to a function that computes one number from a day's facts, and to the
 * details needed to chart and word that number. A caller passes a name to `measureOf`, which
 * resolves alternative names and returns the table entry, and then runs `of` on each day it needs.
 * Small factories build the functions of entries that differ only in a sport, a category of
 * computer use or a side of the mood. Throughout, undefined means that a day has no value, whereas
 * zero is a value that lowers an average.
 */
import type { SportKind } from '../days/sports';
import type { DataTopic } from '../gate';
import type { DayFacts } from './facts';
import { fastingHours, nutrientTotal } from './food';
import type { Mood } from './mood';

type Unit =
  | 'time'
  | 'count'
  | 'percent'
  | 'bpm'
  | 'ms'
  | 'pounds'
  | 'grams'
  | 'celsius'
  | 'distance'
  | 'plain'
  | 'hours'
  | 'speed';

export interface Measure {
  topic: DataTopic;
  /**
   * The choice between undefined and zero matters to averageOf in score.ts, which skips undefined:
   * a day with 8000 steps and one without any average 8000, not 4000.
   */
  of(facts: DayFacts): number | undefined;
  /**
   * Only for shares and speeds: how many seconds the value covers. Averages use it as the weight, so that long days count
   * for more.
   */
  seconds?(facts: DayFacts): number | undefined;
  /**
   * `of` has to return the scale that belongs to the unit: seconds for "time", metres for
   * "distance", metres per second for "speed" and 0 to 100 for "percent".
   */
  unit: Unit;
  /**
   * "bars", which begin at zero, for amounts that add up, such as steps. "line" for values that go up and down, such as the
   * weight.
   */
  shape: 'line' | 'bars';
  /** "up" when more is better, "down" when less is. */
  better?: 'up' | 'down';
  color: string;
  /** The noun after the value in a sentence, such as "steps". */
  noun?: string;
}

/**
 * The check for an empty list prevents 0 / 0, which would put NaN into charts and scores.
 */
const average = (values: readonly number[]): number | undefined =>
  values.length ? values.reduce((sum, value) => sum + value, 0) / values.length : undefined;
/** Zero becomes undefined, so that the chart has no bar for that day. */
const amount = (value: number): number | undefined => value || undefined;

/**
 * Without kinds, `facts.sports()` falls back to runs, bike rides and workouts together, which is
 * how the "workouts" measure gets its total.
 */
const sum =
  (member: 'meters' | 'duration', ...kinds: SportKind[]) =>
  (facts: DayFacts) =>
    amount(facts.sports(...kinds).reduce((all, sport) => all + sport[member], 0));
/**
 * Total distance over total time, so a long run counts for more than a short one: 5000 m in 1500 s
 * and 1000 m in 500 s give 6000 / 2000 = 3 m/s.
 */
const pace = (kind: SportKind) => (facts: DayFacts) => {
  const time = sum('duration', kind)(facts);
  // `sum` never returns zero, so a day without any duration ends here as undefined and nothing is
  // divided by zero. Time without distance gives a speed of 0.
  return time && (sum('meters', kind)(facts) ?? 0) / time;
};
/**
 * If the computer was used at all, a category without any use is zero, not undefined. Otherwise the average of one category
 * could exceed that of all time at the computer.
 */
const computer =
  (counts: (productivity: number) => boolean) =>
  ({ plan: { apps } }: DayFacts) =>
    apps.length ? apps.reduce((all, app) => all + (counts(app.productivity) ? app.seconds : 0), 0) : undefined;
const mood =
  (side: keyof Mood) =>
  ({ mood }: DayFacts) =>
    mood?.[side];

/**
 * Use with a productivity of exactly 0 is in neither the productive nor the unproductive time, but
 * it is in the total, so the two parts can add up to less than the whole.
 */
const productive = computer((productivity) => productivity > 0);
const allComputer = computer(() => true);

const blue = '#29befc';
const green = '#3ddc84';
const red = '#ff5a7a';
const orange = '#ff9f43';
const yellow = '#f5d547';
const purple = '#b98cff';
const indigo = '#6f8bff';

/**
 * score.ts looks these keys up as plain strings. Renaming one compiles, but its factor then
 * silently drops out of the health score or is graded as zero.
 */
const measures: Record<string, Measure> = {
  sleep: {
    topic: 'activity',
    of: ({ night }) => night?.asleep,
    unit: 'time',
    shape: 'bars',
    better: 'up',
    color: indigo,
  },
  sleepscore: {
    topic: 'activity',
    of: ({ night }) => night?.score,
    unit: 'percent',
    shape: 'line',
    better: 'up',
    color: indigo,
  },
  rhr: {
    topic: 'activity',
    of: ({ plan }) => plan.restingBpm?.value,
    unit: 'bpm',
    shape: 'line',
    better: 'down',
    color: red,
  },
  hrv: {
    topic: 'activity',
    of: ({ plan }) => average(plan.hrv.map(({ value }) => value)),
    unit: 'ms',
    shape: 'line',
    better: 'up',
    color: red,
  },
  steps: {
    topic: 'movement',
    of: ({ plan }) => amount(plan.stepCount),
    unit: 'count',
    shape: 'bars',
    better: 'up',
    color: green,
    noun: 'steps',
  },
  weather: {
    topic: 'activity',
    of: ({ plan }) => average(plan.weather.map(({ celsius }) => celsius)),
    unit: 'celsius',
    shape: 'line',
    color: yellow,
  },
  workouts: { topic: 'movement', of: sum('duration'), unit: 'time', shape: 'bars', better: 'up', color: orange },
  runs: { topic: 'movement', of: sum('meters', 'run'), unit: 'distance', shape: 'bars', better: 'up', color: green },
  bikes: { topic: 'movement', of: sum('meters', 'bike'), unit: 'distance', shape: 'bars', better: 'up', color: orange },
  runspeed: {
    topic: 'movement',
    of: pace('run'),
    seconds: sum('duration', 'run'),
    unit: 'speed',
    shape: 'line',
    better: 'up',
    color: green,
  },
  bikespeed: {
    topic: 'movement',
    of: pace('bike'),
    seconds: sum('duration', 'bike'),
    unit: 'speed',
    shape: 'line',
    better: 'up',
    color: orange,
  },
  // Not measured, but estimated: the lower the resting heart rate, the higher the VO₂ max.
  vo2max: {
    topic: 'activity',
    // 50 bpm gives 49 and 70 bpm gives 35. Days without a resting heart rate stay undefined.
    of: ({ plan }) => plan.restingBpm && 2450 / plan.restingBpm.value,
    unit: 'plain',
    shape: 'line',
    better: 'up',
    color: green,
  },
  fasting: { topic: 'food', of: fastingHours, unit: 'hours', shape: 'bars', better: 'up', color: green },
  calories: {
    topic: 'food',
    of: nutrientTotal('calories'),
    unit: 'count',
    shape: 'bars',
    color: yellow,
    noun: 'calories',
  },
  protein: { topic: 'food', of: nutrientTotal('protein'), unit: 'grams', shape: 'bars', better: 'up', color: blue },
  carbs: { topic: 'food', of: nutrientTotal('carbohydrates'), unit: 'grams', shape: 'bars', color: red },
  sugar: { topic: 'food', of: nutrientTotal('sugar'), unit: 'grams', shape: 'bars', better: 'down', color: red },
  fat: { topic: 'food', of: nutrientTotal('fat'), unit: 'grams', shape: 'bars', color: green },
  fiber: { topic: 'food', of: nutrientTotal('fiber'), unit: 'grams', shape: 'bars', better: 'up', color: green },
  alcohol: { topic: 'food', of: nutrientTotal('alcohol'), unit: 'grams', shape: 'bars', better: 'down', color: purple },
  caffeine: { topic: 'food', of: nutrientTotal('caffeine'), unit: 'plain', shape: 'bars', color: yellow, noun: 'mg' },
  weight: { topic: 'weight', of: ({ pounds }) => pounds, unit: 'pounds', shape: 'line', color: orange },
  bodyfat: {
    topic: 'weight',
    of: ({ fatPercent }) => fatPercent,
    unit: 'percent',
    shape: 'line',
    better: 'down',
    color: orange,
  },
  glucose: {
    topic: 'private',
    of: ({ glucose }) => average(glucose),
    unit: 'plain',
    shape: 'line',
    better: 'down',
    color: red,
    noun: 'mg/dL',
  },
  bloodpressure: {
    topic: 'private',
    of: ({ systolic }) => systolic,
    unit: 'count',
    shape: 'line',
    better: 'down',
    color: red,
    noun: 'mmHg',
  },
  ketone: {
    topic: 'private',
    of: ({ ketones }) => average(ketones),
    unit: 'plain',
    shape: 'line',
    better: 'up',
    color: purple,
    noun: 'mmol/L',
  },
  mood: { topic: 'private', of: mood('total'), unit: 'percent', shape: 'line', better: 'up', color: purple },
  energy: { topic: 'private', of: mood('energy'), unit: 'percent', shape: 'line', better: 'up', color: yellow },
  happiness: { topic: 'private', of: mood('happiness'), unit: 'percent', shape: 'line', better: 'up', color: yellow },
  social: { topic: 'private', of: mood('social'), unit: 'percent', shape: 'line', better: 'up', color: blue },
  stress: {
    topic: 'private',
    // Stress is the wellness side of the mood turned round, so a wellness of 70 is a stress of 30.
    // score.ts turns it back with the same subtraction, so both places have to change together.
    // The comparison with undefined keeps a wellness of 0 as a stress of 100.
    of: (facts) => {
      const calm = mood('wellness')(facts);
      return calm === undefined ? undefined : 100 - calm;
    },
    unit: 'percent',
    shape: 'line',
    better: 'down',
    color: red,
  },
  meditation: {
    topic: 'activity',
    of: ({ meditated }) => amount(meditated),
    unit: 'time',
    shape: 'bars',
    better: 'up',
    color: purple,
  },
  computer: { topic: 'computer', of: allComputer, unit: 'time', shape: 'bars', color: blue },
  productive: { topic: 'computer', of: productive, unit: 'time', shape: 'bars', better: 'up', color: green },
  unproductive: {
    topic: 'computer',
    of: computer((productivity) => productivity < 0),
    unit: 'time',
    shape: 'bars',
    better: 'down',
    color: red,
  },
  focus: {
    topic: 'computer',
    // Neutral use counts in the divisor: 2 productive hours out of 5 are 40 percent, even if the
    // other 3 were not distracting. A day without computer use has no focus, rather than a focus
    // of 0.
    of: (facts) => {
      const all = allComputer(facts);
      return all ? ((productive(facts) ?? 0) / all) * 100 : undefined;
    },
    seconds: allComputer,
    unit: 'percent',
    shape: 'line',
    better: 'up',
    color: green,
  },
  music: {
    topic: 'activity',
    of: ({ plan }) => amount(plan.songs.length),
    unit: 'count',
    shape: 'bars',
    color: purple,
    noun: 'songs',
  },
  places: {
    topic: 'places',
    // Counts visits, not distinct places: home, office and home again make 3. A day that the phone
    // didn't record is unknown, so it must not become 0.
    of: ({ isRecorded, plan }) => (isRecorded ? plan.stays.length : undefined),
    unit: 'count',
    shape: 'bars',
    color: blue,
    noun: 'places',
  },
};

/**
 * Names are resolved only once, so each value here has to be a key of `measures` and not another
 * alias.
 */
const otherNames: Record<string, string> = {
  ketones: 'ketone',
  run: 'runs',
  bike: 'bikes',
  gym: 'workouts',
  exercise: 'workouts',
  mindfulness: 'meditation',
  carbohydrates: 'carbs',
  moodEnergy: 'energy',
  readiness: 'sleepscore',
  heart: 'rhr',
  heartrest: 'rhr',
  heartsleep: 'rhr',
};

/** Returns the measure for a type of trend, or undefined if there is none. */
export function measureOf(type: string): Measure | undefined {
  // The own-property checks here and below keep inherited names such as "toString" from returning
  // a function of Object.prototype instead of undefined.
  const name = Object.hasOwn(otherNames, type) ? (otherNames[type] ?? type) : type;
  return Object.hasOwn(measures, name) ? measures[name] : undefined;
}
