import { createContext, type ReactNode, useContext } from 'react';
import type { StyleSheet } from 'react-native';
import { type Theme, themeOf } from '@/shared/theme';
import { lazySheet } from './lazySheet';

const ThemeContext = createContext(themeOf(false));

/** Sets the theme of its children. Without `light` they keep the surrounding one. The app's default is dark. */
export function ThemeProvider({ light, children }: { light?: boolean; children: ReactNode }) {
  const around = useTheme();
  return <ThemeContext value={light === undefined ? around : themeOf(light)}>{children}</ThemeContext>;
}

/** The theme of the surrounding screen or tab. */
export const useTheme = (): Theme => useContext(ThemeContext);

/** Returns the styles for the light or for the dark theme. */
export type ThemedStyleSheet<T> = (light?: boolean) => T;

/** A style sheet that depends on the theme. It is created once for each theme, when that is first rendered. */
export function defineSheet<T extends StyleSheet.NamedStyles<T>>(
  describe: (theme: Theme) => T & StyleSheet.NamedStyles<Record<string, unknown>>,
): ThemedStyleSheet<T> {
  const made = new Map<Theme, T>();
  return (light) => {
    const theme = themeOf(light);
    const styles = made.get(theme) ?? lazySheet<T>(describe(theme));
    made.set(theme, styles);
    return styles;
  };
}

export const useSheet = <T,>(sheet: ThemedStyleSheet<T>): T => sheet(useTheme().light);
