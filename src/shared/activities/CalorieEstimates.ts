import type { Sport } from '@/core/tarrow/records';
import { type Numeric, toNumber } from '@/core/text/numeric';
import { MILES_PER_METRE } from '@/core/text/units';

/** Trackers send numbers or texts. */
export interface Effort extends Pick<Sport, 'duration' | 'meters'> {
  calories?: Numeric;
  caloriesBurned?: Numeric;
}

const DEFAULT_POUNDS = 150;
/**
 * Stands in for a missing distance. It is absurdly high on purpose: the estimate then fails its own limit, and
 * the tracker's figure is used.
 */
const MILES_A_MINUTE = 100;

const reportedBy = ({ calories, caloriesBurned }: Effort): number => toNumber(calories || caloriesBurned) || 0;

/** A plausible number of kilocalories. Anything else is a tracker's mistake, or was sent in calories. */
const isLikely = (reported: number): boolean => Math.trunc(reported) > 10 && Math.trunc(reported) < 5000;

function byTheHour(activity: Effort, anHour: number): number {
  const hours = (activity.duration ?? 0) / 3600;
  const reported = reportedBy(activity);
  if (isLikely(reported)) return Math.trunc(reported);
  const corrected = reported > 100_000 ? reported / 1000 : reported;
  return corrected >= 5000 && hours > 4 ? corrected : Math.trunc(anHour * hours);
}

/** Kilocalories: what the tracker says, or an estimate where that cannot be right. */
export const CalorieEstimates = {
  caloriesForRun(activity: Effort, _viewer?: unknown, pounds?: number): number {
    const reported = reportedBy(activity);
    if (isLikely(reported)) return Math.trunc(reported);
    const minutes = (activity.duration ?? 0) / 60;
    const miles = (activity.meters ?? 0) * MILES_PER_METRE || MILES_A_MINUTE * minutes;
    const estimate = Math.trunc(0.75 * (pounds || DEFAULT_POUNDS) * miles);
    const corrected = reported > 150_000 ? reported / 1000 : reported;
    if (corrected >= 5000 && minutes > 120) return corrected;
    return estimate < 5000 ? estimate : corrected;
  },
  caloriesForBike: (activity: Effort, ..._others: unknown[]): number => byTheHour(activity, 650),
  caloriesForGym: (activity: Effort, ..._others: unknown[]): number => byTheHour(activity, 250),
  caloriesForSteps: (..._others: unknown[]): number => 530,
};
