/*
 * Follows the auth token through saving, loading and logout, in the device store, in the secure
 * store and in memory. The tests first put the storages into the state that an earlier start would
 * have left, then call `Credentials` and compare what remains. Loading and saving go on after the
 * call returns, so `settled` has to be awaited before the result is read.
 */
import { setItemAsync } from 'expo-secure-store';
import { appState } from '@/platform/appState';
import { deviceStore } from '@/platform/deviceStore';
import { placesTracking } from '@/platform/placesTracking';
import { responseCache } from '@/platform/responseCache';
import { secureStore } from '@/platform/secureStore';
import { tokenKeeper } from '@/platform/tokenKeeper';
import { settings } from '@/settings';
import { answerWith, settled, signIn } from '@/testing/backend';
import { Credentials } from './Credentials';
import { DefaultsStorage } from './DefaultsStorage';
import { UserStore } from './UserStore';

/**
 * The order of the keys matters, because `nothing` and the expectations below compare by position.
 */
const everything = async () => ({
  device: await Promise.all((['AUTH_TOKEN', 'noggle_token', 'user_id', 'appColor'] as const).map(deviceStore.get)),
  secure: await Promise.all((['AUTH_TOKEN', 'noggle_token'] as const).map(secureStore.get)),
});
const nothing = { device: [null, null, null, null], secure: [null, null] };

// Emptying the device store also removes `has_secrets`, so a test that needs this mark sets it
// itself. The secure store is not emptied here.
beforeEach(async () => {
  answerWith({});
  await deviceStore.clear();
});

/**
 * The mock of `expo-secure-store` has this additional function, with which a test imitates a
 * locked device.
 */
const { lock } = jest.requireMock<{ lock: (locked: boolean) => void }>('expo-secure-store');
/**
 * Records the listeners that are registered from now on. Those registered while the modules were
 * imported are missing.
 */
const listen = jest.spyOn(appState, 'listen');
async function comeToFront() {
  for (const [listener] of listen.mock.calls) listener('active');
  await settled();
}

test('if the token can never be read, booting ends once the app is active, so that the user can sign in', async () => {
  // Rejects each read and not just the first, so the second attempt, when the app becomes active,
  // fails too. Booting goes on after the first failure and ends after the second.
  const reading = jest.spyOn(secureStore, 'get').mockRejectedValue(new Error('broken'));
  Credentials.loadAuthToken();
  await settled();
  expect(UserStore.isBooted()).toBe(false);
  await comeToFront();
  expect(UserStore.isBooted()).toBe(true);
  reading.mockRestore();
});

test('an app that was launched on a locked iPhone signs the user in once it is unlocked', async () => {
  // Marks the stored token as one of this installation. In the test of the deleted installation
  // below, the mark is absent and the token is removed.
  await deviceStore.set('has_secrets', 'yes');
  // As earlier versions stored it: unreadable while the device is locked.
  await setItemAsync('AUTH_TOKEN', 'old token');
  lock(true);
  Credentials.loadAuthToken();
  await settled();
  expect(UserStore.getAuthToken()).toBeNull();
  lock(false);
  await comeToFront();
  expect(UserStore.getAuthToken()).toBe('old token');

  Credentials.logout();
  await settled();
  Credentials.saveAuthToken('new token');
  await settled();
  lock(true);
  // A token written by `saveAuthToken` has to be found although the device is locked, unlike the
  // one above, which was stored with `setItemAsync` directly.
  Credentials.loadAuthToken();
  await settled();
  expect(UserStore.getAuthToken()).toBe('new token');
  lock(false);
});

test('a token that an earlier version stored unencrypted signs in, and moves to the secure store', async () => {
  await deviceStore.set('AUTH_TOKEN', 'old token');
  await deviceStore.set('noggle_token', 'old token');
  // The first attempt to move the token fails, but the user is signed in all the same. The second
  // load repeats the move, after which the device store no longer has the token.
  jest.spyOn(secureStore, 'set').mockRejectedValueOnce(new Error('full'));
  Credentials.loadAuthToken();
  await settled();
  expect(UserStore.getAuthToken()).toBe('old token');
  Credentials.loadAuthToken();
  await settled();
  expect(await everything()).toEqual({ ...nothing, secure: ['old token', 'old token'] });
});

test('a token left over from a deleted installation is removed, and a new one lasts', async () => {
  // The device store is empty here, as after a deletion, while the secure store still has the
  // token.
  await secureStore.set('AUTH_TOKEN', 'old token');
  await secureStore.set('noggle_token', 'old token');
  Credentials.loadAuthToken();
  await settled();
  expect(UserStore.getAuthToken()).toBeNull();
  expect(await everything()).toEqual(nothing);

  Credentials.saveAuthToken('new token');
  await settled();
  // Loads again to show that the new token is not mistaken for a leftover.
  Credentials.loadAuthToken();
  await settled();
  expect(UserStore.getAuthToken()).toBe('new token');
});

test('logout leaves no data of the user on the device', async () => {
  signIn({ id: 'ann' }, 'token');
  Credentials.saveAuthToken('token');
  await placesTracking.setPlacesEnabled(true);
  DefaultsStorage.storeNSUserDefaultValue('dark', 'appColor');
  // The expiry lies far in the future, so a null after the logout means that the entry was
  // removed, not that it ran out.
  await responseCache?.set('account/', 'ann', '2999-01-01T00:00:00Z');
  await settled();
  // Proves that both copies were written. Otherwise the empty storages at the end would show
  // nothing.
  expect(await everything()).toMatchObject({ secure: ['token', 'token'] });

  const done = jest.fn();
  Credentials.logout(done);
  // Nothing is awaited before this: the callback and the stores in memory don't wait for the
  // storages to be emptied.
  expect(done).toHaveBeenCalledTimes(1);
  expect([UserStore.getViewer(), UserStore.getAuthToken()]).toEqual([null, null]);
  expect([await placesTracking.placesEnabled(), tokenKeeper.getToken()]).toEqual([false, undefined]);
  await settled();
  expect(await everything()).toEqual(nothing);
  expect(await responseCache?.get('account/')).toBeNull();
});

test('an empty value is not written, and its callback is not called', async () => {
  const callback = jest.fn();
  DefaultsStorage.storeNSUserDefaultValue('', 'appColor', callback);
  await settled();
  expect(callback).not.toHaveBeenCalled();
  expect(await everything()).toMatchObject({ device: nothing.device });
});

test('the URL that signs a browser in encodes the token and the whole path', () => {
  signIn({}, 'a token');
  // The space becomes `%20`, and `/`, `?` and `=` become `%2F`, `%3F` and `%3D`, so the query of
  // the path stays part of `next`.
  expect(Credentials.bounceTo('/ann/?x=1')).toBe(
    `${settings.websiteBase}bounce/?exchange_token_id=a%20token&next=%2Fann%2F%3Fx%3D1`,
  );
});
