/*
 * Follows a session from the token to the stored viewer, through failed requests, refused sessions
 * and changes of the account, to the logout, and ends with the maintenance notice. Prepared
 * answers stand in for the back end, and the tests compare `UserStore`, the values on the device
 * and the number of requests. The order matters at the top: the first test needs a store that has
 * not booted yet, and booting is not undone by a logout. Many tests sign in and wait with
 * `settled` before they call `answerWith`, so that requests caused by the sign-in are not counted.
 */
import { ApiClient, type Outcome } from '@/core/api';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import type { DeviceKey } from '@/platform/deviceStore';
import { responseCache } from '@/platform/responseCache';
import { answerWith, holdTime, offline, rawResponse, refusedResponse, settled, signIn } from '@/testing/backend';
import { Credentials } from './Credentials';
import { subscribeToSessionEnd } from './creators/viewerLoading';
import { DefaultsStorage } from './DefaultsStorage';
import { UserActionCreators } from './UserActionCreators';
import { UserActions } from './UserActions';
import { UserStore } from './UserStore';

const { fetchViewer } = UserActionCreators;
const ann = { id: 'ann-id', username: 'ann', created_time: '2026-01-01T00:00:00Z' };
/**
 * Wraps the callback of the storage in a promise. The first argument of the callback is ignored,
 * so a failed read shows up only through its value.
 */
const stored = (key: DeviceKey) =>
  new Promise((resolve) => DefaultsStorage.getValueForKey(key, (_, value) => resolve(value)));

test('the first response about the viewer ends booting, even if there is none', async () => {
  // This holds only as long as no earlier test in this file has delivered a response about the
  // viewer.
  expect(UserStore.isBooted()).toBe(false);
  answerWith({ 'account/': refusedResponse() });
  UserActions.receiveAuthToken(null);
  await settled();
  expect(UserStore.isBooted()).toBe(true);
  expect(UserStore.getViewer()).toBeNull();
});

test('the viewer is stored with the fields that the screens need, until logout', async () => {
  // The clock stands at noon on 3 January and the account was created at midnight on 1 January,
  // which makes 2.5 days since signup.
  holdTime(new Date('2026-01-03T12:00:00Z'));
  // The answer uses the back end's snake case, and the viewer has camel case. The `facebook_id` of
  // this form must not reach the screens and becomes `null`.
  answerWith({ 'account/': { status: 'ok', user: { ...ann, facebook_id: '8-9', cover: { source: 'sea.jpg' } } } });
  UserActions.receiveAuthToken('token');
  await settled();
  jest.useRealTimers();
  expect(UserStore.getViewer()).toMatchObject({
    id: 'ann-id',
    facebookId: null,
    daysSinceSignup: 2.5,
    blurredBackground: 'sea.jpg',
  });
  expect(await stored('user_id')).toBe('ann-id');

  // `false` means that a response brought no viewer. That alone must not remove the one in the
  // store, whereas the logout below does.
  UserActions.receiveViewer(false);
  expect(UserStore.getViewer()?.id).toBe('ann-id');
  UserActions.receiveUserLogout();
  expect(UserStore.getViewer()).toBeNull();
  expect(UserStore.isBooted()).toBe(true);
});

describe('loading the viewer', () => {
  const connect = 'Unable to connect to Quorvel. Please check phone settings and try again.';
  const contact = 'Unable to load account. Please contact support';

  // The 500 has the same kind of body as a refusal, but the status decides: it is treated like a
  // lost network, so the viewer stays.
  test.each([
    ['a lost network', offline, connect, true, 'ann-id'],
    ['a server error', rawResponse(refusedResponse('Broken'), 500), connect, true, 'ann-id'],
    ['a refused token', refusedResponse(), contact, false, undefined],
  ])('%s is reported once and tried twice, and only a refusal signs out', async (_, answer, message, isOffline, id) => {
    answerWith({});
    signIn({ id: 'ann-id' });
    await settled();
    const requests = answerWith({ 'account/': answer });
    // This entry would be valid until 2999. If it is gone at the end, the failed loading has
    // removed it, which is expected in all three cases.
    await responseCache?.set('kept', 'answer', '2999-01-01T00:00:00Z');
    const onError = jest.fn();
    fetchViewer(false, onError);
    await settled();
    // Comparing the whole list of calls also proves that the second attempt does not report the
    // error again.
    expect(onError.mock.calls).toEqual([[message]]);
    expect(requests).toHaveLength(2);
    expect(UserStore.isOffline()).toBe(isOffline);
    expect(UserStore.getViewer()?.id).toBe(id);
    expect(await responseCache?.get('kept')).toBeNull();
  });

  // The last column lists what is left: the chosen device in storage, the token in storage, and
  // the token in the store. Only the refusal of an actual token clears the choice. For a guest, a
  // refused account is normal, and the choice must survive.
  test.each([
    ['a refused token removes the user’s settings from the device', 'token', refusedResponse(), [null, null, null]],
    ['a guest keeps the choices of the tour', null, refusedResponse(), ['fitbit', null, null]],
    [
      'a server error does not end the session',
      'token',
      rawResponse(refusedResponse('Broken'), 500),
      ['fitbit', 'token', 'token'],
    ],
    ['a lost network does not end the session', 'token', offline, ['fitbit', 'token', 'token']],
  ])('at the start %s', async (_, token, answer, left) => {
    answerWith({ 'account/': answer });
    UserActions.receiveUserLogout();
    await settled();
    // Stored after the logout has settled, so that nothing the logout still does can affect the
    // value under test.
    DefaultsStorage.storeNSUserDefaultValue('fitbit', 'persist_devices');
    UserActions.receiveAuthToken(token);
    await settled();
    expect([await stored('persist_devices'), await stored('noggle_token'), UserStore.getAuthToken()]).toEqual(left);
  });

  test.each([
    ['is not shown without a token', () => {}, undefined],
    [
      'is not shown to the next user',
      () => {
        Credentials.saveAuthToken('token of bob');
        signIn({ id: 'bob-id' }, 'token of bob');
      },
      'bob-id',
    ],
  ])('at the start, the cached account of a user whose token could not be stored %s', async (_, act, expected) => {
    UserActions.receiveUserLogout();
    // The request for the account stays open, so a viewer who appears without signing in could
    // only come from the cached account.
    answerWith({ 'account/': () => new Promise<object>(() => {}) });
    const account = JSON.stringify({ status: 'ok', user: ann, cached: true, expires: '2999-01-01T00:00:00Z' });
    await responseCache?.set(ApiClient.uri('account'), account, '2999-01-01T00:00:00Z');
    UserActions.receiveAuthToken(null);
    // Runs before anything is awaited, so bob signs in while the start without a token is still in
    // progress. Ann's cached account must not replace him when it is read afterwards.
    act();
    await settled();
    expect(UserStore.getViewer()?.id).toBe(expected);
  });

  // A viewer may be reused for two minutes: after 119 seconds the second `fetchViewer` sends
  // nothing, after 121 seconds it asks again.
  test.each([
    [119, 1],
    [121, 2],
  ])('a viewer cached for %i seconds takes %i requests in all', async (age, count) => {
    holdTime(new Date('2026-01-03T12:00:00Z'));
    signIn();
    await settled();
    const requests = answerWith({ 'account/': { status: 'ok', user: ann } });
    fetchViewer(true);
    await settled();
    // The clock is held, so the age is exactly the given number of seconds, however long the test
    // takes.
    jest.setSystemTime(Date.now() + age * 1000);
    fetchViewer();
    await settled();
    jest.useRealTimers();
    expect(requests).toHaveLength(count);
  });

  test.each([
    ['after logout', () => UserActions.receiveUserLogout(), undefined],
    ['after another user has signed in', () => signIn({ id: 'bob-id' }, 'token of bob'), 'bob-id'],
  ])('a response that arrives %s changes nothing', async (_, leave, expected) => {
    signIn(ann);
    await settled();
    let arrive = () => {};
    answerWith({
      'account/': () =>
        new Promise<object>((resolve) => {
          arrive = () => resolve({ status: 'ok', user: ann });
        }),
    });
    fetchViewer(true);
    await settled();
    // Leaving may cause another request for the account, which would overwrite `arrive`. This copy
    // still belongs to the request of the user who left.
    const late = arrive;
    leave();
    late();
    await settled();
    expect(UserStore.getViewer()?.id).toBe(expected);
    // The outdated response must not count as a failed connection either.
    expect(UserStore.isOffline()).toBe(false);
  });
});

describe('a session that the back end refuses', () => {
  const ended = { status: 'not-ok', error: 'Please sign in', code: 'signed-out' };
  const { getUserInsights, rateInsight } = InsightActionCreators;
  const leave = jest.fn();
  // The name of the test serves as the token, so tests do not share one, and nothing remembered
  // for an ended session can carry over to the next test.
  beforeEach(async () => {
    answerWith({});
    signIn(ann, expect.getState().currentTestName);
    await settled();
    leave.mockClear();
  });
  // Although it is written below the `beforeEach`, this runs before it, and just once. With one
  // subscription, a single end of a session means a single call of `leave`.
  beforeAll(() => subscribeToSessionEnd(leave));

  /** Sends two requests at the same moment, as a home screen does. */
  async function askWith(account: object): Promise<[accountRequests: number, written: Outcome]> {
    const requests = answerWith({
      'account/': account,
      'data/user/ann-id/insights/': ended,
      'data/user/set/insight/rating/': ended,
    });
    // One request reads and the other writes, and both are refused at the same moment. They have
    // to share one check of the account, which is why the tests expect a count of 1.
    const [, written] = await Promise.all([getUserInsights('ann-id'), rateInsight('insight', 5, 'ann-id')]);
    await settled();
    return [requests.filter(({ path }) => path === 'account/').length, written];
  }

  test('has ended if the account is refused too: the user is signed out, and writes show no alert', async () => {
    const [asked, written] = await askWith(ended);
    expect([asked, UserStore.getAuthToken(), leave.mock.calls.length]).toEqual([1, null, 1]);
    // `isHandled` tells the caller that the failure needs no alert, since the user has been signed
    // out.
    expect(written).toMatchObject({ ok: false, isHandled: true });
  });

  test('is noticed by the request that precedes a change of the account', async () => {
    answerWith({ 'account/': ended });
    // Here the account itself is what was asked for, so its refusal is enough to end the session.
    expect(await UserActionCreators.requestAccount()).toMatchObject({ ok: false, isHandled: true });
    expect(UserStore.getAuthToken()).toBeNull();
  });

  // Only a refusal of the account ends the session. The last row sends the body of a refusal with
  // status 500, which says nothing about the token. The write then fails as an ordinary refusal
  // and keeps the back end's message.
  test.each([
    ['the account exists', { status: 'ok', user: ann }],
    ['the network is down', offline],
    ['the server fails', rawResponse(ended, 500)],
  ])('has not ended if %s', async (_, account) => {
    const [asked, written] = await askWith(account);
    expect([asked, UserStore.getViewer()?.id, leave.mock.calls.length]).toEqual([1, 'ann-id', 0]);
    expect(written).toMatchObject({ ok: false, reason: 'refused', message: 'Please sign in' });
  });
});

test('after a change of username on another device, requests refused for the old one are repeated with the new one', async () => {
  answerWith({});
  signIn(ann, 'token of a renamed person');
  await settled();
  // Both calls use the old name and are refused. One request for the account reveals `annie`, and
  // both are repeated under that name. Their result is `true`, so the callers do not notice the
  // detour.
  const requests = answerWith({
    'account/': { status: 'ok', user: { ...ann, username: 'annie' } },
    'ann/ai/academy/': refusedResponse('There is no such person'),
    'annie/ai/academy/': { status: 'ok', chapters: [{ slug: 'sleep' }] },
  });
  const ask = () => UserActionCreators.getAcademy(ann.id, 'ann');
  expect(await Promise.all([ask(), ask()])).toEqual([true, true]);
  expect(requests.filter(({ path }) => path === 'account/')).toHaveLength(1);
  expect(UserStore.getViewer()?.username).toBe('annie');
});

describe('changes of the account', () => {
  const vault = { configuration: { hide_age: true } };
  // The columns are the name, the change, the path, the extra fields of the answer and the
  // expected part of the viewer. Where the extra fields are empty, the viewer must take over the
  // value that was sent.
  const cases: [string, () => void, string, object, object][] = [
    ['username', () => UserActionCreators.changeUsername('anna'), 'account/username/', {}, { username: 'anna' }],
    [
      'visibility',
      () => UserActionCreators.setVisibility('public'),
      'account/visibility/',
      {},
      { visibility: 'public' },
    ],
    [
      'steps service',
      () => UserActionCreators.setStepsService('garmin'),
      'user/set/steps-service/',
      {},
      { stepsService: 'garmin' },
    ],
    [
      'preferences',
      () => UserActionCreators.setDisplayPreferences({ units: 'metric' }),
      'account/preferences/',
      { user_preferences: { display_preferences: { units: 'metric' } } },
      { displayPreferences: { units: 'metric' } },
    ],
    [
      'switches',
      () => UserActionCreators.setVaultPreferences(UserActionCreators.unCamelCaseVault({ hideAge: true })),
      'account/vault/',
      { vault },
      { vaultConfiguration: { hideAge: true } },
    ],
    [
      'time zone',
      () => UserActionCreators.setTimezone(-5),
      'account/timezone/',
      { user: { ...ann, timezone: '-5' } },
      { timezone: '-5' },
    ],
  ];

  test.each(cases)('%s', async (_, change, path, answer, expected) => {
    signIn({ id: 'ann-id', username: 'ann' });
    // The refusal comes first, while the viewer still has the old value. This shows that a change
    // which was not accepted does not stay in the store.
    answerWith({ [path]: refusedResponse('No') });
    change();
    await settled();
    expect(UserStore.getViewer()).not.toMatchObject(expected);

    answerWith({ [path]: { status: 'ok', ...answer } });
    change();
    await settled();
    expect(UserStore.getViewer()).toMatchObject(expected);
  });

  test('a change that is stored although its response was lost is shown', async () => {
    signIn({ ...ann, vaultConfiguration: { hideWeight: true } });
    await settled();
    // Plays the account as the back end stores it. The request for the switches changes it and
    // then loses its response, so only a new request for the account can confirm the change.
    let user = { ...ann, vault_configuration: { hide_weight: true } };
    answerWith({
      'account/': () => ({ status: 'ok', user }),
      'account/vault/': () => {
        user = { ...ann, vault_configuration: { hide_weight: false } };
        return offline;
      },
    });
    expect(await UserActionCreators.setVaultPreferences({ hide_weight: false })).toMatchObject({ reason: 'lost' });
    await settled();
    expect(UserStore.getViewer()?.vaultConfiguration).toEqual({ hideWeight: false });
  });

  test('a response with another time zone is ignored', async () => {
    signIn({ timezone: 1 });
    // The answer has 2 although -5 was asked for, so it does not confirm this change, and the
    // viewer keeps 1.
    answerWith({ 'account/timezone/': { status: 'ok', user: { ...ann, timezone: 2 } } });
    UserActionCreators.setTimezone(-5);
    await settled();
    expect(UserStore.getViewer()?.timezone).toBe(1);
  });
});

// Without an incident text, the word `maintenance` is the message. The minimum builds 1996 and
// 1997 lie on either side of the limit: the first still admits the app, the second makes it too
// old. The last row also shows that a later notice withdraws the earlier verdict.
test.each([
  [{ status: 'not-ok', incident: 'Moving house' }, 'Moving house', false],
  [{ status: 'not-ok' }, 'maintenance', false],
  [{ status: 'ok', ios_min_build_allowed: 1997 }, false, true],
  [{ ios_min_build_allowed: 1996 }, false, false],
])('the maintenance notice %j', async (notice, message, tooOld) => {
  answerWith({ 'app/maintenance/': notice });
  UserActionCreators.checkMaintenance();
  await settled();
  expect(UserStore.getMaintenance()).toBe(message);
  expect(UserStore.getOldVersion()).toBe(tooOld);
});
