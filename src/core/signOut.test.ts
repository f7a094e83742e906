/*
 * Checks what a sign-out does to requests that are unfinished or cannot be sent. Both tests call
 * `revokeSession` before `Credentials.logout` and then compare the back end's tokens with those
 * from before the sign-in.
 */
import { secureStore } from '@/platform/secureStore';
import { holdTime } from '@/testing/backend';
import { askLocalBackend, loseNetwork, recordsInTable, requestsSettled, signInAs } from '@/testing/localBackend';
import { revokePendingSessions, revokeSession } from './api';
import { Credentials } from './user/Credentials';
import { UserActionCreators } from './user/UserActionCreators';

test('a write that is pending during a sign-out is still stored', async () => {
  askLocalBackend();
  const others = recordsInTable('tokens');
  await signInAs('sample@example.com');
  const { fetch } = globalThis;
  let arrive = () => {};
  const underWay = new Promise<void>((end) => {
    arrive = end;
  });
  // Delays only the feedback, so the sign-out overtakes a write that was started before it.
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
  expect(recordsInTable('feedback')).toMatchObject([{ text: 'Written in a hurry' }]);
  expect(recordsInTable('tokens')).toEqual(others);
});

describe('a session that could not be ended for lack of a network', () => {
  beforeEach(() => holdTime());
  afterEach(() => jest.useRealTimers());

  // The two events that must lead to another attempt: a start of the app and the passing of time.
  test.each<[string, () => void]>([
    ['the app starts again', () => void revokePendingSessions()],
    ['the network has been back for 15 seconds', () => jest.advanceTimersByTime(15_000)],
  ])('is ended when %s, but the session of the next user is not', async (_, pass) => {
    askLocalBackend();
    const others = recordsInTable('tokens');
    await signInAs('sample@example.com');
    loseNetwork();
    revokeSession();
    await Credentials.logout();
    await requestsSettled();
    // Still one token more than before, so the session did outlive the sign-out.
    expect(recordsInTable('tokens')).toHaveLength(others.length + 1);

    askLocalBackend();
    const next = await signInAs('new@example.com');
    // The next user is already signed in, so the retry must end the old session by its own token,
    // not the current one.
    pass();
    await requestsSettled();
    expect(recordsInTable('tokens')).toEqual([...others, next]);
    // Nothing may remain to be retried at the next start.
    expect(await secureStore.get('left_sign_ins')).toBeNull();
    await Credentials.logout();
  });
});
