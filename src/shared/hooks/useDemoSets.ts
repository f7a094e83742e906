import { startTransition, useEffect, useState } from 'react';

export type DemoSets = typeof import('@/core/demo/sets');

let loaded: DemoSets | undefined;

/** Returns the demo's canned data, or undefined until they have loaded. They are loaded only if `wanted` is set. */
export function useDemoSets(wanted: boolean): DemoSets | undefined {
  const [sets, setSets] = useState(loaded);
  const [failure, setFailure] = useState<Error>();
  useEffect(() => {
    if (!wanted || sets) return;
    import('@/core/demo/sets').then((module) => {
      loaded = module;
      // The data make a whole tab render. A transition keeps the app responsive meanwhile.
      startTransition(() => setSets(module));
    }, setFailure);
  }, [wanted, sets]);
  // The error boundary offers to try again, as it does if the code of a screen can't be loaded.
  if (failure) throw failure;
  return wanted ? sets : undefined;
}
