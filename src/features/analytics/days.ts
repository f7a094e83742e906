import { type DayRangeEntry, TextUtils } from '@/core/text/TextUtils';
import { now } from '@/core/time';

/** From so many days ago through today, which is one day more than asked for. */
export const lastDays = (days: number): DayRangeEntry[] => TextUtils.getDayRange(now().subtract(days, 'days'), now());

export const dayAgo = (days: number): string => now().subtract(days, 'days').dayKey();

/** From this length on, a streak survives one missed day. */
const FORGIVEN_FROM = 5;

/** The run that ends with the last of the days. A forgiven day does not count, and a second one ends the run. */
export function forgivingStreak(days: readonly boolean[]): number {
  let streak = 0;
  let forgiven = false;
  for (const done of days) {
    forgiven = !done && !forgiven && streak >= FORGIVEN_FROM;
    if (done) streak += 1;
    else if (!forgiven) streak = 0;
  }
  return streak;
}
