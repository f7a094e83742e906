import { isCompleted } from '../../src/core/goals/completion';
import { dailyTargets } from '../../src/core/goals/dailyTargets';
import type { Units } from '../../src/core/user/records';
import { type Goal, goalsOf, spanOf } from '../goals/goals';
import { achievedAmount } from '../goals/progress';
import { type Day, weekdayOf } from '../life';
import { DayFacts, formatDistance, formatDuration, formatMeasure, measureOf } from '../measures';
import { type Card, card, type FeedContext } from './card';

/** The text for a day's share of a goal. */
const tasks: Partial<Record<Goal['goal_type'], (share: number, units: Units) => string>> = {
  steps: (steps, units) => `Walk ${formatMeasure({ unit: 'count', noun: 'steps' }, steps, units)}`,
  workout_count: (times) => (times > 1 ? `Work out ${times} times` : 'Work out'),
  run_count: () => 'Go for a run',
  bike_count: () => 'Ride your bike',
  run_distance: (meters, units) => `Run ${formatDistance(meters, units)}`,
  bike_distance: (meters, units) => `Ride ${formatDistance(meters, units)}`,
  productive_hours: (seconds) => `Work for ${formatDuration(seconds)}`,
  meditation: (seconds) => `Meditate for ${formatDuration(seconds)}`,
  sleep: (seconds) => `Sleep for ${formatDuration(seconds)}`,
  focus: (percent) => `Stay focused ${Math.round(percent)}% of the time`,
};

/** Of several goals of one type, only the newest counts: setting another one replaces the goal. */
function newestOfEach(goals: readonly Goal[]): Goal[] {
  const inOrder = [...goals].sort((a, b) => Date.parse(a.created_time) - Date.parse(b.created_time));
  const newest = new Map(inOrder.map((goal) => [goal.goal_type, goal]));
  return goals.filter((goal) => newest.get(goal.goal_type) === goal);
}

/**
 * Returns a card with what the goals of the week require on this day, such as a seventh of the steps. Today also has a card
 * for each goal.
 */
export function goalCards({ backend, owner }: FeedContext, day: Day): Card[] {
  const { life } = owner;
  const isToday = day === life.today();
  const running = goalsOf(backend, owner, [day]);
  // A goal doesn't count on the days before it was set.
  const begun = new Set(
    running.flatMap(({ goal_type, created_time }) => (life.dayAt(Date.parse(created_time)) <= day ? goal_type : [])),
  );
  const goals = newestOfEach(running).filter(({ goal_type }) => begun.has(goal_type));
  const time = Math.min(life.at(day, 7.2), life.now());
  if (!goals.length) {
    const [title, subtitle] = ['What is your goal this week?', 'Small goals are easier to reach'];
    return isToday ? [card('todo_day_empty', day, time, { title, subtitle })] : [];
  }
  const isWeekend = weekdayOf(day) > 4;
  const todos = goals.flatMap((goal) => {
    const { goal_type: type, metadata } = goal;
    const { of, on, enough = 1 } = dailyTargets[type];
    const textOf = tasks[type];
    if (!textOf || (isWeekend && on === 'weekdays')) return [];
    const share = of(metadata.goal_value);
    // The daily task of "productive_hours" is done after enough time at the computer, productive or not. The goal of the
    // week, below, counts productive time only.
    const today =
      (type === 'productive_hours'
        ? measureOf('computer')?.of(new DayFacts(backend, owner, day))
        : achievedAmount(backend, owner, type, day, day)) ?? 0;
    const week = type === 'meditation' ? 7 * share : metadata.goal_value;
    const achieved = achievedAmount(backend, owner, type, spanOf(owner, goal).from, day) ?? 0;
    const { units } = owner.user.display_preferences;
    const isDistance = type === 'run_distance' || type === 'bike_distance';
    const isReached =
      // Focus is a percentage, which can still go down later in the week. So this goal never counts as done for the week.
      (type !== 'focus' && isCompleted((100 * achieved) / week)) ||
      (isDistance && formatDistance(achieved, units) === formatDistance(week, units));
    const plaintext = textOf(share, units);
    // The text rounds the amount, so an amount that is written the same is enough.
    const finished = isReached || today >= enough * share || (today > 0 && textOf(today, units) === plaintext);
    const subtitle = isReached ? 'Done for this week' : finished ? 'Done' : 'Still to do';
    return [{ goal, finished, plaintext, subtitle }];
  });
  const left = todos.filter(({ finished }) => !finished).length;
  return [
    card('todo_day', day, time, {
      title: 'Your day',
      subtitle: left ? `${left} of ${todos.length} left` : 'All done',
      todos,
      days_since: (life.now() - life.at(day, 0)) / 86_400_000,
      interestingness: 5,
    }),
    ...(isToday
      ? goals.map((goal) => card(`weekly_goal_${goal.goal_type}`, day, time, { item_id: goal.id, goal }))
      : []),
  ];
}
