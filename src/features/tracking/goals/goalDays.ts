/*
 * Works out what can be shown for one week of a goal: a list of days with figures, charts, or a
 * hint. getGoalWeekData chooses between these and looks up the goal type in AREAS. The read method
 * of the area found there returns a function, which is then called with the date of each day and
 * gives that day's bar, lines or labels. The figures come from the stores at the time of the call
 * and nothing is cached here, so changed records only show after another call.
 */
import { dailyTargets } from '@/core/goals/dailyTargets';
import type { Goal, GoalType } from '@/core/goals/records';
import { SleepStore } from '@/core/sleep/SleepStore';
import type { Sport } from '@/core/tarrow/records';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { toNumber } from '@/core/text/numeric';
import { type DayRangeEntry, TextUtils } from '@/core/text/TextUtils';
import type { User } from '@/core/user/records';
import { ActivityHelpers } from '@/shared/activities';
import { distanceText } from './lastWeek';

/**
 * The falsy members let an area write an amount, then &&, then a text: an amount of 0 yields 0 and
 * a failed comparison yields false. Code that draws the lines has to skip these values.
 */
type Line = string | false | 0 | undefined;

/** How much a single day has added to the goal. */
export interface DayFigures {
  /** How much of the day's part of the goal is reached, from 0 to 1. Without it, the day has no bar. */
  share?: number;
  lines?: [Line, Line?];
  /** Names of workouts, which are shown instead of the bar. */
  labels?: string[];
}
export type GoalDay = DayRangeEntry & DayFigures;

export type Trackable = 'running' | 'biking' | 'meditation' | 'workouts';

export type GoalWeekData =
  | { shows: 'days'; days: GoalDay[]; wide: boolean }
  | { shows: 'charts' }
  | { shows: 'hint'; text: string; track: Trackable };

interface Week {
  viewer: User;
  days: readonly DayRangeEntry[];
  /**
   * The target for the whole week, except for focus, where it is a percentage that each day is
   * measured against in full.
   */
  goalValue: number;
}

interface Area {
  /** Reads the week from the stores once. Returns a function for the figures of a day. */
  read(week: Week): (date: string) => DayFigures;
  /**
   * A hint that is shown instead of the days while the goal has no progress. `counts` are the fields of `goalProgress` that
   * are all 0 in that case.
   */
  untouched?: { counts: string[]; text: string; track: Trackable };
}

const { durationFormat } = TextUtils;

/**
 * The || 0 catches NaN, which 0 / 0 gives when neither an amount nor a goal value exists. Without
 * it, Math.min and Math.max would pass NaN on. An amount above 0 divided by a goal value of 0 is
 * Infinity and becomes 1.
 */
export const clampShare = (share: number): number => Math.min(1, Math.max(0, share || 0));
/**
 * Each day carries a seventh of the week's goal. With a sleep goal of 180000 seconds that is about
 * 25714, so a night of 27000 gives 1.05, which is cut to 1.
 */
const ofDay = (amount: number, { goalValue }: Week): number => clampShare(amount / (goalValue / 7));

const sportsOf = ({ viewer, days }: Week, kind: 'runs' | 'bikes' | 'gyms') =>
  TarrowStore.getSportsSplitByDays(viewer.id, days, kind);

/**
 * A day without a record gets zeros and an empty app list, so the callers can calculate and slice
 * without checking for undefined.
 */
const computerOn = ({ viewer }: Week, date: string) =>
  TarrowStore.getComputerActivityByDay(viewer.id, date) ?? { total: 0, productivity: 0, ratio: 0, productiveApps: [] };

/**
 * The visit's name or the workout type only decides whether a verb is shown; the verb itself comes
 * from the workout type. Yoga from 12:00 to 12:45 reads "Yoga for 45 min", while an unnamed
 * workout or one named Other shows just its duration.
 */
function gymLabel(gym: Sport): string {
  const named = gym.visit?.name || gym.workoutType;
  const duration = durationFormat(TextUtils.getDuration(gym), true);
  return named && named !== 'Other' ? `${TextUtils.getWorkoutVerb(gym.workoutType)} for ${duration}` : duration;
}

const running: Area = {
  untouched: { counts: ['runCount', 'runDistance'], text: 'No running for this week yet...', track: 'running' },
  read(week) {
    const runs = sportsOf(week, 'runs');
    return (date) => {
      const { distance } = ActivityHelpers.getActivityTotals(runs[date]);
      // A day without a run keeps a share of 0, which still counts as having a bar. Steps, focus,
      // productive hours and meditation turn 0 into undefined instead and so have none.
      return { share: ofDay(distance, week), lines: [distance && distanceText(distance, week.viewer)] };
    };
  },
};

const riding: Area = {
  untouched: { counts: ['bikeCount', 'bikeDistance'], text: 'No cycling for this week yet...', track: 'biking' },
  read(week) {
    const rides = sportsOf(week, 'bikes');
    return (date) => {
      const { distance, count } = ActivityHelpers.getActivityTotals(rides[date]);
      // The number of rides appears from the second ride on, because the distance line already
      // stands for a single one.
      return {
        share: ofDay(distance, week),
        lines: [distance && `🚴 ${distanceText(distance, week.viewer)}`, count > 1 && `${count} times`],
      };
    };
  },
};

/**
 * The Record type makes the compiler ask for an entry whenever GoalType gains a member. Weight and
 * body fat are excluded because getGoalWeekData answers them with charts before it reaches this
 * table.
 */
const AREAS: Record<Exclude<GoalType, 'weight' | 'bodyfat'>, Area> = {
  run_distance: running,
  run_count: running,
  bike_distance: riding,
  bike_count: riding,
  steps: {
    read(week) {
      const steps = TarrowStore.getDailyStepsForDays(week.viewer.id, week.days);
      return (date) => {
        const count = steps[date] ?? 0;
        return { share: ofDay(count, week) || undefined, lines: [count && `${TextUtils.numberFormat(count)} steps`] };
      };
    },
  },
  workout_count: {
    untouched: { counts: ['workoutCounts'], text: 'No workouts for this week yet...', track: 'workouts' },
    read(week) {
      const [runs, rides, gyms] = [sportsOf(week, 'runs'), sportsOf(week, 'bikes'), sportsOf(week, 'gyms')];
      // The default of an empty list covers days that have no entry for this kind of sport.
      const ways = (verb: string, sports: Sport[] = []) =>
        sports.map(
          ({ meters, duration }) => `${verb} ${TextUtils.formattedDistanceOrDuration(meters, duration, week.viewer)}`,
        );
      return (date) => ({
        labels: [...ways('Ran', runs[date]), ...ways('Biked', rides[date]), ...(gyms[date] ?? []).map(gymLabel)],
      });
    },
  },
  sleep: {
    read(week) {
      const { nightsByDay } = SleepStore.getSleepForDays(week.viewer.id, week.days);
      return (date) => {
        // A day without a night falls back to an empty object, so duration becomes 0 and
        // restingActual undefined, and both lines drop out.
        const { duration = 0, restingActual } = nightsByDay[date] ?? {};
        return {
          share: ofDay(duration, week),
          lines: [duration && `🌜${durationFormat(duration)}`, restingActual && `${restingActual} bpm  💕`],
        };
      };
    },
  },
  focus: {
    // Focus compares percentages and is not split over seven days. A ratio of 0.45 against a goal
    // of 60 gives 45 / 60, a share of 0.75. The percentage line also needs a total above 600, so
    // that a very short time at the computer is not rated.
    read: (week) => (date) => {
      const { ratio, total, productivity } = computerOn(week, date);
      const percent = 100 * toNumber(ratio);
      return {
        share: clampShare(percent / week.goalValue) || undefined,
        lines: [
          total > 600 && `${Math.round(percent)}% focused`,
          productivity && `${durationFormat(productivity)} of work`,
        ],
      };
    },
  },
  productive_hours: {
    read: (week) => (date) => {
      const { productivity, productiveApps } = computerOn(week, date);
      // Limited to the first two apps, in the order in which the store lists them.
      const apps = productiveApps.slice(0, 2).map(({ activity }) => TextUtils.filteredAppName(activity));
      return { share: ofDay(productivity, week) || undefined, lines: [durationFormat(productivity), apps.join(', ')] };
    },
  },
  meditation: {
    untouched: { counts: ['meditationSeconds'], text: 'No meditation for this week yet...', track: 'meditation' },
    read(week) {
      const sessions = TarrowStore.getMindfulnessByDays(week.viewer.id, week.days);
      return (date) => {
        const duration = sessions[date]?.duration ?? 0;
        // The day's target comes from dailyTargets rather than from a plain seventh as in ofDay.
        // The leaf below appears once more than nine tenths of it are reached.
        const share = clampShare(duration / dailyTargets.meditation.of(week.goalValue));
        return {
          share: share || undefined,
          lines: [duration && `${durationFormat(duration)}${share > 0.9 ? '  🍃' : ''}`],
        };
      };
    },
  },
};

/**
 * Returns the days from Monday to Sunday. `endTime` is the midnight after Sunday, which already belongs to the next Monday.
 */
export const daysOfGoal = ({ startTime, endTime }: Goal): DayRangeEntry[] =>
  TextUtils.getDayRange(startTime, endTime?.subtract(1, 'day'));

/**
 * Returns undefined for a goal without a type or with a type that AREAS does not know. The checks
 * run from cheap to costly: the stores are read only when days will really be shown.
 */
export function getGoalWeekData(goal: Goal, viewer: User, days: readonly DayRangeEntry[]): GoalWeekData | undefined {
  const { goalType, goalProgress, metadata } = goal;
  if (goalType === 'weight' || goalType === 'bodyfat') return { shows: 'charts' };
  // hasOwn looks at the table's own keys only, so a type that happens to match an inherited name
  // such as toString is not taken for an area.
  if (!goalType || !Object.hasOwn(AREAS, goalType)) return undefined;
  const { read, untouched } = AREAS[goalType];
  // All of the listed counts must be 0. A ride without a distance has bikeCount 1 and bikeDistance
  // 0, so the days are shown. Areas without an untouched entry skip the hint.
  if (untouched?.counts.every((count) => !toNumber(goalProgress?.[count]))) return { shows: 'hint', ...untouched };
  const figuresOf = read({ viewer, days, goalValue: toNumber(metadata?.goalValue) });
  const wide = goalType === 'productive_hours';
  return { shows: 'days', wide, days: days.map((day) => ({ ...day, ...figuresOf(day.date) })) };
}
