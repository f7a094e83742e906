import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ApiClient } from '@/core/api';
import { PlacesStore } from '@/core/places/PlacesStore';
import type { VisitsListState } from '@/core/places/summaries';
import { useDemoData } from '@/shared/hooks/useDemoData';
import { useStableStores } from '@/shared/hooks/useStableStores';
import { useTimers } from '@/shared/hooks/useTimers';
import { useIsScreenFocused } from '@/shared/navigation';
import { type FetchBackTo, useDaysRequest } from '../days';
import { buildVisitsListState } from './visitsListState';

const STORES = [PlacesStore];
const STEP = ApiClient.placesDaysPerIncrement();
const ASK_AGAIN_AFTER = 10_000;
const NOTHING_YET: VisitsListState = {
  fetched: false,
  currentLocation: undefined,
  homeHours: 0,
  places: [],
  travels: [],
  unidentified: 0,
  items: [],
};

export interface VisitsFetchers {
  handleVisitsFetch: FetchBackTo;
  handleTravelsFetch: FetchBackTo;
  /** Refetches the visits and travels of today and at least the two days before. */
  handleRefresh: (force: boolean) => void;
}

/**
 * The state of the list, which grows by a number of days at a time. The next days are fetched before the list needs them.
 */
export function useVisitsList(userId: string, canned: boolean, showing: boolean, fetching: VisitsFetchers) {
  const timers = useTimers();
  const [daysToGoBack, setDaysToGoBack] = useState(STEP);
  const sets = useDemoData(canned);
  const state = useStableStores(
    STORES,
    () => (canned ? (sets?.DemoApi.getVisitsListState() ?? NOTHING_YET) : buildVisitsListState(userId, daysToGoBack)),
    [canned, sets, userId, daysToGoBack],
  );

  const request = useDaysRequest(
    canned ? [] : [fetching.handleVisitsFetch, fetching.handleTravelsFetch],
    daysToGoBack + STEP,
  );

  function fetchAgain() {
    fetching.handleRefresh(true);
    request.refetch();
  }
  const waiting = useIsScreenFocused() && showing && !canned && !state.fetched;
  const retry = useEffectEvent(fetchAgain);
  useEffect(() => {
    if (!waiting) return;
    const timer = timers.every(ASK_AGAIN_AFTER, () => retry());
    return () => timers.clear(timer);
  }, [waiting, timers]);

  const [refreshing, setRefreshing] = useState(false);
  const [loadingOlder, setLoadingOlder] = useState(false);
  // Scrolling can call `loadOlder` twice before the next render, so this is a ref and no state.
  const stepping = useRef(false);

  return {
    ...state,
    request,
    refreshing,
    loadingOlder: loadingOlder || request.isFetching,
    refresh() {
      setRefreshing(true);
      fetchAgain();
      timers.after(2400, () => setRefreshing(false));
    },
    loadOlder() {
      if (stepping.current) return;
      stepping.current = true;
      setLoadingOlder(true);
      setDaysToGoBack((days) => days + STEP);
      timers.after(800, () => {
        stepping.current = false;
        setLoadingOlder(false);
      });
    },
  };
}
