import { Appearance } from 'react-native';

export type ColorScheme = 'dark' | 'light';

/** The device's own color scheme. */
export const systemColorScheme = (): ColorScheme => (Appearance.getColorScheme() === 'dark' ? 'dark' : 'light');

/** Returns an unsubscribe function. */
export function onSystemColorScheme(listener: (scheme: ColorScheme) => void): () => void {
  const subscription = Appearance.addChangeListener(() => listener(systemColorScheme()));
  return () => subscription.remove();
}
