import { TextUtils } from '@/core/text/TextUtils';
import type { Person } from '@/core/text/units';
import { type DateTime, now } from '@/core/time';
import type { DailyTodos, Goal, GoalType, TodoKey } from './records';

const DAYS = 7;
const FEW = 2;

interface Rule {
  key: TodoKey;
  /** The day's share of a week's target. */
  share(week: number): number;
  text(day: number, viewer: Person): string;
  on?: 'weekdays' | 'today';
}

const evenly = (week: number): number => week / DAYS;
const wholeWeekEvenly = (week: number): number => Math.trunc(week) / DAYS;
const once = (): number => 1;
/** Nothing to reach on the day itself: it is enough to look. */
const none = (): number => 0;

const RULES = new Map<GoalType | undefined, Rule>(
  Object.entries({
    steps: {
      key: 'steps',
      share: wholeWeekEvenly,
      text: (steps) => `Walk ${TextUtils.stepCountFormat(steps)} steps`,
    },
    productive_hours: {
      key: 'computerHours',
      share: evenly,
      text: (seconds) => `Work for ${TextUtils.durationFormat(seconds, true, true)}`,
      on: 'weekdays',
    },
    focus: {
      key: 'computerFocus',
      share: (percent) => percent,
      text: (percent) => `Stay ${Math.round(percent)}% focused`,
      on: 'weekdays',
    },
    workout_count: {
      key: 'workouts',
      share: (week) => Math.trunc(Math.max(1, evenly(week))),
      text: (times) => (times === 1 ? 'Go to the gym' : `Work out ${times} times`),
    },
    bike_distance: {
      key: 'bikeDistance',
      share: wholeWeekEvenly,
      text: (meters, viewer) => `Bike at least ${TextUtils.formattedDistance(meters, true, viewer)}`,
    },
    bike_count: { key: 'bikeCount', share: once, text: () => 'Go cycling once' },
    run_distance: {
      key: 'runDistance',
      share: evenly,
      text: (meters, viewer) => `Run at least ${TextUtils.formattedDistance(meters, true, viewer)}`,
    },
    run_count: { key: 'runCount', share: once, text: () => 'Run once' },
    meditation: {
      key: 'meditation',
      share: evenly,
      text: (seconds) => `Meditate ${TextUtils.durationFormat(seconds, true)}`,
    },
    weight: { key: 'weight', share: none, text: () => 'Check your weight', on: 'today' },
    bodyfat: { key: 'bodyfat', share: none, text: () => 'Check your bodyfat', on: 'today' },
  } satisfies { [Type in GoalType]?: Rule }) as [GoalType, Rule][],
);

function applies({ on }: Rule, day: DateTime | undefined): boolean {
  if (on === 'today') return day?.dayKey() === now().dayKey();
  return on !== 'weekdays' || !day || (day.day() !== 0 && day.day() !== 6);
}

/** What the goals ask of one day. Without a day it is neither a weekend nor today. */
export function dailyTodos(goals: readonly Goal[], viewer: Person, day?: DateTime): DailyTodos {
  const todos: DailyTodos = { totalCount: 0 };
  for (const goal of goals) {
    const { goalType: type, metadata } = goal;
    const rule = RULES.get(type);
    if (!type || !rule || !metadata?.goalValue || !applies(rule, day)) continue;
    const dayGoal = rule.share(metadata.goalValue);
    todos[rule.key] = { goal, type, dayGoal, plaintext: rule.text(dayGoal, viewer) };
    todos.totalCount += 1;
  }
  if (todos.totalCount < FEW) todos.goal = { type: 'goal', plaintext: 'Set your goals' };
  return todos;
}
