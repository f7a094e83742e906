import { useContext } from 'react';
import { initialWindowMetrics, SafeAreaInsetsContext } from 'react-native-safe-area-context';

export interface Insets {
  /** The status bar, with the notch. */
  top: number;
  /** Android's buttons or gesture bar, an iPhone's home indicator. */
  bottom: number;
}

const NONE: Insets = { top: 0, bottom: 0 };

/** The app draws from edge to edge: this is how much of it the system covers, in points. */
export function useInsets(): Insets {
  // What is drawn beside the navigator has no provider above it.
  return useContext(SafeAreaInsetsContext) ?? initialWindowMetrics?.insets ?? NONE;
}
