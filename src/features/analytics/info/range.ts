import type { DayRangeEntry } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import type { User } from '@/core/user/records';

/** The signed-in user and the last 30 days. The info screen reads the stores for this user and these days. */
export interface ViewerAndDateRange {
  viewer: User;
  userId: string;
  dataEnd: DateTime;
  days: readonly DayRangeEntry[];
}
