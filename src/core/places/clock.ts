import { type DateTime, deviceOffset } from '@/core/time';

/**
 * The times of answers are read at one offset for the whole run, and visits are filed by what that clock
 * says. Days that are asked for run on the device's own clock, which is an hour off for half the year.
 */
export const dayOf = (time: DateTime): string => time.toOffset(deviceOffset).dayKey();

/** The first and the last moment of the day that a time lies in, on the clock of the records. */
export function boundsOf(time: DateTime): { from: DateTime; to: DateTime } {
  const midnight = time.startOf('day');
  const from = midnight.add(midnight.utcOffset() - deviceOffset, 'minute').toOffset(deviceOffset);
  return { from, to: from.endOf('day') };
}
