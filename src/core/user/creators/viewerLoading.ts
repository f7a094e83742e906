import { ApiClient, type ApiResponse, isServerError } from '@/core/api';
import { fetchDemoViewer } from '@/core/demo/viewer';
import { NETWORK_FAILED } from '@/platform/http';
import { responseCache } from '@/platform/responseCache';
import { DemoFlag } from '@/settings';
import { Credentials } from '../Credentials';
import type { User } from '../records';
import { UserActions } from '../UserActions';
import { UserStore } from '../UserStore';

const KEPT_FOR = 18_000;
/** A viewer from the cache who is older than this is shown and asked for again. */
const STALE_AFTER = 120;

/** The one message that proves a connection: the back end has answered, and knows no such account. */
export const ACCOUNT_REFUSED = 'Unable to load account. Please contact support';

type OnError = (message: string) => void;

let afterEnd: (() => void) | undefined;

/** `leave` runs when somebody's sign-in has ended elsewhere while they were using the app, and the stores are empty. */
export function onSessionEnded(leave: () => void): () => void {
  afterEnd = leave;
  return () => {
    if (afterEnd === leave) afterEnd = undefined;
  };
}

async function handleNobody({ status, cached }: ApiResponse, force: boolean, onError?: OnError): Promise<void> {
  if (!force && !cached) fetchViewer(true);
  if (status === 'not-ok') {
    UserActions.receiveViewer(false);
    onError?.(ACCOUNT_REFUSED);
    responseCache?.clearAll();
    // The sign-in has ended elsewhere: what the device keeps for this person must not pass to the next one.
    if (force && UserStore.getAuthToken())
      await Credentials.logout(UserStore.getViewer() ? () => afterEnd?.() : undefined);
  } else if (!status) {
    if (!cached) {
      onError?.('Unable to connect to Quorvel. Please check phone settings and try again.');
      responseCache?.clearAll();
    }
    UserActions.receiveOffline(undefined);
    UserActions.receiveViewer(false);
  }
}

async function load(force: boolean, onError?: OnError): Promise<boolean> {
  const token = UserStore.getAuthToken();
  const received = await ApiClient.getJson<{ user: User }>('account', {}, KEPT_FOR, force);
  // The answer is about somebody who has left, or about nobody, and somebody has come.
  if (UserStore.getAuthToken() !== token) return false;
  // A back end that is out of order has not said that there is no such account.
  const answer = isServerError(received) ? {} : received;
  const { user, status, cached, age = 0 } = answer;
  if (user) UserActions.receiveViewer(user);
  else await handleNobody(answer, force, onError);
  if (!force && cached && status === 'ok' && age > STALE_AFTER) fetchViewer(true);
  return Boolean(user);
}

/**
 * Gives whether a viewer has arrived. `onError` gets a text for the person. Where the back end has no account for the
 * sign-in, it has ended elsewhere, and by then the person is signed out here too.
 */
export async function fetchViewer(force = false, onError?: OnError): Promise<boolean> {
  if (DemoFlag) {
    fetchDemoViewer();
    return true;
  }
  try {
    return await load(force, onError);
  } catch (error) {
    UserActions.receiveError(error);
    if (error instanceof Error && error.message === NETWORK_FAILED) UserActions.receiveOffline(error);
    if (force && onError) {
      onError('Error loading your account, check your phone settings.');
      responseCache?.clearAll();
    }
    return false;
  }
}
