import { useCallback, useMemo, useRef, useState } from 'react';
import { askWithReason } from '@/core/api';
import { useCatchUp } from './useCatchUp';

export interface Asking {
  /** Nothing is known yet: the first request has not ended. */
  waiting: boolean;
  /** The latest request that ended got no answer. */
  failed: boolean;
  /** Why, where it is no fault: somebody does not share this. */
  why?: string;
  /** A request is on its way. */
  asking: boolean;
  ask: (force?: boolean) => Promise<void>;
}

/**
 * For what may turn out to be empty: give it to the `EmptyState`, which then tells a failure from an empty answer. What has
 * failed is asked for again as soon as the network is back.
 */
export function useAnswer(fetch: (force: boolean) => Promise<boolean>): Asking {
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
      const { answered, why } = await askWithReason(() => latest.fetch(force));
      // Something else may have been asked for meanwhile.
      if (turn !== latest.turn) return;
      setAnswered(answered);
      setWhy(why);
      setAsking(false);
    },
    [latest],
  );
  useCatchUp(() => answered === false && ask());
  return useMemo(
    () => ({ waiting: answered === undefined, failed: answered === false, why, asking, ask }),
    [answered, why, asking, ask],
  );
}

/** For areas that need several answers. */
export const allAnswered = async (requests: readonly Promise<boolean>[]): Promise<boolean> =>
  (await Promise.all(requests)).every(Boolean);
