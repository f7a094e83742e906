import type * as Location from 'expo-location';
import { Pedometer } from 'expo-sensors';
import { alert } from '../alert';
import { permissions } from './index';
import { permissions as inBrowser } from './index.web';

jest.mock('../alert', () => ({ alert: jest.fn() }));

const answerWith = (button: string) =>
  jest.mocked(alert).mockImplementation((_, __, buttons) => buttons?.find(({ text }) => text === button)?.onPress?.());

test('a browser asks once, remembers a refusal, and asks again instead of opening the settings', async () => {
  answerWith('Don’t Allow');
  expect(await inBrowser.openSettings()).toBe(false);
  expect(await inBrowser.check('motion')).toBe('denied');
  expect(await Promise.all([inBrowser.request('motion'), inBrowser.request('motion')])).toEqual(['blocked', 'blocked']);
  answerWith('Allow');
  expect(await inBrowser.request('motion')).toBe('blocked');
  expect(alert).toHaveBeenCalledTimes(1);

  expect(await inBrowser.openSettings()).toBe(true);
  expect([await inBrowser.check('motion'), await inBrowser.check('microphone')]).toEqual(['granted', 'denied']);
});

test('the app does not ask for the background location after the location was refused', async () => {
  const refusal = { granted: false, canAskAgain: false } as Location.LocationPermissionResponse;
  jest.spyOn(require('expo-location'), 'requestForegroundPermissionsAsync').mockResolvedValueOnce(refusal);
  expect(await permissions.request('backgroundLocation')).toBe('blocked');
});

test('motion is restricted without a sensor, and unavailable if the build cannot ask for it', async () => {
  jest.spyOn(Pedometer, 'isAvailableAsync').mockResolvedValueOnce(false).mockRejectedValueOnce(new Error());
  expect([await permissions.request('motion'), await permissions.check('motion')]).toEqual([
    'restricted',
    'unavailable',
  ]);
});
