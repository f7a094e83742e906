import { useEffect } from 'react';
import { useKeepRunning } from '@/platform/frame/keepRunning';
import { useNavigation } from '@/shared/navigation';
import { useBackPress } from './useBackPress';

/** An iPhone's swipe closes a screen without asking it, so it is off while something would be lost. */
export function useSwipeBack(canSwipeBack: boolean): void {
  const navigation = useNavigation();
  useEffect(() => {
    if (canSwipeBack) return;
    navigation.setParams({ canSwipeBack: false });
    return () => navigation.setParams({ canSwipeBack: true });
  }, [canSwipeBack, navigation]);
}

/**
 * For what somebody has begun and would lose with the screen, such as a workout. While it is there, the phone's Back and
 * a browser's do what the screen's own arrow does, and links open over the screen.
 */
export function useBegun(begun: boolean, handleBack: () => void): void {
  useKeepRunning(begun);
  useBackPress(begun, handleBack);
  useSwipeBack(!begun);
}
