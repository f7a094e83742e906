import { NavigationRouteContext } from '@react-navigation/native';
import { useContext, useEffect } from 'react';

/** One entry for each thing that a reload of the app would interrupt. */
const unfinished = new Set<object>();
/**
 * What would be lost if a screen closed, with the key of that screen's route. Requests aren't in here: they continue
 * without the screen that has sent them.
 */
const onScreens = new Set<{ screen?: string }>();
let lastActivityAt = 0;

/**
 * Delays automatic reloads a little. To be called after anything that may lead to more, such as a touch or a return to the
 * app.
 */
export function noteActivity(): void {
  lastActivityAt = performance.now();
}

/** Blocks automatic reloads of the app. Returns a function that allows them again. */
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

/**
 * Blocks automatic reloads for what would be lost with its screen: typed text, an open panel, a photo that is not stored
 * yet.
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

/** Whether closing screens would lose something: any screen, or one of those with the given route keys. */
export const doScreensPreventReload = (keys?: readonly string[]): boolean =>
  [...onScreens].some(({ screen = '' }) => !keys || keys.includes(screen));

/** Whether nothing is pending, and nothing has happened for so many milliseconds. */
export const hasBeenIdle = (ms: number): boolean => unfinished.size === 0 && performance.now() - lastActivityAt >= ms;
