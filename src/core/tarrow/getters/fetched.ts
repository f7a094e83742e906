import type { DayRangeEntry } from '@/core/text/TextUtils';
import { now } from '@/core/time';
import type { Endpoint } from '../intake/responses';
import type { MonthCounts } from '../records';
import type { TarrowState, UserId } from '../state';

export function getFetchedByDay(state: TarrowState, userId: UserId, date: string): boolean {
  return state.users.get(userId ?? '')?.fetchedDays.has(date) ?? false;
}

/** Checks only the first and the last day, because ranges are fetched as a whole. */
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
 * Whether the data of these days are complete. A past day needs a response that arrived on a later day, because an earlier
 * response lacks the evening. Today needs a response from today, and future days need none. With `soFar`, a response from
 * any day is enough. Failed requests don't count here, unlike in `getFetchedByDay`.
 */
export function hasCompleteDays(
  state: TarrowState,
  userId: UserId,
  days: readonly { date: string }[],
  soFar = false,
): boolean {
  const today = now().dayKey();
  const responseDays = state.users.get(userId ?? '')?.fetchedDays;
  return days.every(({ date }) => {
    const receivedOn = responseDays?.get(date) ?? '';
    return date > today || receivedOn > date || receivedOn === today || (soFar && receivedOn !== '');
  });
}

/** Whether a request for this kind of data has ended. Known only for "bloodsugar" and "ketones". */
export function getTypeFetched(state: TarrowState, kind: Endpoint): boolean {
  return state.fetchedKinds.has(kind);
}

/** The past months that have any data. */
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
