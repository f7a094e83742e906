import { startTransition, useEffect, useState } from 'react';

export type DemoSets = typeof import('@/core/demo/sets');

let loaded: DemoSets | undefined;

/** The demo's canned data, which are loaded only when they are `wanted`. Undefined until they are there. */
export function useDemoSets(wanted: boolean): DemoSets | undefined {
  const [sets, setSets] = useState(loaded);
  const [failure, setFailure] = useState<Error>();
  useEffect(() => {
    if (!wanted || sets) return;
    import('@/core/demo/sets').then((module) => {
      loaded = module;
      // A whole tab comes with them, which is drawn in small steps.
      startTransition(() => setSets(module));
    }, setFailure);
  }, [wanted, sets]);
  // The error boundary offers another try, as it does for a screen whose code did not come.
  if (failure) throw failure;
  return wanted ? sets : undefined;
}
