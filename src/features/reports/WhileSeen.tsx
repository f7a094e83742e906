import { memo, type ReactNode, useDeferredValue, useState } from 'react';

/**
 * Draws nothing until it is first seen, and keeps what it drew last while it is not. Unlike `WhileShowing` it
 * draws the changes that hide it and bring it back, so that what ticks inside can stop and go on.
 */
export const WhileSeen = memo(
  function WhileSeen({ seen, children }: { seen: boolean; children: ReactNode }) {
    const [wasSeen, setWasSeen] = useState(seen);
    if (seen && !wasSeen) setWasSeen(true);
    // The first draw is long: it goes in small steps, after the tab bar has answered the press.
    return useDeferredValue(wasSeen) ? children : null;
  },
  (before, now) => !before.seen && !now.seen,
);
