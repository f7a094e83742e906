/*
 * Builds the list of things to do on one day and decides which are done. `dayChecklist` puts the
 * mood first, then the day's goals in the order of `REACHED`, then the meals, and last the
 * suggestion to set goals. It changes nothing itself: the data come in through `ChecklistInput`,
 * and a press calls its `navigate`. Freshness and the title "Today" depend on the current time, so
 * the result can differ between calls with equal input.
 */
import { dailyTargets } from '@/core/goals/dailyTargets';
import type { DailyTodos, TodoKey } from '@/core/goals/records';
import { MEALS } from '@/core/tarrow/meals';
import type { Meal, Weight } from '@/core/tarrow/records';
import { toNumber } from '@/core/text/numeric';
import { TextUtils } from '@/core/text/TextUtils';
import type { UserWithUnits } from '@/core/text/units';
import { type DateTime, now } from '@/core/time';
import type { Navigation } from '@/shared/navigation';

/** The fields of a day that the checklist uses. */
export interface TodoDay {
  moods?: readonly unknown[];
  /** Seconds. */
  mindfulness?: { duration?: number } | null;
  /** `total` is in seconds. `ratio` is a fraction from 0 to 1, and may be a string. */
  computer?: { total?: number; ratio?: number | string } | null;
  workoutsCount?: number;
  /** Metres. */
  runDistance?: number;
  bikeDistance?: number;
  steps?: { count?: number } | null;
  meals?: { [M in Meal]?: readonly unknown[] } | null;
}

export interface ChecklistInput {
  day: TodoDay;
  todos: DailyTodos;
  /** The latest measurement. */
  weight?: Partial<Weight> | null;
  navigate: Navigation['navigate'];
  withMeals: boolean;
  date: DateTime;
  userId: string;
  /** Whether a user with few goals is asked to set some. */
  canSuggest: boolean;
  viewer: UserWithUnits;
}

export interface ChecklistItem {
  key: string;
  label: string;
  done: boolean;
  /**
   * Missing on the items made from `REACHED`, which are ticked by recorded data.
   */
  onPress?: () => void;
}

const FROM_HERE = { from: 'todo' };

/**
 * `enough` is the goal after scaling in `dayChecklist`. The whole input is passed as well because
 * distances need the viewer's units, and the weight is not part of the day.
 */
type Reached = (day: TodoDay, enough: number, input: ChecklistInput) => boolean;

function isFresh(time: DateTime | undefined): boolean {
  // Without a time this is -1, which fails the range check below, as does a time in the future. A
  // weight from 25 hours ago is stale; one from exactly 24 hours ago still counts.
  const hours = time ? now().diff(time, 'hour', true) : -1;
  return hours >= 0 && hours <= 24;
}

/** The item's text rounds the distance, so a distance that is written the same is far enough. */
function isFarEnough(meters: number, enough: number, { viewer }: ChecklistInput): boolean {
  // In metric units 2300 m and 2340 m both read "2.3 km", so the run counts as done, while 2240 m
  // does not.
  const write = (distance: number) => TextUtils.formattedDistance(distance, true, viewer);
  return meters >= enough || write(meters) === write(enough);
}

/** Whether a day has reached each kind of goal, in the order of the checklist. */
const REACHED: readonly (readonly [TodoKey, Reached])[] = [
  ['meditation', ({ mindfulness }, goal) => (mindfulness?.duration ?? 0) >= goal],
  ['computerHours', ({ computer }, goal) => (computer?.total ?? 0) > goal],
  ['computerFocus', ({ computer }, goal) => 100 * (toNumber(computer?.ratio) || 0) > goal],
  ['workouts', ({ workoutsCount = 0 }, goal) => workoutsCount >= goal],
  ['bikeDistance', ({ bikeDistance = 0 }, goal, input) => isFarEnough(bikeDistance, goal, input)],
  ['runDistance', ({ runDistance = 0 }, goal, input) => isFarEnough(runDistance, goal, input)],
  ['steps', ({ steps }, goal) => (steps?.count ?? 0) > goal],
  ['weight', (_day, _goal, { weight }) => isFresh(weight?.time)],
];

function mealItem(meal: Meal, { day, navigate, date, userId }: ChecklistInput): ChecklistItem {
  const dateString = date.dayKey();
  const title = dateString === now().dayKey() ? 'Today' : date.format('MMMM D');
  return {
    key: meal,
    label: `Log your ${meal}`,
    done: Boolean(day.meals?.[meal]?.length),
    onPress: () => navigate('Meal', { date, dateString, title, meal, userId }),
  };
}

export function dayChecklist(input: ChecklistInput): ChecklistItem[] {
  const { day, todos, navigate, withMeals, canSuggest } = input;
  const items: ChecklistItem[] = [
    {
      key: 'mood',
      label: 'Track your mood',
      done: Boolean(day.moods?.length),
      onPress: () => navigate('MoodAdd', FROM_HERE),
    },
  ];
  for (const [key, reached] of REACHED) {
    const todo = todos[key];
    // A day without this goal gets no item, rather than an unticked one.
    if (!todo) continue;
    // Some types count as reached a little below the goal; a type without `enough` needs the full
    // amount.
    const enough = todo.dayGoal * (dailyTargets[todo.type].enough ?? 1);
    items.push({ key, label: todo.plaintext, done: reached(day, enough, input) });
  }
  if (withMeals) items.push(...MEALS.map((meal) => mealItem(meal, input)));
  // This item has no test in `REACHED` and stays unticked for as long as it is offered.
  if (todos.goal && canSuggest) {
    const onPress = () => navigate('CreateGoal', { ...FROM_HERE, stage: 'type' });
    items.push({ key: 'goal', label: todos.goal.plaintext, done: false, onPress });
  }
  return items;
}
