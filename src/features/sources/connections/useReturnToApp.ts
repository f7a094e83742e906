import { useEffect, useRef } from 'react';
import { appState } from '@/platform/appState';

/** Calls `run` whenever the user returns from the browser or from another app. */
export function useReturnToApp(run: () => void): void {
  const latest = useRef(run);
  latest.current = run;
  useEffect(() => {
    let away = !appState.isActive();
    return appState.listen((state) => {
      if (away && state === 'active') latest.current();
      away = state !== 'active';
    });
  }, []);
}
