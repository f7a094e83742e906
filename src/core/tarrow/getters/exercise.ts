import type { DayRangeEntry } from '@/core/text/TextUtils';
import { sum } from '../extremes';
import type { Sport } from '../records';
import type { SportKind } from '../sportKinds';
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
    const read = (kind: SportKind): Sport[] => state.readList(userId, date, kind)?.all() ?? [];
    const [runs, bikes, gyms] = [read('runs'), read('bikes'), read('gyms')];
    // Hikes and walks are listed among the runs: only a workout's own type tells what it was.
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
