import type { Sport } from '@/core/tarrow/records';
import { type Numeric, toNumber } from '@/core/text/numeric';
import { MILES_PER_METRE } from '@/core/text/units';

/** A workout as a tracker reports it. Its calories may be a number or a string. */
export interface TrackedWorkout extends Pick<Sport, 'duration' | 'meters'> {
  calories?: Numeric;
  caloriesBurned?: Numeric;
}

const DEFAULT_POUNDS = 150;
/**
 * The speed that is assumed if the distance is missing. It is absurdly high on purpose: the estimate then exceeds its
 * limit, and the tracker's figure is used.
 */
const MILES_A_MINUTE = 100;

const reportedBy = ({ calories, caloriesBurned }: TrackedWorkout): number => toNumber(calories || caloriesBurned) || 0;

/**
 * Whether the reported calories are plausible. Other values are a tracker's mistake, or were sent in calories instead of
 * kilocalories.
 */
const isLikely = (reported: number): boolean => Math.trunc(reported) > 10 && Math.trunc(reported) < 5000;

function byTheHour(activity: TrackedWorkout, anHour: number): number {
  const hours = (activity.duration ?? 0) / 3600;
  const reported = reportedBy(activity);
  if (isLikely(reported)) return Math.trunc(reported);
  const corrected = reported > 100_000 ? reported / 1000 : reported;
  return corrected >= 5000 && hours > 4 ? corrected : Math.trunc(anHour * hours);
}

/** The kilocalories that a workout has burned: the tracker's figure, or an estimate if that figure is implausible. */
export const CalorieEstimates = {
  caloriesForRun(activity: TrackedWorkout, _viewer?: unknown, pounds?: number): number {
    const reported = reportedBy(activity);
    if (isLikely(reported)) return Math.trunc(reported);
    const minutes = (activity.duration ?? 0) / 60;
    const miles = (activity.meters ?? 0) * MILES_PER_METRE || MILES_A_MINUTE * minutes;
    const estimate = Math.trunc(0.75 * (pounds || DEFAULT_POUNDS) * miles);
    const corrected = reported > 150_000 ? reported / 1000 : reported;
    if (corrected >= 5000 && minutes > 120) return corrected;
    return estimate < 5000 ? estimate : corrected;
  },
  caloriesForBike: (activity: TrackedWorkout, ..._others: unknown[]): number => byTheHour(activity, 650),
  caloriesForGym: (activity: TrackedWorkout, ..._others: unknown[]): number => byTheHour(activity, 250),
  caloriesForSteps: (..._others: unknown[]): number => 530,
};
