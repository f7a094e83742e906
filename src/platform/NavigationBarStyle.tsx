import { NavigationBar } from 'expo-navigation-bar';
import { useIsScreenFocused } from './useIsScreenFocused';

/**
 * Makes Android's three buttons readable on the screen that draws this, while that screen is in front. Without one they
 * are white.
 */
export function NavigationBarStyle({ light }: { /** Whether the foot of the screen is light. */ light?: boolean }) {
  return useIsScreenFocused() ? <NavigationBar style={light ? 'dark' : 'light'} /> : null;
}
