/*
 * Checks on Android how pressing the setup button leads to tracking, or back to a button that can
 * be pressed again. Each test replaces some answers of the permission or GPS layer, renders
 * `PlacesSetup`, presses the button and moves the held clock past the delays in `useActivation`.
 * The outcome is read from the calls to `startMonitoring`, `permissions.request` and
 * `handleSetupCompleted`.
 */
import '@/testing/asAndroid';
import { render, screen } from '@testing-library/react-native';
import { permissions } from '@/platform/permissions';
import { placesTracking } from '@/platform/placesTracking';
import { toast } from '@/platform/toast';
import { answerWith, holdTime, signIn } from '@/testing/backend';
import { location } from '@/testing/phone';
import { advanceTimeInSteps, answerAlert, press } from '@/testing/placesScreens';
import { PlacesSetup } from './PlacesSetup';

jest.mock('@/platform/alert');
jest.mock('@/platform/toast');

/**
 * Taken before a test replaces it, so that `whileOpen` can build on the real answer without
 * calling itself.
 */
const { getForegroundPermissionsAsync: granted } = location;

beforeEach(() => {
  holdTime();
  answerWith({});
});
afterEach(() => jest.restoreAllMocks());

test('with unfit GPS settings the app does not claim to track, and a second try can succeed', async () => {
  const completed = jest.fn();
  const started = jest.spyOn(placesTracking, 'startMonitoring');
  // Only the first check answers "cancel". The second press reaches the real method again.
  jest.spyOn(placesTracking, 'checkGpsSettings').mockResolvedValueOnce({ response: 'cancel' });
  render(<PlacesSetup viewer={signIn()} handleSetupCompleted={completed} />);

  await press('Turn on your places tracking');
  await advanceTimeInSteps(2500);
  expect(toast).toHaveBeenLastCalledWith(expect.stringMatching(/cannot set your GPS/), 10_000);
  expect([started.mock.calls, completed.mock.calls]).toEqual([[], []]);

  await press('Turn on your places tracking');
  expect(screen.getByText('Activating...')).toBeTruthy();
  await advanceTimeInSteps(2500);
  // One start without arguments and one completion with `true`. The 2500 ms cover the 2200 ms that
  // `start` waits before it completes.
  expect([started.mock.calls, completed.mock.calls]).toEqual([[[]], [[true]]]);
});

test('without any permission the location is requested, then the location in the background, and tracking starts', async () => {
  const completed = jest.fn();
  jest.spyOn(permissions, 'check').mockResolvedValue('denied');
  const request = jest.spyOn(permissions, 'request').mockResolvedValue('granted');
  render(<PlacesSetup viewer={signIn()} handleSetupCompleted={completed} />);
  await press('Turn on your places tracking');
  await advanceTimeInSteps(12_500);
  expect([request.mock.calls.flat(), completed.mock.calls]).toEqual([['location', 'backgroundLocation'], [[true]]]);
});

test.each([
  ['only while the app is open', { accuracy: 'fine', always: false }],
  ['at all times, but only approximately', { accuracy: 'coarse', always: true }],
])('a location that is allowed %s is not tracked until the settings allow the rest', async (_, allowed) => {
  const [completed, started] = [jest.fn(), jest.spyOn(placesTracking, 'startMonitoring')];
  // Both functions read `allowed` at each call, so changing that object later changes what the app
  // is told.
  const whileOpen = async () => ({ ...(await granted()), android: { accuracy: allowed.accuracy } });
  const always = async () => ({ ...(await granted()), granted: allowed.always });
  jest.spyOn(location, 'getForegroundPermissionsAsync').mockImplementation(whileOpen);
  jest.spyOn(location, 'requestForegroundPermissionsAsync').mockImplementation(whileOpen);
  jest.spyOn(location, 'getBackgroundPermissionsAsync').mockImplementation(always);
  jest.spyOn(location, 'requestBackgroundPermissionsAsync').mockImplementation(always);
  render(<PlacesSetup viewer={signIn()} handleSetupCompleted={completed} />);
  // The first round changes nothing in the settings, so the check 10 seconds later fails and frees
  // the button. The second round allows everything, and the same check starts tracking: 10,000 +
  // 2200 ms fit into the 12,500.
  for (const settings of [{}, { accuracy: 'fine', always: true }]) {
    expect(started).not.toHaveBeenCalled();
    await press('Turn on your places tracking');
    await answerAlert('Open Settings');
    Object.assign(allowed, settings);
    await advanceTimeInSteps(12_500);
  }
  expect([started.mock.calls, completed.mock.calls]).toEqual([[[]], [[true]]]);
});
