/*
 * Covers the steps around the first screen: how times are formatted, whether a restart would get
 * past the start screen, and how crash reports of a watch are passed on. The account tests set the
 * back end's answer first, because `canPassStartScreen` sends its request when it is called. Its
 * result also depends on the token in `UserStore`, so the order of signing in, calling and logging
 * out matters.
 */
import { DateTime } from '@/core/time';
import { UserActions } from '@/core/user/UserActions';
import { appleWatchCrashReporter } from '@/platform/appleWatchCrashReporter';
import { crashReporting } from '@/platform/crashReporting';
import { answerWith, offline, rawResponse, refusedResponse, signIn } from '@/testing/backend';
import { initMomentFormating } from './clockFormats';
import { canPassStartScreen } from './opening';
import { forwardWatchCrashes } from './watchCrashes';

// Fixes the device's setting at 12 hours, so that the result doesn't depend on the machine that
// runs the test.
jest.mock('@/platform/hourFormat', () => ({ LOCALE: 'en-US', readHourFormat: () => '12' }));

test('times are formatted with two digits and a lower-case am or pm', () => {
  initMomentFormating();
  const at = (hour: number) => DateTime.local(2026, 0, 5, hour, 5).format('LT LTS');
  expect([at(9), at(13)]).toEqual(['09:05 am 09:05:00 am', '01:05 pm 01:05:00 pm']);
});

test.each([
  ['the account', { status: 'ok', user: { id: 'ann' } }, { member: true }],
  ['a refusal', refusedResponse('Please sign in'), { member: false, guest: true }],
  ['a server error', rawResponse(refusedResponse(), 500), { member: false, guest: false }],
  ['the login page of a public Wi-Fi', rawResponse('<html>'), { member: false, guest: false }],
  ['no response', offline, { member: false, guest: false }],
])('whether the app can open if the account request returns %s', async (_, answer, expected) => {
  answerWith({ 'account/': answer });
  signIn();
  const member = await canPassStartScreen();
  // Removes the token, so that the second call asks as a guest. A refusal gives true only without
  // a token.
  UserActions.receiveUserLogout();
  // The row with the account leaves out `guest`, which `toMatchObject` then doesn't compare.
  expect({ member, guest: await canPassStartScreen() }).toMatchObject(expected);
});

test('a session that has ended elsewhere is closed on this device, and the app can open for a guest', async () => {
  answerWith({ 'account/': { ...refusedResponse('Please sign in'), code: 'signed-out' } });
  signIn();
  // Both calls get the same refusal. The second can return true only because the token is gone by
  // then.
  expect([await canPassStartScreen(), await canPassStartScreen()]).toEqual([false, true]);
});

test('a demo can open without a back end', async () => {
  answerWith({ 'account/': offline });
  const flag = jest.replaceProperty(jest.requireActual('@/settings'), 'DemoFlag', true);
  const opens = await canPassStartScreen();
  // Comes before the assertion, so that a failure doesn't leave the flag set for later tests.
  flag.restore();
  expect(opens).toBe(true);
});

test('each crash report of a watch is recorded once', () => {
  const record = jest.spyOn(crashReporting, 'recordError').mockImplementation(() => {});
  const stop = forwardWatchCrashes();
  appleWatchCrashReporter?.receive([{ error: 1 }, { error: 2 }, { error: 3 }]);
  appleWatchCrashReporter?.receive([{ error: 4 }]);
  stop();
  appleWatchCrashReporter?.receive([{ error: 5 }]);
  // Report 5 arrives after `stop` and must be missing here.
  expect(record.mock.calls.flat()).toEqual([1, 2, 3, 4]);
});
