import { pendingWritesSettled, send } from '@/platform/http';
import { unlessInOtherTab } from '@/platform/otherTabs';
import { secureStore } from '@/platform/secureStore';
import { settings } from '@/settings';
import { currentUser } from './currentUser';
import { type ResponseMeta, SignedOutError } from './response';
import { buildUrl } from './url';

/** Each ends one wait, if whoever asked has left. */
const waits = new Set<() => void>();
/** Somebody whose data is shown without a sign-in. */
let visit: { over: boolean } | undefined;

/** What is asked for from now on is for a visitor, until the function that this gives ends their visit. */
export function beginDemoSession(): () => void {
  const begun = { over: false };
  visit = begun;
  return () => {
    begun.over = true;
    if (visit === begun) visit = undefined;
    for (const check of [...waits]) check();
  };
}

/**
 * Waits for an answer while the person who asked with this token is signed in, and then fails at once. The
 * request itself goes on: what they have written is still to be stored.
 */
export async function whileSignedIn<T>(token: string | null, ask: () => Promise<T>): Promise<T> {
  const askedDuring = visit;
  const hasLeft = () => askedDuring?.over || (token !== null && currentUser.getToken() !== token);
  if (hasLeft()) throw new SignedOutError();
  return new Promise((resolve, reject) => {
    const check = () => {
      if (hasLeft()) reject(new SignedOutError());
    };
    waits.add(check);
    currentUser.listen(check);
    ask()
      .then(resolve, reject)
      .finally(() => {
        waits.delete(check);
        currentUser.unlisten(check);
      });
  });
}

/** Something that the client remembers of the person who is signed in, and no longer than they are. */
export function perSession<T>(begin: () => T): () => T {
  let memory = { token: currentUser.getToken(), held: begin() };
  return () => {
    const token = currentUser.getToken();
    if (memory.token !== token) memory = { token, held: begin() };
    return memory.held;
  };
}

/** For a back end that goes on refusing requests in spite of a good sign-in: the account is asked for no more often. */
const CONFIRMED_FOR = 60_000;
/** Without a network nobody knows: a later refusal asks again. */
const UNKNOWN_FOR = 2000;

let lastCheck: { token: string; until: number; confirmed: Promise<boolean> } | undefined;

/** Asks for the account, once for all requests that were refused at the same moment. */
export function isSessionValid(token: string): Promise<boolean> {
  if (lastCheck?.token === token && Date.now() < lastCheck.until) return lastCheck.confirmed;
  const confirmed = currentUser.confirmSession();
  const check = { token, until: Date.now() + CONFIRMED_FOR, confirmed };
  lastCheck = check;
  confirmed.then((isThere) => {
    if (!isThere) check.until = Date.now() + UNKNOWN_FOR;
  });
  return confirmed;
}

/**
 * A refused sign-in may have ended elsewhere. Without an account the person is signed out: whoever waits for an
 * answer then fails as after any sign-out, without an alert.
 */
export async function checkSession(token: string | null, answer: ResponseMeta | null): Promise<void> {
  if (token !== null && answer?.code === 'signed-out') await whileSignedIn(token, () => isSessionValid(token));
}

/** Where the device keeps the tokens of sign-ins that are over for it, and perhaps not yet for the back end. */
export const PENDING_REVOCATIONS = 'left_sign_ins';
const NEXT_TRY = 15_000;
let nextTry: ReturnType<typeof setTimeout> | undefined;

const leftSignIns = async (): Promise<string[]> => {
  const kept = await secureStore.get(PENDING_REVOCATIONS).catch(() => null);
  return kept ? kept.split(' ') : [];
};

async function keepLeft(tokens: string[]): Promise<void> {
  const keeping = tokens.length
    ? secureStore.set(PENDING_REVOCATIONS, tokens.join(' '))
    : secureStore.remove(PENDING_REVOCATIONS);
  await keeping.catch((error) => console.log('Noting the sign-ins to end failed', error));
}

/** Whether there was an answer. A back end that refuses knows no such sign-in. */
async function end(token: string): Promise<boolean> {
  const headers = { 'Content-Type': 'application/json', 'X-Vantor-Token-Id': token };
  const address = buildUrl(settings.apiBase, 'account/logout');
  const answer = await send(address, { method: 'POST', headers, body: '{}' }).catch(() => undefined);
  return answer !== undefined && answer.status < 500;
}

/**
 * Has the back end end all sign-ins that the device has noted, and the latest also where noting it has failed. Without an
 * answer it is tried again. On a slow network something that was written before may still be on its way, also from another
 * tab, and would be refused if it came later.
 */
export async function revokePendingSessions(latest: string[] = []): Promise<void> {
  clearTimeout(nextTry);
  const answered = pendingWritesSettled();
  await unlessInOtherTab('sign out', async () => {
    await answered;
    for (const token of new Set([...latest, ...(await leftSignIns())]))
      if (await end(token)) await keepLeft((await leftSignIns()).filter((left) => left !== token));
  });
  if ((await leftSignIns()).length) nextTry = setTimeout(revokePendingSessions, NEXT_TRY);
}

/** Has the back end forget the token of this device, and what it has signed in to. Call it before the device forgets it. */
export async function revokeSession(): Promise<void> {
  const token = currentUser.getToken();
  if (!token) return;
  await keepLeft([...(await leftSignIns()), token]);
  await revokePendingSessions([token]);
}
