import { NavigationBar } from 'expo-navigation-bar';
import { useIsScreenFocused } from './useIsScreenFocused';

/**
 * Sets the color of the buttons in Android's navigation bar while the screen that renders this is focused. By default they
 * are white.
 */
export function NavigationBarStyle({ light }: { /** Whether the bottom of the screen is light. */ light?: boolean }) {
  return useIsScreenFocused() ? <NavigationBar style={light ? 'dark' : 'light'} /> : null;
}
