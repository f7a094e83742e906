import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';

/** What a new start of the app would cut off. */
const unfinished = new Set<object>();
/**
 * What of it stands on a screen, and would go with it: each tells the key of that screen. A request goes on without the
 * screen that has sent it.
 */
const onScreens = new Set<{ screen?: string }>();
let lastStir = 0;

/** Something has just happened that may lead to more: a touch, a return to the app. */
export function noteActivity(): void {
  lastStir = performance.now();
}

/** The app doesn't start anew by itself until the function that this gives is called. */
export function preventReload(): () => void {
  const reason = {};
  unfinished.add(reason);
  return () => {
    if (unfinished.delete(reason)) noteActivity();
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

/** For what would be lost with its screen: a typed text, an open panel, a photo that is not stored yet. */
export function usePreventReload(needed: boolean): void {
  const screen = useContext(NavigationRouteContext)?.key;
  useEffect(() => {
    if (!needed) return;
    const finish = preventReload();
    const held = { screen };
    onScreens.add(held);
    return () => {
      onScreens.delete(held);
      finish();
    };
  }, [needed, screen]);
}

/** Whether a screen holds what would be lost if it closed: any, or one of those with these keys. */
export const doScreensPreventReload = (keys?: readonly string[]): boolean =>
  [...onScreens].some(({ screen = '' }) => !keys || keys.includes(screen));

/** Whether nothing has been under way for so many milliseconds. */
export const hasBeenIdle = (ms: number): boolean => unfinished.size === 0 && performance.now() - lastStir >= ms;
