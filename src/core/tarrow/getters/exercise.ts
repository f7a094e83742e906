import type { DayRangeEntry } from '@/core/text/TextUtils';
import { sum } from '../extremes';
import type { Sport } from '../records';
import { type SportKind, workoutTypeOf } from '../sportKinds';
import type { TarrowState, UserId } from '../state';
import type { ExerciseDay } from '../summaries';

const secondsOf = (sports: readonly Sport[]): number => sum(sports.map(({ duration = 0 }) => duration));

/** The lists hold all workouts of a day, the durations only those of the given type, or of all without one. */
export function getExerciseForDays(
  state: TarrowState,
  userId: UserId,
  days: readonly DayRangeEntry[],
  workoutType?: string | null,
): Record<string, ExerciseDay> {
  const exerciseOf = ({ date, moment }: DayRangeEntry): ExerciseDay => {
    const read = (kind: SportKind): Sport[] =>
      (state.readList(userId, date, kind)?.all() ?? []).filter(({ id }) => !state.deletedIds.has(id));
    const [runs, bikes, gyms] = [read('runs'), read('bikes'), read('gyms')];
    const counts = (type: string | undefined): boolean => !workoutType || type === workoutType;
    const runDuration = counts(workoutTypeOf('runs')) ? secondsOf(runs) : 0;
    const bikeDuration = counts(workoutTypeOf('bikes')) ? secondsOf(bikes) : 0;
    const gymDuration = secondsOf(gyms.filter((gym) => counts(gym.workoutType)));
    return {
      date,
      moment,
      key: date,
      duration: runDuration + bikeDuration + gymDuration,
      runDuration,
      bikeDuration,
      gymDuration,
      categories: [],
      runs,
      bikes,
      gyms,
    };
  };
  return Object.fromEntries(days.map((day) => [day.date, exerciseOf(day)]));
}
