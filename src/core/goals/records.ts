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
