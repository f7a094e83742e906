import { NavigationContext } from '@react-navigation/native';
import { createContext, useCallback, useContext, useEffect, useRef, useState } from 'react';
import { getDataRevision, onTopicsHidden, pendingWritesSettled } from '@/core/api';
import { now } from '@/core/time';
import { Today } from '@/core/time/Today';
import { UserStore } from '@/core/user/UserStore';
import { appState } from '@/platform/appState';
import { useTimers } from './useTimers';

/** Whether the home tab that a part is drawn in is the one that shows. Outside the tabs it is undefined. */
export const IsTabVisible = createContext<boolean | undefined>(undefined);

/** In milliseconds. */
const RESTART = 200;

const present = () => ({ writes: getDataRevision(), day: now().dayKey(), connections: UserStore.getConnections() });

/**
 * Runs when what the screen or home tab shows may be out of date: when it comes back to the front and a write has been
 * stored since it last asked, and also under the eyes of the person when a new day has begun, or when somebody else hides
 * something that may show here. Gives the function that says that it asks now. Coming and going draws nothing anew.
 */
export function useRefetchWhenStale(catchUp: (newDay: boolean) => void): () => void {
  const screen = useContext(NavigationContext);
  const shows = useContext(IsTabVisible) ?? true;
  const timers = useTimers();
  // What a new day brings is asked for at the opening, and may be lost then.
  const [known] = useState(() => ({ ...present(), newDay: true, mayBeLost: true }));
  const noteAsking = useCallback(() => {
    Object.assign(known, present());
  }, [known]);
  // No effect event: inside `memo` React leaves those at their first values.
  const latest = useRef(catchUp);
  latest.current = catchUp;

  useEffect(() => {
    if (!shows) return;
    let open = true;
    const check = () => {
      if (!open || screen?.isFocused() === false) return;
      const { writes, day, connections } = present();
      const newDay = known.day !== day;
      const isNew = newDay || known.writes !== writes;
      // When the screen opens, or in the morning, a phone may have no network yet. Once more is enough: one address may fail
      // for ever.
      if (!isNew && !(known.mayBeLost && known.connections !== connections)) return;
      noteAsking();
      known.mayBeLost = isNew;
      if (isNew) known.newDay = newDay;
      latest.current(known.newDay);
    };
    const checkAtRest = () => timers.afterTransition(check);
    const comeToFront = () => {
      checkAtRest();
      // Whoever saves and goes back at once is here before it is stored, and a corrected choice is sent only then.
      pendingWritesSettled().then(() =>
        timers.afterTransition(() => {
          check();
          pendingWritesSettled().then(checkAtRest);
        }),
      );
    };
    const followNetwork = () => {
      if (known.mayBeLost && known.connections !== UserStore.getConnections()) checkAtRest();
    };
    comeToFront();
    const stops = [
      screen?.addListener('focus', comeToFront),
      // An iPhone may start the app anew at this moment: this screen then closes and has nothing to catch up with.
      appState.listen((state) => state === 'active' && timers.after(RESTART, comeToFront)),
      onTopicsHidden(checkAtRest),
    ];
    Today.listen(checkAtRest);
    UserStore.listen(followNetwork);
    return () => {
      open = false;
      for (const stop of stops) stop?.();
      Today.unlisten(checkAtRest);
      UserStore.unlisten(followNetwork);
    };
  }, [screen, shows, timers, known, noteAsking]);
  return noteAsking;
}
