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

/** What the back end is asked to create. */
export interface NewGoal {
  slug: string;
  userId: string;
  public: boolean;
  /** The place in the app from which it was set. */
  suggested?: string;
  /** UTC, as `toUtcText` of a date-time writes it. */
  start_time: string;
  end_time: string;
  goal_type: GoalType;
  start_value?: number;
  goal_value: number;
}

/** One day's share of a goal, as a line of the day's list. */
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
  /** Invites to set goals where there are few. */
  goal?: { type: 'goal'; plaintext: string };
};
