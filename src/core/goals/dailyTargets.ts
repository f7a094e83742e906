import type { GoalType } from './records';

export interface DailyTarget {
  /** Returns the target for one day. `week` is the target for the whole week. */
  of(week: number): number;
  on?: 'weekdays' | 'today';
  /** The fraction of the day's target that counts as reaching it. 1 if missing. */
  enough?: number;
}

const MINUTE = 60;
const evenly = (week: number): number => week / 7;
const wholeWeekEvenly = (week: number): number => evenly(Math.trunc(week));
/**
 * Texts round the time, as in "Meditate 10 minutes each day". If they name less than the goal, that is enough. From 65
 * minutes on, they name tenths of an hour.
 */
function asNamedInTexts(week: number): number {
  const day = evenly(week);
  const step = day < 65 * MINUTE ? MINUTE : 6 * MINUTE;
  return Math.min(day, step * Math.max(1, Math.round(day / step)));
}
const once = (): number => 1;
/** Weight and body fat have no target for a single day: it is enough to measure them. */
const none = (): number => 0;
const NEARLY = 0.95;

/** What a week's goal requires on one day. The back end uses this too, so that a day's report and its checklist agree. */
export const dailyTargets: Record<GoalType, DailyTarget> = {
  steps: { of: wholeWeekEvenly },
  productive_hours: { of: evenly, on: 'weekdays', enough: NEARLY },
  focus: { of: (percent) => percent, on: 'weekdays', enough: NEARLY },
  workout_count: { of: (times) => Math.trunc(Math.max(1, evenly(times))) },
  bike_distance: { of: wholeWeekEvenly },
  bike_count: { of: once },
  run_distance: { of: evenly },
  run_count: { of: once },
  meditation: { of: asNamedInTexts, enough: NEARLY },
  sleep: { of: evenly },
  weight: { of: none, on: 'today' },
  bodyfat: { of: none, on: 'today' },
};
