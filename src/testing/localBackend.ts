import { ApiClient } from '@/core/api';
import type { User } from '@/core/user/records';
import { sampleToken } from '../../backend/account/samplePeople';
import { createBackend } from '../../backend/app';
import { Store } from '../../backend/store/store';
import { settled, signIn } from './backend';

/** The days of the full account on which every screen of a day has something to show. */
export { sampleDays } from '../../backend/life';

/** Asked anew each time, for held time replaces `Date`: the app and its back end must agree on what is now. */
const clock = () => Date.now();
const store = new Store();
let backend = createBackend(clock, store);
let pending = 0;

/** The back end starts anew: it remembers what is in its store, and nothing else. */
export function restartBackend(): void {
  backend = createBackend(clock, store);
}

/** As if nobody had ever written anything. A new back end would have to make up all the sample days again. */
export const forgetWritten = (): void => store.eraseAll();

/** What the back end keeps in a table, for what no request asks for. */
export const storedIn = (table: string): unknown[] => store.table(table).values();

/** Has the app talk to the local back end, without a network between them. Gives the addresses that it asks. */
export function askLocalBackend(): string[] {
  const asked: string[] = [];
  globalThis.fetch = (async (address: string, request?: RequestInit) => {
    asked.push(address);
    pending += 1;
    try {
      return await backend.request(address, request);
    } finally {
      pending -= 1;
    }
  }) as unknown as typeof fetch;
  return asked;
}

export function loseNetwork(): void {
  globalThis.fetch = async () => {
    throw new TypeError('fetch failed');
  };
}

/** Waits until everything that was asked has been answered, and the answers have arrived. */
export async function requestsSettled(): Promise<void> {
  do await settled();
  while (pending > 0);
}

/** Signs in one of the back end's people: "sample@example.com" has a full account, "new@example.com" an empty one. */
export async function signInAs(email: string): Promise<string> {
  const { user, token } = await ApiClient.postJson<{ token: { id: string }; user: User }>('user/verify', null, {
    email,
    password: 'sample',
  });
  const viewer = signIn(user, token?.id);
  await requestsSettled();
  return viewer.id;
}

/** One of the sample people sends something on a device of their own. */
export async function sendAs(username: string, path: string, body: object): Promise<void> {
  const headers = { 'X-Vantor-Token-Id': sampleToken(username) };
  const answer = await fetch(ApiClient.uri(path), { method: 'POST', headers, body: JSON.stringify(body) });
  expect(await answer.json()).toMatchObject({ status: 'ok' });
}
