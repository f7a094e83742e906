import type { DayRangeEntry } from '@/core/text/TextUtils';
import { now } from '@/core/time';
import type { Endpoint } from '../intake/responses';
import type { MonthCounts } from '../records';
import type { TarrowState, UserId } from '../state';

export function getFetchedByDay(state: TarrowState, userId: UserId, date: string): boolean {
  return state.users.get(userId ?? '')?.fetchedDays.has(date) ?? false;
}

/** Ranges are fetched whole, so their two ends tell of all days between. */
export function getFetchedByDays(state: TarrowState, userId: UserId, days?: readonly DayRangeEntry[]): boolean {
  const first = days?.[0];
  const last = days?.at(-1);
  if (!first || !last) return true;
  const fetched = getFetchedByDay(state, userId, first.date) && getFetchedByDay(state, userId, last.date);
  if (!fetched && state.users.get(userId ?? '')?.fetchedDays.size)
    console.log(`Days ${first.date} to ${last.date} are not all fetched yet`);
  return fetched;
}

/**
 * Whether each of the days up to today has an answer from after it, or from today: yesterday's answer lacks yesterday's
 * evening. With `soFar`, any answer will do. A day whose request was lost counts as fetched, but not as known.
 */
export function getKnownByDays(
  state: TarrowState,
  userId: UserId,
  days: readonly { date: string }[],
  soFar = false,
): boolean {
  const today = now().dayKey();
  const answers = state.users.get(userId ?? '')?.fetchedDays;
  return days.every(({ date }) => {
    const answered = answers?.get(date) ?? '';
    return date > today || answered > date || answered === today || (soFar && answered !== '');
  });
}

/** "bloodsugar" or "ketones". */
export function getTypeFetched(state: TarrowState, kind: Endpoint): boolean {
  return state.fetchedKinds.has(kind);
}

/** The months before this one of which something is known. */
export function getMonthsHistory(state: TarrowState, userId: UserId): MonthCounts[] {
  const thisMonth = now().format('YYYY-MM');
  return (state.users.get(userId ?? '')?.months ?? []).filter(
    ({ month, stepCount, visitCount, cityCount, photoCount }) =>
      month && month.slice(0, thisMonth.length) < thisMonth && (stepCount || visitCount || cityCount || photoCount),
  );
}

export function getMonthsFetched(state: TarrowState, userId: UserId): boolean {
  return state.users.get(userId ?? '')?.monthsFetched ?? false;
}
