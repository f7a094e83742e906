import { type AnyStore, useStores } from '@/core/flux';
import type { Endpoint } from '@/core/tarrow/intake/responses';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { type DateTime, now } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { useDelayedFetches } from '@/shared/hooks/useDelayedFetches';
import { allSuccessful, type RequestState, useRequest } from '@/shared/hooks/useRequest';
import { useIsScreenFocused } from '@/shared/navigation';

const NONE: AnyStore[] = [];

/**
 * Fetches the entries of a history, and returns them. Ignores changes of the stores while another screen, such as the form
 * for a new entry, covers the list.
 */
export function useHistory<T>(
  stores: readonly AnyStore[],
  build: (userId: string) => T,
  fetch: (userId: string) => Promise<boolean>,
): { entries: T; request: RequestState } {
  const userId = UserStore.getViewer()?.id ?? '';
  const isFocused = useIsScreenFocused();
  const request = useRequest(async () => userId !== '' && fetch(userId));
  useDelayedFetches([[0, request.refetch]]);
  const entries = useStores(isFocused ? stores : NONE, () => build(userId), [isFocused, userId]);
  return { entries, request };
}

/** Resolves to whether all of the requests succeeded. */
export function fetchSince(start: DateTime, userId: string, kinds: Endpoint[], force?: boolean): Promise<boolean> {
  const [from, to] = [start.dayKey(), now().dayKey()];
  return allSuccessful(
    kinds.map((kind) => TarrowActionCreators.fetchEndpointDateRangeData(userId, from, to, kind, force)),
  );
}
