import type { Person } from '../account/person';
import type { Backend } from '../backend';
import { addDays, type Day, daysFrom, formatUtc, seededId, seededRandom, weekdayOf } from '../life';
import { HOUR } from '../life/calendar';
import { achievedAmount, type GoalType, progressFields } from './progress';

export interface Goal {
  id: string;
  goal_type: GoalType;
  /** The type of the goal and its difficulty, such as "workout_easy". */
  slug: string;
  metadata: { goal_value: number; start_value?: number };
  start_time: string;
  end_time: string;
  created_time: string;
}

/** The goals that sample people set every week. */
const usual: GoalType[] = ['steps', 'productive_hours', 'meditation', 'workout_count'];
/** In some weeks, sample people also set one of these goals. */
const special: GoalType[] = ['run_distance', 'weight', 'bike_distance', 'focus', 'run_count', 'bodyfat'];

const slugs: Partial<Record<GoalType, string>> = {
  productive_hours: 'computer_hours_medium',
  workout_count: 'workout_easy',
  focus: 'focus_medium',
};

/** How a sample goal is computed from the amount of the week before, and the unit to which it is rounded. */
const steps: Partial<Record<GoalType, [more: (last: number) => number, unit: number]>> = {
  steps: [(last) => Math.max(last, 14_000) * 1.1, 700],
  productive_hours: [(last) => last * 1.05, 1800],
  meditation: [(last) => Math.min(Math.max(last, 1800), 12_600), 420],
  workout_count: [(last) => Math.min(Math.max(last, 2), 5), 1],
  sleep: [() => 7 * 7.5 * 3600, 1],
  weight: [(last) => last - 0.5, 0.1],
  bodyfat: [(last) => last - 0.25, 0.05],
  focus: [(last) => Math.min(95, last + 2), 1],
  run_count: [(last) => Math.min(Math.max(last, 1), 5), 1],
};

/** The sample goals of the week that begins on `monday`, based on the week before. */
function weekly(backend: Backend, owner: Person, monday: Day): Goal[] {
  const { life } = owner;
  const week = daysFrom(monday, addDays(monday, 6));
  // One of the sample days has almost no data, to try out the app's screens with it. Its week has no goals, either.
  if (monday > life.today() || week.some((day) => life.planOf(day).story === 'short')) return [];
  // For a user without sample data, every day is a "gap". Such users have only the goals that they set themselves.
  if (daysFrom(addDays(monday, -7), monday).every((day) => life.planOf(day).story === 'gap')) return [];
  const chance = seededRandom(owner.id, monday, 'goals');
  const types = week.some((day) => life.planOf(day).story === 'full')
    ? usual
    : [...usual, ...(chance.chance(0.6) ? [chance.pick(special)] : [])];
  // The app can't set a sleep goal, but it can show one. To try this out, sample people have one in each week since the
  // sample data were created (`referenceDay`).
  const isTried = addDays(monday, 6) >= life.referenceDay;
  const start = life.at(monday, 0);
  return types.concat(isTried ? 'sleep' : []).flatMap((goal_type) => {
    const last = achievedAmount(backend, owner, goal_type, addDays(monday, -7), addDays(monday, -1));
    if (!last) return [];
    const [more, unit] = steps[goal_type] ?? [(value: number) => value * 1.1, 100];
    const goal_value = Number((Math.round(more(last) / unit) * unit).toFixed(2));
    return {
      id: seededId(monday, owner.id, 'goal', goal_type),
      goal_type,
      slug: slugs[goal_type] ?? `${goal_type}_easy`,
      metadata: { goal_value, start_value: Math.round(last * 10) / 10 },
      start_time: formatUtc(start),
      end_time: formatUtc(life.at(monday, 7 * 24)),
      created_time: formatUtc(start + 60_000 * usual.indexOf(goal_type)),
    };
  });
}

const mondayBefore = (day: Day): Day => addDays(day, -weekdayOf(day));

/**
 * The first and the last day of a goal, usually Monday and Sunday. The times of a goal are midnight in the time zone that
 * the user had when setting it, and the user's time zone may have changed since. The middle between the two times is always
 * in the right week.
 */
export function spanOf({ life }: Person, goal: Pick<Goal, 'start_time' | 'end_time'>): { from: Day; to: Day } {
  const [start, end] = [Date.parse(goal.start_time), Date.parse(goal.end_time)];
  const isWeek = Math.abs(end - start - 7 * 24 * HOUR) <= HOUR;
  if (!isWeek) return { from: life.dayAt(start), to: life.dayAt(end - 1) };
  const monday = mondayBefore(life.dayAt((start + end) / 2));
  return { from: monday, to: addDays(monday, 6) };
}

/** The goals that include any of these days, each with its progress. */
export function goalsOf(backend: Backend, owner: Person, days: readonly Day[]) {
  const [first, last] = [days[0], days.at(-1)];
  if (!first || !last) return [];
  // Some older goals are stored under the Sunday before their week. They start at midnight on Monday, but this was still
  // Sunday evening in the time zone in which the back end computed the day.
  return daysFrom(addDays(mondayBefore(first), -1), last)
    .flatMap((day) =>
      backend.written.recordsOn<Goal>(owner, 'goal', day, weekdayOf(day) ? [] : weekly(backend, owner, day)),
    )
    .flatMap((goal) => {
      const { from, to } = spanOf(owner, goal);
      if (from > last || to < first) return [];
      return {
        ...goal,
        goal_progress: progressFields(goal.goal_type, achievedAmount(backend, owner, goal.goal_type, from, to)),
      };
    });
}
