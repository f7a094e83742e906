import type { DayRangeEntry } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import type { User } from '@/core/user/records';
import { UserStore } from '@/core/user/UserStore';

/** Another user, whose day is shown. */
export type Guest = User | null | undefined;

/**
 * Returns the user whose day is shown: the guest, or the viewer if there is no guest. The guest's fields are updated from
 * the store, because the full record may load while the day is open. A guest without an id counts as no guest, because the
 * stores are keyed by id.
 */
export const ownerOf = (guest: Guest): User | null =>
  guest?.id ? { ...guest, ...UserStore.getUserById(guest.id) } : UserStore.getViewer();

export const singleDayRange = (day: DateTime): DayRangeEntry[] => [{ date: day.dayKey(), moment: day }];
