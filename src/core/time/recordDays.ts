import { DateTime } from './DateTime';
import { deviceOffset, isoInstant } from './parse';

/**
 * Returns the key of the day under which a record is stored: the one at `deviceOffset`, at which all times of responses are
 * read. The days that screens request are in the device's own zone, whose offset is another one for half the year.
 */
export const recordDayKey = (time: DateTime): string => time.toOffset(deviceOffset).dayKey();

/**
 * Reads the date and time of day of `time` at the device's current offset. Records are shown at that offset, even those
 * from before the clocks changed. So a time that the user picks for such a day is meant that way, too.
 */
export function inCurrentOffset(time: DateTime): DateTime {
  const present = DateTime.at(Date.now());
  return time.withZoneOf(present.toOffset(present.utcOffset()));
}

/**
 * Time pickers use the device's own zone. These two convert a time, so that a picker shows it as the screens do, and
 * convert back what was picked.
 */
export const toPickerTime = (time: DateTime): number => time.withZoneOf(DateTime.at(0)).valueOf();
export const fromPickerTime = (picked: number): DateTime => inCurrentOffset(DateTime.at(picked));

export interface Bounds {
  from: DateTime;
  to: DateTime;
}

const MINUTE = 60_000;
const DAY = 1440 * MINUTE;

/** The first and the last moment of the day of `time`, at the offset at which records are stored. */
export function dayBoundsOf(time: DateTime): Bounds {
  const midnight = isoInstant(`${time.dayKey()}T00:00`) - deviceOffset * MINUTE;
  return { from: DateTime.at(midnight, deviceOffset), to: DateTime.at(midnight + DAY - 1, deviceOffset) };
}
