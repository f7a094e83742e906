import { type AnyStore, useStores } from '@/core/flux';
import type { Endpoint } from '@/core/tarrow/intake/answers';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { type DateTime, now } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { type Asking, allAnswered, useAnswer } from '@/shared/hooks/useAnswer';
import { useTimedFetches } from '@/shared/hooks/useTimedFetches';
import { useIsInFront } from '@/shared/navigation';

const NONE: AnyStore[] = [];

/** A list of entries rests while the form for a new one lies over it. */
export function useHistory<T>(
  stores: readonly AnyStore[],
  build: (userId: string) => T,
  fetch: (userId: string) => Promise<boolean>,
): { entries: T; answer: Asking } {
  const userId = UserStore.getViewer()?.id ?? '';
  const inFront = useIsInFront();
  const answer = useAnswer(async () => userId !== '' && fetch(userId));
  useTimedFetches([[0, answer.ask]]);
  const entries = useStores(inFront ? stores : NONE, () => build(userId), [inFront, userId]);
  return { entries, answer };
}

/** Whether every kind of entry was answered. */
export function fetchSince(start: DateTime, userId: string, kinds: Endpoint[], force?: boolean): Promise<boolean> {
  const [from, to] = [start.dayKey(), now().dayKey()];
  return allAnswered(
    kinds.map((kind) => TarrowActionCreators.fetchEndpointDateRangeData(userId, from, to, kind, force)),
  );
}
