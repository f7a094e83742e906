import { useEffect, useRef } from 'react';
import { onBackPress } from '@/platform/backButton';
import { useIsScreenFocused } from '@/platform/useIsScreenFocused';

/**
 * Handles the hardware back button while `isActive` is set and the screen is focused. If several components listen, the
 * latest listener is called first.
 *
 * While another screen covers this one, the listener ignores the button, but stays subscribed. If it subscribed again on
 * focus, it would be called before the listener of a panel that is open on this screen.
 */
export function useBackPress(isActive: boolean, handle: () => void): void {
  const isFocused = useIsScreenFocused();
  const latest = useRef({ isFocused, handle });
  latest.current = { isFocused, handle };
  useEffect(() => {
    if (!isActive) return;
    return onBackPress(() => {
      if (latest.current.isFocused) latest.current.handle();
      return latest.current.isFocused;
    });
  }, [isActive]);
}
