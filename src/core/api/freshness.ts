import { appState } from '@/platform/appState';
import { responseCache } from '@/platform/responseCache';

/** In milliseconds. After a longer absence, the user may have changed data on another device. */
const LONG_ABSENCE = 5 * 60_000;

let latestSequence = 0;

/** Numbers events in their order. Timestamps won't do, because the device's clock may be set back. */
export const nextSequence = (): number => ++latestSequence;

/** Counts the stored writes that may affect any response. */
let storedWrites = 0;
/** The sequence number of the latest such write, or of the latest return after a long absence. */
let latestChange = 0;
/** Counts the stored writes that affect only a few responses, by the URLs of these. */
const writesByUrl = new Map<string, number>();
const pendingWrites = new Set<Promise<unknown>>();
/** Counts the returns after a long absence. `leftAt` and `resumedAt` are in milliseconds since 1970. */
let longAbsences = 0;
let leftAt: number | undefined;
let resumedAt = 0;

appState.listen((state) => {
  if (state !== 'active') {
    leftAt ??= Date.now();
    return;
  }
  if (leftAt !== undefined && Date.now() - leftAt > LONG_ABSENCE) {
    longAbsences += 1;
    latestChange = nextSequence();
    resumedAt = Date.now();
  }
  leftAt = undefined;
});

/**
 * Changes whenever data that were fetched before may be stale: after a stored write, when a change on another device is
 * noticed, and when the app resumes after a long absence.
 */
export const getDataRevision = (): number => storedWrites + longAbsences;
/**
 * Whether a cached response is older than the latest return after a long absence. It is still used if the network fails.
 */
export const isCacheStale = ({ loadedAt }: { loadedAt?: unknown }): boolean => Number(loadedAt) < resumedAt;
export const hasWriteSince = (sequence: number): boolean => latestChange > sequence;
/**
 * Resolves once the writes that `trackWrite` counts as pending now have succeeded or failed. A sign-out fails them at once,
 * although their requests go on: `writeResponsesSettled` of `@/platform/http` waits for these.
 */
export const pendingWritesSettled = (): Promise<unknown> => Promise.allSettled(pendingWrites);

/** Counts a write that may affect any response as pending, until its promise has settled. */
export async function trackWrite<T>(write: Promise<T>): Promise<T> {
  pendingWrites.add(write);
  try {
    return await write;
  } finally {
    pendingWrites.delete(write);
  }
}

/** Call this when a request is sent. The result tells later whether a write was stored in the meantime. */
export function trackRequest(address: string) {
  const [storedBefore, storedForUrlBefore] = [storedWrites, writesByUrl.get(address)];
  const isStale = () => storedWrites !== storedBefore;
  return {
    /** A write was stored in the meantime. The response may lack it, and would undo it in the stores. */
    isStale,
    isCacheable: () => !isStale() && writesByUrl.get(address) === storedForUrlBefore,
  };
}

/**
 * Call this when a write was stored. It clears the cache and marks pending GETs as stale. With `affectedUrls`, it only
 * removes the cached responses of these URLs, and keeps pending ones from being cached.
 */
export async function invalidate(affectedUrls?: readonly string[]): Promise<void> {
  if (!affectedUrls) {
    storedWrites += 1;
    latestChange = nextSequence();
    return responseCache?.clearAll();
  }
  for (const address of affectedUrls) {
    writesByUrl.set(address, (writesByUrl.get(address) ?? 0) + 1);
    responseCache?.remove(address).catch(() => undefined);
  }
}
