import { Appearance } from 'react-native';

export type ColorScheme = 'dark' | 'light';

/** The device's own color scheme. */
export const systemColorScheme = (): ColorScheme => (Appearance.getColorScheme() === 'dark' ? 'dark' : 'light');

/** Calls the listener when the color scheme changes. Returns an unsubscribe function. */
export function onSystemColorScheme(listener: (scheme: ColorScheme) => void): () => void {
  const subscription = Appearance.addChangeListener(() => listener(systemColorScheme()));
  return () => subscription.remove();
}
