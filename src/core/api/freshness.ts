import { appState } from '@/platform/appState';
import { responseCache } from '@/platform/responseCache';

/** In milliseconds. After a longer absence, the user may have changed data on another device. */
const LONG_ABSENCE = 5 * 60_000;

let latestSequence = 0;

/** Numbers events in their order. Timestamps won't do, because the device's clock may be set back. */
export const nextSequence = (): number => ++latestSequence;

/**
 * Counts how often all earlier responses have become stale: after a stored write, or when a change on another device was
 * noticed.
 */
let storedWrites = 0;
/** The sequence number of the moment when `storedWrites` or `longAbsences` last increased. */
let latestChange = 0;
/**
 * Some writes affect only a few responses. This counts them by the URL of each affected response, once the back end has
 * stored them.
 */
const writesByUrl = new Map<string, number>();
const pendingWrites = new Set<Promise<unknown>>();
/** Counts how often the app has resumed after a long absence. `leftAt` and `resumedAt` are in milliseconds since 1970. */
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
 * Whether a response was cached before the app last resumed after a long absence. Such a response is only used if a new
 * request fails.
 */
export const isCacheStale = ({ loadedAt }: { loadedAt?: unknown }): boolean => Number(loadedAt) < resumedAt;
export const hasWriteSince = (sequence: number): boolean => latestChange > sequence;
/**
 * Resolves once all writes that are in `pendingWrites` at the time of the call have succeeded or failed. A write counts as
 * failed as soon as the user signs out, although its request continues. To wait for the requests, use
 * `writeRequestsSettled` of `@/platform/http`.
 */
export const pendingWritesSettled = (): Promise<unknown> => Promise.allSettled(pendingWrites);

/**
 * Makes `pendingWritesSettled` wait for a write. This is not needed for writes with `affectedUrls`, because screens don't
 * refetch after them.
 */
export async function trackWrite<T>(write: Promise<T>): Promise<T> {
  pendingWrites.add(write);
  try {
    return await write;
  } finally {
    pendingWrites.delete(write);
  }
}

/** Call this when a request is sent. The returned functions tell whether a write was stored since. */
export function trackRequest(address: string) {
  const [storedBefore, storedForUrlBefore] = [storedWrites, writesByUrl.get(address)];
  const isStale = () => storedWrites !== storedBefore;
  return {
    /**
     * Whether a write was stored since the request was sent. The response may lack that write, and would undo it in the
     * stores.
     */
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
