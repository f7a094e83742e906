import { useEffect, useRef, useState } from 'react';
import { type AnyStore, useStores } from '@/core/flux';
import { UserStore } from '@/core/user/UserStore';
import { useIsInFront, useOpened } from '@/shared/navigation';
import { useTimers } from '@/shared/useTimers';

const NONE: AnyStore[] = [];

/** A list of entries rests while the form for a new one lies over it, and fetches whenever it comes to the front. */
export function useHistory<T>(
  stores: readonly AnyStore[],
  build: (userId: string) => T,
  fetch: (userId: string) => void,
): T {
  const userId = UserStore.getViewer()?.id ?? '';
  const inFront = useIsInFront();
  const timers = useTimers();
  const latestFetch = useRef(fetch);
  latestFetch.current = fetch;
  const [opened, setOpened] = useState(false);
  useOpened(() => setOpened(true));
  const returning = useRef(false);
  useEffect(() => {
    if (!opened || !inFront || !userId) return;
    if (returning.current) timers.settled(() => latestFetch.current(userId));
    else latestFetch.current(userId);
    returning.current = true;
  }, [opened, inFront, userId, timers]);
  return useStores(inFront ? stores : NONE, () => build(userId), [inFront, userId]);
}
