import { useEffect, useMemo, useRef, useState } from 'react';
import { AlgoFeedActionCreators as Feed } from '@/core/feed/AlgoFeedActionCreators';
import { dayAgo } from '@/core/text/days';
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

/** Decides when each slice of one person's feed is asked for. */
function feedRequests({ id, username, timers, refetchAttributes, onEnd }: Host) {
  let stage = 1;
  let pulls = 0;
  let unanswered = 0;
  let daysArrived = false;
  let socialAsked = false;

  async function counted<T>(request: Promise<T>): Promise<T> {
    unanswered += 1;
    const answer = await request;
    unanswered -= 1;
    return answer;
  }

  async function fetchDays(force: boolean) {
    daysArrived = await counted(Feed.getDaysFeed(id, username, dayAgo(9), dayAgo(3), force));
  }

  function fetchSocial(force: boolean) {
    if (socialAsked && !force) return;
    socialAsked = true;
    counted(Feed.getSocialFeed(id, username, force));
  }

  /** Last week's report is news when the week begins; later only for those who read on. */
  function fetchWeekIfDue(force: boolean) {
    const weekday = now().day();
    if (weekday === MONDAY || weekday === TUESDAY || stage >= LAST_STAGE)
      counted(Feed.getWeekFeed(id, username, force));
  }

  function fetchLatest(force: boolean) {
    counted(Feed.getLatestFeed(id, username, force));
    refetchAttributes();
    fetchWeekIfDue(force);
  }

  function fetchRest() {
    fetchSocial(true);
    counted(Feed.getStreaksFeed(id, username, true));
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
        counted(Feed.getStreaksFeed(id, username, false));
        fetchSocial(false);
      });
    },

    /** One stage further, once all that was asked for has been answered. */
    fetchMore() {
      if (unanswered > 0 || !socialAsked) return;
      if (stage === LAST_STAGE) return onEnd();
      if (stage === 1 && !daysArrived) fetchDays(false);
      stage += 1;
    },

    /** Every third pull also drops the cards that the back end no longer sends. */
    async handleRefresh() {
      pulls += 1;
      if (pulls % 3 === 0) {
        // The other slices wait, or the restart could wipe them away again.
        await counted(Feed.restartFeed(id, username));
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

  // The latest cards are asked for in any case, here and by the home screen.
  useOnRefocus(showing, () => timers.after(180, () => requests.fetchLatest(true)));
  useRefetchWhenStale((newDay) => {
    requests.fetchRest();
    if (newDay) requests.fetchWeekIfDue(true);
  });

  return { reachedEnd, fetchMore: requests.fetchMore, handleRefresh: requests.handleRefresh };
}
