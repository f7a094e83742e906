import { AccountActions } from '@/core/accounts/AccountActions';
import { ApiClient, type ApiResponse, type Outcome, revokePendingSessions } from '@/core/api';
import { Credentials } from '@/core/user/Credentials';
import { PushChannel } from '@/core/user/PushChannel';
import type { User } from '@/core/user/records';
import { UserActions } from '@/core/user/UserActions';
import { NETWORK_FAILED } from '@/platform/http';
import { CANNOT_CONNECT } from './messages';

/** What the back end answers to a sign-in: both, or neither and why. */
export interface AuthReply {
  token: { id: string };
  user: User;
}

/** From here on the device is this person's, and every request carries the token. */
export function acceptToken({ token, user }: AuthReply): void {
  Credentials.saveAuthToken(token.id);
  if (user.id) PushChannel.associateUserId(user.id).catch(() => {});
  UserActions.receiveAuthToken(token.id);
}

/** How often anybody has tried to get in, or has given up. */
let attempts = 0;

/** For whoever leaves the form, or corrects it: a late answer to what it said before signs nobody in. */
export function cancelAttempt(): void {
  attempts += 1;
}

/**
 * Fails only when no usable answer came, with a `message` if the network was the cause, or when it came too late. Callers
 * judge the reply.
 */
export async function requestToken(address: string, body: object): Promise<Outcome<ApiResponse<AuthReply>>> {
  cancelAttempt();
  const attempt = attempts;
  // People can cancel, or go back, and try again as somebody else. From then on only the latest attempt counts.
  const isOvertaken = () => attempt !== attempts;
  // The next person must not find the one before signed in on the website. Nobody has to wait for that.
  revokePendingSessions();
  const overtaken: Outcome<never> = { ok: false, reason: 'lost', isHandled: true };
  try {
    const value = await ApiClient.postJson<AuthReply>(address, null, body);
    return isOvertaken() ? overtaken : { ok: true, value };
  } catch (error) {
    if (isOvertaken()) return overtaken;
    if (error) {
      UserActions.receiveError(error);
      AccountActions.receiveError(error);
    }
    const offline = error instanceof Error && error.message === NETWORK_FAILED;
    return { ok: false, reason: 'lost', message: offline ? CANNOT_CONNECT : undefined };
  }
}
