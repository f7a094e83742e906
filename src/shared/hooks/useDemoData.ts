import { startTransition, useEffect, useState } from 'react';

export type DemoDataModule = typeof import('@/core/demo/sets');

let loaded: DemoDataModule | undefined;

/** Returns the demo's canned data, or undefined until they have loaded. They are loaded only if `wanted` is set. */
export function useDemoData(wanted: boolean): DemoDataModule | undefined {
  const [sets, setSets] = useState(loaded);
  const [failure, setFailure] = useState<Error>();
  useEffect(() => {
    if (!wanted || sets) return;
    import('@/core/demo/sets').then((module) => {
      loaded = module;
      // A whole tab renders with these data. A transition keeps the app responsive meanwhile.
      startTransition(() => setSets(module));
    }, setFailure);
  }, [wanted, sets]);
  // Thrown while rendering, so that the error boundary catches it and offers to try again.
  if (failure) throw failure;
  return wanted ? sets : undefined;
}
