import { ApiClient } from '@/core/api';
import { Credentials } from '@/core/user/Credentials';
import { PushChannel } from '@/core/user/PushChannel';
import type { User } from '@/core/user/records';
import { UserActions } from '@/core/user/UserActions';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { responseCache } from '@/platform/responseCache';
import { AccountActions } from './AccountActions';
import type { ConnectedAccount, ConnectedAccounts } from './records';

interface Connection {
  token: { id?: string };
  user: User;
  connectedAccount: ConnectedAccount;
}

const EMAIL_CLASH =
  'It is likely that the same email address from your Facebook account was already registered with a different Quorvel account. Try email login or forgot password instead.';

/** The connection signs in with the account that it belongs to. */
function signIn(token: string, user: User, account: ConnectedAccount | undefined): void {
  const before = UserStore.getAuthToken();
  // Answers are kept by address, whoever asked.
  if (before && before !== token) responseCache?.clearAll();
  Credentials.saveAuthToken(token);
  if (user.id) PushChannel.associateUserId(user.id).catch(() => undefined);
  UserActions.receiveAuthToken(token);
  UserActions.receiveViewer(user);
  AccountActions.receiveAccount(account);
}

function refuse(service: string, error: string | undefined): void {
  console.log('Could not connect', service, error);
  if (service === 'facebook') alert(error ?? 'Problem connecting', EMAIL_CLASH);
  else alert('Problem connecting', error);
}

async function connect(service: string, body: object): Promise<void> {
  const answer = await ApiClient.postJson<Connection>('account/connection', null, { service, ...body });
  const { token, user, connectedAccount, error } = answer;
  if (token?.id && user) signIn(token.id, user, connectedAccount);
  else refuse(service, error);
}

export const AccountActionCreators = {
  connectAccount(service: string, foreignId: string, token: string, tokenSecret?: string): void {
    console.log('Connect account for', service);
    const secret = tokenSecret ? { oauth_token: token, oauth_token_secret: tokenSecret } : token;
    connect(service, { foreign_id: foreignId, token: secret }).catch((error: unknown) => {
      UserActions.receiveError(error);
      AccountActions.receiveError(error);
    });
  },
  fetchViewerAccounts(): void {
    ApiClient.getJson<ConnectedAccounts>('account/connections')
      .then((answer) => AccountActions.receiveViewerAccounts(answer as ConnectedAccounts))
      .catch(AccountActions.receiveError);
  },
};
