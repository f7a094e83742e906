import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useSyncExternalStore } from 'react';

/** Whether the screen that contains the component is focused. Outside any screen, this is always true. */
export function useIsScreenFocused(): boolean {
  const entry = useContext(NavigationContext);
  const subscribe = useCallback(
    (changed: () => void) => {
      const stops = [entry?.addListener('focus', changed), entry?.addListener('blur', changed)];
      return () => {
        for (const stop of stops) stop?.();
      };
    },
    [entry],
  );
  return useSyncExternalStore(subscribe, () => entry?.isFocused() ?? true);
}
