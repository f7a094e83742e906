/*
 * Loads the food tab's data and keeps what it needs for display. Food and attributes are requested
 * here and reach the tab through the stores, from which the state is built, whereas insights, the
 * camera permission and the timer flag are local state. The first fetches are delayed and
 * staggered against the timer, and a refresh repeats most of them in its own timed steps.
 */
import { useEffect, useState } from 'react';
import type { AnyStore } from '@/core/flux';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { InsightStore } from '@/core/insights/InsightStore';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { now } from '@/core/time';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserStore } from '@/core/user/UserStore';
import { permissions } from '@/platform/permissions';
import { type FoodInsights, fetchFoodInsights } from '@/shared/food/insights';
import type { FoodTabProps } from '@/shared/home';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { useTimers } from '@/shared/hooks/useTimers';
import { fetchFood } from '@/shared/logging';
import { useOnRefocus } from '@/shared/navigation';
import { buildFoodTabState, firstShownDay } from './foodTabState';

/**
 * Both lists are constants, so the hook receives the same array on each render as long as the
 * visibility stays the same.
 */
const STORES = [InsightStore, TarrowStore, UserStore];
const NO_STORES: AnyStore[] = [];

/**
 * The user is asked if the permission isn't granted yet. Any answer other than "granted" counts as
 * a refusal.
 */
async function askForCameraPermission(): Promise<boolean> {
  if ((await permissions.check('camera')) === 'granted') return true;
  const answer = await permissions.request('camera');
  if (answer !== 'granted') console.log(`Denied camera response: ${answer}`);
  return answer === 'granted';
}

/** Fetches and returns what the food tab shows. While the tab isn't visible, it doesn't subscribe to the stores. */
export function useFoodData({ viewer, guidesRead, isFocused }: FoodTabProps, inView: boolean) {
  const stores = inView ? STORES : NO_STORES;
  // `inView` is a dependency so that the state is rebuilt when the tab comes into view, which
  // picks up store changes from the time without a subscription.
  const state = useStableStores(stores, () => buildFoodTabState(viewer, guidesRead), [viewer, guidesRead, inView]);
  const [analytics, setAnalytics] = useState<FoodInsights>({});
  const [hasCameraPermission, setHasCameraPermission] = useState(false);
  const [showFoodTimer, setShowFoodTimer] = useState(false);
  const [refreshing, setRefreshing] = useState(false);
  const timers = useTimers();

  const loadRecentFood = (force: boolean) => fetchFood(viewer.id, firstShownDay(), now(), force);
  const loadAttributes = () => UserActionCreators.getAttributesForUser(viewer.id, true);
  async function loadAnalytics(force: boolean) {
    const insights = await fetchFoodInsights(viewer.username, force);
    // An empty answer leaves the earlier insights on screen.
    if (insights) setAnalytics(insights);
  }

  useDelayedFetches([
    [320, () => askForCameraPermission().then(setHasCameraPermission), 'once'],
    [320, loadRecentFood],
    [320, loadAnalytics],
  ]);
  // A user without any food would otherwise stay on the loading row, because the timer row needs
  // either a last food or this flag.
  useEffect(() => void timers.after(800, () => setShowFoodTimer(true)), [timers]);

  // The user changes targets and strategies on screens that open over this tab, so they are fetched again on the return.
  useOnRefocus(isFocused, loadAttributes);

  // Hiding the timer brings back the loading row if there is no last food. The requests start in
  // two steps, after 32 and 200 ms, and the timer returns after 600 ms. The refreshing state ends
  // after 1600 ms, whether or not the requests have finished.
  function refresh() {
    // A second pull during this time is ignored, so the steps of two refreshes don't overlap.
    if (refreshing) return;
    setRefreshing(true);
    setShowFoodTimer(false);
    timers.after(32, () => {
      loadRecentFood(true);
      loadAttributes();
    });
    timers.after(200, () => {
      loadAnalytics(true);
      InsightActionCreators.fetchXFeedItems(viewer.id, now().subtract(1, 'day').dayKey(), now().dayKey(), true);
    });
    timers.after(600, () => setShowFoodTimer(true));
    timers.after(1600, () => setRefreshing(false));
  }

  return { state, analytics, hasCameraPermission, showFoodTimer, refreshing, refresh };
}
