import { useEffect, useRef } from 'react';
import { onBackPress } from '@/platform/backButton';
import { useIsScreenFocused } from '@/platform/useIsScreenFocused';

/**
 * Handles the hardware back button while `isActive` is set and the screen is focused. Of several listeners, the latest is
 * called first. So this one stays subscribed while another screen covers its own, and only ignores the presses: subscribing
 * again on focus would put a screen before the panel that is open over it.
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
