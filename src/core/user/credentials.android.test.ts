import '@/testing/asAndroid';

import AsyncStorage from '@react-native-async-storage/async-storage';
import { InsightActionCreators } from '@/core/insights/InsightActionCreators';
import { placesTracking } from '@/platform/placesTracking';
import { tokenKeeper } from '@/platform/tokenKeeper';
import { answerWith, refused, settled, signIn } from '@/testing/backend';
import { Credentials } from './Credentials';
import { UserStore } from './UserStore';

test('whoever cannot be forgotten by the device stays signed in; then everything lets go', async () => {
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

test('a write that finds the sign-in ended fails without an alert over the login', async () => {
  answerWith({});
  signIn({ id: 'ann' }, 'token');
  await settled();
  const ended = { ...refused('Please sign in'), code: 'signed-out' };
  answerWith({ 'account/': ended, 'data/user/set/insight/rating/': ended });
  expect(await InsightActionCreators.rateInsight('insight', 5, 'ann')).toMatchObject({ ok: false, told: true });
  expect(UserStore.getAuthToken()).toBeNull();
});
