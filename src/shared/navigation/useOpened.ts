import { useEffect, useRef } from 'react';
import { useNavigation } from './Navigation';

/** Runs once, after the screen's opening animation: first requests and heavy parts wait for it. */
export function useOpened(run: () => void): void {
  const navigation = useNavigation();
  const latest = useRef(run);
  latest.current = run;
  useEffect(() => navigation.onOpened(() => latest.current()), [navigation]);
}
