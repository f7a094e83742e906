import { useEffect, useRef, useState } from 'react';
import type { AnyStore } from '@/core/flux';
import { GoalActionCreators } from '@/core/goals/GoalActionCreators';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { InsightStore } from '@/core/insights/InsightStore';
import { SleepActionCreators } from '@/core/sleep/SleepActionCreators';
import { SleepStore } from '@/core/sleep/SleepStore';
import { MEALS } from '@/core/tarrow/meals';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { dayKeyDaysAgo } from '@/core/text/days';
import { now } from '@/core/time';
import type { Viewer } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { DemoFlag } from '@/settings';
import { type DelayedFetch, useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { useTimers } from '@/shared/hooks/useTimers';
import { fetchFood } from '@/shared/logging';
import {
  buildCoachTabState,
  type CoachTabState,
  FOOD_DAYS_BACK,
  readCoachAndProgress,
  repeatDaysOf,
  SLEEP_DAYS_BACK,
} from './coachTabState';

const STORES = [InsightStore, TarrowStore, UserStore, SleepStore];
const NO_STORES: AnyStore[] = [];
/** In milliseconds. After that the cards show with the data that are known. */
const LOADING_TIMEOUT = 8000;

/**
 * These requests also run while the tab is out of view and its state is not updated. So they read the stores directly.
 * `listed` holds the id of the user whose attributes have been fetched since the tab opened.
 */
function requestsFor({ id, username = '' }: Viewer, listed: { current?: string }) {
  async function attributes() {
    const answered = await UserActionCreators.getAttributesForUser(id, true);
    if (answered && UserStore.hasAttributesOf(id)) listed.current = id;
  }
  const chats = (days: number) =>
    InsightActionCreators.fetchXFeedItems(id, dayKeyDaysAgo(days), dayKeyDaysAgo(0), true);
  const food = (force: boolean) => fetchFood(id, now().subtract(FOOD_DAYS_BACK, 'days'), now(), force);
  const insightsAfter = (delay: number): DelayedFetch[] => [
    [delay + 50, () => InsightActionCreators.getUserInsights(id, true)],
    [delay + 50, attributes],
    [delay + 320, () => chats(0)],
  ];

  function goals() {
    const from = now().startOf('week').subtract(1, 'week').dayKey();
    GoalActionCreators.fetchGoalsForUser(id, from, now().add(7, 'days').dayKey());
  }
  function baseline() {
    if (!readCoachAndProgress(id).onboarding) return;
    TarrowActionCreators.fetchWeightDateRangeData(id, dayKeyDaysAgo(30), dayKeyDaysAgo(0), true);
    SleepActionCreators.fetchSmartSleepForDays(id, username, dayKeyDaysAgo(SLEEP_DAYS_BACK), dayKeyDaysAgo(0));
  }
  function setStartDate() {
    // A demo build sets no start date, because all of its users share one account. Other builds set it only after the
    // attributes have been fetched: cached attributes may lack a start date that another device has set.
    if (!DemoFlag && listed.current === id && !UserStore.getAttributesForUser(id).x_start?.value)
      UserActionCreators.setAttribute(id, 'x_start', 'X Start', dayKeyDaysAgo(0));
  }

  const atStart: DelayedFetch[] = [
    [88, () => UserActionCreators.getAcademy(id, username)],
    [88, goals],
    [140, attributes],
    [140, () => chats(7)],
    [400, baseline],
    [400, food],
    ...insightsAfter(400),
    [1440, setStartDate, 'once'],
  ];
  const onPull: DelayedFetch[] = [[0, attributes], ...insightsAfter(0), [400, food]];
  return { atStart, onPull };
}

/**
 * The coach can suggest having meals of earlier days again. The dates of these days are stored in the user's attributes.
 * Fetches the food of those days that are too old to be fetched with the tab's other data. Does so only once, as soon as
 * the attributes contain any of these dates.
 */
function useRepeatFoods(userId: string): void {
  const timers = useTimers();
  useEffect(() => {
    function fetchRepeatFoods() {
      const attributes = UserStore.getAttributesForUser(userId);
      const days = new Set(MEALS.flatMap((meal) => repeatDaysOf(attributes, meal)).filter((day) => day !== undefined));
      if (!days.size) return;
      UserStore.unlisten(fetchRepeatFoods);
      // A store calls its listeners inside a dispatch, in which no other dispatch may begin.
      timers.after(0, () => {
        for (const day of days)
          if (day <= dayKeyDaysAgo(FOOD_DAYS_BACK))
            TarrowActionCreators.fetchEndpointDateRangeData(userId, day, day, 'food-item');
      });
    }
    timers.after(400, () => {
      UserStore.listen(fetchRepeatFoods);
      fetchRepeatFoods();
    });
    return () => {
      timers.clear();
      UserStore.unlisten(fetchRepeatFoods);
    };
  }, [userId, timers]);
}

/** The data of the coach tab, and its requests. Out of view it does not listen to the stores. */
export function useCoachData(viewer: Viewer, inView: boolean) {
  const { id } = viewer;
  const state = useStableStores(inView ? STORES : NO_STORES, () => buildCoachTabState(id), [id, inView]);
  const timers = useTimers();

  const { atStart, onPull } = requestsFor(viewer, useRef<string>(undefined));
  useDelayedFetches(atStart, { key: id });
  const refetch = useDelayedFetches(onPull, { when: false });
  useRepeatFoods(id);

  const [timedOut, setTimedOut] = useState(false);
  useEffect(() => void timers.after(LOADING_TIMEOUT, () => setTimedOut(!UserStore.hasAttributesOf(id))), [id, timers]);

  // The pull-to-refresh spinner stops when the first new data arrive.
  const [pulledAt, setPulledAt] = useState<CoachTabState>();
  function refresh() {
    setPulledAt(state);
    refetch();
    timers.after(1400, () => setPulledAt(undefined));
  }

  return { state, loading: !state.attributesLoaded && !timedOut, refreshing: pulledAt === state, refresh };
}
