import { type DependencyList, useCallback, useMemo, useSyncExternalStore } from 'react';
import { Today } from '@/core/time/Today';
import type { AnyStore } from './Store';

/**
 * Builds a screen's state from the stores. Builds it again after the stores have changed or a new day has begun. Several
 * changes before the next render count as one. The list of stores must be created outside the component. `inputs` are the
 * other values that `build` reads.
 */
export function useStores<T>(stores: readonly AnyStore[], build: () => T, inputs: DependencyList): T {
  const subscribe = useCallback(
    (changed: () => void) => {
      const observed = [Today, ...stores];
      for (const store of observed) store.listen(changed);
      return () => {
        for (const store of observed) store.unlisten(changed);
      };
    },
    [stores],
  );
  const revision = useSyncExternalStore(subscribe, () =>
    stores.reduce((sum, store) => sum + store.getRevision(), Today.getRevision()),
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: `inputs` are what `build` reads, and `revision` changes with the stores
  return useMemo(build, [revision, ...inputs]);
}
