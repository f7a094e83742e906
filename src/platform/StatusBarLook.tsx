import { NavigationContext } from '@react-navigation/native';
import { useCallback, useContext, useSyncExternalStore } from 'react';
import { StatusBar } from 'react-native';

/** Makes the clock readable on the screen that draws this, while that screen is in front. Without one it is white. */
export function StatusBarLook({ light }: { /** Whether the top of the screen is light. */ light?: boolean }) {
  const screen = useContext(NavigationContext);
  const watch = useCallback(
    (changed: () => void) => {
      const stops = [screen?.addListener('focus', changed), screen?.addListener('blur', changed)];
      return () => {
        for (const stop of stops) stop?.();
      };
    },
    [screen],
  );
  const inFront = useSyncExternalStore(watch, () => screen?.isFocused() ?? true);
  return inFront ? <StatusBar barStyle={light ? 'dark-content' : 'light-content'} /> : null;
}
