/*
 * Gathers the time helpers behind one import path and adds two shortcuts that build a `DateTime`.
 */
import { DateTime } from './DateTime';

export { DateTime, type Unit, type UnitName } from './DateTime';
export { MONTHS, ordinal, setClockFormats } from './format';
export { deviceOffset, parseDateTime, parseDay, parseIsoInstant } from './parse';
export {
  type DayBounds,
  dayBoundsOf,
  fromPickerTime,
  getRecordDayKey,
  toPickerTime,
  withCurrentOffset,
} from './recordDays';
export { humanizeDuration } from './relative';

/** The current time in the device's zone. */
export const now = (): DateTime => DateTime.at(Date.now());

/**
 * `DateTime.at` counts in milliseconds, so 90 seconds are passed on as 90000.
 */
export const fromUnix = (seconds: number): DateTime => DateTime.at(seconds * 1000);
