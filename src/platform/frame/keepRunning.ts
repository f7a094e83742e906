import { useEffect } from 'react';

/** What a new start of the app would cut off. */
const unfinished = new Set<object>();
let lastStir = 0;

/** Something has just happened that may lead to more: a touch, a return to the app. */
export function stir(): void {
  lastStir = performance.now();
}

/** The app doesn't start anew by itself until the function that this gives is called. */
export function keepRunning(): () => void {
  const reason = {};
  unfinished.add(reason);
  return () => {
    if (unfinished.delete(reason)) stir();
  };
}

export async function keepRunningWhile<T>(work: () => Promise<T>): Promise<T> {
  const finish = keepRunning();
  try {
    return await work();
  } finally {
    finish();
  }
}

export function useKeepRunning(needed: boolean): void {
  useEffect(() => (needed ? keepRunning() : undefined), [needed]);
}

/** Whether nothing has been under way for so many milliseconds. */
export const hasBeenIdle = (ms: number): boolean => unfinished.size === 0 && performance.now() - lastStir >= ms;
