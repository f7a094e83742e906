import { StatusBar } from 'react-native';
import { useIsScreenFocused } from './useIsScreenFocused';

/** Makes the clock readable on the screen that draws this, while that screen is in front. Without one it is white. */
export function StatusBarStyle({ light }: { /** Whether the top of the screen is light. */ light?: boolean }) {
  return useIsScreenFocused() ? <StatusBar barStyle={light ? 'dark-content' : 'light-content'} /> : null;
}
