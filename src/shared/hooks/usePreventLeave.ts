import { useEffect } from 'react';
import { usePreventReload } from '@/platform/frame/preventReload';
import { inBrowser, isIos } from '@/platform/os';
import { type Navigation, useNavigation } from '@/shared/navigation';
import { useBackPress } from './useBackPress';

/** How much on each screen stands against the swipe: a page may lie over a panel. */
const reasons = new WeakMap<Navigation, number>();

function count(navigation: Navigation, change: 1 | -1): void {
  const left = (reasons.get(navigation) ?? 0) + change;
  reasons.set(navigation, left);
  navigation.setParams({ canSwipeBack: left === 0 });
}

/** An iPhone's swipe closes a screen without asking it, so it is off while something would be lost. */
export function useSwipeBack(canSwipeBack: boolean): void {
  const navigation = useNavigation();
  useEffect(() => {
    // Each change draws the whole screen anew: for nothing where no swipe goes back.
    if (canSwipeBack || !isIos || inBrowser || !navigation.canGoBack()) return;
    count(navigation, 1);
    return () => count(navigation, -1);
  }, [canSwipeBack, navigation]);
}

/**
 * For what somebody has begun and would lose with the screen, such as a workout. While it is there, the phone's Back and
 * a browser's do what the screen's own arrow does, and links open over the screen.
 */
export function usePreventLeave(begun: boolean, handleBack: () => void): void {
  usePreventReload(begun);
  useBackPress(begun, handleBack);
  useSwipeBack(!begun);
}
