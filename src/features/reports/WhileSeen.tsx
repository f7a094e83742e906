import { memo, type ReactNode, useState } from 'react';

/**
 * Draws nothing until it is first seen, and keeps what it drew last while it is not. Unlike `WhileShowing` it
 * draws the changes that hide it and bring it back, so that what ticks inside can stop and go on.
 */
export const WhileSeen = memo(
  function WhileSeen({ seen, children }: { seen: boolean; children: ReactNode }) {
    const [wasSeen, setWasSeen] = useState(seen);
    if (seen && !wasSeen) setWasSeen(true);
    return wasSeen ? children : null;
  },
  (before, now) => !before.seen && !now.seen,
);
