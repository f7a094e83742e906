import { getSizes } from '@/core/screen/ScreenSizes';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';

const { windowWidth } = getSizes();

type Time = DateTime | undefined;

/** Returns the start, end and width of a time span in percent of the day. Start and end may be on other days. */
export function getSpanPercentOfDay({ startTime, endTime }: { startTime?: Time; endTime?: Time }, date: DateTime) {
  const left = TextUtils.getTimePercentOfDay(startTime, date);
  // A span without an end has no width.
  const right = Math.max(left, TextUtils.getTimePercentOfDay(endTime, date));
  return { left, right, width: right - left };
}

/** Converts percents of a row to points. A row is as wide as the window. */
export const percentToPoints = (percent: number): number => (percent / 100) * windowWidth;

export const pointAt = (time: Time, date: DateTime): number =>
  percentToPoints(TextUtils.getTimePercentOfDay(time, date));
