import type { DateTime } from '@/core/time';

export type GoalType =
  | 'steps'
  | 'productive_hours'
  | 'focus'
  | 'workout_count'
  | 'bike_distance'
  | 'bike_count'
  | 'run_distance'
  | 'run_count'
  | 'meditation'
  | 'weight'
  | 'bodyfat'
  | 'sleep';

/** A target for one week. */
export interface Goal {
  id?: string;
  goalType?: GoalType;
  /** Type and level, such as "steps_easy". */
  slug?: string;
  metadata?: { goalValue?: number; startValue?: number };
  goalProgress?: Record<string, number | undefined>;
  startTime?: DateTime;
  endTime?: DateTime;
  createdTime?: DateTime;
}

/** The body of the request that creates a goal. */
export interface NewGoal {
  slug: string;
  userId: string;
  public: boolean;
  /** The place in the app where the user set it. */
  suggested?: string;
  /** UTC, in the format of `toUtcText`. */
  start_time: string;
  end_time: string;
  goal_type: GoalType;
  start_value?: number;
  goal_value: number;
}

/** What a goal requires on one day, as an item of the day's checklist. */
export interface Todo {
  goal: Goal;
  type: GoalType;
  dayGoal: number;
  plaintext: string;
}

export type TodoKey =
  | 'steps'
  | 'computerHours'
  | 'computerFocus'
  | 'workouts'
  | 'bikeDistance'
  | 'bikeCount'
  | 'runDistance'
  | 'runCount'
  | 'meditation'
  | 'weight'
  | 'bodyfat';

export type DailyTodos = { [Key in TodoKey]?: Todo } & {
  totalCount: number;
  /** Suggests setting goals if there are few. */
  goal?: { type: 'goal'; plaintext: string };
};
