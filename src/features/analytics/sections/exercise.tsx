/*
 * Turns the workouts of recent days into totals by type, a calendar with streaks and the latest
 * workout, and defines the section that shows them. A fetch loads runs, bikes and gyms,
 * `buildState` reads them from the store, and `summariseExercise` reduces them to what the blocks
 * need. The page can be narrowed to one type of workout, which then filters everything that is
 * counted.
 */
import { maxBy, sum } from '@/core/tarrow/extremes';
import type { Sport } from '@/core/tarrow/records';
import type { SportKind } from '@/core/tarrow/sportKinds';
import type { ExerciseDay } from '@/core/tarrow/summaries';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { dayKeyDaysAgo, getLastDays } from '@/core/text/days';
import { allSuccessful } from '@/shared/hooks/useRequest';
import { ExerciseCategories, ExerciseCategory, type ExerciseCategoryTotals, ExerciseStreaks } from './ExerciseSections';
import { defineSection, sectionGradeBlock } from './section';

const DAYS_TO_GET_WORKOUTS = 365;
/**
 * Limits the summary, not the request, so no streak can be longer than the days read here.
 */
const DAYS_SHOWN = 70;

/** Most frequent first. Of equally frequent types, the one that the user took up later comes first. */
function categoriesOf(workouts: readonly Sport[]): ExerciseCategoryTotals[] {
  const types = new Set(workouts.map(({ workoutType }) => workoutType ?? 'Other'));
  // The set keeps the order in which the types first occur, and sorting keeps the order of equals,
  // so `reverse` decides ties. Runs (3), yoga (5) and bikes (3), met in this order, become yoga,
  // bikes, runs.
  return [...types]
    .map((type) => {
      const items = workouts.filter(({ workoutType }) => (workoutType ?? 'Other') === type);
      return { type, count: items.length, duration: sum(items.map(({ duration }) => duration ?? 0)) };
    })
    .reverse()
    .sort((a, b) => b.count - a.count);
}

/** With `type`, counts only workouts of this type. */
export function summariseExercise(days: readonly ExerciseDay[], type?: string) {
  // A workout that lasts past midnight is listed on both of its days, but must be counted once.
  const byId = new Map<string, Sport>();
  // Needs the days from oldest to newest, without gaps. Days with 1, 0, 2 and 1 workouts move the
  // current streak through 1, 0, 1 and 2. If the last day has none, it ends at 0. A workout past
  // midnight keeps the streak going on both days.
  let [currentStreak, longestStreak] = [0, 0];
  for (const { runs, bikes, gyms } of days) {
    const counted = [...runs, ...bikes, ...gyms].filter(
      ({ workoutType }) => !type || (workoutType ?? 'Other') === type,
    );
    for (const workout of counted) byId.set(workout.id, workout);
    currentStreak = counted.length ? currentStreak + 1 : 0;
    longestStreak = Math.max(longestStreak, currentStreak);
  }
  const workouts = [...byId.values()];
  const countsByWeekday: Record<string, number> = {};
  for (const { startTime } of workouts) {
    // Uses the start, so a workout past midnight belongs to the weekday on which it began.
    const weekday = startTime.format('ddd');
    countsByWeekday[weekday] = (countsByWeekday[weekday] ?? 0) + 1;
  }
  // Within a day, runs come before bikes and gyms whatever their times, so across all types the
  // last in the list needn't be the latest, and the end times are compared. For a single type, the
  // last in the list is taken.
  const latest = type ? workouts.at(-1) : maxBy(workouts, ({ endTime }) => endTime.valueOf());
  return {
    categories: categoriesOf(workouts),
    latest: latest && { endTime: latest.endTime, workoutType: latest.workoutType },
    calendar: {
      days: days.map(({ date, moment, duration }) => ({ date, moment, duration })),
      countsByWeekday,
      currentStreak,
      longestStreak,
    },
  };
}

export const exerciseSection = defineSection({
  graded: true,
  totals: ['data'],
  buildState: ({ userId, subsection }) =>
    summariseExercise(
      Object.values(TarrowStore.getExerciseForDays(userId, getLastDays(DAYS_SHOWN), subsection)),
      subsection,
    ),
  fetch({ userId, finish }) {
    const fetchKind = (kind: SportKind) =>
      TarrowActionCreators.fetchEndpointDateRangeData(
        userId,
        dayKeyDaysAgo(DAYS_TO_GET_WORKOUTS),
        dayKeyDaysAgo(0),
        kind,
      );
    // Starts the three requests together and joins them into one promise, which is also what the
    // caller gets.
    const answered = allSuccessful((['gyms', 'runs', 'bikes'] as const).map(fetchKind));
    answered.then(finish);
    return answered;
  },
  isEmpty: ({ latest }) => !latest,
  blocks: {
    data({ categories, latest, calendar }, page) {
      const { subsection, handleDayPress, handleExerciseCategoryPress } = page;
      const lastEnd = latest?.endTime;
      const streaks = (
        <ExerciseStreaks
          key="exercise_streaks"
          {...calendar}
          category={subsection}
          lastEnd={lastEnd}
          handleDayPress={handleDayPress}
        />
      );
      // The page of a single type leaves out the grade and the list of categories.
      if (subsection)
        return [<ExerciseCategory key="exercise_category" category={subsection} lastEnd={lastEnd} />, streaks];
      return [
        sectionGradeBlock(page, latest),
        <ExerciseCategories
          key="exercise_categories"
          categories={categories}
          handleCategoryPress={handleExerciseCategoryPress}
        />,
        streaks,
      ];
    },
  },
});
