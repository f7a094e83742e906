import type { Sport } from '@/core/tarrow/records';
import type { WorkoutKind } from '../types';

/** A ride by what was done or by the group that it came in; then a run likewise. */
export function workoutKind({ workoutType, key }: Sport): WorkoutKind {
  if (workoutType === 'Cycling' || key === 'bikes') return 'bike';
  return workoutType === 'Running' || key === 'runs' ? 'run' : 'gym';
}

const USUAL: Record<WorkoutKind, string> = { run: 'Running', bike: 'Cycling', gym: 'gym' };

/** Not every tracker says what was done. */
export const typeOf = (workout: Sport, kind: WorkoutKind): string => workout.workoutType || USUAL[kind];
