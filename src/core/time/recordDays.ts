import { DateTime } from './DateTime';
import { deviceOffset, isoInstant } from './parse';

/**
 * The times of answers are read at one offset for the whole run, and records are filed by what that clock
 * says. Days that are asked for run on the device's own clock, which is an hour off for half the year.
 */
export const dayOf = (time: DateTime): string => time.toOffset(deviceOffset).dayKey();

/**
 * Records are shown on today's clock, also those of a day before the clocks changed. So that is the clock on which
 * somebody means a time that they choose for such a day.
 */
export function inCurrentOffset(time: DateTime): DateTime {
  const present = DateTime.at(Date.now());
  return time.onClockOf(present.toOffset(present.utcOffset()));
}

/** Pickers run on the device's own clock. They show a time as it is shown elsewhere, and what is picked means the same. */
export const toPickerTime = (time: DateTime): number => time.onClockOf(DateTime.at(0)).valueOf();
export const fromPickerTime = (picked: number): DateTime => inCurrentOffset(DateTime.at(picked));

export interface Bounds {
  from: DateTime;
  to: DateTime;
}

const MINUTE = 60_000;
const DAY = 1440 * MINUTE;

/** The first and the last moment of the day that a time lies in, on the clock of the records. */
export function boundsOf(time: DateTime): Bounds {
  const midnight = isoInstant(`${time.dayKey()}T00:00`) - deviceOffset * MINUTE;
  return { from: DateTime.at(midnight, deviceOffset), to: DateTime.at(midnight + DAY - 1, deviceOffset) };
}
