import { parseDay } from '@/core/time';
import type { UserRecords } from '../state';

/** Both ends are fetched and what lies between; of a range that runs backwards, its end only. */
export function markFetched(user: UserRecords, range: readonly string[]): void {
  const first = parseDay(range[0] ?? '');
  const last = parseDay(range[1] ?? '');
  if (!last) return;
  for (let day = first; day?.isBefore(last); day = day.add(1, 'day')) user.fetchedDays.add(day.dayKey());
  user.fetchedDays.add(last.dayKey());
}
