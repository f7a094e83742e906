import { now } from '@/core/time';
import { UserActions } from '@/core/user/UserActions';
import { UserStore } from '@/core/user/UserStore';
import { NETWORK_FAILED, send } from '@/platform/http';
import { isIos } from '@/platform/os';
import { responseCache } from '@/platform/responseCache';
import { DemoFlag, settings } from '@/settings';
import { addressOf, type Query } from './address';
import { type Answer, noteHttpStatus } from './answer';
import { convert } from './convert';

const IOS_BUILD = 1996;
const ANDROID_BUILD = 265;
/** A cached answer that expires within this many milliseconds is as good as expired. */
const EXPIRY_MARGIN = 60;
const LEAST_CACHE_SECONDS = 10;
const LEAST_CACHE_LENGTH = 100;

type Json = Record<string, unknown>;

function headers(token: string | null): Record<string, string> {
  return {
    Accept: 'application/json',
    'Content-Type': 'application/json',
    ...(token ? { 'X-Vantor-Token-Id': token } : {}),
  };
}

/** Whoever asked with this token has signed out meanwhile: the answer is for nobody here. */
const hasLeft = (token: string | null): boolean => token !== null && UserStore.getAuthToken() !== token;

async function readCache<T>(address: string): Promise<Answer<T> | undefined> {
  try {
    const text = await responseCache?.get(address);
    if (!text?.startsWith('{')) return undefined;
    const entry = JSON.parse(text) as Json;
    return Date.parse(String(entry.expires)) > Date.now() + EXPIRY_MARGIN
      ? processResponse<Answer<T>>(entry)
      : undefined;
  } catch {
    return undefined;
  }
}

/** Writes the answer with its cache fields; these stay on the answer that goes to the caller. */
function keep(address: string, answer: Json, ttl: number, duration: number): void {
  const loaded = now();
  const expires = loaded.add(ttl, 'second').toISOString();
  Object.assign(answer, { ttl, cached: true, loaded_at: loaded.format(), expires, request_duration: duration });
  const text = JSON.stringify(answer);
  if (text.length > LEAST_CACHE_LENGTH && text.startsWith('{'))
    responseCache?.set(address, text, `${expires.slice(0, 19)}Z`).catch(() => undefined);
}

async function load<T>(address: string, cacheSeconds: number, token: string | null): Promise<Answer<T>> {
  const sent = Date.now();
  const { status, text } = await send(address, { method: 'GET', headers: headers(token) });
  const answer = JSON.parse(text) as Json;
  const duration = Date.now() - sent;
  if (hasLeft(token)) return {};
  const worthKeeping =
    isIos &&
    status < 400 &&
    cacheSeconds > LEAST_CACHE_SECONDS &&
    answer.status !== 'not-ok' &&
    Object.keys(answer).length > 0 &&
    UserStore.getAuthToken() === token;
  if (worthKeeping) keep(address, answer, cacheSeconds, duration);
  answer.cached = false;
  const converted = processResponse<Answer<T>>(answer);
  noteHttpStatus(converted, status);
  return converted;
}

async function get<T>(address: string, cacheSeconds: number, force: boolean): Promise<Answer<T>> {
  const token = UserStore.getAuthToken();
  if (cacheSeconds && !force && isIos && !DemoFlag) {
    const cached = await readCache<T>(address);
    if (cached) return hasLeft(token) ? {} : cached;
  }
  try {
    return await load(address, cacheSeconds, token);
  } catch (error) {
    if (error instanceof Error && error.message === NETWORK_FAILED && !hasLeft(token))
      UserActions.receiveOffline(error);
    return {};
  }
}

async function write<T>(
  method: 'POST' | 'DELETE',
  path: string,
  query: Query | null | undefined,
  body?: unknown,
): Promise<Answer<T>> {
  if (!path) throw new Error('There is no such address');
  const token = UserStore.getAuthToken();
  const request: RequestInit = { method, headers: headers(token) };
  if (body !== undefined) request.body = JSON.stringify(body);
  const { status, text } = await send(ApiClient.uri(path, query), request);
  const answer = processResponse<Answer<T>>(JSON.parse(text));
  if (hasLeft(token)) throw new Error('The person who asked has signed out');
  noteHttpStatus(answer, status);
  return answer;
}

export function processResponse<T>(value: unknown): T {
  return convert(value) as T;
}

/**
 * The one way to the back end. Write paths with `path` of `./address`, which encodes their variables.
 * GETs never fail: without a usable answer they give an empty record. Writes fail when the network or
 * the answer does, and complete when the back end refuses: test their answers with `isRefused`, or
 * have them fail with `accepted`.
 */
export const ApiClient = {
  async getJson<T>(path: string, query?: Query | null, cacheSeconds = 0, force = false): Promise<Answer<T>> {
    return path ? get<T>(ApiClient.uri(path, query), cacheSeconds, force) : {};
  },
  async getJsonFromWebsite<T>(path: string, query?: Query | null, cacheSeconds = 0, force = false): Promise<Answer<T>> {
    return path ? get<T>(ApiClient.quorvelUri(path, query), cacheSeconds, force) : {};
  },
  postJson: <T>(path: string, query?: Query | null, body?: unknown): Promise<Answer<T>> =>
    write<T>('POST', path, query, body),
  deleteJson: <T>(path: string, query?: Query | null): Promise<Answer<T>> => write<T>('DELETE', path, query),
  processResponse,
  /** A write has made the kept answer of this path old. */
  forget(path: string): void {
    responseCache?.remove(ApiClient.uri(path)).catch(() => undefined);
  },

  uri: (path: string, query?: Query | null): string => addressOf(settings.apiBase, path, query),
  quorvelUri: (path: string, query?: Query | null): string => addressOf(settings.websiteBase, path, query),
  getBase: (): string => settings.apiBase,
  getWebviewBase: (): string => settings.websiteBase,
  getChangelog: (): string => settings.changelog,
  getCurrentVersion: (): string => (isIos ? '5.13' : '5.10'),
  getCurrentIosBuild: (): number => IOS_BUILD,
  getCurrentAndroidBuild: (): number => ANDROID_BUILD,
  isLocal: (): boolean => false,
  placesDaysPerIncrement: (): number => 4,
};
