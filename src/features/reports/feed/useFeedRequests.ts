import { useEffect, useMemo, useRef, useState } from 'react';
import { AlgoFeedActionCreators as Feed } from '@/core/feed/AlgoFeedActionCreators';
import { dayKeyDaysAgo } from '@/core/text/days';
import { now } from '@/core/time';
import type { Viewer } from '@/core/user/records';
import { useRefetchWhenStale } from '@/shared/hooks/useRefetchWhenStale';
import { type Timers, useTimers } from '@/shared/hooks/useTimers';
import { useOnRefocus } from '@/shared/navigation';

const LAST_STAGE = 3;
const [MONDAY, TUESDAY] = [1, 2];

interface Host {
  id: string;
  username: string;
  timers: Timers;
  refetchAttributes: () => void;
  onEnd: () => void;
}

/**
 * The back end sends the feed in slices: the latest cards, earlier days, streaks, social cards and last week's report.
 * Decides when each slice is fetched.
 */
function feedRequests({ id, username, timers, refetchAttributes, onEnd }: Host) {
  let stage = 1;
  let pulls = 0;
  let pendingCount = 0;
  let daysArrived = false;
  let isSocialRequested = false;

  async function trackPending<T>(request: Promise<T>): Promise<T> {
    pendingCount += 1;
    const answer = await request;
    pendingCount -= 1;
    return answer;
  }

  async function fetchDays(force: boolean) {
    daysArrived = await trackPending(Feed.getDaysFeed(id, username, dayKeyDaysAgo(9), dayKeyDaysAgo(3), force));
  }

  function fetchSocial(force: boolean) {
    if (isSocialRequested && !force) return;
    isSocialRequested = true;
    trackPending(Feed.getSocialFeed(id, username, force));
  }

  /**
   * Fetches last week's report, which is new at the beginning of a week. On other days, it is fetched only if the user has
   * scrolled far enough.
   */
  function fetchWeekIfDue(force: boolean) {
    const weekday = now().day();
    if (weekday === MONDAY || weekday === TUESDAY || stage >= LAST_STAGE)
      trackPending(Feed.getWeekFeed(id, username, force));
  }

  function fetchLatest(force: boolean) {
    trackPending(Feed.getLatestFeed(id, username, force));
    refetchAttributes();
    fetchWeekIfDue(force);
  }

  function fetchRest() {
    fetchSocial(true);
    trackPending(Feed.getStreaksFeed(id, username, true));
    fetchDays(true);
  }

  return {
    fetchLatest,
    fetchRest,
    fetchWeekIfDue,

    fetchData() {
      fetchLatest(false);
      return timers.after(128, () => {
        fetchDays(false);
        trackPending(Feed.getStreaksFeed(id, username, false));
        fetchSocial(false);
      });
    },

    /**
     * Called near the end of the list. Moves on to the next stage, unless a request is still pending. After the last stage,
     * reports that the feed has ended.
     */
    fetchMore() {
      if (pendingCount > 0 || !isSocialRequested) return;
      if (stage === LAST_STAGE) return onEnd();
      if (stage === 1 && !daysArrived) fetchDays(false);
      stage += 1;
    },

    /** Every third pull also removes the cards that the back end no longer sends. */
    async handleRefresh() {
      pulls += 1;
      if (pulls % 3 === 0) {
        // `restartFeed` removes all cards when its response arrives. So the other requests are sent only afterwards.
        // Otherwise, the cards that they fetch might be removed, too.
        await trackPending(Feed.restartFeed(id, username));
        if (timers.closed) return;
        fetchWeekIfDue(true);
      } else fetchLatest(true);
      fetchRest();
      refetchAttributes();
    },
  };
}

export function useFeedRequests({ id, username = '' }: Viewer, showing: boolean, handleRefetchAttributes?: () => void) {
  const timers = useTimers();
  const [reachedEnd, setReachedEnd] = useState(false);
  const refetch = useRef(handleRefetchAttributes);
  refetch.current = handleRefetchAttributes;
  const requests = useMemo(
    () =>
      feedRequests({
        id,
        username,
        timers,
        refetchAttributes: () => refetch.current?.(),
        onEnd: () => setReachedEnd(true),
      }),
    [id, username, timers],
  );

  useEffect(() => {
    const rest = requests.fetchData();
    return () => timers.clear(rest);
  }, [requests, timers]);

  // The latest cards are refetched whenever the user returns to this tab. When the user returns to the home screen or the
  // app, the home screen refetches them. Older cards are refetched only if they are stale.
  useOnRefocus(showing, () => timers.after(180, () => requests.fetchLatest(true)));
  useRefetchWhenStale((newDay) => {
    requests.fetchRest();
    if (newDay) requests.fetchWeekIfDue(true);
  });

  return { reachedEnd, fetchMore: requests.fetchMore, handleRefresh: requests.handleRefresh };
}
