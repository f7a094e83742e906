import '@/testing/asAndroid';

import AsyncStorage from '@react-native-async-storage/async-storage';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { placesTracking } from '@/platform/placesTracking';
import { tokenKeeper } from '@/platform/tokenKeeper';
import { answerWith, refusedResponse, settled, signIn } from '@/testing/backend';
import { Credentials } from './Credentials';
import { UserStore } from './UserStore';

test('the user stays signed in while the device store cannot be cleared, then is signed out of every service', async () => {
  answerWith({});
  signIn({ id: 'ann' }, 'token');
  Credentials.saveAuthToken('token');
  await placesTracking.setPlacesEnabled(true);
  await settled();

  const done = jest.fn();
  jest.mocked(AsyncStorage.getAllKeys).mockRejectedValueOnce(new Error('disk full'));
  Credentials.logout(done);
  await settled();
  expect(done).not.toHaveBeenCalled();
  expect(UserStore.getViewer()?.id).toBe('ann');
  expect(tokenKeeper.getToken()).toBe('token');

  Credentials.logout(done);
  await settled();
  expect(done).toHaveBeenCalledTimes(1);
  expect(UserStore.getViewer()).toBeNull();
  expect([await placesTracking.placesEnabled(), tokenKeeper.getToken()]).toEqual([false, undefined]);
});

test('a write that fails because the session has ended shows no alert over the login screen', async () => {
  answerWith({});
  signIn({ id: 'ann' }, 'token');
  await settled();
  const ended = { ...refusedResponse('Please sign in'), code: 'signed-out' };
  answerWith({ 'account/': ended, 'data/user/set/insight/rating/': ended });
  expect(await InsightActionCreators.rateInsight('insight', 5, 'ann')).toMatchObject({ ok: false, isHandled: true });
  expect(UserStore.getAuthToken()).toBeNull();
});
