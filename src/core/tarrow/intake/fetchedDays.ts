import { now, parseDay } from '@/core/time';
import type { UserRecords } from '../state';

/** Both ends are fetched and what lies between; of a range that runs backwards, its end only. What was known stays so when `lost`. */
export function markFetched(user: UserRecords, range: readonly string[], lost = false): void {
  const today = now().dayKey();
  const mark = (date: string) => user.fetchedDays.set(date, lost ? (user.fetchedDays.get(date) ?? '') : today);
  const first = parseDay(range[0] ?? '');
  const last = parseDay(range[1] ?? '');
  if (!last) return;
  for (let day = first; day?.isBefore(last); day = day.add(1, 'day')) mark(day.dayKey());
  mark(last.dayKey());
}
