import { StatusBar } from 'react-native';
import { useIsScreenFocused } from './useIsScreenFocused';

/** Sets the color of the status bar's text while the screen that renders this is focused. By default it is white. */
export function StatusBarStyle({ light }: { /** Whether the top of the screen is light. */ light?: boolean }) {
  return useIsScreenFocused() ? <StatusBar barStyle={light ? 'dark-content' : 'light-content'} /> : null;
}
