import type { Night, SleepItem } from '@/core/sleep/records';
import { TextUtils } from '@/core/text/TextUtils';
import { type DateTime, fromUnix, parseDay } from '@/core/time';

/** The height of 24 hours. The column of a night begins at 18:00 on the day before the night's `date`. */
const DAY_HEIGHT = 200;
const EVENING_HOURS = 6;

export const yPositionOfHour = (afterMidnight: number): number => (DAY_HEIGHT * (afterMidnight + EVENING_HOURS)) / 24;

function barOf({ startTime, endTime }: SleepItem, midnight: DateTime) {
  if (!startTime || !endTime) return [];
  const yPositionOf = (time: DateTime) => yPositionOfHour((24 * TextUtils.getTimePercentOfDay(time, midnight)) / 100);
  const top = yPositionOf(startTime);
  return { top, height: yPositionOf(endTime) - top };
}

/** Returns a column for each night that has data. */
export function nightColumns(nights: readonly Night[]): { key: string; bars: { top: number; height: number }[] }[] {
  return nights.flatMap(({ date, items }) => {
    const midnight = date && parseDay(date);
    return date && midnight && items?.length ? { key: date, bars: items.flatMap((item) => barOf(item, midnight)) } : [];
  });
}

/** Converts hours after midnight to a time. Uses UTC, where every day has 24 hours, because today may have 23 or 25. */
const timeOfDay = (afterMidnight: number): DateTime => fromUnix(Math.round(afterMidnight * 3600)).toUtc();

export const formatHoursAfterMidnight = (afterMidnight: number): string => timeOfDay(afterMidnight).format('LT');

/** Returns the average bedtime. If it is not between 20:00 and 2:00, the user's bedtimes vary too much for an average. */
export function formatAverageBedtime(afterMidnight: number): string {
  const hour = timeOfDay(afterMidnight).hour();
  return hour >= 20 || hour <= 1 ? formatHoursAfterMidnight(afterMidnight) : 'Varies';
}
