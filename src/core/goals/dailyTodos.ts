/*
 * Turns a user's weekly goals into the checklist for one day. Each goal is matched with a rule for
 * its checklist key and its wording, while `dailyTargets` decides on which days it applies and how
 * much of the week falls on one day. Goals without a rule, such as sleep, leave no entry. The
 * result is built anew on each call, and nothing is stored.
 */
import { TextUtils } from '@/core/text/TextUtils';
import type { UserWithUnits } from '@/core/text/units';
import { type DateTime, now } from '@/core/time';
import { type DailyTarget, dailyTargets } from './dailyTargets';
import type { DailyTodos, Goal, GoalType, TodoKey } from './records';

const FEW = 2;

interface Rule {
  key: TodoKey;
  text(day: number, viewer: UserWithUnits): string;
}

/**
 * `satisfies` makes the compiler reject a key that is not a goal type, yet still lets a type be
 * left out. The key type includes undefined so that a goal without a type can be looked up
 * directly and finds nothing.
 */
const RULES = new Map<GoalType | undefined, Rule>(
  Object.entries({
    steps: {
      key: 'steps',
      text: (steps) => `Walk ${TextUtils.stepCountFormat(steps)} steps`,
    },
    productive_hours: {
      key: 'computerHours',
      text: (seconds) => `Work for ${TextUtils.durationFormat(seconds, true, true)}`,
    },
    focus: {
      key: 'computerFocus',
      text: (percent) => `Stay ${Math.round(percent)}% focused`,
    },
    workout_count: {
      key: 'workouts',
      // The daily target is already a whole number of at least 1: 3 workouts a week give 1, and 14
      // give 2.
      text: (times) => (times === 1 ? 'Go to the gym' : `Work out ${times} times`),
    },
    bike_distance: {
      key: 'bikeDistance',
      text: (meters, viewer) => `Bike at least ${TextUtils.formattedDistance(meters, true, viewer)}`,
    },
    bike_count: { key: 'bikeCount', text: () => 'Go cycling once' },
    run_distance: {
      key: 'runDistance',
      text: (meters, viewer) => `Run at least ${TextUtils.formattedDistance(meters, true, viewer)}`,
    },
    run_count: { key: 'runCount', text: () => 'Run once' },
    meditation: {
      key: 'meditation',
      text: (seconds) => `Meditate ${TextUtils.durationFormat(seconds, true)}`,
    },
    weight: { key: 'weight', text: () => 'Check your weight' },
    bodyfat: { key: 'bodyfat', text: () => 'Check your bodyfat' },
  } satisfies { [Type in GoalType]?: Rule }) as [GoalType, Rule][],
);

function applies({ on }: DailyTarget, day: DateTime | undefined): boolean {
  // Without `day`, the left side is undefined and never equals today's key, so these goals are
  // left out.
  if (on === 'today') return day?.dayKey() === now().dayKey();
  return on !== 'weekdays' || !day || (day.day() !== 0 && day.day() !== 6);
}

/**
 * Returns what the goals require on `day`. Some goals apply only on weekdays, and some only if `day` is today. Without
 * `day`, the result contains the goals for weekdays, but not the goals for today only.
 */
export function dailyTodos(goals: readonly Goal[], viewer: UserWithUnits, day?: DateTime): DailyTodos {
  const todos: DailyTodos = { totalCount: 0 };
  for (const goal of goals) {
    const { goalType: type, metadata } = goal;
    const rule = RULES.get(type);
    // A goal value of 0 counts as missing. The check of `type` must come before
    // `dailyTargets[type]` is read.
    if (!type || !rule || !metadata?.goalValue || !applies(dailyTargets[type], day)) continue;
    const dayGoal = dailyTargets[type].of(metadata.goalValue);
    todos[rule.key] = { goal, type, dayGoal, plaintext: rule.text(dayGoal, viewer) };
    todos.totalCount += 1;
  }
  // The suggestion is not included in `totalCount`, so a day with one goal has two entries but a
  // count of 1.
  if (todos.totalCount < FEW) todos.goal = { type: 'goal', plaintext: 'Set your goals' };
  return todos;
}
