import { NavigationBar } from 'expo-navigation-bar';
import { useIsInFront } from './useIsInFront';

/**
 * Makes Android's three buttons readable on the screen that draws this, while that screen is in front. Without one they
 * are white.
 */
export function NavigationBarLook({ light }: { /** Whether the foot of the screen is light. */ light?: boolean }) {
  return useIsInFront() ? <NavigationBar style={light ? 'dark' : 'light'} /> : null;
}
