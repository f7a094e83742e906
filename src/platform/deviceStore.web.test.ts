/*
 * Runs the web store against a localStorage that refuses writes, and checks that its in-memory
 * fallback serves reads, removals and clearing.
 */
import { deviceStore } from './deviceStore.web';

jest.mock('@react-native-async-storage/async-storage', () =>
  jest.requireActual('@react-native-async-storage/async-storage/lib/commonjs/AsyncStorage.js'),
);

const refuse = () => {
  throw new Error('denied');
};

test.each([
  ['may not store anything', { get: refuse }],
  [
    'has a full localStorage',
    { value: { getItem: () => null, setItem: refuse, removeItem: () => {}, clear: () => {} } },
  ],
])('a page that %s keeps all values until it closes', async (_, localStorage) => {
  // The first case throws as soon as `window.localStorage` is read, the second only in `setItem`.
  Object.defineProperty(window, 'localStorage', { ...localStorage, configurable: true });
  await deviceStore.set('hasSetupSync', 'yes');
  await deviceStore.set('appColor', 'dark');
  await deviceStore.remove('appColor');
  expect([await deviceStore.get('hasSetupSync'), await deviceStore.get('appColor')]).toEqual(['yes', null]);
  expect(deviceStore.keepsAll()).toBe(false);
  // Clearing empties the map in memory, so `keepsAll` is true again although the browser still
  // refuses.
  await deviceStore.clear();
  expect([await deviceStore.get('hasSetupSync'), deviceStore.keepsAll()]).toEqual([null, true]);
});
