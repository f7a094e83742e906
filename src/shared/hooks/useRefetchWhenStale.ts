import { NavigationContext } from '@react-navigation/native';
import { createContext, useCallback, useContext, useEffect, useRef, useState } from 'react';
import { getDataRevision, onTopicsHidden, pendingWritesSettled } from '@/core/api';
import { now } from '@/core/time';
import { Today } from '@/core/time/Today';
import { UserStore } from '@/core/user/UserStore';
import { appState } from '@/platform/appState';
import { useTimers } from './useTimers';

/** Whether the component's home tab is the selected one. Undefined outside the home tabs. */
export const IsTabVisible = createContext<boolean | undefined>(undefined);

/**
 * In milliseconds. When the app resumes on iOS, it may be reset to the resume screen. This screen closes within this time
 * then, and need not refetch.
 */
const RESET_DELAY = 200;

const getCurrentState = () => ({
  revision: getDataRevision(),
  day: now().dayKey(),
  connections: UserStore.getConnections(),
});

/**
 * Calls `refetch` when the data of a screen or home tab may be stale: when it is focused or the app resumes, if
 * `getDataRevision` has changed since the last fetch. While it is visible, also when a new day begins or another user hides
 * something that it may show. Call the function that this returns whenever the data are fetched. Focus changes don't
 * re-render the component.
 */
export function useRefetchWhenStale(refetch: (newDay: boolean) => void): () => void {
  const screen = useContext(NavigationContext);
  const isVisible = useContext(IsTabVisible) ?? true;
  const timers = useTimers();
  // The first fetch counts as that of a new day, and may fail for lack of a network.
  const [known] = useState(() => ({ ...getCurrentState(), newDay: true, mayHaveFailed: true }));
  const markFetched = useCallback(() => {
    Object.assign(known, getCurrentState());
  }, [known]);
  // Not `useEffectEvent`: inside `memo`, React leaves its function at the first values.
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
      // When a screen opens or a new day begins, there may be no network yet. Then the data are fetched once more after it
      // is back, but not again, since one of the requests may fail every time.
      if (!isNew && !(known.mayHaveFailed && known.connections !== connections)) return;
      markFetched();
      known.mayHaveFailed = isNew;
      if (isNew) known.newDay = newDay;
      latest.current(known.newDay);
    };
    const checkAfterTransition = () => timers.afterTransition(check);
    const handleFocus = () => {
      checkAfterTransition();
      // If the user saves and goes back at once, this screen is focused before the write is stored. A corrected choice is
      // only sent after that, so pending writes are awaited twice.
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
