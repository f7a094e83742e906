import { AccountActions } from '@/core/accounts/AccountActions';
import { Credentials } from '@/core/user/Credentials';
import { PushChannel } from '@/core/user/PushChannel';
import type { User } from '@/core/user/records';
import { UserActions } from '@/core/user/UserActions';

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

export function reportFailure(error: unknown): void {
  if (!error) return;
  UserActions.receiveError(error);
  AccountActions.receiveError(error);
}
