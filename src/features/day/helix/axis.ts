import { getSizes } from '@/core/screen/ScreenSizes';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';

const { windowWidth } = getSizes();

type Time = DateTime | undefined;

/** The part of the day that something takes, in percent of it. Parts of it may lie on other days. */
export function spanOf({ startTime, endTime }: { startTime?: Time; endTime?: Time }, date: DateTime) {
  const left = TextUtils.getTimePercentOfDay(startTime, date);
  // What has no end yet has no extent.
  const right = Math.max(left, TextUtils.getTimePercentOfDay(endTime, date));
  return { left, right, width: right - left };
}

/** A row is as wide as the window: what stands in a row of points instead of percents. */
export const toPoints = (percent: number): number => (percent / 100) * windowWidth;

export const pointAt = (time: Time, date: DateTime): number => toPoints(TextUtils.getTimePercentOfDay(time, date));
