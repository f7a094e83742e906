import { useState } from 'react';
import { type AnyStore, useStores } from '@/core/flux';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { type DateTime, now } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { useTimers } from '@/shared/hooks/useTimers';
import { useIsInFront, useOnReturn, useOpened } from '@/shared/navigation';

const NONE: AnyStore[] = [];

/** A list of entries rests while the form for a new one lies over it, and fetches whenever it comes to the front. */
export function useHistory<T>(
  stores: readonly AnyStore[],
  build: (userId: string) => T,
  fetch: (userId: string) => Promise<boolean>,
): { entries: T; loading: boolean; failed: boolean } {
  const userId = UserStore.getViewer()?.id ?? '';
  const inFront = useIsInFront();
  const timers = useTimers();
  const [answered, setAnswered] = useState<boolean>();
  const fetchEntries = async () => setAnswered(userId !== '' && (await fetch(userId)));
  useOpened(fetchEntries);
  useOnReturn(inFront, () => timers.settled(fetchEntries));
  const entries = useStores(inFront ? stores : NONE, () => build(userId), [inFront, userId]);
  return { entries, loading: answered === undefined, failed: answered === false };
}

/** Whether every kind of entry was answered. */
export async function fetchSince(start: DateTime, userId: string, kinds: string[], force?: boolean): Promise<boolean> {
  const [from, to] = [start.dayKey(), now().dayKey()];
  const answered = await Promise.all(
    kinds.map((kind) => TarrowActionCreators.fetchEndpointDateRangeData(userId, from, to, kind, force)),
  );
  return answered.every(Boolean);
}
