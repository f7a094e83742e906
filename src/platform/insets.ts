import { useContext } from 'react';
import { initialWindowMetrics, SafeAreaInsetsContext } from 'react-native-safe-area-context';

export interface Insets {
  /** The status bar, with the notch. */
  top: number;
  /** Android's navigation bar, or the home indicator on iOS. */
  bottom: number;
}

/** For sizes that are computed once, such as those of the tab bars. Components use `useInsets`. */
export const insetsAtStart: Insets = initialWindowMetrics?.insets ?? { top: 0, bottom: 0 };

/** How much of the app the system's bars cover, in points: it renders from edge to edge. */
export function useInsets(): Insets {
  // Components outside the navigator have no provider above them.
  return useContext(SafeAreaInsetsContext) ?? insetsAtStart;
}
