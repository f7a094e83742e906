import { useCallback, useRef } from 'react';
import type { FetchDays } from '@/core/FetchDays';
import { type DateTime, now } from '@/core/time';
import type { Viewer } from '@/core/user/records';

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
 * Returns a function that fetches all days since the given one, except those that this screen has already fetched. Days
 * whose request failed are fetched again. The function resolves to false only if its request failed.
 */
export function useFetchBackTo(fetch: FetchDays, viewer: Viewer | null): (day: DateTime) => Promise<boolean> {
  const earliestFetched = useRef(now().dayKey());
  const [id, username] = [viewer?.id, viewer?.username ?? ''];
  return useCallback(
    async (day) => {
      const [from, to] = [day.dayKey(), earliestFetched.current];
      if (!id || from >= to) return true;
      earliestFetched.current = from;
      const answered = await fetch(id, username, from, to);
      if (!answered && earliestFetched.current < to) earliestFetched.current = to;
      return answered;
    },
    [fetch, id, username],
  );
}

/**
 * Returns the route parameters with which menus open the map of cities. It covers two months, and first shows the last
 * `startRange` days.
 */
export const recentCitiesParams = (startRange: number) => ({ start: daysAgo(60), end: now().endOf('day'), startRange });
