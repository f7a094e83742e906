import { useContext } from 'react';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

const STATUS_BAR = 20;

/** How much further down a page begins than on a phone with a plain status bar. */
export function useNotch(): number {
  const insets = useContext(SafeAreaInsetsContext);
  return Math.max(0, (insets?.top ?? 0) - STATUS_BAR);
}
