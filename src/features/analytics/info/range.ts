import type { DayRangeEntry } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import type { User } from '@/core/user/records';

/** What an item is read for: the viewer, and the month that ended when the screen opened. */
export interface Range {
  viewer: User;
  userId: string;
  dataEnd: DateTime;
  days: readonly DayRangeEntry[];
}
