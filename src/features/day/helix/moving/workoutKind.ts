import type { Sport } from '@/core/tarrow/records';
import type { WorkoutKind } from '../types';

/** The workout's type or the list that it came in decides; a ride is looked for before a run. */
export function workoutKind({ workoutType, key }: Sport): WorkoutKind {
  if (workoutType === 'Cycling' || key === 'bikes') return 'bike';
  return workoutType === 'Running' || key === 'runs' ? 'run' : 'gym';
}

const USUAL: Record<WorkoutKind, string> = { run: 'Running', bike: 'Cycling', gym: 'gym' };

/** Not every tracker says what was done. */
export const typeOf = (workout: Sport, kind: WorkoutKind): string => workout.workoutType || USUAL[kind];
