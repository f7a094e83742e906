import { reloadAppAsync } from 'expo';
import { useEffect, useState } from 'react';
import { appState } from '../appState';
import { deviceStore } from '../deviceStore';
import { readTimeZone } from '../timeZone';
import { windowSize } from '../window';
import { hasBeenIdle, noteActivity } from './preventReload';
import type { FrameProps } from './types';

/** In ms. A phone that is turned back at once, or a window on its way to another size, has no new width yet. */
const LASTING = 2000;
/** A new zone is there before the person is, and is dealt with before they begin anything. Their links open first. */
const ARRIVAL = 500;
const MINUTE = 60_000;
const ASK_AGAIN = 5000;
/** Tells the next start for which width and time zone it comes. */
const MARK = 'startsAnewFor';

const atStart = { width: windowSize().width, zone: readTimeZone() };

async function takeMark(): Promise<string | null> {
  const mark = await deviceStore.get(MARK);
  if (mark) await deviceStore.remove(MARK);
  return mark;
}

const mark = takeMark().catch(() => null);

/** Whether nobody launched the app just now: it started anew by itself. */
export const wasReloaded = async (): Promise<boolean> => (await mark) !== null;

/** Gives whether it has to be tried again: there may be no network, and a press may come before the app is ready. */
async function startAnew(reason: string, mayStart: () => boolean, canOpen: FrameProps['canOpen']): Promise<boolean> {
  // A phone that tells every start another width than it gives the app would start it for ever.
  if ((await mark) === reason) return false;
  if (!(await canOpen())) {
    await new Promise((resolve) => setTimeout(resolve, ASK_AGAIN));
    return true;
  }
  // In a browser that keeps nothing, the new page would not know the person.
  if (!deviceStore.keepsAll()) return false;
  await deviceStore.set(MARK, reason);
  const disturbed = !mayStart();
  try {
    if (!disturbed) await reloadAppAsync();
  } catch {
    await deviceStore.remove(MARK);
  }
  if (disturbed) await deviceStore.remove(MARK);
  return disturbed;
}

/** The device's zone, also when it changes before the person's eyes. */
function useTimeZone(): string {
  const [zone, setZone] = useState(atStart.zone);
  useEffect(() => {
    const look = () => setZone(readTimeZone());
    const timer = setInterval(look, MINUTE);
    const stop = appState.listen((state) => {
      noteActivity();
      if (state === 'active') look();
    });
    return () => {
      clearInterval(timer);
      stop();
    };
  }, []);
  return zone;
}

interface Options {
  width: number;
  /** Whether the width is only another one because the person has zoomed. */
  isZoomed?: () => boolean;
  /** Whether the person is where the app opens, and writes nothing there. */
  isAtRest: () => boolean;
  canOpen: FrameProps['canOpen'];
}

/**
 * Style sheets are made once, for the width at the start, and answers are read on the clock of the start. When the
 * device gets another width or time zone and keeps it, the app starts anew, as soon as nothing is lost by it.
 */
export function useAutoReload({ width, isZoomed, isAtRest, canOpen }: Options): void {
  const zone = useTimeZone();
  useEffect(() => {
    if (width === atStart.width && zone === atStart.zone) return;
    const hasFlown = zone !== atStart.zone;
    let over = false;
    const mayStart = () =>
      !over &&
      appState.isActive() &&
      hasBeenIdle(hasFlown ? ARRIVAL : LASTING) &&
      isAtRest() &&
      (hasFlown || !isZoomed?.());
    noteActivity();
    let starting = false;
    const timer = setInterval(async () => {
      if (starting || !mayStart()) return;
      starting = true;
      starting = !(await startAnew(`${width} ${zone}`, mayStart, canOpen).catch(() => false));
    }, 250);
    return () => {
      over = true;
      clearInterval(timer);
    };
  }, [width, zone, isZoomed, isAtRest, canOpen]);
}
