import { memo, type ReactNode, useDeferredValue } from 'react';

/**
 * For what takes long to draw. It comes a moment after all around it, and follows changes a moment later, drawn in
 * small steps between which presses are answered. Not for fields: typing must show at once.
 */
export const Deferred = memo(
  function Deferred({ children }: { /** Keeps what it drew last. */ paused?: boolean; children: ReactNode }) {
    return useDeferredValue(children, null);
  },
  (_, now) => now.paused === true,
);
