import { useCallback, useRef } from 'react';

/** As long as the two taps of a double tap may lie apart. */
const DOUBLE_TAP_MS = 500;
const STEP_MS = 50;

/**
 * Runs something once a double tap that has begun now is over. Its second tap waits while the screen is redrawn, which
 * can take longer than the tap itself. Time is therefore counted in steps: a redraw takes up one of them, however long it
 * is, and the others are still to come when the tap arrives.
 */
export function afterDoubleTap(run: () => void): void {
  let steps = DOUBLE_TAP_MS / STEP_MS;
  const count = () => {
    steps -= 1;
    if (steps > 0) setTimeout(count, STEP_MS);
    else run();
  };
  setTimeout(count, STEP_MS);
}

/**
 * For buttons whose press puts another button in their place, as where it takes their row out of a list. The next one
 * slides under the finger, and the second tap of a double tap would hit it: pass every press through the one function
 * that this gives.
 */
export function useDoubleTapGuard(): (press: () => void) => void {
  const waiting = useRef(false);
  return useCallback((press) => {
    if (waiting.current) return;
    waiting.current = true;
    afterDoubleTap(() => {
      waiting.current = false;
    });
    press();
  }, []);
}
