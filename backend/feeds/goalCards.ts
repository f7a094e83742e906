import { type Goal, goalsOf, spanOf } from '../goals/goals';
import { done } from '../goals/progress';
import type { Day } from '../life';
import { duration, say } from '../measures';
import { type Card, card, type Feed } from './card';

/** What a weekly goal asks for on one day, and how to say it. */
const tasks: Partial<Record<Goal['goal_type'], [share: (week: number) => number, text: (share: number) => string]>> = {
  steps: [(steps) => steps / 7, (steps) => `Walk ${say({ unit: 'count', noun: 'steps' }, steps, '')}`],
  workout_count: [() => 1, () => 'Work out'],
  run_count: [() => 1, () => 'Go for a run'],
  bike_count: [() => 1, () => 'Ride your bike'],
  run_distance: [() => 1000, () => 'Go for a run'],
  bike_distance: [() => 1000, () => 'Ride your bike'],
  productive_hours: [(seconds) => seconds / 5, (seconds) => `Do ${duration(seconds)} of focused work`],
  meditation: [(seconds) => seconds / 7, (seconds) => `Meditate for ${duration(seconds)}`],
  sleep: [(seconds) => seconds / 7, (seconds) => `Sleep for ${duration(seconds)}`],
  focus: [(percent) => percent, (percent) => `Stay focused ${Math.round(percent)}% of the time`],
};

/** The day's share of the goals, and today a card for each goal. */
export function goalCards({ backend, owner }: Feed, day: Day): Card[] {
  const { life } = owner;
  const isToday = day === life.today();
  // Nobody is behind on the days before they set a goal.
  const goals = goalsOf(backend, owner, [day]).filter(
    ({ created_time }) => life.dayAt(Date.parse(created_time)) <= day,
  );
  const time = Math.min(life.at(day, 7.2), life.now());
  if (!goals.length) {
    const [title, subtitle] = ['What is your goal this week?', 'Small goals are easier to reach'];
    return isToday ? [card('todo_day_empty', day, time, { title, subtitle })] : [];
  }
  const wanted = goals.flatMap((goal) => {
    const [shareOf, textOf] = tasks[goal.goal_type] ?? [];
    if (!shareOf || !textOf) return [];
    const share = shareOf(goal.metadata.goal_value);
    const since = (first: Day) => done(backend, owner, goal.goal_type, first, day) ?? 0;
    // A share of the time is no sum: it can still fall below its goal.
    const isReached = goal.goal_type !== 'focus' && since(spanOf(owner, goal).from) >= goal.metadata.goal_value;
    const finished = isReached || since(day) >= share;
    const subtitle = isReached ? 'Done for this week' : finished ? 'Done' : 'Still to do';
    return [{ goal, finished, plaintext: textOf(share), subtitle }];
  });
  // Two goals can ask for the same run, which is left to do as long as one of them needs it.
  const todos = wanted.filter((todo) => {
    const same = wanted.filter(({ plaintext }) => plaintext === todo.plaintext);
    return todo === (same.find(({ finished }) => !finished) ?? same[0]);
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
