import { NavigationBar } from 'expo-navigation-bar';
import { useIsInFront } from './useIsInFront';

/**
 * Gives the strip behind Android's three buttons the look of the screen that draws this, while that screen is in front.
 * Without one it is dark. The phone goes on making the buttons stand out from whatever scrolls below them.
 */
export function NavigationBarLook({ light }: { /** Whether the foot of the screen is light. */ light?: boolean }) {
  return useIsInFront() ? <NavigationBar style={light ? 'dark' : 'light'} /> : null;
}
