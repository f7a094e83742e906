import { reloadAppAsync } from 'expo';
import { useEffect } from 'react';
import { appState } from '../appState';
import { deviceStore } from '../deviceStore';
import { windowSize } from '../window';

/** In ms. A phone that is turned back at once, or a window on its way to another size, has no new width yet. */
const LASTING = 2000;
/** Tells the next start for which width it comes. */
const MARK = 'startsAnewFor';

const atStart = windowSize().width;

async function takeMark(): Promise<string | null> {
  const mark = await deviceStore.get(MARK);
  if (mark) await deviceStore.remove(MARK);
  return mark;
}

const mark = takeMark().catch(() => null);

/** Whether nobody launched the app just now: it started anew by itself. */
export const hasStartedAnew = async (): Promise<boolean> => (await mark) !== null;

async function startAnew(width: number): Promise<void> {
  // A phone that tells every start another width than it gives the app would start it for ever.
  if ((await mark) === String(width)) return;
  await deviceStore.set(MARK, String(width));
  await reloadAppAsync();
}

/**
 * Style sheets are made once, for the width at the start. When the app gets another one and keeps it, it starts anew;
 * what was typed would be lost, so that has to wait while `isHeld` says so.
 */
export function useNewWidth(width: number, isHeld: () => boolean): void {
  useEffect(() => {
    if (width === atStart) return;
    const timer = setInterval(() => {
      if (!appState.isActive() || isHeld()) return;
      clearInterval(timer);
      startAnew(width).catch(() => undefined);
    }, LASTING);
    return () => clearInterval(timer);
  }, [width, isHeld]);
}
