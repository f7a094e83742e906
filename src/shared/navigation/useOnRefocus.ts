import { useEffect, useEffectEvent, useRef } from 'react';

/** Runs each time a screen or tab is in front again after another lay over it; not when it first opens. */
export function useOnRefocus(inFront: boolean, onReturn: () => void): void {
  const wasCovered = useRef(false);
  const handleReturn = useEffectEvent(onReturn);
  useEffect(() => {
    if (inFront && wasCovered.current) handleReturn();
    wasCovered.current = !inFront;
  }, [inFront]);
}
