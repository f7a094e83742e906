import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';

/** Contains one object for each thing that a reload of the app would interrupt. */
const unfinished = new Set<object>();
/**
 * Contains one object for each thing that would be lost if its screen closed. `screen` is the key of the screen's route.
 * Requests are not included, because they continue after their screen has closed.
 */
const onScreens = new Set<{ screen?: string }>();
let lastActivityAt = 0;

/**
 * Delays automatic reloads a little. Call this after a touch or when the app resumes, because the user may be about to
 * begin something.
 */
export function postponeReload(): void {
  lastActivityAt = performance.now();
}

/** Blocks automatic reloads of the app. Returns a function that allows them again. */
export function preventReload(): () => void {
  const reason = {};
  unfinished.add(reason);
  return () => {
    if (unfinished.delete(reason)) postponeReload();
  };
}

export async function preventReloadWhile<T>(work: () => Promise<T>): Promise<T> {
  const finish = preventReload();
  try {
    return await work();
  } finally {
    finish();
  }
}

/**
 * Blocks automatic reloads while `needed` is true. Use it for what would be lost if the screen closed: typed text, an open
 * panel, or a photo that is not stored yet.
 */
export function usePreventReload(needed: boolean): void {
  const screen = useContext(NavigationRouteContext)?.key;
  useEffect(() => {
    if (!needed) return;
    const finish = preventReload();
    const entry = { screen };
    onScreens.add(entry);
    return () => {
      onScreens.delete(entry);
      finish();
    };
  }, [needed, screen]);
}

/** Whether something would be lost if screens closed. `keys` limits this to the screens with these route keys. */
export const doScreensPreventReload = (keys?: readonly string[]): boolean =>
  [...onScreens].some(({ screen = '' }) => !keys || keys.includes(screen));

/** Whether nothing blocks a reload, and `postponeReload` was not called for this many milliseconds. */
export const hasBeenIdle = (ms: number): boolean => unfinished.size === 0 && performance.now() - lastActivityAt >= ms;
