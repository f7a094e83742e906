import { reloadAppAsync } from 'expo';
import { useEffect, useState } from 'react';
import { appState } from '../appState';
import { deviceStore } from '../deviceStore';
import { readTimeZone } from '../timeZone';
import { windowSize } from '../window';
import { hasBeenIdle, postponeReload } from './preventReload';
import type { AppFrameProps } from './types';

/**
 * In ms. The app reloads only if the width has changed for longer than this. The user may rotate the device back at once,
 * or may still be resizing the window.
 */
const SETTLE_TIME = 2000;
/**
 * In ms. After a change of the time zone, the app reloads sooner: usually the user has just opened the app, and has not
 * begun anything yet. If a link has opened the app, this delay leaves time to handle the link.
 */
const ZONE_SETTLE_TIME = 500;
const MINUTE = 60_000;
const RETRY_DELAY = 5000;
/**
 * The storage key for the reason of a reload, which is the new width and time zone. If a launch finds a stored reason, it
 * is an automatic reload.
 */
const RELOAD_REASON = 'startsAnewFor';

const atLaunch = { width: windowSize().width, zone: readTimeZone() };

async function takeReloadReason(): Promise<string | null> {
  const reloadReason = await deviceStore.get(RELOAD_REASON);
  if (reloadReason) await deviceStore.remove(RELOAD_REASON);
  return reloadReason;
}

const reloadReason = takeReloadReason().catch(() => null);

/** Whether this launch is an automatic reload, and not a launch by the user. */
export const wasReloaded = async (): Promise<boolean> => (await reloadReason) !== null;

const preparations: (() => Promise<void>)[] = [];

/** Registers a function that runs before each automatic reload, to store what is only in memory. */
export function beforeAutoReload(prepare: () => Promise<void>): void {
  preparations.push(prepare);
}

/**
 * Reloads the app if that is possible now. Resolves to whether to try again later: there may be no network, or the user may
 * have pressed something in the meantime.
 */
async function reload(reason: string, canReload: () => boolean, canOpen: AppFrameProps['canOpen']): Promise<boolean> {
  // Does not reload twice for the same reason. At every launch, some devices report a wrong width first, and the right one
  // later. Without this check, the app would reload forever.
  if ((await reloadReason) === reason) return false;
  if (!(await canOpen())) {
    await new Promise((resolve) => setTimeout(resolve, RETRY_DELAY));
    return true;
  }
  // If the browser refuses to store values, a reload would sign the user out.
  if (!deviceStore.keepsAll()) return false;
  for (const prepare of preparations) await prepare();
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
      postponeReload();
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
  /** Whether the width has changed only because the user has zoomed the page. This is no reason for a reload. */
  isZoomed?: () => boolean;
  /** Whether the app shows its first screen, and the user isn't typing there. */
  isAtRest: () => boolean;
  canOpen: AppFrameProps['canOpen'];
}

/**
 * Reloads the app when the window's width or the device's time zone has changed, as soon as the user would lose nothing by
 * it. Style sheets are created only once, for the width at launch, and responses are parsed in the time zone at launch.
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
    postponeReload();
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
