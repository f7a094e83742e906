import { DateTime } from './DateTime';
import { deviceOffset, parseIsoInstant } from './parse';

/**
 * Returns the key of the day under which a record with this time is stored: the day at `deviceOffset`, the UTC offset of
 * all times in responses. If `time` is in the device's own zone, `time.dayKey()` may be another day, because daylight
 * saving time changes the offset of that zone.
 */
export const getRecordDayKey = (time: DateTime): string => time.toOffset(deviceOffset).dayKey();

/**
 * Returns a `DateTime` with the same date and time of day as `time`, but at the device's current offset. Screens show
 * records at that offset, even those from before the clocks changed. So a time that the user picks for such a record has to
 * be read at that offset, too.
 */
export function withCurrentOffset(time: DateTime): DateTime {
  const present = DateTime.at(Date.now());
  return time.withZoneOf(present.toOffset(present.utcOffset()));
}

/**
 * Time pickers show times in the device's own zone. `toPickerTime` converts a time so that the picker shows the same time
 * of day as the screens, and `fromPickerTime` converts the picked time back.
 */
export const toPickerTime = (time: DateTime): number => time.withZoneOf(DateTime.at(0)).valueOf();
export const fromPickerTime = (picked: number): DateTime => withCurrentOffset(DateTime.at(picked));

export interface DayBounds {
  from: DateTime;
  to: DateTime;
}

const MINUTE = 60_000;
const DAY = 1440 * MINUTE;

/** The first and the last moment of the day of `time`, at the offset at which records are stored. */
export function dayBoundsOf(time: DateTime): DayBounds {
  const midnight = parseIsoInstant(`${time.dayKey()}T00:00`) - deviceOffset * MINUTE;
  return { from: DateTime.at(midnight, deviceOffset), to: DateTime.at(midnight + DAY - 1, deviceOffset) };
}
