import type { DayRangeEntry } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import type { User } from '@/core/user/records';
import { UserStore } from '@/core/user/UserStore';

/** Somebody else whose day is shown. */
export type Guest = User | null | undefined;

/** The record of a guest may arrive while the day is open. One without an id is ignored: the stores are keyed by id. */
export const ownerOf = (guest: Guest): User | null =>
  guest?.id ? { ...guest, ...UserStore.getUserById(guest.id) } : UserStore.getViewer();

export const rangeOf = (day: DateTime): DayRangeEntry[] => [{ date: day.dayKey(), moment: day }];
