import { useEffect } from 'react';
import { usePreventReload } from '@/platform/frame/preventReload';
import { inBrowser, isIos } from '@/platform/os';
import { type Navigation, useNavigation } from '@/shared/navigation';
import { useBackPress } from './useBackPress';

/** Counts the components on each screen that disable the swipe back, since a page may lie over a panel. */
const blockers = new WeakMap<Navigation, number>();

function changeBlockers(navigation: Navigation, change: 1 | -1): void {
  const remaining = (blockers.get(navigation) ?? 0) + change;
  blockers.set(navigation, remaining);
  navigation.setParams({ canSwipeBack: remaining === 0 });
}

/** On iOS, a swipe closes a screen without asking it. Pass false while that would lose something. */
export function useSwipeBack(canSwipeBack: boolean): void {
  const navigation = useNavigation();
  useEffect(() => {
    // Each change re-renders the whole screen, which would be useless where no swipe goes back.
    if (canSwipeBack || !isIos || inBrowser || !navigation.canGoBack()) return;
    changeBlockers(navigation, 1);
    return () => changeBlockers(navigation, -1);
  }, [canSwipeBack, navigation]);
}

/**
 * For unsaved work that would be lost if the screen closed, such as a workout. Meanwhile, the back button of Android or the
 * browser does the same as the screen's own, and links open on top of the screen.
 */
export function usePreventLeave(hasUnsavedWork: boolean, handleBack: () => void): void {
  usePreventReload(hasUnsavedWork);
  useBackPress(hasUnsavedWork, handleBack);
  useSwipeBack(!hasUnsavedWork);
}
