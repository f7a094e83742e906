import { type HttpResponse, NETWORK_FAILED, send } from '@/platform/http';
import { isIos } from '@/platform/os';
import { type FormPart, sendForm } from '@/platform/upload';
import { DemoFlag, settings } from '@/settings';
import { cacheResponse, readCachedResponse } from './cache';
import { convertResponse } from './convert';
import { currentUser } from './currentUser';
import { waitForForeground } from './foreground';
import { invalidate, isCacheStale, nextSequence, trackRequest, trackWrite } from './freshness';
import { updateHiddenTopics } from './hiddenTopics';
import { sendWithIdempotencyKey } from './idempotency';
import { parseResponse } from './parseResponse';
import { detectRemoteDeletions, trackCreatedRecords } from './remoteDeletions';
import {
  type ApiResponse,
  DISCARDED_RESPONSE,
  isGone,
  isRefused,
  isServerError,
  markStale,
  SignedOutError,
  setHttpStatus,
} from './response';
import { checkSession, isSessionValid, whileSignedIn } from './session';
import { buildUrl, path, type Query } from './url';

const IOS_BUILD = 1996;
const ANDROID_BUILD = 265;

/**
 * In milliseconds. A response that became stale while it was pending is fetched again after these delays, because a series
 * of likes or keystrokes needs time to end. The last response is returned even if it is stale.
 */
const REFETCH_DELAYS = [0, 1000, 3000];

function headers(token: string | null): Record<string, string> {
  return {
    Accept: 'application/json',
    'Content-Type': 'application/json',
    ...(token ? { 'X-Vantor-Token-Id': token } : {}),
  };
}

/**
 * The account request bypasses the browser's HTTP cache. Otherwise, the browser's Back button could sign the user in again
 * after a sign-out. All other data are requested only for a signed-in user, and may come from that cache: bypassing it
 * costs browsers another CORS preflight for each request.
 */
const cacheModeOf = (address: string): RequestCache => (isAccount(address) ? 'no-store' : 'default');

const isAccount = (address: string): boolean => address === ApiClient.uri('account');

/** The website identifies users by their usernames. */
function ownWebsiteUrl(): string | undefined {
  const username = currentUser.getUsername();
  return username && ApiClient.quorvelUri(path`${username}`);
}

/**
 * In milliseconds. A request that took longer to fail is not retried, because the retry would keep the user waiting as long
 * again. Until the account has loaded, the limit is half of this. The start screen waits only four seconds for the account
 * before it opens the screen for signed-out users, and the retry must succeed within this time.
 */
const FAST_FAILURE = 2000;

/**
 * Waits before a failed GET is sent again, or rethrows its error if it should not be.
 *
 * - The first network error is retried if it comes quickly: single requests fail while a phone switches between networks,
 *   and the screens would show their data as missing.
 * - A request that the system cut off in the background is retried every time. Its error arrives when the app resumes,
 *   often before the app state changes to "active". An error that arrives more than `FAST_FAILURE` after the resume is
 *   treated like any other network error.
 *
 * While the app is known to be offline, nothing is retried.
 */
async function waitForRetry(error: unknown, sentAt: number, isFirst: boolean): Promise<void> {
  const { again: retryDelay } = settings.requests;
  if (error instanceof SignedOutError || !retryDelay || currentUser.isOffline()) throw error;
  const isFast = (start: number) => Date.now() - start <= (currentUser.getId() ? FAST_FAILURE : FAST_FAILURE / 2);
  if (!isFirst || !isFast(sentAt)) {
    const resumedAt = await waitForForeground();
    if (resumedAt <= sentAt || !isFast(resumedAt)) throw error;
  }
  await new Promise((resolve) => setTimeout(resolve, 1000 * retryDelay));
}

async function load<T>(
  address: string,
  cacheSeconds: number,
  token: string | null,
  refetches = 0,
): Promise<ApiResponse<T>> {
  const startedAt = Date.now();
  const sequence = nextSequence();
  const tracked = trackRequest(address);
  const ownUrl = ownWebsiteUrl();
  const sendGet = () =>
    whileSignedIn(token, () => send(address, { method: 'GET', headers: headers(token), cache: cacheModeOf(address) }));
  let httpResponse: HttpResponse | undefined;
  for (let isFirst = true; !httpResponse; isFirst = false) {
    const sentAt = Date.now();
    try {
      httpResponse = await sendGet();
    } catch (error) {
      await whileSignedIn(token, () => waitForRetry(error, sentAt, isFirst));
    }
  }
  const { status, text } = httpResponse;
  const parsing = parseResponse<ApiResponse<T>>(text, false);
  const response = parsing instanceof Promise ? await whileSignedIn(token, () => parsing) : parsing;
  const delay = REFETCH_DELAYS[refetches];
  if (tracked.isStale() && delay !== undefined) {
    if (delay) await new Promise((resolve) => setTimeout(resolve, delay));
    return load(address, cacheSeconds, token, refetches + 1);
  }
  const isCacheable =
    status < 400 && response.status !== 'not-ok' && tracked.isCacheable() && currentUser.getToken() === token;
  // Only responses about another user contain `unshared`. They are not cached, because that user may hide the data at any
  // time.
  if (isCacheable && !response.unshared)
    Object.assign(response, cacheResponse(address, text, cacheSeconds, Date.now() - startedAt));
  setHttpStatus(response, status);
  if (tracked.isStale()) markStale(response);
  detectRemoteDeletions(address, response, sequence);
  if (updateHiddenTopics(response, sequence)) return load(address, cacheSeconds, token);
  if (!isAccount(address)) await checkSession(token, response);
  // If the back end refuses users their own data, the URL contains a former username: the user has changed it on another
  // device. So this fetches the account, and sends the request again with the new username.
  if (
    token &&
    ownUrl &&
    address.startsWith(ownUrl) &&
    isRefused(response) &&
    !isGone(response) &&
    !isServerError(response)
  ) {
    if (ownUrl === ownWebsiteUrl()) await whileSignedIn(token, () => isSessionValid(token));
    const newUrl = ownWebsiteUrl();
    if (newUrl && newUrl !== ownUrl) return load(newUrl + address.slice(ownUrl.length), cacheSeconds, token);
  }
  return response;
}

async function getCachedOrLoad<T>(address: string, cacheSeconds: number, force: boolean): Promise<ApiResponse<T>> {
  const token = currentUser.getToken();
  if (cacheSeconds && !force && isIos && !DemoFlag) {
    const tracked = trackRequest(address);
    const cached = await whileSignedIn(token, () => readCachedResponse<T>(address));
    if (cached && tracked.isCacheable()) {
      const fresh = isCacheStale(cached) && (await load<T>(address, cacheSeconds, token).catch(reportIfOffline));
      if (fresh && !isServerError(fresh)) return fresh;
      detectRemoteDeletions(address, cached, 0);
      return cached;
    }
  }
  return load(address, cacheSeconds, token);
}

function reportIfOffline(error: unknown): undefined {
  if (error instanceof SignedOutError) throw error;
  if (error instanceof Error && error.message === NETWORK_FAILED) currentUser.reportOffline(error);
}

async function get<T>(address: string, cacheSeconds: number, force: boolean): Promise<ApiResponse<T>> {
  try {
    return await getCachedOrLoad(address, cacheSeconds, force);
  } catch (error) {
    if (error instanceof SignedOutError) return DISCARDED_RESPONSE;
    reportIfOffline(error);
    return {};
  }
}

/**
 * `request` sends the write and parses its response. Once the write is stored, cached and pending responses that may lack
 * it are invalidated.
 */
function write<T>(
  request: () => Promise<[ApiResponse<T>, status: number]>,
  affectedUrls?: readonly string[],
): Promise<ApiResponse<T>> {
  const send = async () => {
    const token = currentUser.getToken();
    const [response, status] = await whileSignedIn(token, request);
    setHttpStatus(response, status);
    await checkSession(token, response);
    if (!isRefused(response) || isGone(response)) await invalidate(affectedUrls);
    if (!isRefused(response)) trackCreatedRecords(response);
    return response;
  };
  return affectedUrls ? send() : trackWrite(send());
}

function writeJson<T>(
  method: 'POST' | 'DELETE',
  path: string,
  query?: Query | null,
  body?: unknown,
  affectedUrls?: readonly string[],
) {
  return write<T>(async () => {
    if (!path) throw new Error('There is no such address');
    const address = ApiClient.uri(path, query);
    const json = body === undefined ? undefined : JSON.stringify(body);
    const { status, text } = await sendWithIdempotencyKey(address, `${method} ${json}`, (key) =>
      send(address, { method, headers: { ...headers(currentUser.getToken()), ...key }, body: json }),
    );
    return [processResponse(JSON.parse(text)), status];
  }, affectedUrls);
}

/**
 * The error of `JSON.parse` would quote the response. An upload's response may repeat its URL, which contains the token.
 */
function parseFormResponse<T>(text: string): ApiResponse<T> {
  try {
    return JSON.parse(text);
  } catch {
    throw new Error('The answer could not be read');
  }
}

export function processResponse<T>(value: unknown): T {
  return convertResponse(value) as T;
}

/**
 * All requests to the back end go through this client. Build their paths with the template tag `path` of `./url`, which
 * encodes the variables. GETs never reject: without a usable response they resolve to an empty object. Writes reject if the
 * network fails or the response can't be parsed, but resolve if the back end refuses. Check their responses with
 * `isRefused`, or wrap them in `rejectIfRefused`.
 */
export const ApiClient = {
  async getJson<T>(path: string, query?: Query | null, cacheSeconds = 0, force = false): Promise<ApiResponse<T>> {
    return path ? get<T>(ApiClient.uri(path, query), cacheSeconds, force) : {};
  },
  async getJsonFromWebsite<T>(
    path: string,
    query?: Query | null,
    cacheSeconds = 0,
    force = false,
  ): Promise<ApiResponse<T>> {
    return path ? get<T>(ApiClient.quorvelUri(path, query), cacheSeconds, force) : {};
  },
  /**
   * By default, a stored write clears the cache, and GETs that are pending at that moment are sent again, because their
   * responses may lack the write. Some writes that the app sends by itself affect only a few responses, for example when it
   * marks an insight as read. Pass the URLs of these responses as `affectedUrls`: only they are then removed from the
   * cache, and pending GETs are not sent again. A response that lacks the write may therefore arrive after it, so the
   * stores must keep the newest version of each record.
   */
  postJson: <T>(
    path: string,
    query?: Query | null,
    body?: unknown,
    affectedUrls?: readonly string[],
  ): Promise<ApiResponse<T>> => writeJson<T>('POST', path, query, body, affectedUrls),
  deleteJson: <T>(path: string, query?: Query | null): Promise<ApiResponse<T>> => writeJson<T>('DELETE', path, query),
  /** Posts to a complete URL. The response is returned as it was sent: neither keys nor times are converted. */
  postForm: <T>(
    address: string,
    parts: readonly FormPart[],
    headers?: Record<string, string>,
  ): Promise<ApiResponse<T>> =>
    write<T>(async () => {
      const { status, text } = await sendForm(address, parts, headers, (content, send) =>
        sendWithIdempotencyKey(address, content, send),
      );
      return [parseFormResponse<T>(text), status];
    }),
  processResponse,

  uri: (path: string, query?: Query | null): string => buildUrl(settings.apiBase, path, query),
  quorvelUri: (path: string, query?: Query | null): string => buildUrl(settings.websiteBase, path, query),
  getBase: (): string => settings.apiBase,
  getWebviewBase: (): string => settings.websiteBase,
  getChangelog: (): string => settings.changelog,
  getCurrentVersion: (): string => (isIos ? '5.13' : '5.10'),
  getCurrentIosBuild: (): number => IOS_BUILD,
  getCurrentAndroidBuild: (): number => ANDROID_BUILD,
  isLocal: (): boolean => false,
  placesDaysPerIncrement: (): number => 4,
};
