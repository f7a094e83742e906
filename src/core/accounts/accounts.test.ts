/*
 * Runs the account actions against a simulated back end and checks what reaches the stores, the
 * alert and the response cache. The stores are shared by all tests, so each test begins with a
 * logout.
 */
import { UserActions } from '@/core/user/UserActions';
import { UserStore } from '@/core/user/UserStore';
import * as alerts from '@/platform/alert';
import { responseCache } from '@/platform/responseCache';
import { answerWith, offline, settled, signIn } from '@/testing/backend';
import { AccountActionCreators } from './AccountActionCreators';
import { AccountActions } from './AccountActions';
import { AccountStore } from './AccountStore';

const alert = jest.spyOn(alerts, 'alert').mockImplementation(() => undefined);
/**
 * As the back end sends it: the client converts `connected_account` to `connectedAccount` before
 * the action reads it.
 */
const connected = {
  token: { id: 'new token' },
  user: { id: 'ann', username: 'ann' },
  connected_account: { service: 'strava', state: 'valid' },
};

beforeEach(() => {
  // Forgets the recorded calls but keeps the empty implementation.
  alert.mockClear();
  AccountActions.receiveUserLogout();
  UserActions.receiveUserLogout();
});

test('connecting a service signs in with its account, and removes the cached responses of the previous user', async () => {
  const requests = answerWith({ 'account/connection/': connected });
  signIn({ id: 'bob' }, 'token of bob');
  // The expiry is far in the future, so the entry can't vanish just by growing old.
  await responseCache?.set('account/', 'bob', '2999-01-01T00:00:00Z');
  AccountActionCreators.connectAccount('strava', '7', 'key', 'secret');
  await settled();
  const { body } = requests.find(({ path }) => path === 'account/connection/') ?? {};
  expect(body).toEqual({
    service: 'strava',
    foreign_id: '7',
    token: { oauth_token: 'key', oauth_token_secret: 'secret' },
  });
  expect([UserStore.getAuthToken(), UserStore.getViewer()?.id]).toEqual(['new token', 'ann']);
  expect(AccountStore.getViewerAccounts()).toEqual({ strava: { service: 'strava', state: 'valid' } });
  // Connecting adds one account but doesn't fetch the list, so the list still counts as not
  // fetched.
  expect(AccountStore.getViewerAccountsFetched()).toBe(false);
  expect(await responseCache?.get('account/')).toBeNull();
});

// For Facebook the reason becomes the title, above the hint about the email address. Other
// services have a fixed title and show the reason as the message.
test.each([
  ['facebook', 'Taken', expect.stringContaining('same email address')],
  ['strava', 'Problem connecting', 'Taken'],
])('a refused connection to %s shows the reason, and the token is not logged', async (service, title, message) => {
  const log = jest.spyOn(console, 'log');
  // The answer has a token but no user. The action needs both, so it must refuse without storing
  // the token.
  answerWith({ 'account/connection/': { token: { id: 'secret' }, error: 'Taken' } });
  AccountActionCreators.connectAccount(service, '7', 'key');
  await settled();
  expect(alert.mock.calls).toEqual([[title, message]]);
  expect(UserStore.getAuthToken()).toBeNull();
  expect(JSON.stringify(log.mock.calls)).not.toContain('secret');
});

test('the fields of a refusal do not count as services', async () => {
  answerWith({ 'account/connections/': { status: 'not-ok', error: 'Try later', reason: 'busy' } });
  expect(await AccountActionCreators.fetchViewerAccounts()).toBe(false);
  // No accounts were known before, so the action stores an empty object in place of the refusal's
  // fields.
  expect(AccountStore.getViewerAccounts()).toEqual({});
});

test('the sync level of health data rises to full and stays there until logout', async () => {
  const receive = async (answer: object) => {
    answerWith({ 'account/connections/': answer });
    AccountActionCreators.fetchViewerAccounts();
    await settled();
    return AccountStore.getMaxHealthkitSync();
  };
  const apple = (scope: string) => ({ apple: { service: 'apple', scope }, status: 'ok' });
  expect(AccountStore.getMaxHealthkitSync()).toBe('loading');
  // A failed first request also ends "loading": the empty object that gets stored has no "apple"
  // entry, which gives "none".
  expect(await receive(offline)).toBe('none');
  expect(await receive(apple('steps'))).toBe('quick');
  // The failure stores the known accounts again, and their scope "steps" still gives "quick".
  expect(await receive(offline)).toBe('quick');
  expect(await receive(apple('steps,full'))).toBe('full');
  // Without an "apple" entry the level would be "none", but the store no longer recalculates it
  // after "full".
  expect(await receive({ status: 'ok' })).toBe('full');
  AccountActions.receiveUserLogout();
  expect([AccountStore.getMaxHealthkitSync(), AccountStore.getViewerAccounts()]).toEqual(['loading', null]);
});
