import { useContext } from 'react';
import { initialWindowMetrics, SafeAreaInsetsContext } from 'react-native-safe-area-context';

export interface Insets {
  /** The status bar, with the notch. */
  top: number;
  /** Android's buttons or gesture bar, an iPhone's home indicator. */
  bottom: number;
}

/** For sizes that are worked out once, such as those of the tab bars. Components ask `useInsets`. */
export const insetsAtStart: Insets = initialWindowMetrics?.insets ?? { top: 0, bottom: 0 };

/** The app draws from edge to edge: this is how much of it the system covers, in points. */
export function useInsets(): Insets {
  // What is drawn beside the navigator has no provider above it.
  return useContext(SafeAreaInsetsContext) ?? insetsAtStart;
}
