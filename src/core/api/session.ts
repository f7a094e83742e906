import { send, writeRequestsSettled } from '@/platform/http';
import { runUnlessInOtherTab } from '@/platform/otherTabs';
import { secureStore } from '@/platform/secureStore';
import { settings } from '@/settings';
import { currentUser } from './currentUser';
import { type ResponseMeta, SignedOutError } from './response';
import { buildUrl } from './url';

/** One function for each pending request. It rejects the request if its user has signed out. */
const pendingChecks = new Set<() => void>();
/** Set while the demo shows another person's data without a sign-in. */
let demoSession: { hasEnded: boolean } | undefined;

/**
 * Requests that are sent from now on belong to the demo. Returns a function that ends the demo, and discards the responses
 * of its pending requests.
 */
export function beginDemoSession(): () => void {
  const session = { hasEnded: false };
  demoSession = session;
  return () => {
    session.hasEnded = true;
    if (demoSession === session) demoSession = undefined;
    for (const check of [...pendingChecks]) check();
  };
}

/**
 * Waits for a request, but rejects with a `SignedOutError` as soon as the user with this token signs out. The request
 * itself is not aborted, so that writes are still stored.
 */
export async function whileSignedIn<T>(token: string | null, request: () => Promise<T>): Promise<T> {
  const sessionAtStart = demoSession;
  const hasSignedOut = () => sessionAtStart?.hasEnded || (token !== null && currentUser.getToken() !== token);
  if (hasSignedOut()) throw new SignedOutError();
  return new Promise((resolve, reject) => {
    const check = () => {
      if (hasSignedOut()) reject(new SignedOutError());
    };
    pendingChecks.add(check);
    currentUser.listen(check);
    request()
      .then(resolve, reject)
      .finally(() => {
        pendingChecks.delete(check);
        currentUser.unlisten(check);
      });
  });
}

/**
 * For state that belongs to the signed-in user. Returns a function that reads this state, and creates it again when the
 * token has changed.
 */
export function memoizePerSession<T>(create: () => T): () => T {
  let current = { token: currentUser.getToken(), value: create() };
  return () => {
    const token = currentUser.getToken();
    if (current.token !== token) current = { token, value: create() };
    return current.value;
  };
}

/**
 * In milliseconds. A session that was confirmed is not checked again within this time. Otherwise, the account would be
 * requested again and again if the back end keeps refusing requests of a valid session.
 */
const CONFIRMED_FOR = 60_000;
/**
 * In milliseconds. A check that has not confirmed the session may be repeated sooner, because it also fails without a
 * network.
 */
const UNCONFIRMED_FOR = 2000;

let lastCheck: { token: string; until: number; result: Promise<boolean> } | undefined;

/** Checks the session by requesting the account, only once for all requests that were refused at the same time. */
export function isSessionValid(token: string): Promise<boolean> {
  if (lastCheck?.token === token && Date.now() < lastCheck.until) return lastCheck.result;
  const result = currentUser.confirmSession();
  const check = { token, until: Date.now() + CONFIRMED_FOR, result };
  lastCheck = check;
  result.then((isConfirmed) => {
    if (!isConfirmed) check.until = Date.now() + UNCONFIRMED_FOR;
  });
  return result;
}

/**
 * If a response says that the session has ended, checks whether it has. If so, the user is signed out, and the pending
 * request fails as after any sign-out, without an alert.
 */
export async function checkSession(token: string | null, response: ResponseMeta | null): Promise<void> {
  if (token !== null && response?.code === 'signed-out') await whileSignedIn(token, () => isSessionValid(token));
}

/** The key under which the device stores the tokens of ended sessions that the back end may still accept. */
export const PENDING_REVOCATIONS_KEY = 'left_sign_ins';
const RETRY_DELAY = 15_000;
let retryTimer: ReturnType<typeof setTimeout> | undefined;

const readPendingRevocations = async (): Promise<string[]> => {
  const stored = await secureStore.get(PENDING_REVOCATIONS_KEY).catch(() => null);
  return stored ? stored.split(' ') : [];
};

async function storePendingRevocations(tokens: string[]): Promise<void> {
  const storing = tokens.length
    ? secureStore.set(PENDING_REVOCATIONS_KEY, tokens.join(' '))
    : secureStore.remove(PENDING_REVOCATIONS_KEY);
  await storing.catch((error) => console.log('Noting the sign-ins to end failed', error));
}

/**
 * Resolves to whether the session has ended. This is also true if the back end refuses, because then it doesn't know the
 * token any more.
 */
async function revoke(token: string): Promise<boolean> {
  const headers = { 'Content-Type': 'application/json', 'X-Vantor-Token-Id': token };
  const address = buildUrl(settings.apiBase, 'account/logout');
  const response = await send(address, { method: 'POST', headers, body: '{}' }).catch(() => undefined);
  return response !== undefined && response.status < 500;
}

/**
 * Ends the sessions on the back end whose tokens are stored under `PENDING_REVOCATIONS_KEY`. `latest` contains the tokens
 * that the caller has just tried to store there. Their sessions are ended even if storing the tokens failed. Without a
 * response, tries again later.
 *
 * Waits for pending writes first, because the back end would refuse them afterwards. Only one tab of the browser does this
 * at a time.
 */
export async function revokePendingSessions(latest: string[] = []): Promise<void> {
  clearTimeout(retryTimer);
  const writesSettled = writeRequestsSettled();
  await runUnlessInOtherTab('sign out', async () => {
    await writesSettled;
    for (const token of new Set([...latest, ...(await readPendingRevocations())]))
      if (await revoke(token))
        await storePendingRevocations((await readPendingRevocations()).filter((pending) => pending !== token));
  });
  if ((await readPendingRevocations()).length) retryTimer = setTimeout(revokePendingSessions, RETRY_DELAY);
}

/**
 * Ends the session of this device on the back end, and the browser sessions that were started with its token. Call this
 * before the token is removed from the device.
 */
export async function revokeSession(): Promise<void> {
  const token = currentUser.getToken();
  if (!token) return;
  await storePendingRevocations([...(await readPendingRevocations()), token]);
  await revokePendingSessions([token]);
}
