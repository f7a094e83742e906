import type { Sport } from '@/core/tarrow/records';
import { MILES_PER_METRE, type UserWithUnits } from '@/core/text/units';
import { CalorieEstimates } from './CalorieEstimates';

export interface ActivityTotals {
  count: number;
  /** Metres. */
  distance: number;
  /** Seconds. */
  time: number;
  /** The pace is in seconds per metre, the speed in metres per second. */
  pace: number;
  speed: number;
  calories: number;
  /** `fastest`, `longest` and `secondLongest` are empty unless there are more than three activities. */
  fastest: Partial<Sport>;
  longest: Partial<Sport>;
  secondLongest: Partial<Sport>;
}

const ESTIMATES = { run: CalorieEstimates.caloriesForRun, bike: CalorieEstimates.caloriesForBike };

const speedOf = ({ meters, duration }: Sport): number => (meters && duration ? meters / duration : 0);

/** Sorts from the highest to the lowest value. Of activities with equal values, the last one comes first. */
const rank = (activities: readonly Sport[], by: (activity: Sport) => number): Sport[] =>
  [...activities].sort((a, b) => by(a) - by(b)).reverse();

/** Sums up runs or rides. Without `kind`, the calories stay 0. */
export function getActivityTotals(
  activities: readonly Sport[] | null | undefined,
  kind?: keyof typeof ESTIMATES,
  viewer?: UserWithUnits,
): ActivityTotals {
  const list = activities ?? [];
  let [distance, time, calories] = [0, 0, 0];
  for (const activity of list) {
    const { meters, duration } = activity;
    distance += Math.trunc(meters ?? 0);
    time += duration ?? 0;
    if (kind && meters && duration) calories += ESTIMATES[kind](activity, viewer);
  }
  const many = list.length > 3;
  const [longest = {}, secondLongest = {}] = many ? rank(list, ({ meters }) => meters ?? 0) : [];
  const [fastest = {}] = many ? rank(list, speedOf) : [];
  return {
    count: list.length,
    distance,
    time,
    pace: distance ? time / distance : 0,
    speed: time ? distance / time : 0,
    calories,
    fastest,
    longest,
    secondLongest,
  };
}

export function metersToMiles(meters: number, decimals?: number): string {
  console.log(
    'Using old meters to miles function. Upgrade to TextUtils.formattedDistance for proper metric conversion',
  );
  return (meters * MILES_PER_METRE).toFixed(decimals || 1);
}
