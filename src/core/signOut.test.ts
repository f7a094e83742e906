import { secureStore } from '@/platform/secureStore';
import { holdTime } from '@/testing/backend';
import { askLocalBackend, loseNetwork, requestsSettled, signInAs, storedIn } from '@/testing/localBackend';
import { revokePendingSessions, revokeSession } from './api';
import { Credentials } from './user/Credentials';
import { UserActionCreators } from './user/UserActionCreators';

test('what is on its way on a slow network while somebody signs out is still stored', async () => {
  askLocalBackend();
  const others = storedIn('tokens');
  await signInAs('sample@example.com');
  const { fetch } = globalThis;
  let arrive = () => {};
  const underWay = new Promise<void>((end) => {
    arrive = end;
  });
  globalThis.fetch = async (address, request) => {
    if (String(address).includes('/feedback/')) await underWay;
    return fetch(address, request);
  };
  UserActionCreators.sendFeedback('Written in a hurry');
  revokeSession();
  await Credentials.logout();
  await requestsSettled();
  arrive();
  await requestsSettled();
  expect(storedIn('feedback')).toMatchObject([{ text: 'Written in a hurry' }]);
  expect(storedIn('tokens')).toEqual(others);
});

describe('a sign-in that could not be ended without a network', () => {
  beforeEach(() => holdTime());
  afterEach(() => jest.useRealTimers());

  test.each<[string, () => void]>([
    ['the app starts anew', () => void revokePendingSessions()],
    ['the network is back for a while', () => jest.advanceTimersByTime(15_000)],
  ])('is ended when %s, and that of whoever has come since is not', async (_, pass) => {
    askLocalBackend();
    const others = storedIn('tokens');
    await signInAs('sample@example.com');
    loseNetwork();
    revokeSession();
    await Credentials.logout();
    await requestsSettled();
    expect(storedIn('tokens')).toHaveLength(others.length + 1);

    askLocalBackend();
    const next = await signInAs('new@example.com');
    pass();
    await requestsSettled();
    expect(storedIn('tokens')).toEqual([...others, next]);
    expect(await secureStore.get('left_sign_ins')).toBeNull();
    await Credentials.logout();
  });
});
