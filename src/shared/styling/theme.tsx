import { createContext, type ReactNode, useContext } from 'react';
import type { StyleSheet } from 'react-native';
import { type Theme, themeOf } from '@/shared/theme';
import { lazySheet } from './lazySheet';

const LookContext = createContext(themeOf(false));

/** Gives all that is drawn inside it a look. Without `light` the one around it goes on; the app's is dark. */
export function ThemeProvider({ light, children }: { light?: boolean; children: ReactNode }) {
  const around = useTheme();
  return <LookContext value={light === undefined ? around : themeOf(light)}>{children}</LookContext>;
}

/** The look of the screen or tab that a part is drawn in. */
export const useTheme = (): Theme => useContext(LookContext);

/** The styles for the light look, or for the dark one. */
export type Sheet<T> = (light?: boolean) => T;

/** A style sheet as a function of the look. It is made once for each, when that is first drawn. */
export function defineSheet<T extends StyleSheet.NamedStyles<T>>(
  describe: (look: Theme) => T & StyleSheet.NamedStyles<Record<string, unknown>>,
): Sheet<T> {
  const made = new Map<Theme, T>();
  return (light) => {
    const look = themeOf(light);
    const styles = made.get(look) ?? lazySheet<T>(describe(look));
    made.set(look, styles);
    return styles;
  };
}

export const useSheet = <T,>(sheet: Sheet<T>): T => sheet(useTheme().light);
