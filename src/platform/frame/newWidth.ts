import { reloadAppAsync } from 'expo';
import { useEffect } from 'react';
import { appState } from '../appState';
import { deviceStore } from '../deviceStore';
import { windowSize } from '../window';

/** In ms. A phone that is turned back at once, or a window on its way to another size, has no new width yet. */
const LASTING = 2000;
/** The width for which the app last started anew. */
const MARK = 'startedAnewFor';

const atStart = windowSize().width;

async function startAnew(width: number): Promise<void> {
  // A phone that tells every start another width than it gives the app would start it for ever.
  if ((await deviceStore.get(MARK)) === String(width)) return;
  await deviceStore.set(MARK, String(width));
  await reloadAppAsync();
}

/**
 * Style sheets are made once, for the width at the start. When the app gets another one and keeps it, it starts anew;
 * what was typed would be lost, so that has to wait while `isHeld` says so.
 */
export function useNewWidth(width: number, isHeld: () => boolean): void {
  useEffect(() => {
    const timer = setInterval(() => {
      const isNew = width !== atStart;
      if (isNew && (!appState.isActive() || isHeld())) return;
      clearInterval(timer);
      (isNew ? startAnew(width) : deviceStore.remove(MARK)).catch(() => undefined);
    }, LASTING);
    return () => clearInterval(timer);
  }, [width, isHeld]);
}
