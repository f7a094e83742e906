import { type DependencyList, useCallback, useMemo, useSyncExternalStore } from 'react';
import { Today } from '@/core/time/Today';
import type { AnyStore } from './Store';

/**
 * Builds a screen's state from the stores, and anew after they changed or a new day began: once for each draw,
 * however many changes came in. Give a list of stores that is made outside the component; `inputs` are the
 * values that `build` reads besides the stores.
 */
export function useStores<T>(stores: readonly AnyStore[], build: () => T, inputs: DependencyList): T {
  const subscribe = useCallback(
    (changed: () => void) => {
      const followed = [Today, ...stores];
      for (const store of followed) store.listen(changed);
      return () => {
        for (const store of followed) store.unlisten(changed);
      };
    },
    [stores],
  );
  const revision = useSyncExternalStore(subscribe, () =>
    stores.reduce((sum, store) => sum + store.getRevision(), Today.getRevision()),
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names what `build` reads; the revision stands for the stores
  return useMemo(build, [revision, ...inputs]);
}
