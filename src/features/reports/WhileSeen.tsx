import { memo, type ReactNode, useDeferredValue, useState } from 'react';

/**
 * Renders nothing until it is first visible, and does not re-render while it is hidden. Unlike `FreezeWhenHidden`, it does
 * re-render at the moment when it is hidden or shown. So timers in its content, such as the one that counts up the user's
 * age, can stop and continue.
 */
export const WhileSeen = memo(
  function WhileSeen({ seen, children }: { seen: boolean; children: ReactNode }) {
    const [wasSeen, setWasSeen] = useState(seen);
    if (seen && !wasSeen) setWasSeen(true);
    // The first render takes long, so it is deferred until the tab bar has responded to the press.
    return useDeferredValue(wasSeen) ? children : null;
  },
  (before, now) => !before.seen && !now.seen,
);
