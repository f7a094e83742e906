import { type HttpResponse, NETWORK_FAILED, send } from '@/platform/http';
import { isIos } from '@/platform/os';
import { type FormPart, sendForm } from '@/platform/upload';
import { DemoFlag, settings } from '@/settings';
import { cacheResponse, readCachedResponse } from './cache';
import { convert } from './convert';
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
 * An answer that a write has overtaken is asked for again, after so many milliseconds: a chain of likes or
 * keystrokes needs time to end. The last one is given as it is, so that nobody waits for ever.
 */
const PAUSES = [0, 1000, 3000];

function headers(token: string | null): Record<string, string> {
  return {
    Accept: 'application/json',
    'Content-Type': 'application/json',
    ...(token ? { 'X-Vantor-Token-Id': token } : {}),
  };
}

/**
 * Somebody who goes back to the app's page after signing out must not be taken for signed in, as browsers would do by
 * their own cache. Only the account is asked for past it: this costs a browser a second request each time, and no other
 * data are asked for without somebody who is signed in.
 */
const cacheOf = (address: string): RequestCache => (isAccount(address) ? 'no-store' : 'default');

const isAccount = (address: string): boolean => address === ApiClient.uri('account');

/** The website tells of people by their names. */
function ownPages(): string | undefined {
  const username = currentUser.getUsername();
  return username && ApiClient.quorvelUri(path`${username}`);
}

/**
 * In milliseconds. A network that takes longer to fail would take as long again, while somebody waits. Before the account
 * has arrived it is half of this: the app's first screen waits four seconds for it, and then greets a newcomer.
 */
const SOON = 2000;

/**
 * A phone that changes from one network to another loses single requests, and its screens would tell of what is missing as
 * if it did not exist. So the first loss does not count, unless the network is known to be gone. Fails where it does.
 *
 * A phone that wakes tells of what it has lost in its sleep, often before it says that the person is back. Such a loss never
 * counts, unless the network is slow to fail from then on.
 */
async function waitToAskAgain(loss: unknown, sent: number, isFirst: boolean): Promise<void> {
  const { again } = settings.requests;
  if (loss instanceof SignedOutError || !again || currentUser.isOffline()) throw loss;
  const isSoon = (since: number) => Date.now() - since <= (currentUser.getId() ? SOON : SOON / 2);
  if (!isFirst || !isSoon(sent)) {
    const cameBack = await waitForForeground();
    if (cameBack <= sent || !isSoon(cameBack)) throw loss;
  }
  await new Promise((resolve) => setTimeout(resolve, 1000 * again));
}

async function load<T>(
  address: string,
  cacheSeconds: number,
  token: string | null,
  repeats = 0,
): Promise<ApiResponse<T>> {
  const sent = Date.now();
  const moment = nextSequence();
  const asked = trackRequest(address);
  const pages = ownPages();
  const ask = () =>
    whileSignedIn(token, () => send(address, { method: 'GET', headers: headers(token), cache: cacheOf(address) }));
  let reply: HttpResponse | undefined;
  for (let isFirst = true; !reply; isFirst = false) {
    const asking = Date.now();
    try {
      reply = await ask();
    } catch (loss) {
      await whileSignedIn(token, () => waitToAskAgain(loss, asking, isFirst));
    }
  }
  const { status, text } = reply;
  const reading = parseResponse<ApiResponse<T>>(text, false);
  const answer = reading instanceof Promise ? await whileSignedIn(token, () => reading) : reading;
  const pause = PAUSES[repeats];
  if (asked.isOvertaken() && pause !== undefined) {
    if (pause) await new Promise((resolve) => setTimeout(resolve, pause));
    return load(address, cacheSeconds, token, repeats + 1);
  }
  const worthKeeping =
    status < 400 && answer.status !== 'not-ok' && asked.isCacheable() && currentUser.getToken() === token;
  // What others share is asked for each time: they may have moved it into their vault.
  if (worthKeeping && !answer.unshared)
    Object.assign(answer, cacheResponse(address, text, cacheSeconds, Date.now() - sent));
  setHttpStatus(answer, status);
  if (asked.isOvertaken()) markStale(answer);
  detectRemoteDeletions(address, answer, moment);
  if (updateHiddenTopics(answer, moment)) return load(address, cacheSeconds, token);
  if (!isAccount(address)) await checkSession(token, answer);
  // Nobody is refused their own data, unless they have taken another name on another device.
  if (token && pages && address.startsWith(pages) && isRefused(answer) && !isGone(answer) && !isServerError(answer)) {
    if (pages === ownPages()) await whileSignedIn(token, () => isSessionValid(token));
    const renamed = ownPages();
    if (renamed && renamed !== pages) return load(renamed + address.slice(pages.length), cacheSeconds, token);
  }
  return answer;
}

async function find<T>(address: string, cacheSeconds: number, force: boolean): Promise<ApiResponse<T>> {
  const token = currentUser.getToken();
  if (cacheSeconds && !force && isIos && !DemoFlag) {
    const asked = trackRequest(address);
    const cached = await whileSignedIn(token, () => readCachedResponse<T>(address));
    if (cached && asked.isCacheable()) {
      const latest = isCacheStale(cached) && (await load<T>(address, cacheSeconds, token).catch(noteFailure));
      if (latest && !isServerError(latest)) return latest;
      detectRemoteDeletions(address, cached, 0);
      return cached;
    }
  }
  return load(address, cacheSeconds, token);
}

function noteFailure(error: unknown): undefined {
  if (error instanceof SignedOutError) throw error;
  if (error instanceof Error && error.message === NETWORK_FAILED) currentUser.reportOffline(error);
}

async function get<T>(address: string, cacheSeconds: number, force: boolean): Promise<ApiResponse<T>> {
  try {
    return await find(address, cacheSeconds, force);
  } catch (error) {
    if (error instanceof SignedOutError) return DISCARDED_RESPONSE;
    noteFailure(error);
    return {};
  }
}

/** `ask` sends it and reads the answer. Once that is stored, answers that know nothing of it are out of date. */
function write<T>(
  ask: () => Promise<[ApiResponse<T>, status: number]>,
  only?: readonly string[],
): Promise<ApiResponse<T>> {
  const send = async () => {
    const token = currentUser.getToken();
    const [answer, status] = await whileSignedIn(token, ask);
    setHttpStatus(answer, status);
    await checkSession(token, answer);
    if (!isRefused(answer) || isGone(answer)) await invalidate(only);
    if (!isRefused(answer)) trackCreatedRecords(answer);
    return answer;
  };
  return only ? send() : trackWrite(send());
}

function writeJson<T>(
  method: 'POST' | 'DELETE',
  path: string,
  query?: Query | null,
  body?: unknown,
  only?: readonly string[],
) {
  return write<T>(async () => {
    if (!path) throw new Error('There is no such address');
    const address = ApiClient.uri(path, query);
    const sent = body === undefined ? undefined : JSON.stringify(body);
    const { status, text } = await sendWithIdempotencyKey(address, `${method} ${sent}`, (key) =>
      send(address, { method, headers: { ...headers(currentUser.getToken()), ...key }, body: sent }),
    );
    return [processResponse(JSON.parse(text)), status];
  }, only);
}

/** The error of `JSON.parse` would quote the answer, which may repeat the address, and uploads carry the token there. */
function readForm<T>(text: string): ApiResponse<T> {
  try {
    return JSON.parse(text);
  } catch {
    throw new Error('The answer could not be read');
  }
}

export function processResponse<T>(value: unknown): T {
  return convert(value) as T;
}

/**
 * The one way to the back end. Write paths with `path` of `./address`, which encodes their variables.
 * GETs never fail: without a usable answer they give an empty record. Writes fail when the network or
 * the answer does, and complete when the back end refuses: test their answers with `isRefused`, or
 * have them fail with `stored`.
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
   * Once a write is stored, every answer that was kept or asked for before is out of date. What the app writes by
   * itself shows in few of them: `only` gives their addresses, and the stores that hold them must keep the newest
   * record of each thing, whenever it arrives.
   */
  postJson: <T>(
    path: string,
    query?: Query | null,
    body?: unknown,
    only?: readonly string[],
  ): Promise<ApiResponse<T>> => writeJson<T>('POST', path, query, body, only),
  deleteJson: <T>(path: string, query?: Query | null): Promise<ApiResponse<T>> => writeJson<T>('DELETE', path, query),
  /** Posts to a whole address. The answer comes as it was sent: neither keys nor times are converted. */
  postForm: <T>(
    address: string,
    parts: readonly FormPart[],
    headers?: Record<string, string>,
  ): Promise<ApiResponse<T>> =>
    write<T>(async () => {
      const { status, text } = await sendForm(address, parts, headers, (held, send) =>
        sendWithIdempotencyKey(address, held, send),
      );
      return [readForm<T>(text), status];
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
