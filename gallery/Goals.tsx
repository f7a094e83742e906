import { View } from 'react-native';
import type { DailyTodos, Goal, GoalType, Todo } from '@/core/goals/records';
import { now } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { GoalHelpers } from '@/shared/goals';
import type { Navigation } from '@/shared/navigation';
import type { SectionProps } from '.';
import { Specimen } from './Specimen';

const HOUR = 3600;
/**
 * Gives seven days from midnight. With 4 the week has three days left, with 8 it ended at the
 * start of yesterday, and with -3 it begins in three days. It needs add to return a new value,
 * since otherwise start and end would be one object.
 */
const week = (daysAgo: number) => {
  const startTime = now().startOf('day').subtract(daysAgo, 'days');
  return { startTime, endTime: startTime.add(7, 'days') };
};

/**
 * The id joins type and daysAgo, as in 'steps4', and serves as the React key. Two goals of one
 * type therefore need different daysAgo values.
 */
const goal = (
  goalType: GoalType,
  [goalValue, startValue]: readonly [number, number?],
  goalProgress?: Goal['goalProgress'],
  daysAgo = 4,
): Goal => ({
  id: goalType + daysAgo,
  goalType,
  metadata: { goalValue, startValue },
  goalProgress,
  ...week(daysAgo),
});

/**
 * An omitted progress, as for sleep, stays undefined, while bodyfat and focus have an empty
 * object. Of the two finished weeks, the workouts reached 4 of 4 and the runs 1 of 4.
 */
const goals: Goal[] = [
  goal('steps', [70_000, 62_000], { steps: 48_210 }),
  goal('run_distance', [20_000, 14_000], { runDistance: 16_400 }),
  goal('bike_count', [3, 2], { bikeCount: 1 }),
  goal('productive_hours', [25 * HOUR, 22 * HOUR], { productiveHours: 1240 }),
  goal('meditation', [7 * 900], { meditationSeconds: 5200 }),
  goal('sleep', [56 * HOUR]),
  goal('weight', [178, 181], { weight: 179.4 }),
  goal('bodyfat', [17.5, 18.2], {}),
  goal('focus', [75], {}, -3),
  goal('workout_count', [4, 3], { workoutCounts: 4 }, 8),
  goal('run_count', [4, 3], { runCount: 1 }, 8),
];

const todo = (goalType: GoalType, dayGoal: number, plaintext: string): Todo => ({
  goal: {},
  type: goalType,
  dayGoal,
  plaintext,
});
const todos: DailyTodos = {
  steps: todo('steps', 10_000, 'Walk 10k steps'),
  computerHours: todo('productive_hours', 5 * HOUR, 'Work for 5 hrs'),
  meditation: todo('meditation', 900, 'Meditate 15 min'),
  bikeDistance: todo('bike_distance', 12_000, 'Bike at least 7.5 miles'),
  weight: todo('weight', 0, 'Check your weight'),
  totalCount: 5,
  goal: { type: 'goal', plaintext: 'Set your goals' },
};
const day = {
  moods: [1],
  mindfulness: { duration: 900 },
  computer: { total: 2 * HOUR, ratio: '0.71' },
  steps: { count: 8100 },
  meals: { breakfast: [1] },
};

export default function Goals({ light }: SectionProps) {
  const viewer = UserStore.getViewer();
  const say = (told: string) => alert(told);
  const navigate: Navigation['navigate'] = (route, ..._params) => alert(`Opens ${route}`);
  return (
    <>
      <Specimen name="GoalHelpers.renderGoal">
        {goals.map((each) => (
          <View key={each.id}>{GoalHelpers.renderGoal(each, viewer, say, false, light)}</View>
        ))}
      </Specimen>
      <Specimen name="GoalHelpers.renderDayTodos">
        {GoalHelpers.renderDayTodos(
          day,
          light,
          todos,
          { time: now() },
          navigate,
          true,
          now(),
          viewer?.id ?? '',
          true,
          viewer,
        )}
      </Specimen>
    </>
  );
}
