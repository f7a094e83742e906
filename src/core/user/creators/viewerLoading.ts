import { ApiClient, type ApiResponse, isServerError } from '@/core/api';
import { fetchDemoViewer } from '@/core/demo/viewer';
import { NETWORK_FAILED } from '@/platform/http';
import { responseCache } from '@/platform/responseCache';
import { DemoFlag } from '@/settings';
import { Credentials } from '../Credentials';
import type { User } from '../records';
import { UserActions } from '../UserActions';
import { UserStore } from '../UserStore';

const CACHE_SECONDS = 18_000;
/** A cached viewer that is older than this many seconds is shown, and fetched again. */
const STALE_AFTER = 120;

/**
 * The message that `onError` gets if the back end has responded that there is no account for the token. After any other
 * message, the device may be offline: the login screen tells the two cases apart by this text.
 */
export const ACCOUNT_REFUSED = 'Unable to load account. Please contact support';

type OnError = (message: string) => void;

let afterEnd: (() => void) | undefined;

/**
 * Registers a callback for sessions that were ended elsewhere, for example on another device, while the app was in use.
 * `leave` runs after the stores have been emptied. Returns an unsubscribe function.
 */
export function subscribeToSessionEnd(leave: () => void): () => void {
  afterEnd = leave;
  return () => {
    if (afterEnd === leave) afterEnd = undefined;
  };
}

async function handleMissingUser({ status, cached }: ApiResponse, force: boolean, onError?: OnError): Promise<void> {
  if (!force && !cached) fetchViewer(true);
  if (status === 'not-ok') {
    UserActions.receiveViewer(false);
    onError?.(ACCOUNT_REFUSED);
    responseCache?.clearAll();
    // The session has ended elsewhere. Signing out also removes the user's data from the device, so that the next user
    // doesn't see them.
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
  // If the device could not store the token, the account may still be cached, but the user is signed out.
  const received = await ApiClient.getJson<{ user: User }>('account', {}, CACHE_SECONDS, force || !token);
  // The response belongs to an earlier session: since the request was sent, the user has signed out, or another user has
  // signed in.
  if (UserStore.getAuthToken() !== token) return false;
  // A server error says nothing about the account, so it must not sign the user out. It is handled like a missing response.
  const response = isServerError(received) ? {} : received;
  const { user, status, cached, age = 0 } = response;
  if (user) UserActions.receiveViewer(user);
  else await handleMissingUser(response, force, onError);
  if (!force && cached && status === 'ok' && age > STALE_AFTER) fetchViewer(true);
  return Boolean(user);
}

/**
 * Fetches the viewer, and resolves to whether one has arrived. `onError` gets a message for the user. If the back end has
 * no account for the token, the session has ended elsewhere, and the user is signed out here too. With `force`, the promise
 * resolves only after this sign-out.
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
