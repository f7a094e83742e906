import { useEffect, useRef } from 'react';
import { useNavigation } from './Navigation';

/**
 * Calls `run` once, after the screen's opening animation. Use it for first requests and for components that are slow to
 * render.
 */
export function useOnOpened(run: () => void): void {
  const navigation = useNavigation();
  const latest = useRef(run);
  latest.current = run;
  useEffect(() => navigation.onOpened(() => latest.current()), [navigation]);
}
