import { useCallback, useEffect, useState } from 'react';
import type { FetchDays } from '@/core/FetchDays';
import { type DateTime, now } from '@/core/time';
import type { Viewer } from '@/core/user/records';
import { useRefetchWhenStale } from '@/shared/hooks/useRefetchWhenStale';
import { allSuccessful, type RequestState, useRequest } from '@/shared/hooks/useRequest';

export const daysAgo = (days: number): DateTime => now().startOf('day').subtract(days, 'days');

/** Fetches today and the `back` days before it. Resolves to whether there was a response. */
export async function fetchLastDays(
  fetch: FetchDays,
  viewer: Viewer | null,
  back: number,
  force = false,
): Promise<boolean> {
  if (!viewer?.username) return false;
  return fetch(viewer.id, viewer.username, daysAgo(back).dayKey(), now().dayKey(), force);
}

/**
 * Fetches all days since the given one, except those that were already fetched. Resolves to whether all of these days were
 * fetched, and so waits for earlier requests that are still pending.
 */
export type FetchBackTo = (day: DateTime) => Promise<boolean>;

interface DaysRequest {
  from: string;
  to: string;
  isSuccessful: Promise<boolean>;
}

/** The returned function remembers what this screen has fetched. Days whose request failed are fetched again. */
export function useFetchBackTo(fetch: FetchDays, viewer: Viewer | null): FetchBackTo {
  // Without gaps, the latest days first.
  const [requests] = useState<DaysRequest[]>([]);
  const [id, username] = [viewer?.id, viewer?.username ?? ''];
  return useCallback(
    async (day) => {
      if (!id) return true;
      const send = (from: string, to: string): DaysRequest => {
        const isSuccessful = fetch(id, username, from, to).then((answered) => {
          const index = requests.indexOf(request);
          // The next call fetches all days since the latest known one. Any other gap would stay, so the requests for days
          // before it are forgotten, too.
          if (!answered && index >= 0) requests.splice(index, index ? requests.length : 1);
          return answered;
        });
        const request = { from, to, isSuccessful };
        return request;
      };
      const [since, today] = [day.dayKey(), now().dayKey()];
      const latest = requests[0]?.to ?? today;
      if (latest < today) requests.unshift(send(latest, today));
      const earliest = requests.at(-1)?.from ?? today;
      if (since < earliest) requests.push(send(since, earliest));
      const needed = requests.filter(({ to }) => to > since);
      return allSuccessful(needed.map(({ isSuccessful }) => isSuccessful));
    },
    [fetch, id, username, requests],
  );
}

/** Fetches today and the `back` days before it, also when `back` has grown or a new day has begun. */
export function useDaysRequest(fetchers: readonly FetchBackTo[], back: number): RequestState {
  const request = useRequest(() => allSuccessful(fetchers.map((fetchBackTo) => fetchBackTo(daysAgo(back)))));
  const { refetch } = request;
  useEffect(() => {
    if (back) refetch();
  }, [back, refetch]);
  useRefetchWhenStale(() => refetch());
  return request;
}

/**
 * Returns the route parameters with which menus open the map of cities. It covers two months, and first shows the last
 * `startRange` days.
 */
export const recentCitiesParams = (startRange: number) => ({ start: daysAgo(60), end: now().endOf('day'), startRange });
