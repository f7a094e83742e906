/*
 * Builds the demo person's answers, weekly goals and weight history from fixed tables and one
 * formula, so the results do not depend on the clock or on chance. The builders for answers and
 * goals each turn rows of a table into records. The weights are computed: `buildWeights` generates
 * the readings, finds their extremes, and then places each month on a chart relative to those
 * extremes.
 */
import type { Goal } from '@/core/goals/records';
import type { Weight } from '@/core/tarrow/records';
import { DateTime } from '@/core/time';
import type { Attribute } from '@/core/user/records';
import { demoId, OTHER_USER_ID, parseTime } from './builders';

const ANSWERS = [
  ['goal_weight', 'Goal weight', '145'],
  ['goal_bodyfat', 'Goal bodyfat', '10'],
  ['start_bodyfat', 'Starting bodyfat', '20'],
  ['start_weight', 'Starting weight', '150'],
  ['past_success', 'What has worked before?', 'Cooking at home'],
  ['diet', 'Do you follow a diet?', ''],
  ['injuries', 'Any injuries?', ''],
  ['obstacle', 'What gets in your way?', 'Late nights at work'],
  ['motivation', 'What motivates you?', 'More energy'],
  ['devices', 'Which devices do you have?', 'fitbit,withings_scale'],
  ['x_goal', 'What is your goal?', 'healthy'],
] as const;

/**
 * Keys the answers by slug, so a repeated slug would replace the earlier entry. Each answer is
 * dated 27 days before the one above it: the first has the time `latest`, the eleventh is 270 days
 * older.
 */
export function buildUserAttributes(): Record<string, Attribute> {
  const latest = parseTime('2019-07-29T23:46:17.210Z');
  return Object.fromEntries(
    ANSWERS.map(([slug, title, value], index) => [
      slug,
      { userId: OTHER_USER_ID, slug, title, value, createdTime: latest.subtract(27 * index, 'days') },
    ]),
  );
}

const GOALS: [Goal['goalType'], slug: string, start: number, goal: number, Goal['goalProgress']?][] = [
  ['workout_count', 'workout_easy', 3, 3, { workoutCounts: 5 }],
  ['steps', 'steps_medium', 58_611, 64_472.1, { steps: 65_667 }],
  ['weight', 'weight_medium', 142.5, 142],
  ['productive_hours', 'computer_hours_easy', 148_385, 148_385, { productiveHours: 1997, unproductiveHours: 207 }],
  ['meditation', 'meditation_medium', 13_583, 13_583, {}],
];

/**
 * The goals share one week and are created five seconds apart, in table order. The id comes from
 * the slug, so slugs must differ. A row without progress yields no `goalProgress` key at all, as
 * for the weight, whereas the empty object of the meditation row is truthy and is kept.
 */
export const buildGoals = (): Goal[] =>
  GOALS.map(([goalType, slug, startValue, goalValue, goalProgress], index) => ({
    id: demoId('goal', slug),
    goalType,
    slug,
    startTime: parseTime('2019-09-30T07:00:00.000Z'),
    endTime: parseTime('2019-10-07T07:00:00.000Z'),
    metadata: { startValue, goalValue },
    createdTime: parseTime('2019-09-30T21:42:17.000Z').add(5 * index, 'seconds'),
    ...(goalProgress && { goalProgress }),
  }));

type Reading = Weight & { pounds: number };

const READINGS = 98;

/** The weight falls, then rises by half as much, with small variations as on a real scale. */
function reading(index: number): Reading {
  const [from, to] = [Date.parse('2018-01-02T16:00:00Z'), Date.parse('2019-09-25T16:00:00Z')];
  // Runs from 0 to exactly 1, so that the first and the last reading fall on `from` and `to`,
  // about 6.5 days apart from one to the next.
  const along = index / (READINGS - 1);
  // The cosine covers three quarters of a turn: 151 pounds at the start, about 134 after two
  // thirds, 142.5 at the end. The sine adds eleven waves of up to 1.5 pounds and is zero at both
  // ends.
  const pounds = 142.5 + 8.5 * Math.cos(along * 1.5 * Math.PI) + 1.5 * Math.sin(along * 22 * Math.PI);
  return {
    id: demoId('weight', index),
    service: index % 3 ? 'healthkit' : 'quorvel',
    time: DateTime.at(Math.round(from + along * (to - from))),
    pounds: Math.round(pounds * 10) / 10,
    fatPercent: 0,
  };
}

/**
 * On a tie, both helpers keep `a`, so `reduce` returns the earliest of equal readings.
 */
const lighter = (a: Reading, b: Reading) => (b.pounds < a.pounds ? b : a);
const heavier = (a: Reading, b: Reading) => (b.pounds > a.pounds ? b : a);

/**
 * Counted from January 2018 as 0: 21 is 12 + 9, hence October 2019.
 */
const CURRENT_MONTH = 21;

export function buildWeights() {
  const items = Array.from({ length: READINGS }, (_, index) => reading(index));
  // `min` and `max` must be elements of `items`, because the months look for them with `includes`,
  // which compares objects by identity. `first` and `last` are built anew and would not be found
  // that way.
  const [min, max, first, last] = [items.reduce(lighter), items.reduce(heavier), reading(0), reading(READINGS - 1)];
  const poundsDelta = last.pounds - first.pounds;
  const weightHistory = {
    min,
    max,
    first,
    last,
    count: READINGS,
    poundsDelta,
    timeDelta: last.time.diff(first.time),
    items,
  };

  /** In percent of the chart's height, down from the heaviest weight. */
  const depthOf = ({ pounds }: Reading) => (100 * (max.pounds - pounds)) / (max.pounds - min.pounds);

  const weightMonths = Array.from({ length: 24 }, (_, index) => {
    const moment = DateTime.local(2018 + Math.floor(index / 12), index % 12);
    const inMonth = items.filter(({ time }) => time.year() === moment.year() && time.month() === moment.month());
    // A month without readings takes the last one. October 2019 has none, so it lies at 100 ×
    // (152.4 − 142.5) / 19.7, about 50 percent, with a range of 0.
    const depths = (inMonth.length ? inMonth : [last]).map(depthOf);
    // The smallest depth belongs to the heaviest reading, so `y` is the top of the month's bar and
    // `range` its height.
    const y = Math.min(...depths);
    return {
      date: moment.dayKey(),
      moment,
      past: index < CURRENT_MONTH,
      current: index === CURRENT_MONTH,
      future: index > CURRENT_MONTH,
      ...(index <= CURRENT_MONTH && { y, range: Math.max(...depths) - y }),
      ...(inMonth.includes(max) && { isMax: true, maxVal: max }),
      ...(inMonth.includes(min) && { isMin: true, minVal: min }),
    };
  });
  return { weightHistory, weightMonths };
}
