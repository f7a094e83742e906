import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useSyncExternalStore } from 'react';

/** Whether no other screen lies over the one that a part is drawn in. Outside any route nothing does. */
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
