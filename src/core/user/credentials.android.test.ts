/*
 * Checks that a logout takes effect in memory and lasts even when a storage rejects the removal,
 * and that a write refused with `signed-out` ends the session without an alert of its own.
 */
import '@/testing/asAndroid';

import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { deviceStore } from '@/platform/deviceStore';
import { placesTracking } from '@/platform/placesTracking';
import { secureStore } from '@/platform/secureStore';
import { tokenKeeper } from '@/platform/tokenKeeper';
import { answerWith, refusedResponse, settled, signIn } from '@/testing/backend';
import { Credentials } from './Credentials';
import { UserStore } from './UserStore';

test.each([
  ['the device store', () => jest.spyOn(deviceStore, 'clear')],
  ['the secure store', () => jest.spyOn(secureStore, 'remove')],
])('a logout succeeds, and lasts, if %s cannot be cleared', async (_, spyOnRemoval) => {
  answerWith({});
  signIn({ id: 'ann' }, 'token');
  Credentials.saveAuthToken('token');
  await placesTracking.setPlacesEnabled(true);
  await settled();

  const done = jest.fn();
  // Only this logout meets the failure: `mockRestore` brings the real removal back before the
  // token is loaded again.
  const removal = spyOnRemoval().mockRejectedValue(new Error('disk full'));
  Credentials.logout(done);
  await settled();
  removal.mockRestore();
  expect(done).toHaveBeenCalledTimes(1);
  expect(UserStore.getViewer()).toBeNull();
  expect([await placesTracking.placesEnabled(), tokenKeeper.getToken()]).toEqual([false, undefined]);

  // Repeats what happens at the next start. A token that could not be removed must not sign the
  // user in again.
  Credentials.loadAuthToken();
  await settled();
  expect(UserStore.getAuthToken()).toBeNull();
});

test('a write that fails because the session has ended shows no alert over the login screen', async () => {
  answerWith({});
  signIn({ id: 'ann' }, 'token');
  await settled();
  const ended = { ...refusedResponse('Please sign in'), code: 'signed-out' };
  // The write and a request for the account get the same refusal, so the session counts as ended
  // whichever of them is answered first.
  answerWith({ 'account/': ended, 'data/user/set/insight/rating/': ended });
  expect(await InsightActionCreators.rateInsight('insight', 5, 'ann')).toMatchObject({ ok: false, isHandled: true });
  expect(UserStore.getAuthToken()).toBeNull();
});
