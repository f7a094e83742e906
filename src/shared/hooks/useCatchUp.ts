import { NavigationContext } from '@react-navigation/native';
import { createContext, useCallback, useContext, useEffect, useRef } from 'react';
import { storedWrites, writesEnded } from '@/core/api';
import { useTimers } from './useTimers';

/** Whether the home tab that a part is drawn in is the one that shows. Outside the tabs nothing hides it. */
export const TabShows = createContext(true);

/**
 * Runs when the screen or home tab comes back to the front and a write has been stored since it last asked: what it
 * shows may be out of date. Gives the function that says that it asks now. Coming and going draws nothing anew.
 */
export function useCatchUp(catchUp: () => void): () => void {
  const screen = useContext(NavigationContext);
  const shows = useContext(TabShows);
  const timers = useTimers();
  const known = useRef(storedWrites());
  const noteAsking = useCallback(() => {
    known.current = storedWrites();
  }, []);
  // No effect event: inside `memo` React leaves those at their first values.
  const latest = useRef(catchUp);
  latest.current = catchUp;

  useEffect(() => {
    if (!shows) return;
    let open = true;
    const check = () => {
      if (!open || screen?.isFocused() === false || known.current === storedWrites()) return;
      noteAsking();
      latest.current();
    };
    const checkAtRest = () => timers.settled(check);
    const comeToFront = () => {
      checkAtRest();
      // Whoever saves and goes back at once is here before it is stored.
      writesEnded().then(checkAtRest);
    };
    comeToFront();
    const stop = screen?.addListener('focus', comeToFront);
    return () => {
      open = false;
      stop?.();
    };
  }, [screen, shows, timers, noteAsking]);
  return noteAsking;
}
