import { useCallback, useEffect, useRef, useState } from 'react';
import { useOnOpened } from '@/shared/navigation';
import { useRefetchWhenStale } from './useRefetchWhenStale';
import { useTimers } from './useTimers';

/**
 * `fetch` is called after `after` milliseconds. `force` bypasses the cache. With "once", `fetch` is called only after the
 * screen has opened, and not when the data are refetched. This is for questions to the user, events, and requests that
 * start something on the back end.
 */
export type DelayedFetch = readonly [after: number, fetch: (force: boolean) => unknown, times?: 'once'];

interface Options {
  /** Nothing is fetched until this is true, for example because the viewer is unknown or the tab is not visible. */
  when?: boolean;
  /** The user or day whose data are fetched. All requests are sent again when this changes. */
  key?: string | number;
}

/**
 * Sends a screen's requests at different times, so that the screen stays responsive while the responses arrive. Begins once
 * the screen has opened, and fetches again when the data may be stale: see `useRefetchWhenStale`. `table` may be a new
 * array at each render: the latest one is used. Returns a function that refetches, and bypasses the cache unless it is
 * called with false.
 */
export function useDelayedFetches(
  table: readonly DelayedFetch[],
  { when = true, key }: Options = {},
): (force?: boolean) => void {
  const timers = useTimers();
  const latest = useRef(table);
  latest.current = table;
  const fetched = useRef<{ key: Options['key'] }>(undefined);
  const markFetched = useRefetchWhenStale(() => fetched.current && run());
  const repeated = useRef<ReturnType<typeof timers.after>[]>([]);
  const run = useCallback(
    (force = true) => {
      markFetched();
      // With `force`, fetches marked "once" are not started again below, so their timers must keep running.
      if (force) for (const timer of repeated.current) timers.clear(timer);
      else timers.clear();
      repeated.current = [];
      latest.current.forEach(([after, , times], row) => {
        if (force && times) return;
        const timer = timers.after(after, () => latest.current[row]?.[1](force));
        if (!times) repeated.current.push(timer);
      });
    },
    [timers, markFetched],
  );

  const [opened, setOpened] = useState(false);
  useOnOpened(() => setOpened(true));
  useEffect(() => {
    if (!opened || !when || (fetched.current && fetched.current.key === key)) return;
    fetched.current = { key };
    run(false);
  }, [opened, when, key, run]);
  return run;
}
