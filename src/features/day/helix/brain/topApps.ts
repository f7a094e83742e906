/*
 * Picks the apps that get a row, and works out how much of the shown day has passed.
 */
import type { AppUse } from '@/core/tarrow/records';
import type { ComputerDay } from '@/core/tarrow/summaries';
import { TextUtils } from '@/core/text/TextUtils';
import { type DateTime, now } from '@/core/time';

const LEAST = 300;

/** Returns the most used apps of the day, the productive ones first. */
export function topApps({ productiveApps, unproductiveApps }: ComputerDay): AppUse[] {
  const apps = [...productiveApps.slice(0, 3), ...unproductiveApps.slice(0, 2)];
  // Runs after the cut, so an app dropped here isn't replaced by the next one in its list.
  return apps.filter(({ activity, seconds }) => activity && seconds >= LEAST);
}

export const elapsedDayPercent = (title: string, date: DateTime): number =>
  title === 'today' ? TextUtils.getTimePercentOfDay(now(), date) : 100;
