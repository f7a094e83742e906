import { appState } from '@/platform/appState';
import { responseCache } from '@/platform/responseCache';

/** In milliseconds. Whoever was away for longer may have used another device. */
const LONG_AWAY = 5 * 60_000;

let moments = 0;

/** Tells what came before what. A clock would not do: it may be set back. */
export const nextSequence = (): number => ++moments;

/** Counts the stored writes that may show in any answer. */
let writes = 0;
/** When the latest of them was stored, or somebody came back who may have written elsewhere. */
let latestWrite = 0;
/** Counts, for each address, those that show there and in few other answers. */
const marks = new Map<string, number>();
const onTheirWay = new Set<Promise<unknown>>();
/** Counts the returns after a long time. `left` and `cameBack` are in milliseconds since 1970. */
let returns = 0;
let left: number | undefined;
let cameBack = 0;

appState.listen((state) => {
  if (state !== 'active') {
    left ??= Date.now();
    return;
  }
  if (left !== undefined && Date.now() - left > LONG_AWAY) {
    returns += 1;
    latestWrite = nextSequence();
    cameBack = Date.now();
  }
  left = undefined;
});

/**
 * Tells whether a write has been stored since it was last asked. What another device has deleted counts as one, and so does
 * what it may have done while the app was away.
 */
export const getDataRevision = (): number => writes + returns;
/** Whether a kept answer may know nothing of that. Without a network it is still the best there is. */
export const isCacheStale = ({ loadedAt }: { loadedAt?: unknown }): boolean => Number(loadedAt) < cameBack;
export const hasWriteSince = (moment: number): boolean => latestWrite > moment;
/** Ends when the writes that are on their way now have ended, however they do. */
export const pendingWritesSettled = (): Promise<unknown> => Promise.allSettled(onTheirWay);

/** Follows a write that may show in any answer, from its beginning until its answer has counted. */
export async function trackWrite<T>(writing: Promise<T>): Promise<T> {
  onTheirWay.add(writing);
  try {
    return await writing;
  } finally {
    onTheirWay.delete(writing);
  }
}

/** Remembers when an answer was asked for: call it as the request is sent. */
export function trackRequest(address: string) {
  const [writesBefore, marksBefore] = [writes, marks.get(address)];
  const isOvertaken = () => writes !== writesBefore;
  return {
    /** A write was stored meanwhile. The answer may know nothing of it, and would undo it in the stores. */
    isOvertaken,
    isCacheable: () => !isOvertaken() && marks.get(address) === marksBefore,
  };
}

/**
 * A write has been stored. Kept answers that know nothing of it are forgotten, and those on their way are out
 * of date: all of them, or the ones of the `only` addresses that show it.
 */
export async function invalidate(only?: readonly string[]): Promise<void> {
  if (!only) {
    writes += 1;
    latestWrite = nextSequence();
    return responseCache?.clearAll();
  }
  for (const address of only) {
    marks.set(address, (marks.get(address) ?? 0) + 1);
    responseCache?.remove(address).catch(() => undefined);
  }
}
