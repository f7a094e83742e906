import type { Sport } from '@/core/tarrow/records';
import type { WorkoutKind } from '../types';

/** Depends on the workout's type and on the list that it came in. If they differ, a ride wins over a run. */
export function workoutKind({ workoutType, key }: Sport): WorkoutKind {
  if (workoutType === 'Cycling' || key === 'bikes') return 'bike';
  return workoutType === 'Running' || key === 'runs' ? 'run' : 'gym';
}

const USUAL: Record<WorkoutKind, string> = { run: 'Running', bike: 'Cycling', gym: 'gym' };

/** Not every tracker sends the type of a workout. */
export const typeOf = (workout: Sport, kind: WorkoutKind): string => workout.workoutType || USUAL[kind];
