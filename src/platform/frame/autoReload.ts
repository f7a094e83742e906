import { reloadAppAsync } from 'expo';
import { useEffect, useState } from 'react';
import { appState } from '../appState';
import { deviceStore } from '../deviceStore';
import { readTimeZone } from '../timeZone';
import { windowSize } from '../window';
import { hasBeenIdle, noteActivity } from './preventReload';
import type { FrameProps } from './types';

/**
 * In ms. A shorter change of the width doesn't count: a device may be rotated back at once, and a window may still be
 * resizing.
 */
const SETTLE_TIME = 2000;
/**
 * In ms. The time zone usually changes before the user opens the app, so the app reloads before they begin anything. A link
 * that has opened the app is handled first.
 */
const ZONE_SETTLE_TIME = 500;
const MINUTE = 60_000;
const RETRY_DELAY = 5000;
/** Stores the width and time zone that the app reloads for, so that the next launch can tell. */
const RELOAD_REASON = 'startsAnewFor';

const atLaunch = { width: windowSize().width, zone: readTimeZone() };

async function takeReloadReason(): Promise<string | null> {
  const reloadReason = await deviceStore.get(RELOAD_REASON);
  if (reloadReason) await deviceStore.remove(RELOAD_REASON);
  return reloadReason;
}

const reloadReason = takeReloadReason().catch(() => null);

/** Whether the app has just reloaded by itself, and was not launched by the user. */
export const wasReloaded = async (): Promise<boolean> => (await reloadReason) !== null;

/** Resolves to whether to try again: there may be no network, and the user may press something before the app reloads. */
async function reload(reason: string, canReload: () => boolean, canOpen: FrameProps['canOpen']): Promise<boolean> {
  // Without this check, the app would reload forever on a device that reports another width at every launch than later.
  if ((await reloadReason) === reason) return false;
  if (!(await canOpen())) {
    await new Promise((resolve) => setTimeout(resolve, RETRY_DELAY));
    return true;
  }
  // If the browser stores nothing, reloading would sign the user out.
  if (!deviceStore.keepsAll()) return false;
  await deviceStore.set(RELOAD_REASON, reason);
  const isInterrupted = !canReload();
  try {
    if (!isInterrupted) await reloadAppAsync();
  } catch {
    await deviceStore.remove(RELOAD_REASON);
  }
  if (isInterrupted) await deviceStore.remove(RELOAD_REASON);
  return isInterrupted;
}

/** Returns the device's time zone, and re-renders when it changes, even while the app stays open. */
function useTimeZone(): string {
  const [zone, setZone] = useState(atLaunch.zone);
  useEffect(() => {
    const update = () => setZone(readTimeZone());
    const timer = setInterval(update, MINUTE);
    const stop = appState.listen((state) => {
      noteActivity();
      if (state === 'active') update();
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
  /** Whether the width has only changed because the user has zoomed the page. */
  isZoomed?: () => boolean;
  /** Whether the app shows its first screen, and the user isn't typing there. */
  isAtRest: () => boolean;
  canOpen: FrameProps['canOpen'];
}

/**
 * Reloads the app after the window's width or the device's time zone has changed for good, as soon as nothing is lost by
 * it. Style sheets are created once, for the width at launch, and responses are parsed in the time zone at launch.
 */
export function useAutoReload({ width, isZoomed, isAtRest, canOpen }: Options): void {
  const zone = useTimeZone();
  useEffect(() => {
    if (width === atLaunch.width && zone === atLaunch.zone) return;
    const isNewZone = zone !== atLaunch.zone;
    let isCancelled = false;
    const canReload = () =>
      !isCancelled &&
      appState.isActive() &&
      hasBeenIdle(isNewZone ? ZONE_SETTLE_TIME : SETTLE_TIME) &&
      isAtRest() &&
      (isNewZone || !isZoomed?.());
    noteActivity();
    let isReloading = false;
    const timer = setInterval(async () => {
      if (isReloading || !canReload()) return;
      isReloading = true;
      isReloading = !(await reload(`${width} ${zone}`, canReload, canOpen).catch(() => false));
    }, 250);
    return () => {
      isCancelled = true;
      clearInterval(timer);
    };
  }, [width, zone, isZoomed, isAtRest, canOpen]);
}
