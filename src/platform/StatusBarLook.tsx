import { StatusBar } from 'react-native';
import { useIsInFront } from './useIsInFront';

/** Makes the clock readable on the screen that draws this, while that screen is in front. Without one it is white. */
export function StatusBarLook({ light }: { /** Whether the top of the screen is light. */ light?: boolean }) {
  return useIsInFront() ? <StatusBar barStyle={light ? 'dark-content' : 'light-content'} /> : null;
}
