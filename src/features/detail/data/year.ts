import { useSyncExternalStore } from 'react';
import { PlacesActionCreators } from '@/core/places/PlacesActionCreators';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { DateTime } from '@/core/time';
import type { Viewer } from '@/core/user/records';
import { UserStore } from '@/core/user/UserStore';
import type { Timers } from '@/shared/hooks/useTimers';

export const MONTHS_PER_YEAR = 12;
const PASSPORT_AFTER = 2000;

/**
 * The months that any year screen has requested, by user and month. The store can't tell which ones have arrived, because
 * it marks days as fetched even if the request fails.
 */
let months = new Map<string, 'asked' | 'answered'>();
const watchers = new Set<() => void>();

UserStore.listen(() => {
  // A new map replaces the old one, so that requests that are still in flight write to the old map.
  if (!UserStore.getViewer()) months = new Map();
});

function watch(changed: () => void): () => void {
  watchers.add(changed);
  return () => watchers.delete(changed);
}

const keyOf = (userId: string, year: number, month: number): string => `${userId} ${year} ${month}`;

const missingMonths = (userId: string, year: number): number[] =>
  Array.from({ length: MONTHS_PER_YEAR }, (_, month) => month).filter(
    (month) => months.get(keyOf(userId, year, month)) !== 'answered',
  );

/** Returns how many months of a year have been fetched, or 0 without a year. */
export const useMonthsFetched = (userId: string, year: number | undefined): number =>
  useSyncExternalStore(watch, () => (year === undefined ? 0 : MONTHS_PER_YEAR - missingMonths(userId, year).length));

async function fetchMonth({ id, username = '' }: Viewer, year: number, month: number): Promise<void> {
  const [memory, key] = [months, keyOf(id, year, month)];
  if (memory.has(key)) return;
  memory.set(key, 'asked');
  const start = DateTime.local(year, month);
  const [first, last] = [start.dayKey(), start.endOf('month').dayKey()];
  const answers = await Promise.all([
    TarrowActionCreators.fetchTarrowDateRangeData(id, first, last, true),
    PlacesActionCreators.fetchSmartVisitsByDays(id, username, first, last),
  ]);
  if (answers.every(Boolean)) memory.set(key, 'answered');
  else memory.delete(key);
  for (const changed of watchers) changed();
}

/** A year is too much for one response, so its months are fetched one by one. Failed ones are retried in another round. */
export function startYearFetches(viewer: Viewer, year: number, timers: Timers): void {
  const missing = missingMonths(viewer.id, year);
  if (!missing.length) return;
  const spacing = year === 2020 ? 2500 : 3200;
  for (const month of missing) timers.after(month * spacing, () => fetchMonth(viewer, year, month));
  timers.after(PASSPORT_AFTER, () =>
    PlacesActionCreators.getPassportInfo(viewer.id, viewer.username ?? '', String(year)),
  );
  timers.after(MONTHS_PER_YEAR * spacing, () => startYearFetches(viewer, year, timers));
}
