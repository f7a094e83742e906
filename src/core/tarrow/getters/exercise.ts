import type { DayRangeEntry } from '@/core/text/TextUtils';
import { sum } from '../extremes';
import type { Sport } from '../records';
import type { SportKind } from '../sportKinds';
import type { TarrowState, UserId } from '../state';
import type { ExerciseDay } from '../summaries';

const secondsOf = (sports: readonly Sport[]): number => sum(sports.map(({ duration = 0 }) => duration));

/** The lists contain all workouts of a day. The durations count only those of `workoutType`, if it is given. */
export function getExerciseForDays(
  state: TarrowState,
  userId: UserId,
  days: readonly DayRangeEntry[],
  workoutType?: string | null,
): Record<string, ExerciseDay> {
  const exerciseOf = ({ date, moment }: DayRangeEntry): ExerciseDay => {
    const read = (kind: SportKind): Sport[] => state.readList(userId, date, kind)?.all() ?? [];
    const [runs, bikes, gyms] = [read('runs'), read('bikes'), read('gyms')];
    // Hikes and walks are in the list of runs, so only the workout's own type tells them apart.
    const counted = (sports: readonly Sport[]): Sport[] =>
      sports.filter((sport) => !workoutType || (sport.workoutType ?? 'Other') === workoutType);
    const runDuration = secondsOf(counted(runs));
    const bikeDuration = secondsOf(counted(bikes));
    const gymDuration = secondsOf(counted(gyms));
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
