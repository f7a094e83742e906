import { AccountActions } from '@/core/accounts/AccountActions';
import { ApiClient, type ApiResponse, type Outcome, revokePendingSessions } from '@/core/api';
import { Credentials } from '@/core/user/Credentials';
import { PushChannel } from '@/core/user/PushChannel';
import type { User } from '@/core/user/records';
import { UserActions } from '@/core/user/UserActions';
import { NETWORK_FAILED } from '@/platform/http';
import { CANNOT_CONNECT } from './messages';

/** The response to a sign-in or sign-up. If the back end refuses it, both fields are missing. */
export interface AuthReply {
  token: { id: string };
  user: User;
}

/** Signs the user in on this device. Every later request sends the token. */
export function acceptToken({ token, user }: AuthReply): void {
  Credentials.saveAuthToken(token.id);
  if (user.id) PushChannel.associateUserId(user.id).catch(() => {});
  UserActions.receiveAuthToken(token.id);
}

/** Counts the attempts to sign in and the cancellations. Each makes earlier attempts obsolete. */
let attempts = 0;

/** Call this when the form is closed or edited: the response to an earlier attempt then no longer signs anybody in. */
export function cancelPendingSignIn(): void {
  attempts += 1;
}

/**
 * Sends a sign-in or sign-up. It fails only in two cases:
 * - No usable response arrived. If the network was the cause, the failure has a `message`.
 * - The attempt was cancelled meanwhile, or followed by a newer one.
 *
 * A refusal by the back end is not a failure here: callers have to check whether the response has a token.
 */
export async function sendAuthRequest(address: string, body: object): Promise<Outcome<ApiResponse<AuthReply>>> {
  cancelPendingSignIn();
  const attempt = attempts;
  // Before the response arrives, `cancelPendingSignIn` or a newer attempt may make this one obsolete. The response must
  // then not sign anybody in.
  const isObsolete = () => attempt !== attempts;
  // Ends the sessions that an earlier logout could not end. Otherwise, the website would still show the previous user as
  // signed in. The sign-in doesn't wait for this.
  revokePendingSessions();
  const obsolete: Outcome<never> = { ok: false, reason: 'lost', isHandled: true };
  try {
    const value = await ApiClient.postJson<AuthReply>(address, null, body);
    return isObsolete() ? obsolete : { ok: true, value };
  } catch (error) {
    if (isObsolete()) return obsolete;
    if (error) {
      UserActions.receiveError(error);
      AccountActions.receiveError(error);
    }
    const offline = error instanceof Error && error.message === NETWORK_FAILED;
    return { ok: false, reason: 'lost', message: offline ? CANNOT_CONNECT : undefined };
  }
}
