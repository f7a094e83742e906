import { useCallback, useEffect, useRef, useState } from 'react';
import { useOpened } from '@/shared/navigation';
import { useTimers } from './useTimers';

/** After so many milliseconds, this request. `force` says that kept answers will not do. */
export type TimedFetch = readonly [after: number, fetch: (force: boolean) => unknown];

interface Options {
  /** Nothing is asked for by itself until this holds: a viewer is known, a tab shows. */
  when?: boolean;
  /** Whose data it is, or of which day. The table runs anew when this changes. */
  key?: string | number;
}

/**
 * A screen's requests, spread out so that it stays smooth while they are answered. They start once the screen has
 * opened, and each sees the values of the latest drawing. Gives the way to run them again, forced unless told otherwise.
 */
export function useTimedFetches(
  table: readonly TimedFetch[],
  { when = true, key }: Options = {},
): (force?: boolean) => void {
  const timers = useTimers();
  const latest = useRef(table);
  latest.current = table;
  const run = useCallback(
    (force = true) => {
      timers.clear();
      latest.current.forEach(([after], row) => {
        timers.after(after, () => latest.current[row]?.[1](force));
      });
    },
    [timers],
  );

  const [opened, setOpened] = useState(false);
  useOpened(() => setOpened(true));
  const fetched = useRef<{ key: Options['key'] }>(undefined);
  useEffect(() => {
    if (!opened || !when || (fetched.current && fetched.current.key === key)) return;
    fetched.current = { key };
    run(false);
  }, [opened, when, key, run]);
  return run;
}
