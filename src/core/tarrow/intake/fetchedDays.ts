import { now, parseDay } from '@/core/time';
import type { UserRecords } from '../state';

/**
 * Marks the days from `range[0]` to `range[1]` as fetched today. If the first day is after the last one, marks only the
 * last one. After a `lost` request, a day keeps the date of its previous response.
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
