import type { Person } from '../account/person';
import type { Backend } from '../backend';
import { type Day, daysFrom } from '../life';
import { DayFacts, measureOf } from '../measures';

const total =
  (type: string) =>
  (days: readonly DayFacts[]): number =>
    days.reduce((sum, facts) => sum + (measureOf(type)?.of(facts) ?? 0), 0);
const latest =
  (type: string) =>
  (days: readonly DayFacts[]): number | undefined =>
    days.flatMap((facts) => measureOf(type)?.of(facts) ?? []).at(-1);
const count =
  (...kinds: Parameters<DayFacts['sports']>) =>
  (days: readonly DayFacts[]): number =>
    days.reduce((sum, facts) => sum + facts.sports(...kinds).length, 0);

/** By type of goal: what was achieved on some days, in the unit of the goal's value. */
const amounts = {
  steps: total('steps'),
  workout_count: count(),
  run_count: count('run'),
  bike_count: count('bike'),
  run_distance: total('runs'),
  bike_distance: total('bikes'),
  productive_hours: total('productive'),
  meditation: total('meditation'),
  sleep: total('sleep'),
  focus: (days: readonly DayFacts[]): number => (100 * total('productive')(days)) / (total('computer')(days) || 1),
  weight: latest('weight'),
  bodyfat: latest('bodyfat'),
};

export type GoalType = keyof typeof amounts;

export const isGoalType = (type: string): type is GoalType => Object.hasOwn(amounts, type);

export function achievedAmount(
  backend: Backend,
  owner: Person,
  type: GoalType,
  from: Day,
  to: Day,
): number | undefined {
  const today = owner.life.today();
  const days = daysFrom(from, to < today ? to : today).map((day) => new DayFacts(backend, owner, day));
  return amounts[type](days);
}

/** The field of `goal_progress` for each type. */
const fieldNames: Record<GoalType, string | undefined> = {
  steps: 'steps',
  workout_count: 'workout_counts',
  run_count: 'run_count',
  bike_count: 'bike_count',
  run_distance: 'run_distance',
  bike_distance: 'bike_distance',
  productive_hours: 'productive_hours',
  meditation: 'meditation_seconds',
  sleep: undefined,
  focus: 'focus_hours',
  weight: 'weight',
  bodyfat: 'fat_percent',
};

export function progressFields(type: GoalType, amount: number | undefined): Record<string, number> {
  const field = fieldNames[type];
  if (!field || amount === undefined) return {};
  // The goal for computer time is in seconds, but its progress is sent in minutes.
  const value = type === 'productive_hours' ? amount / 60 : amount;
  // With fewer decimals, a weight could be another one in the user's units, and seem to reach or miss the goal.
  return { [field]: Math.round(value * 1e5) / 1e5 };
}
