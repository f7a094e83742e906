import type { DayRangeEntry } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import type { User } from '@/core/user/records';

/** The viewer and the month for which an item's data are read. The month ends when the screen opens. */
export interface ViewerMonth {
  viewer: User;
  userId: string;
  dataEnd: DateTime;
  days: readonly DayRangeEntry[];
}
