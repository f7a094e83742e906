import { now } from '@/core/time';
import { isIos } from '@/platform/os';
import { responseCache } from '@/platform/responseCache';
import { convert } from './convert';
import { parseResponse } from './parseResponse';
import type { ApiResponse, ResponseMeta } from './response';

/** A kept answer that expires within this many milliseconds is as good as expired. */
const EXPIRY_MARGIN = 60;
const LEAST_SECONDS = 10;
const LEAST_LENGTH = 100;

export async function readCachedResponse<T>(address: string): Promise<ApiResponse<T> | undefined> {
  try {
    const text = await responseCache?.get(address);
    if (!text?.startsWith('{')) return undefined;
    const answer = await parseResponse<ApiResponse<T>>(text, true);
    return Number(answer.expires) > Date.now() + EXPIRY_MARGIN ? answer : undefined;
  } catch {
    return undefined;
  }
}

/** Keeps the text of an answer that is worth it, with fields that say how long. Gives them for the answer itself. */
export function cacheResponse(address: string, sent: string, ttl: number, duration: number): ResponseMeta | undefined {
  if (!isIos || ttl <= LEAST_SECONDS || !/^\s*{\s*"/.test(sent)) return undefined;
  const loaded = now();
  const expires = loaded.add(ttl, 'second').toISOString();
  const fields = { ttl, loaded_at: loaded.format(), expires, request_duration: duration };
  // Writing a long answer anew would take as long as reading it.
  const entry = `${sent.trim().slice(0, -1)},${JSON.stringify({ cached: true, ...fields }).slice(1)}`;
  if (entry.length > LEAST_LENGTH)
    responseCache?.set(address, entry, `${expires.slice(0, 19)}Z`).catch(() => undefined);
  return convert(fields) as ResponseMeta;
}
