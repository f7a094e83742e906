import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { MoodActionCreators } from '@/core/mood/MoodActionCreators';
import { SleepActionCreators } from '@/core/sleep/SleepActionCreators';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { now } from '@/core/time';
import type { Viewer } from '@/core/user/records';
import { UserActionCreators } from '@/core/user/UserActionCreators';
import { UserHelpers } from '@/core/user/UserHelpers';
import { UserStore } from '@/core/user/UserStore';
import { DemoFlag } from '@/settings';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { useTimers } from '@/shared/hooks/useTimers';

export type ScoreRequests = ReturnType<typeof useScoreRequests>;

/**
 * The requests of the tab. The first ones are sent while the tab is still hidden, because the tab bar and the reports need
 * the score, too. With `demo`, the tab shows canned data instead.
 */
export function useScoreRequests(viewer: Viewer, demo: boolean) {
  const { id, username = '' } = viewer;
  const timers = useTimers();
  const dataFetched = useRef(false);
  const [refreshing, setRefreshing] = useState(false);
  const [tabLoaded, setTabLoaded] = useState(false);
  const demoMode = demo || DemoFlag;

  const fetchScore = (force: boolean) => InsightActionCreators.getLatestHealthScore(id, username, force);

  /** Fetches the data of the last week, which show how well the user has tracked. */
  function fetchData() {
    dataFetched.current = true;
    const [from, to] = [now().subtract(7, 'days').dayKey(), now().dayKey()];
    return Promise.all([
      TarrowActionCreators.fetchTarrowDateRangeData(id, from, to, false),
      MoodActionCreators.fetchMoodsForDays(id, from, to),
      SleepActionCreators.fetchSleepScoreForDays(id, username, from, to),
    ]);
  }

  function fetchVisibleData(force: boolean) {
    const hasScore = UserHelpers.hasHealthscore(UserStore.getViewer());
    if (hasScore) fetchScore(force);
    // While the score is on, only a box at the end of the tab needs the data of the last week. So they are not fetched
    // until the user scrolls down.
    if (!hasScore || dataFetched.current) fetchData();
  }

  useDelayedFetches(
    [
      [16, () => UserActionCreators.getAttributesForUser(id)],
      [32, fetchVisibleData],
      [32, () => UserActionCreators.fetchBenefits()],
      [10_000, () => setTabLoaded(true)],
    ],
    { when: !demoMode },
  );

  // Fetches the score as soon as the viewer's record says that the Health Score is switched on. The user may have done so
  // here, even if the response got lost, or on another device.
  const enabled = UserHelpers.hasHealthscore(viewer);
  const wasEnabled = useRef(enabled);
  const fetchFirstScore = useEffectEvent(() => !demoMode && fetchScore(true));
  useEffect(() => {
    if (enabled && !wasEnabled.current) fetchFirstScore();
    wasEnabled.current = enabled;
  }, [enabled]);

  function refresh() {
    if (refreshing) return;
    setRefreshing(true);
    timers.after(1400, () => setRefreshing(false));
    if (demoMode) return;
    fetchVisibleData(true);
    timers.after(350, () => {
      UserActionCreators.fetchViewer(true);
      UserActionCreators.getAttributesForUser(id, true);
    });
  }

  function fetchDataOnce() {
    if (!dataFetched.current && !demoMode) fetchData();
  }

  return { fetchData, fetchDataOnce, refresh, refreshing, tabLoaded };
}
