import { DateTime } from '@/core/time';
import { type DayBucket, type DayList, type DayLists, TIME_OF } from '../DayBucket';
import type { Received } from '../records';
import type { TarrowState } from '../state';

/** Whether a record can be filed at all: it has an id and the time that says where it belongs. */
export function canBeStored<T extends { id: string }>(
  record: Received<T>,
  timeOf: (record: T) => unknown,
): record is T {
  return Boolean(record?.id) && timeOf(record as T) instanceof DateTime;
}

/** Files records under the day of their time, each the first time that it comes, and tells `taken` of those. */
export function storeOnce<K extends DayList>(
  state: TarrowState,
  userId: string,
  kind: K,
  records: readonly Received<DayLists[K]>[] | undefined,
  taken?: (record: DayLists[K], day: DayBucket) => void,
): void {
  if (!records?.length) return;
  const timeOf = TIME_OF[kind];
  const user = state.user(userId);
  for (const record of records) {
    if (!canBeStored<DayLists[K]>(record, timeOf) || !state.isNew(kind, record.id)) continue;
    const day = user.day(timeOf(record).dayKey());
    day.list(kind).add(record);
    taken?.(record, day);
  }
}
