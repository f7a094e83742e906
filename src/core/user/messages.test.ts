/*
 * Checks what the user is told when a request is refused or gets lost. Each test sets the back
 * end's answer, starts an action, waits until it has settled, and then reads the calls of a mocked
 * alert. That mock is shared, so every test clears it first.
 */
import * as alerts from '@/platform/alert';
import { answerWith, offline, refusedResponse, settled } from '@/testing/backend';
import { UserActionCreators } from './UserActionCreators';

const alert = jest.spyOn(alerts, 'alert').mockImplementation(() => undefined);
const sent = jest.fn();
const { joinAlgo, resetPassword, sendChallengeRequest } = UserActionCreators;

test.each([
  ['a new password', () => resetPassword('a@b.c', sent), 'user/forgot/password/', 'Error restoring password'],
  ['the reports', () => joinAlgo(), 'join/algo/', 'Error'],
  ['a competition', () => sendChallengeRequest('ann', 'Ann'), 'challenge/invite/send/', 'Competing with Ann'],
])('a refused request for %s shows an alert with the reason', async (_, ask, path, title) => {
  alert.mockClear();
  answerWith({ [path]: refusedResponse('Not today') });
  ask();
  await settled();
  expect(alert.mock.calls).toEqual([[title, 'Not today']]);
  // Only the password row passes this callback on, so the check has weight for that row alone.
  expect(sent).not.toHaveBeenCalled();
});

test.each([
  [false, [['Challenging Ann', 'Network request failed']]],
  [true, []],
])('a challenge that got lost shows an alert, unless it was sent silently (%s)', async (silent, expected) => {
  alert.mockClear();
  answerWith({ 'challenge/invite/send/': offline });
  sendChallengeRequest('ann', 'Ann', silent);
  await settled();
  expect(alert.mock.calls).toEqual(expected);
});

test('the password mail counts as sent only after the back end has confirmed it', async () => {
  alert.mockClear();
  answerWith({ 'user/forgot/password/': offline });
  resetPassword('a@b.c', sent);
  await settled();
  expect(alert).toHaveBeenCalledWith('Error restoring password', 'Network request failed');
  answerWith({});
  resetPassword('a@b.c', sent);
  await settled();
  // `sent` is not cleared between the tests here. One call in total therefore means that the lost
  // attempt above did not count, and only the confirmed one did.
  expect(sent).toHaveBeenCalledTimes(1);
});
