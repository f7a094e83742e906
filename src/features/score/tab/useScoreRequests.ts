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
import { useTimedFetches } from '@/shared/hooks/useTimedFetches';
import { useTimers } from '@/shared/hooks/useTimers';

export type ScoreRequests = ReturnType<typeof useScoreRequests>;

/**
 * What the tab asks the back end for. The first requests go out while it is still hidden: the tab bar
 * and the reports need the score too. `demo` is the demo screen's parameter.
 */
export function useScoreRequests(viewer: Viewer, demo: boolean) {
  const { id, username = '' } = viewer;
  const timers = useTimers();
  const dataFetched = useRef(false);
  const [refreshing, setRefreshing] = useState(false);
  const [tabLoaded, setTabLoaded] = useState(false);
  const demoMode = demo || DemoFlag;

  const fetchScore = (force: boolean) => InsightActionCreators.getLatestHealthScore(id, username, force);

  /** The week that the tracking signal is made of. */
  function fetchData() {
    dataFetched.current = true;
    const [from, to] = [now().subtract(7, 'days').dayKey(), now().dayKey()];
    return Promise.all([
      TarrowActionCreators.fetchTarrowDateRangeData(id, from, to, false),
      MoodActionCreators.fetchMoodsForDays(id, from, to),
      SleepActionCreators.fetchSleepScoreForDays(id, username, from, to),
    ]);
  }

  function fetchWhatShows(force: boolean) {
    const hasScore = UserHelpers.hasHealthscore(UserStore.getViewer());
    if (hasScore) fetchScore(force);
    // Beside the score it is there only for those who have been on their way to the signal.
    if (!hasScore || dataFetched.current) fetchData();
  }

  useTimedFetches(
    [
      [16, () => UserActionCreators.getAttributesForUser(id)],
      [32, fetchWhatShows],
      [32, () => UserActionCreators.fetchBenefits()],
      [10_000, () => setTabLoaded(true)],
    ],
    { when: !demoMode },
  );

  // It may have been switched on here, with an answer or without one, or on another device.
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
    fetchWhatShows(true);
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
