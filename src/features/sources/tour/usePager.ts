import { useMemo, useRef, useState } from 'react';
import type { NativeScrollEvent, NativeSyntheticEvent, ScrollView } from 'react-native';
import { getSizes } from '@/core/screen/ScreenSizes';
import { isIos } from '@/platform/os';
import { useTimers } from '@/shared/hooks/useTimers';

export const SLIDE_WIDTH = getSizes().windowWidth;
/**
 * The distance from the start of one slide to the next. On iOS, there is plain colour between two slides, which is as wide
 * as a slide.
 */
export const SLIDE_INTERVAL = SLIDE_WIDTH * (isIos ? 2 : 1);
export const SLIDE_ANIMATION_MS = 320;
/**
 * In milliseconds. After a press, scroll positions are ignored for this long, because they do not tell yet on which slide
 * the scrolling will end.
 */
const GUARD_MS = 700;

const slideAt = (offset: number) =>
  Math.floor(isIos ? (offset + SLIDE_WIDTH / 2) / SLIDE_INTERVAL : offset / SLIDE_INTERVAL + 0.5);

/** Which of the slides shows. Buttons move forward, swipes both ways. */
export function usePager(count: number) {
  const timers = useTimers();
  const scroller = useRef<ScrollView>(null);
  const [index, setIndex] = useState(0);
  const [justClicked, setJustClicked] = useState(false);

  const moves = useMemo(() => {
    let current = 0;
    let offset = 0;
    let guard: ReturnType<typeof setTimeout> | undefined;

    function followOffset() {
      current = Math.max(0, Math.min(count - 1, slideAt(offset)));
      setIndex(current);
    }
    function endGuard() {
      if (guard !== undefined) timers.clear(guard);
      guard = undefined;
      followOffset();
    }
    return {
      handleNextPress() {
        if (current === count - 1) return;
        if (guard !== undefined) return endGuard();
        if (isIos) guard = timers.after(GUARD_MS, endGuard);
        offset = (current + 1) * SLIDE_INTERVAL;
        followOffset();
        scroller.current?.scrollTo({ x: offset, animated: isIos });
        setJustClicked(true);
        timers.after(SLIDE_ANIMATION_MS, () => setJustClicked(false));
      },
      onScrollHandle({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
        offset = nativeEvent.contentOffset.x;
        if (guard === undefined) followOffset();
      },
    };
  }, [count, timers]);

  return { scroller, index, justClicked, ...moves };
}
