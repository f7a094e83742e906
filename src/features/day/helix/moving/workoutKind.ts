import type { Sport } from '@/core/tarrow/records';
import type { WorkoutKind } from '../types';

/**
 * Returns the kind from the workout's type and from the list that contained the workout (`key`). If the two differ, "bike"
 * wins over "run".
 */
export function workoutKind({ workoutType, key }: Sport): WorkoutKind {
  if (workoutType === 'Cycling' || key === 'bikes') return 'bike';
  return workoutType === 'Running' || key === 'runs' ? 'run' : 'gym';
}

const USUAL: Record<WorkoutKind, string> = { run: 'Running', bike: 'Cycling', gym: 'gym' };

/** Returns the workout's type, or the usual type of its kind, because not every tracker sends one. */
export const getWorkoutType = (workout: Sport, kind: WorkoutKind): string => workout.workoutType || USUAL[kind];
