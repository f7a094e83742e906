/*
 * Checks what a browser tab removes when the back end refuses its token. Its own sign-in ends in
 * either case, but the storage that it shares with other tabs is emptied only if no other token
 * has been stored there since.
 */
import { deviceStore } from '@/platform/deviceStore';
import { placesTracking } from '@/platform/placesTracking';
import { answerWith, refused, settled, signIn } from '@/testing/backend';
import { Credentials } from './Credentials';
import { UserActionCreators } from './UserActionCreators';
import { UserStore } from './UserStore';

// Jest moves these mocks above the imports, so the imported modules already see a browser when
// they load.
jest.mock('@/platform/os', () => ({ ...jest.requireActual('@/platform/os'), inBrowser: true }));
jest.mock('@/platform/secureStore', () => jest.requireActual('@/platform/secureStore/index.web'));

// `left` lists the token, the colour and whether places are enabled, in this order.
test.each([
  ['nothing, where nobody came after them', 'old token', [null, null, false]],
  ['what belongs to whoever has signed in since, in another tab', 'new token', ['new token', 'light', true]],
])('a tab whose sign-in has ended leaves %s', async (_, stored, left) => {
  answerWith({});
  signIn({}, 'old token');
  Credentials.saveAuthToken('old token');
  await settled();
  // Both tabs write into the same store.
  await deviceStore.set('AUTH_TOKEN', stored);
  await deviceStore.set('appColor', 'light');
  await placesTracking.setPlacesEnabled(true);

  answerWith({ 'account/': refused() });
  await UserActionCreators.fetchViewer(true);
  await settled();
  expect(UserStore.getAuthToken()).toBeNull();
  const kept = await Promise.all([...['AUTH_TOKEN', 'appColor'].map(deviceStore.get), placesTracking.placesEnabled()]);
  expect(kept).toEqual(left);
});
