import { now } from '@/core/time';
import { isIos } from '@/platform/os';
import { responseCache } from '@/platform/responseCache';
import { convertResponse } from './convert';
import { parseResponse } from './parseResponse';
import type { ApiResponse, ResponseMeta } from './response';

/** In milliseconds. A cached response that expires within this time counts as expired. */
const EXPIRY_MARGIN = 60;
const MIN_SECONDS = 10;
const MIN_LENGTH = 100;

export async function readCachedResponse<T>(address: string): Promise<ApiResponse<T> | undefined> {
  try {
    const text = await responseCache?.get(address);
    if (!text?.startsWith('{')) return undefined;
    const response = await parseResponse<ApiResponse<T>>(text, true);
    return Number(response.expires) > Date.now() + EXPIRY_MARGIN ? response : undefined;
  } catch {
    return undefined;
  }
}

/**
 * Caches the text of a response, unless it is too short or expires too soon. Returns the fields that describe its lifetime,
 * to be added to the response itself.
 */
export function cacheResponse(
  address: string,
  text: string,
  ttl: number,
  requestDuration: number,
): ResponseMeta | undefined {
  if (!isIos || ttl <= MIN_SECONDS || !/^\s*{\s*"/.test(text)) return undefined;
  const loadedAt = now();
  const expires = loadedAt.add(ttl, 'second').toISOString();
  const fields = { ttl, loaded_at: loadedAt.format(), expires, request_duration: requestDuration };
  // The fields are appended to the text, because serializing a long response again would take as long as parsing it.
  const entry = `${text.trim().slice(0, -1)},${JSON.stringify({ cached: true, ...fields }).slice(1)}`;
  if (entry.length > MIN_LENGTH) responseCache?.set(address, entry, `${expires.slice(0, 19)}Z`).catch(() => undefined);
  return convertResponse(fields) as ResponseMeta;
}
