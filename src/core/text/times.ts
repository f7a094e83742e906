import { DateTime, humanizeDuration, now, parseDay } from '@/core/time';
import { HourFormat } from './HourFormat';

type Time = DateTime | null | undefined;

/** Answers are never complete, and a bare date among them stays a text. */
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

/** Tidies a clock text that is already written: "09:30 AM" becomes "9:30 am". */
export const time = (text: string | null | undefined): string =>
  text ? (text.startsWith('0') ? text.slice(1) : text).toLowerCase() : '';

/** "2.083 days", "1.50 hours". */
export function daysSince(time: Time): string {
  if (!isTime(time)) return '';
  const minutes = now().diff(time, 'minute');
  return minutes > 2880 ? `${(minutes / 1440).toFixed(3)} days` : `${(minutes / 60).toFixed(2)} hours`;
}

/** "Just now", "12 min ago", "a day ago". The back end's clock may run ahead of the device's. */
export function measureTimestamp(time: Time): string {
  if (!isTime(time)) return '';
  const length = humanizeDuration(Math.max(0, Date.now() - time.valueOf()) / 1000);
  return length === 'a few seconds' ? 'Just now' : `${length.replace('minutes', 'min')} ago`;
}

const DAY = 86_400_000;

/** By elapsed time, not by the calendar: last night is still "Today". */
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
 * Days of 23 or 25 hours scale accordingly. A time of an answer keeps one offset in summer and winter: its day begins
 * at midnight of that clock, so that it stands at the hour that its own text names.
 */
export function getTimePercentOfDay(time: Time, dayStart: Time): number {
  if (!time || !dayStart) return 0;
  const start = dayStart.withZoneOf(time);
  return getTimePositionBetween(time, start, start.add(1, 'day'));
}

/** Percent of the way from start to end, which must differ. */
export const getTimePositionBetween = (time: DateTime, start: DateTime, end: DateTime): number =>
  ((time.valueOf() - start.valueOf()) / (end.valueOf() - start.valueOf())) * 100;
