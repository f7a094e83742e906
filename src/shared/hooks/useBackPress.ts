import { useEffect, useRef } from 'react';
import { onBackPress } from '@/platform/backButton';
import { useIsScreenFocused } from '@/platform/useIsScreenFocused';

/**
 * The hardware back button, while `listening` and while no other screen lies over this one. What began to listen last
 * is asked first. So this listens on while the screen is covered, and only passes the presses by: beginning anew on
 * return, a screen would come before the panel that is open over it.
 */
export function useBackPress(listening: boolean, handle: () => void): void {
  const inFront = useIsScreenFocused();
  const latest = useRef({ inFront, handle });
  latest.current = { inFront, handle };
  useEffect(() => {
    if (!listening) return;
    return onBackPress(() => {
      if (latest.current.inFront) latest.current.handle();
      return latest.current.inFront;
    });
  }, [listening]);
}
