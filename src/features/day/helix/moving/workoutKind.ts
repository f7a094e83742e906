import type { Sport } from '@/core/tarrow/records';
import type { WorkoutKind } from '../types';

/** By what was done, or by the group that the workout came in. */
export function workoutKind({ workoutType, key }: Sport): WorkoutKind {
  if (workoutType === 'Running' || key === 'runs') return 'run';
  return workoutType === 'Cycling' || key === 'bikes' ? 'bike' : 'gym';
}
