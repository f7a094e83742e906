import { useCallback, useRef } from 'react';

/** As long as the two taps of a double tap may lie apart. */
const DOUBLE_TAP_MS = 500;

/**
 * For buttons whose press takes their row out of a list. The next row slides under the finger, and the second tap of
 * a double tap would hit its button: pass every press of the list through the one function that this gives.
 */
export function useRowTaps(): (press: () => void) => void {
  const last = useRef(Number.NEGATIVE_INFINITY);
  return useCallback((press) => {
    const time = performance.now();
    if (time - last.current < DOUBLE_TAP_MS) return;
    last.current = time;
    press();
  }, []);
}
