import { memo, type ReactNode, useDeferredValue } from 'react';

/**
 * Renders slow content with low priority: it appears a moment after its surroundings, and so does each change. React can
 * handle presses in between. Not for text fields, which must show typing at once.
 */
export const Deferred = memo(
  function Deferred({
    children,
  }: {
    /** Skips re-renders while it is set. */
    paused?: boolean;
    children: ReactNode;
  }) {
    return useDeferredValue(children, null);
  },
  (_, now) => now.paused === true,
);
