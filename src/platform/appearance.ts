import { Appearance } from 'react-native';

export type ColorScheme = 'dark' | 'light';

/** The device's own choice between a dark and a light look. */
export const systemScheme = (): ColorScheme => (Appearance.getColorScheme() === 'dark' ? 'dark' : 'light');

/** Gives back the way to stop listening. */
export function onSystemScheme(listener: (scheme: ColorScheme) => void): () => void {
  const subscription = Appearance.addChangeListener(() => listener(systemScheme()));
  return () => subscription.remove();
}
