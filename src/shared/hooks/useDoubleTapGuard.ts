import { useCallback, useRef } from 'react';

/** The longest time between the two taps of a double tap. */
const DOUBLE_TAP_MS = 500;
const STEP_MS = 50;

/**
 * Calls `run` when the second tap of a double tap can no longer arrive. A slow re-render delays that tap, so a single
 * timeout could end before it. This waits for several short timeouts in a row instead: the re-render delays only one of
 * them, and the tap arrives during the others.
 */
export function afterDoubleTapTimeout(run: () => void): void {
  let steps = DOUBLE_TAP_MS / STEP_MS;
  const count = () => {
    steps -= 1;
    if (steps > 0) setTimeout(count, STEP_MS);
    else run();
  };
  setTimeout(count, STEP_MS);
}

/**
 * For buttons that are replaced by another button when they are pressed, for example because their row is removed from a
 * list. The second tap of a double tap would press the other button. Pass every press through the returned function, which
 * ignores such a second tap.
 */
export function useDoubleTapGuard(): (press: () => void) => void {
  const waiting = useRef(false);
  return useCallback((press) => {
    if (waiting.current) return;
    waiting.current = true;
    afterDoubleTapTimeout(() => {
      waiting.current = false;
    });
    press();
  }, []);
}
