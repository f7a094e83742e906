import { now } from '@/core/time';
import { isIos } from '@/platform/os';
import { responseCache } from '@/platform/responseCache';
import type { Answer } from './answer';
import { convert } from './convert';

/** A kept answer that expires within this many milliseconds is as good as expired. */
const EXPIRY_MARGIN = 60;
const LEAST_SECONDS = 10;
const LEAST_LENGTH = 100;

type Json = Record<string, unknown>;

export async function readKept<T>(address: string): Promise<Answer<T> | undefined> {
  try {
    const text = await responseCache?.get(address);
    if (!text?.startsWith('{')) return undefined;
    const entry = JSON.parse(text) as Json;
    return Date.parse(String(entry.expires)) > Date.now() + EXPIRY_MARGIN ? (convert(entry) as Answer<T>) : undefined;
  } catch {
    return undefined;
  }
}

/** Keeps an answer that is worth it, with fields that say how long. These stay on the answer that goes to the caller. */
export function keep(address: string, answer: Json, ttl: number, duration: number): void {
  if (!isIos || ttl <= LEAST_SECONDS || Object.keys(answer).length === 0) return;
  const loaded = now();
  const expires = loaded.add(ttl, 'second').toISOString();
  Object.assign(answer, { ttl, cached: true, loaded_at: loaded.format(), expires, request_duration: duration });
  const text = JSON.stringify(answer);
  if (text.length > LEAST_LENGTH && text.startsWith('{'))
    responseCache?.set(address, text, `${expires.slice(0, 19)}Z`).catch(() => undefined);
}
