import { useCallback, useMemo, useRef, useState } from 'react';
import { fetchWithReason } from '@/core/api';
import { useRefetchWhenStale } from './useRefetchWhenStale';

export interface RequestState {
  /** Nothing is known yet: the first request has not ended. */
  isPending: boolean;
  /** The latest request that ended got no answer. */
  isError: boolean;
  /** Why, where it is no fault: somebody does not share this. */
  reason?: string;
  /** A request is on its way. */
  isFetching: boolean;
  refetch: (force?: boolean) => Promise<void>;
}

/**
 * For what may turn out to be empty: give it to the `EmptyState`, which then tells a failure from an empty answer. What has
 * failed is asked for again as soon as the network is back.
 */
export function useRequest(fetch: (force: boolean) => Promise<boolean>): RequestState {
  const [answered, setAnswered] = useState<boolean>();
  const [why, setWhy] = useState<string>();
  const [asking, setAsking] = useState(false);
  const latest = useRef({ fetch, turn: 0 }).current;
  latest.fetch = fetch;
  const ask = useCallback(
    async (force = false) => {
      latest.turn += 1;
      const { turn } = latest;
      setAsking(true);
      const { answered, why } = await fetchWithReason(() => latest.fetch(force));
      // Something else may have been asked for meanwhile.
      if (turn !== latest.turn) return;
      setAnswered(answered);
      setWhy(why);
      setAsking(false);
    },
    [latest],
  );
  useRefetchWhenStale(() => answered === false && ask());
  return useMemo(
    () => ({
      isPending: answered === undefined,
      isError: answered === false,
      reason: why,
      isFetching: asking,
      refetch: ask,
    }),
    [answered, why, asking, ask],
  );
}

/** For areas that need several answers. */
export const allSuccessful = async (requests: readonly Promise<boolean>[]): Promise<boolean> =>
  (await Promise.all(requests)).every(Boolean);
