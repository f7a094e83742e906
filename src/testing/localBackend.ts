import { ApiClient } from '@/core/api';
import type { User } from '@/core/user/records';
import { sampleToken } from '../../backend/account/samplePeople';
import { createBackend } from '../../backend/app';
import { Store } from '../../backend/store/store';
import { settled, signIn } from './backend';

/** Returns two days of the full sample account: `full` has data of every kind, and `short` lacks several kinds. */
export { fullAndShortDay } from '../../backend/life';

/** Fake timers replace `Date`, so it is read on each call: the app and its back end must have the same time. */
const clock = () => Date.now();
const store = new Store();
let backend = createBackend(clock, store);
let pending = 0;

/** Restarts the back end, which then only knows what is in its store. */
export function restartBackend(): void {
  backend = createBackend(clock, store);
}

/** Deletes everything that tests have written. A new store would have to generate all sample days again. */
export const eraseWrittenData = (): void => store.eraseAll();

/** Returns the records in a table of the back end, for data that no request can read. */
export const recordsInTable = (table: string): unknown[] => store.table(table).values();

/**
 * Connects the app with the local back end, without a real network. Returns the list of requested URLs, which keeps
 * growing.
 */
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

/** Waits until there are no pending requests, and the app has handled the responses. */
export async function requestsSettled(): Promise<void> {
  do await settled();
  while (pending > 0);
}

/**
 * Signs in to a sample account: "sample@example.com" has data of every kind, "new@example.com" has none. Resolves to the
 * user's id.
 */
export async function signInAs(email: string): Promise<string> {
  const { user, token } = await ApiClient.postJson<{ token: { id: string }; user: User }>('user/verify', null, {
    email,
    password: 'sample',
  });
  const viewer = signIn(user, token?.id);
  await requestsSettled();
  return viewer.id;
}

/** Sends a write as any sample user, as if from another device. The user who is signed in to the app stays the same. */
export async function sendAs(username: string, path: string, body: object): Promise<void> {
  const headers = { 'X-Vantor-Token-Id': sampleToken(username) };
  const answer = await fetch(ApiClient.uri(path), { method: 'POST', headers, body: JSON.stringify(body) });
  expect(await answer.json()).toMatchObject({ status: 'ok' });
}
