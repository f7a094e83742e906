import { maxBy } from './extremes';
import type { HeartrateSample, Sport } from './records';

const isMeasured = ({ meters, duration }: Sport): boolean => Boolean(meters && duration);

/** Workouts also overlap if one begins exactly when the other ends. */
const overlap = (a: Sport, b: Sport): boolean => a.startTime <= b.endTime && b.startTime <= a.endTime;

/**
 * Two services often record the same run. Drops runs without a distance if others have one, and marks overlapping ones as
 * duplicates.
 */
export function removeDuplicateSports(sports: Sport[]): Sport[] {
  const measured = sports.filter(isMeasured);
  const kept = measured.length ? measured : sports;
  for (const sport of kept) if (kept.some((other) => other !== sport && overlap(sport, other))) sport.duplicate = true;
  return kept;
}

/**
 * The `count` of samples that a workout gets together with an added highest heart rate. Screens show the highest heart rate
 * only if `count` is high enough, and this number is enough for all of them.
 */
const PLENTY = 100;

/** Adds the highest heart rate that the day's samples have during the workout, if it came without heart rates. */
export function addMissingHeartrates(sports: readonly Sport[], samples: readonly HeartrateSample[]): void {
  for (const sport of sports) {
    if (sport.heartrates) continue;
    const during = samples.filter(({ time }) => sport.startTime <= time && time <= sport.endTime);
    const maxHeartrate = maxBy(during, ({ bpm }) => bpm);
    if (maxHeartrate) sport.heartrates = { maxHeartrate, count: PLENTY, isAdded: true };
  }
}
