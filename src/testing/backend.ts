import { setImmediate as later } from 'node:timers';
import type { User, Viewer } from '@/core/user/records';
import { UserActions } from '@/core/user/UserActions';
import { UserStore } from '@/core/user/UserStore';
import { responseCache } from '@/platform/responseCache';
import { settings } from '@/settings';

export interface SentRequest {
  method: string;
  /** Relative to the base URL, without the query. */
  path: string;
  query: Record<string, string>;
  body: unknown;
  headers: Record<string, string>;
}

/** A response that is not just a JSON object. */
interface RawResponse {
  httpStatus?: number;
  /** A string is sent as it is, anything else as JSON. */
  content: unknown;
}
const RAW_RESPONSE = Symbol('reply');
export const rawResponse = (content: unknown, httpStatus = 200): object => ({
  [RAW_RESPONSE]: { content, httpStatus },
});
export const refusedResponse = (error?: string): object => ({ status: 'not-ok', ...(error && { error }) });
/** Makes the request fail with a network error. */
export const offline = rawResponse(undefined, 0);

type Json = Record<string, unknown> | object;
export type Answers = Record<string, Json | ((request: SentRequest) => Json | Promise<Json>)>;

function readRequest(address: string, request: RequestInit | undefined): SentRequest {
  const [whole = '', query] = address.split('?');
  const base = whole.startsWith(settings.apiBase) ? settings.apiBase : settings.websiteBase;
  return {
    method: request?.method ?? 'GET',
    path: whole.slice(base.length),
    query: Object.fromEntries(new URLSearchParams(query)),
    body: typeof request?.body === 'string' ? JSON.parse(request.body) : undefined,
    headers: { ...(request?.headers as Record<string, string>) },
  };
}

/**
 * Replaces the back end in a test. For each path ("account/", "POST account/vault/"), give a response or a function that
 * returns one. All other requests succeed without data. Returns the list of requests, which keeps growing.
 */
export function answerWith(answers: Answers): SentRequest[] {
  const requests: SentRequest[] = [];
  responseCache?.clearAll();
  globalThis.fetch = (async (address: string, sent?: RequestInit) => {
    const request = readRequest(address, sent);
    requests.push(request);
    const found = answers[`${request.method} ${request.path}`] ?? answers[request.path] ?? { status: 'ok' };
    const answer = typeof found === 'function' ? await (found as (r: SentRequest) => Json)(request) : found;
    const { content, httpStatus = 200 } = (answer as { [RAW_RESPONSE]?: RawResponse })[RAW_RESPONSE] ?? {
      content: answer,
    };
    if (httpStatus === 0) throw new TypeError('fetch failed');
    const text = typeof content === 'string' ? content : JSON.stringify(content);
    return { ok: httpStatus < 400, status: httpStatus, text: async () => text, json: async () => JSON.parse(text) };
  }) as unknown as typeof fetch;
  return requests;
}

/** Fake timers that still let responses arrive. */
export const holdTime = (now?: Date) =>
  jest.useFakeTimers({ ...(now && { now }), doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });

/** Waits until pending responses have arrived, even with fake timers. */
export async function settled(): Promise<void> {
  for (let i = 0; i < 5; i++) await new Promise((resolve) => later(resolve));
}

/** Signs a user in as the sign-in screens do. */
export function signIn(user: User = {}, token = '11111111-1111-4111-8111-111111111111'): Viewer {
  UserActions.receiveAuthToken(token);
  UserActions.receiveViewer({ id: '22222222-2222-4222-8222-222222222222', username: 'ann', name: 'Ann Lee', ...user });
  return UserStore.getViewer() as Viewer;
}
