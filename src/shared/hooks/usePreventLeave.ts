import { useEffect } from 'react';
import { usePreventReload } from '@/platform/frame/preventReload';
import { inBrowser, isIos } from '@/platform/os';
import { type Navigation, useNavigation } from '@/shared/navigation';
import { useBackPress } from './useBackPress';

/**
 * Counts the components on each screen that disable the swipe back. There may be several, such as an open panel and a page
 * above it, and the swipe must stay disabled until the last one is closed.
 */
const blockers = new WeakMap<Navigation, number>();

function changeBlockers(navigation: Navigation, change: 1 | -1): void {
  const remaining = (blockers.get(navigation) ?? 0) + change;
  blockers.set(navigation, remaining);
  navigation.setParams({ canSwipeBack: remaining === 0 });
}

/** On iOS, a swipe closes a screen at once, even with unsaved input. Pass false to disable this swipe. */
export function useAllowSwipeBack(canSwipeBack: boolean): void {
  const navigation = useNavigation();
  useEffect(() => {
    // `changeBlockers` re-renders the whole screen. So it is called only where a swipe could close the screen.
    if (canSwipeBack || !isIos || inBrowser || !navigation.canGoBack()) return;
    changeBlockers(navigation, 1);
    return () => changeBlockers(navigation, -1);
  }, [canSwipeBack, navigation]);
}

/**
 * For unsaved work that would be lost if the screen closed, such as a workout. Meanwhile, the back button of Android or the
 * browser calls `handleBack`, which should do the same as the screen's own back button. Links open on top of the screen,
 * and do not close it.
 */
export function usePreventLeave(hasUnsavedWork: boolean, handleBack: () => void): void {
  usePreventReload(hasUnsavedWork);
  useBackPress(hasUnsavedWork, handleBack);
  useAllowSwipeBack(!hasUnsavedWork);
}
