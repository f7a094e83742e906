import type { AppUse } from '@/core/tarrow/records';
import type { ComputerDay } from '@/core/tarrow/summaries';
import { TextUtils } from '@/core/text/TextUtils';
import { type DateTime, now } from '@/core/time';

const LEAST = 300;

/** What took most of the day at the computer: the good first. */
export function topApps({ productiveApps, unproductiveApps }: ComputerDay): AppUse[] {
  const apps = [...productiveApps.slice(0, 3), ...unproductiveApps.slice(0, 2)];
  return apps.filter(({ activity, seconds }) => activity && seconds >= LEAST);
}

/** How far the day has come, in percent. */
export const dayEndsAt = (title: string, date: DateTime): number =>
  title === 'today' ? TextUtils.getTimePercentOfDay(now(), date) : 100;
