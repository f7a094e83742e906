import { highest } from './extremes';
import type { HeartrateSample, Sport } from './records';

const isMeasured = ({ meters, duration }: Sport): boolean => Boolean(meters && duration);

/** Touching ends count. */
const overlap = (a: Sport, b: Sport): boolean => a.startTime <= b.endTime && b.startTime <= a.endTime;

/** Two services often record the same run: one without its distance is dropped, overlapping ones are marked. */
export function removeDuplicateSports(sports: Sport[]): Sport[] {
  const measured = sports.filter(isMeasured);
  const kept = measured.length ? measured : sports;
  for (const sport of kept) if (kept.some((other) => other !== sport && overlap(sport, other))) sport.duplicate = true;
  return kept;
}

/** A count by which screens take the highest heart rate for a measured one. */
const PLENTY = 100;

/** Gives workouts that came without heart rates the day's highest one in their time. */
export function addMissingHeartrates(sports: readonly Sport[], samples: readonly HeartrateSample[]): void {
  for (const sport of sports) {
    if (sport.heartrates) continue;
    const during = samples.filter(({ time }) => sport.startTime <= time && time <= sport.endTime);
    const maxHeartrate = highest(during, ({ bpm }) => bpm);
    if (maxHeartrate) sport.heartrates = { maxHeartrate, count: PLENTY };
  }
}
