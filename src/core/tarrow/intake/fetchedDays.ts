import { now, parseDay } from '@/core/time';
import type { UserRecords } from '../state';

/**
 * Marks all days of the range as fetched, or only its end if that is before its start. If the request was `lost`, days that
 * were fetched before keep their date.
 */
export function markFetched(user: UserRecords, range: readonly string[], lost = false): void {
  const today = now().dayKey();
  const mark = (date: string) => user.fetchedDays.set(date, lost ? (user.fetchedDays.get(date) ?? '') : today);
  const first = parseDay(range[0] ?? '');
  const last = parseDay(range[1] ?? '');
  if (!last) return;
  for (let day = first; day?.isBefore(last); day = day.add(1, 'day')) mark(day.dayKey());
  mark(last.dayKey());
}
