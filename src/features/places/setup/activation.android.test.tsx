import '@/testing/asAndroid';
import { render, screen } from '@testing-library/react-native';
import { permissions } from '@/platform/permissions';
import { placesTracking } from '@/platform/placesTracking';
import { toast } from '@/platform/toast';
import { answerWith, holdTime, signIn } from '@/testing/backend';
import { advanceTimeInSteps, press } from '@/testing/placesScreens';
import { PlacesSetup } from './PlacesSetup';

jest.mock('@/platform/toast');

beforeEach(() => {
  holdTime();
  answerWith({});
});
afterEach(() => jest.restoreAllMocks());

test('with unfit GPS settings the app does not claim to track, and a second try can succeed', async () => {
  const completed = jest.fn();
  const started = jest.spyOn(placesTracking, 'startMonitoring');
  jest.spyOn(placesTracking, 'checkGpsSettings').mockResolvedValueOnce({ response: 'cancel' });
  render(<PlacesSetup viewer={signIn()} handleSetupCompleted={completed} />);

  await press('Turn on your places tracking');
  await advanceTimeInSteps(2500);
  expect(toast).toHaveBeenLastCalledWith(expect.stringMatching(/cannot set your GPS/), 10_000);
  expect([started.mock.calls, completed.mock.calls]).toEqual([[], []]);

  await press('Turn on your places tracking');
  expect(screen.getByText('Activating...')).toBeTruthy();
  await advanceTimeInSteps(2500);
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
