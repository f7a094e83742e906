import { useEffect, useEffectEvent, useRef } from 'react';

/**
 * Calls `onRefocus` whenever a screen or tab is focused again after another one covered it, but not when it first opens.
 */
export function useOnRefocus(isFocused: boolean, onRefocus: () => void): void {
  const wasCovered = useRef(false);
  const handleRefocus = useEffectEvent(onRefocus);
  useEffect(() => {
    if (isFocused && wasCovered.current) handleRefocus();
    wasCovered.current = !isFocused;
  }, [isFocused]);
}
