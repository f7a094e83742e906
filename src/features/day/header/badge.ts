import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';

/** From here on a day is told by months, and its date needs the year. */
export const LONG_AGO = 60;

/** How far back the day lies; nothing for the days to come. */
export function dayBadge(daysAgo: number, date: DateTime): string | undefined {
  if (daysAgo === 0) return 'TODAY';
  if (daysAgo === 1) return 'YESTERDAY';
  if (daysAgo >= LONG_AGO) return TextUtils.measureTimestamp(date).toUpperCase();
  return daysAgo > 1 ? `${Math.round(daysAgo)} DAYS AGO` : undefined;
}
