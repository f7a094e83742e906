import { useContext } from 'react';
import { initialWindowMetrics, SafeAreaInsetsContext } from 'react-native-safe-area-context';

export interface Insets {
  /** The height of the status bar, including the notch. */
  top: number;
  /** The height of Android's navigation bar, or of the home indicator on iOS. */
  bottom: number;
}

/**
 * The insets at launch, for sizes that are computed only once, such as those of the tab bars. Components use `useInsets`.
 */
export const insetsAtLaunch: Insets = initialWindowMetrics?.insets ?? { top: 0, bottom: 0 };

/** Returns the heights of the system's bars at the top and the bottom. The app renders behind these bars. */
export function useInsets(): Insets {
  // Components outside the navigator have no provider above them.
  return useContext(SafeAreaInsetsContext) ?? insetsAtLaunch;
}
