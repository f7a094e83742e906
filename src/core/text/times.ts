import { DateTime, humanizeDuration, now, parseDay } from '@/core/time';
import { HourFormat } from './HourFormat';

type Time = DateTime | null | undefined;

/**
 * Whether a field of a response contains a valid time. The field may be missing, and a date without a time of day is left
 * as a string.
 */
const isTime = (time: unknown): time is DateTime => time instanceof DateTime && time.isValid();

const LEADING_ZERO = /^0(?=\d)/;

/** "2:30 pm", or "14:30" where the device shows 24 hours. */
export const displayTime = (time: Time): string =>
  isTime(time)
    ? time
        .format(HourFormat.is24HourFormat() ? 'LT' : 'h:mm a')
        .toLowerCase()
        .replace(LEADING_ZERO, '')
    : '';

/** Reformats a time of day that is already a string: "09:30 AM" becomes "9:30 am". */
export const time = (text: string | null | undefined): string =>
  text ? (text.startsWith('0') ? text.slice(1) : text).toLowerCase() : '';

/** "2.083 days", "1.50 hours". */
export function daysSince(time: Time): string {
  if (!isTime(time)) return '';
  const minutes = now().diff(time, 'minute');
  return minutes > 2880 ? `${(minutes / 1440).toFixed(3)} days` : `${(minutes / 60).toFixed(2)} hours`;
}

/**
 * "Just now", "12 min ago", "a day ago". A time in the future counts as now, because the back end's clock may be ahead of
 * the device's.
 */
export function measureTimestamp(time: Time): string {
  if (!isTime(time)) return '';
  const length = humanizeDuration(Math.max(0, Date.now() - time.valueOf()) / 1000);
  return length === 'a few seconds' ? 'Just now' : `${length.replace('minutes', 'min')} ago`;
}

const DAY = 86_400_000;

/** Counts elapsed time, not calendar days: last night is still "Today". */
export function naturalDay(time: Time, pattern = 'MMM D'): string {
  if (!isTime(time)) return '';
  const elapsed = Date.now() - time.valueOf();
  if (elapsed < DAY) return 'Today';
  return elapsed < 2 * DAY ? 'Yesterday' : time.format(pattern);
}

/** To continue a sentence: "today", "yesterday", "on Monday". */
export function naturalDate(dayKey: string | null | undefined): string {
  const day = dayKey ? parseDay(dayKey) : undefined;
  if (!day) return '';
  const today = now();
  if (dayKey === today.dayKey()) return 'today';
  return dayKey === today.subtract(1, 'day').dayKey() ? 'yesterday' : day.format('[on] dddd');
}

/**
 * Returns the position of `time` in its day, in percent. Days of 23 or 25 hours are taken into account.
 *
 * Screens show `time` at its own UTC offset. Because of daylight saving time, this offset may differ from that of
 * `dayStart` by an hour. So the day begins at the same time of day as `dayStart`, but at the offset of `time`. Otherwise, a
 * time shown as 12:00 could be drawn at 11:00 or 13:00.
 */
export function getTimePercentOfDay(time: Time, dayStart: Time): number {
  if (!time || !dayStart) return 0;
  const start = dayStart.withZoneOf(time);
  return getTimePositionBetween(time, start, start.add(1, 'day'));
}

/** The position of `time` between `start` and `end`, in percent. `start` and `end` must differ. */
export const getTimePositionBetween = (time: DateTime, start: DateTime, end: DateTime): number =>
  ((time.valueOf() - start.valueOf()) / (end.valueOf() - start.valueOf())) * 100;
