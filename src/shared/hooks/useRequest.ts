import { useCallback, useMemo, useRef, useState } from 'react';
import { fetchWithFailureReason } from '@/core/api';
import { useRefetchWhenStale } from './useRefetchWhenStale';

export interface RequestState {
  /** The first request is still pending. */
  isPending: boolean;
  /** Whether the last completed request has failed. */
  isError: boolean;
  /** The back end's message if the request failed because another user hides the data. */
  reason?: string;
  isFetching: boolean;
  refetch: (force?: boolean) => Promise<void>;
}

/**
 * For content that may be empty. Pass the result to `EmptyState`, which then shows whether the request has failed or there
 * is nothing. A failed request is sent again as soon as the network is back.
 */
export function useRequest(fetch: (force: boolean) => Promise<boolean>): RequestState {
  const [answered, setAnswered] = useState<boolean>();
  const [why, setWhy] = useState<string>();
  const [fetching, setFetching] = useState(false);
  const latest = useRef({ fetch, requestId: 0 }).current;
  latest.fetch = fetch;
  const load = useCallback(
    async (force = false) => {
      latest.requestId += 1;
      const { requestId } = latest;
      setFetching(true);
      const { answered, why } = await fetchWithFailureReason(() => latest.fetch(force));
      // If another request was sent in the meantime, only its result counts.
      if (requestId !== latest.requestId) return;
      setAnswered(answered);
      setWhy(why);
      setFetching(false);
    },
    [latest],
  );
  useRefetchWhenStale(() => answered === false && load());
  return useMemo(
    () => ({
      isPending: answered === undefined,
      isError: answered === false,
      reason: why,
      isFetching: fetching,
      refetch: load,
    }),
    [answered, why, fetching, load],
  );
}

/** For `useRequest`, if its content needs several requests: resolves to whether all of them succeeded. */
export const allSuccessful = async (requests: readonly Promise<boolean>[]): Promise<boolean> =>
  (await Promise.all(requests)).every(Boolean);
