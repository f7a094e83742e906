import {
  ApiClient,
  createRequestHelpers,
  type Outcome,
  post,
  refusedError,
  rejectIfRefused,
  withFailureAlert,
} from '@/core/api';
import { Credentials } from '@/core/user/Credentials';
import { PushChannel } from '@/core/user/PushChannel';
import type { User } from '@/core/user/records';
import { UserActions } from '@/core/user/UserActions';
import { alert } from '@/platform/alert';
import { AccountActions } from './AccountActions';
import { AccountStore } from './AccountStore';
import type { ConnectedAccount, ConnectedAccounts } from './records';

interface Connection {
  token: { id?: string };
  user: User;
  connectedAccount: ConnectedAccount;
}

const EMAIL_CLASH =
  'It is likely that the same email address from your Facebook account was already registered with a different Quorvel account. Try email login or forgot password instead.';

/** Connecting a service signs the user in with the account to which the service belongs. */
function signIn(token: string, user: User, account: ConnectedAccount | undefined): void {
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

const { read, write } = createRequestHelpers((error) => {
  UserActions.receiveError(error);
  AccountActions.receiveError(error);
});

const connectOnDevice = (service: 'healthkit' | 'samsung', body: object | null): Promise<Outcome> =>
  write(async () => {
    const response = await rejectIfRefused(ApiClient.postJson(`account/connect/${service}`, null, body));
    if (response.status !== 'ok') throw refusedError(response);
  });

export const AccountActionCreators = {
  async connectAccount(service: string, foreignId: string, token: string, tokenSecret?: string): Promise<Outcome> {
    console.log('Connect account for', service);
    const secret = tokenSecret ? { oauth_token: token, oauth_token_secret: tokenSecret } : token;
    const outcome = await write(async () => {
      const response = await post<Connection>('account/connection', { service, foreign_id: foreignId, token: secret });
      if (!response.token?.id || !response.user) throw refusedError(response);
      signIn(response.token.id, response.user, response.connectedAccount);
    });
    if (outcome.ok || outcome.reason !== 'refused') return outcome;
    return withFailureAlert(outcome, ({ message }) => refuse(service, message));
  },
  /** Tells the back end how far back in time the device uploads its health data. */
  connectHealthkit: (scope: 'quick' | 'full'): Promise<Outcome> => connectOnDevice('healthkit', { scope }),
  connectSamsungAccount: (): Promise<Outcome> => connectOnDevice('samsung', null),
  /** Resolves to whether the back end listed the accounts. After a failure, the accounts that are known stay. */
  async fetchViewerAccounts(): Promise<boolean> {
    let listed = false;
    await read(ApiClient.getJson<ConnectedAccounts>('account/connections'), (response) => {
      listed = response.status === 'ok';
      // A refusal contains no accounts, but its other fields, such as `error`, would be stored as services. So the known
      // accounts are stored again instead.
      AccountActions.receiveViewerAccounts(
        listed ? (response as ConnectedAccounts) : (AccountStore.getViewerAccounts() ?? {}),
      );
    });
    return listed;
  },
};
