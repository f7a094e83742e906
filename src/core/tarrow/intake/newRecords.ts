import { DateTime } from '@/core/time';
import { type DayBucket, type DayRecordKind, type DayRecordTypes, RECORD_TIME_GETTERS } from '../DayBucket';
import type { ReceivedRecord } from '../records';
import type { TarrowState } from '../state';

/** Whether a record has what the store needs: an id, and the time that decides to which day it belongs. */
export function hasIdAndTime<T extends { id: string }>(
  record: ReceivedRecord<T>,
  timeOf: (record: T) => unknown,
): record is T {
  return Boolean(record?.id) && timeOf(record as T) instanceof DateTime;
}

/** Stores each record by its day, but ignores those that were stored before. Calls `onStored` for the new ones. */
export function storeNewRecords<K extends DayRecordKind>(
  state: TarrowState,
  userId: string,
  kind: K,
  records: readonly ReceivedRecord<DayRecordTypes[K]>[] | undefined,
  onStored?: (record: DayRecordTypes[K], day: DayBucket) => void,
): void {
  if (!records?.length) return;
  const timeOf = RECORD_TIME_GETTERS[kind];
  const user = state.user(userId);
  for (const record of records) {
    if (!hasIdAndTime<DayRecordTypes[K]>(record, timeOf) || !state.isNew(kind, record.id)) continue;
    const day = user.day(timeOf(record).dayKey());
    day.list(kind).add(record);
    onStored?.(record, day);
  }
}
