import { NavigationContext } from '@react-navigation/native';
import { createContext, useCallback, useContext, useEffect, useRef, useState } from 'react';
import { getDataRevision, onTopicsHidden, pendingWritesSettled } from '@/core/api';
import { now } from '@/core/time';
import { Today } from '@/core/time/Today';
import { UserStore } from '@/core/user/UserStore';
import { appState } from '@/platform/appState';
import { useTimers } from './useTimers';

/** Whether the component's home tab is the selected one. Undefined outside the home tabs. */
export const IsTabVisibleContext = createContext<boolean | undefined>(undefined);

/**
 * In milliseconds. When the app resumes on iOS, the resume screen may replace all open screens. So each screen waits this
 * long before it refetches. If it closes in the meantime, it sends no request.
 */
const RESET_DELAY = 200;

const getCurrentState = () => ({
  revision: getDataRevision(),
  day: now().dayKey(),
  connections: UserStore.getConnections(),
});

/**
 * Calls `refetch` when the data of a screen or home tab may be stale: when a new day has begun, or when `getDataRevision`
 * has changed since the last fetch. If the screen or tab is not visible at that moment, `refetch` is called once it is
 * visible again. Focus changes don't re-render the component.
 *
 * The first fetch and those for stale data may fail for lack of a network. So if the app is offline after such a fetch,
 * `refetch` is called once more when the network is back.
 *
 * Call the returned function whenever the component fetches the data by itself. Otherwise, they might be fetched again.
 */
export function useRefetchWhenStale(refetch: (newDay: boolean) => void): () => void {
  const screen = useContext(NavigationContext);
  const isVisible = useContext(IsTabVisibleContext) ?? true;
  const timers = useTimers();
  // The component fetches its data when it opens, perhaps without a network. With this initial state, `refetch(true)` is
  // called when the network is back, as for the first fetch of a new day.
  const [known] = useState(() => ({ ...getCurrentState(), newDay: true, mayHaveFailed: true }));
  const markFetched = useCallback(() => {
    Object.assign(known, getCurrentState());
  }, [known]);
  // `useEffectEvent` would not work here: in a component that is wrapped in `memo`, React keeps calling the function of the
  // first render.
  const latest = useRef(refetch);
  latest.current = refetch;

  useEffect(() => {
    if (!isVisible) return;
    let isActive = true;
    const check = () => {
      if (!isActive || screen?.isFocused() === false) return;
      const { revision, day, connections } = getCurrentState();
      const newDay = known.day !== day;
      const isNew = newDay || known.revision !== revision;
      // When a screen opens or a new day begins, there may be no network yet. So the data are fetched once more when the
      // network is back. This happens only once, since one of the requests may fail every time.
      if (!isNew && !(known.mayHaveFailed && known.connections !== connections)) return;
      markFetched();
      known.mayHaveFailed = isNew;
      if (isNew) known.newDay = newDay;
      latest.current(known.newDay);
    };
    const checkAfterTransition = () => timers.afterTransition(check);
    const handleFocus = () => {
      checkAfterTransition();
      // If the user saves and goes back at once, this screen is focused before the write is stored. Some actions send a
      // second write only after the response to the first one. So pending writes are awaited twice.
      pendingWritesSettled().then(() =>
        timers.afterTransition(() => {
          check();
          pendingWritesSettled().then(checkAfterTransition);
        }),
      );
    };
    const handleConnection = () => {
      if (known.mayHaveFailed && known.connections !== UserStore.getConnections()) checkAfterTransition();
    };
    handleFocus();
    const unsubscribers = [
      screen?.addListener('focus', handleFocus),
      appState.listen((state) => state === 'active' && timers.after(RESET_DELAY, handleFocus)),
      onTopicsHidden(checkAfterTransition),
    ];
    Today.listen(checkAfterTransition);
    UserStore.listen(handleConnection);
    return () => {
      isActive = false;
      for (const unsubscribe of unsubscribers) unsubscribe?.();
      Today.unlisten(checkAfterTransition);
      UserStore.unlisten(handleConnection);
    };
  }, [screen, isVisible, timers, known, markFetched]);
  return markFetched;
}
