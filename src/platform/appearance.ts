import { Appearance } from 'react-native';

export type ColorScheme = 'dark' | 'light';

/** The device's own color scheme. */
export const systemScheme = (): ColorScheme => (Appearance.getColorScheme() === 'dark' ? 'dark' : 'light');

/** Returns an unsubscribe function. */
export function onSystemScheme(listener: (scheme: ColorScheme) => void): () => void {
  const subscription = Appearance.addChangeListener(() => listener(systemScheme()));
  return () => subscription.remove();
}
