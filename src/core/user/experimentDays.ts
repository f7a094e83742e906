import { type DateTime, parseDay } from '@/core/time';
import type { Experiment } from './programmeRecords';

/** Minutes east of UTC: nearly nowhere do days begin earlier. */
const FAR_EAST = 13 * 60;

/**
 * An experiment's first and last day, each from midnight. It holds the instant at which its first day began on the clock
 * of whoever started it, which may be another one than this device's: after a flight, once the clocks have changed, or
 * for a coach. By the time that a day begins anywhere, it has begun in the far east, and goes on.
 */
export function daysOfExperiment({ startTime, endTime }: Experiment): { first?: DateTime; last?: DateTime } {
  if (!startTime) return {};
  const isMidnight = startTime.startOf('day').isSame(startTime);
  const first = parseDay((isMidnight ? startTime : startTime.toOffset(FAR_EAST)).dayKey());
  // It ends in the afternoon or at the very end of its last day.
  const days = endTime && Math.round(endTime.diff(startTime, 'hour', true) / 24);
  return { first, last: days === undefined ? undefined : first?.add(Math.max(days - 1, 0), 'day') };
}
