import { useCallback, useEffect, useRef, useState } from 'react';
import { useOpened } from '@/shared/navigation';
import { useRefetchWhenStale } from './useRefetchWhenStale';
import { useTimers } from './useTimers';

/**
 * After so many milliseconds, this request. `force` says that kept answers will not do. What is "once" runs at the
 * start only: a question to the person, an event, or what makes the back end do something.
 */
export type TimedFetch = readonly [after: number, fetch: (force: boolean) => unknown, times?: 'once'];

interface Options {
  /** Nothing is asked for by itself until this holds: a viewer is known, a tab shows. */
  when?: boolean;
  /** Whose data it is, or of which day. The table runs anew when this changes. */
  key?: string | number;
}

/**
 * A screen's requests, spread out so that it stays smooth while they are answered. They start once the screen has
 * opened, and each sees the values of the latest drawing. Whoever comes back to the screen after something was written
 * is shown what became of it, and a new day brings its own data: all run again. Gives the way to do so, forced unless
 * told otherwise.
 */
export function useTimedFetches(
  table: readonly TimedFetch[],
  { when = true, key }: Options = {},
): (force?: boolean) => void {
  const timers = useTimers();
  const latest = useRef(table);
  latest.current = table;
  const fetched = useRef<{ key: Options['key'] }>(undefined);
  const noteAsking = useRefetchWhenStale(() => fetched.current && run());
  const repeated = useRef<ReturnType<typeof timers.after>[]>([]);
  const run = useCallback(
    (force = true) => {
      noteAsking();
      // What runs once has run by now, or still will at its time.
      if (force) for (const timer of repeated.current) timers.clear(timer);
      else timers.clear();
      repeated.current = [];
      latest.current.forEach(([after, , times], row) => {
        if (force && times) return;
        const timer = timers.after(after, () => latest.current[row]?.[1](force));
        if (!times) repeated.current.push(timer);
      });
    },
    [timers, noteAsking],
  );

  const [opened, setOpened] = useState(false);
  useOpened(() => setOpened(true));
  useEffect(() => {
    if (!opened || !when || (fetched.current && fetched.current.key === key)) return;
    fetched.current = { key };
    run(false);
  }, [opened, when, key, run]);
  return run;
}
