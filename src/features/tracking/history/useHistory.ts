import { useState } from 'react';
import { type AnyStore, useStores } from '@/core/flux';
import { UserStore } from '@/core/user/UserStore';
import { useTimers } from '@/shared/hooks/useTimers';
import { useIsInFront, useOnReturn, useOpened } from '@/shared/navigation';

const NONE: AnyStore[] = [];

/** A list of entries rests while the form for a new one lies over it, and fetches whenever it comes to the front. */
export function useHistory<T>(
  stores: readonly AnyStore[],
  build: (userId: string) => T,
  fetch: (userId: string) => Promise<unknown>,
): { entries: T; loading: boolean } {
  const userId = UserStore.getViewer()?.id ?? '';
  const inFront = useIsInFront();
  const timers = useTimers();
  const [loading, setLoading] = useState(true);
  const fetchEntries = async () => {
    if (userId) await fetch(userId);
    setLoading(false);
  };
  useOpened(fetchEntries);
  useOnReturn(inFront, () => timers.settled(fetchEntries));
  return { entries: useStores(inFront ? stores : NONE, () => build(userId), [inFront, userId]), loading };
}
