/*
 * Runs the home screen as on Android, with a fake back end and held time, and checks the welcome
 * screen, the back button and the requests sent on resuming. Tests sign in through `openHome`,
 * then advance the clock to reach the timers that the home screen sets. The Android setup is
 * imported first so that it is evaluated before the app's modules.
 */
import '@/testing/asAndroid';
import { act, screen } from '@testing-library/react-native';
import { Credentials } from '@/core/user/Credentials';
import { onBackPress } from '@/platform/backButton';
import { deviceStore } from '@/platform/deviceStore';
import { NavigationService, resetAction } from '@/shared/navigation';
import { answerWith, signIn } from '@/testing/backend';
import { advanceTime, holdTime, openApp, setAppState, stackOf } from '@/testing/openApp';
import { press } from '@/testing/person';

// The mock returns a function because the home screen keeps the result and calls it when it
// closes.
jest.mock('@/platform/backButton', () => ({ onBackPress: jest.fn(() => () => {}) }));
// The real tabs would send requests of their own, which these tests don't expect.
jest.mock('./tabs', () => ({ tabs: new Proxy({}, { get: () => async () => ({ default: () => null }) }) }));
jest.mock('../routes', () => {
  const { homeRoutes } = jest.requireActual('./routes');
  const { signinRoutes } = jest.requireActual('../signin/routes');
  const blank = { screen: async () => ({ default: () => null }) };
  return { routes: { ...homeRoutes, Start: blank, Welcome: signinRoutes.Welcome } };
});

const user = { id: 'me', username: 'ann', verified: true, timezone: -5 };

beforeEach(() => holdTime());
afterEach(async () => {
  await act(async () => Credentials.logout());
  jest.useRealTimers();
});

/**
 * Returns a function that lists the paths requested since its last call. `splice(0)` empties the
 * record each time.
 */
async function openHome(token?: string) {
  const asked = answerWith({ 'account/': { status: 'ok', user } });
  await act(async () => void signIn(user, token));
  await openApp(['Home']);
  return () => asked.splice(0).map(({ path }) => path);
}

/** Waits until the home screen has checked the setup, and has opened the welcome screen if it is not finished. */
async function waitForSetupCheck() {
  // The home screen starts the setup check 128 ms after opening, so 200 ms is enough to trigger
  // it.
  await advanceTime(200);
  await advanceTime(500);
}

test('the welcome screen opens once if the setup is not finished', async () => {
  await openHome();
  await waitForSetupCheck();
  expect(stackOf()).toEqual(['Home', 'Welcome']);
});

test('on a full device, the welcome screen that was finished does not open again until the user signs out', async () => {
  await openHome('first token');
  await waitForSetupCheck();
  // With this write rejected, the device keeps no record that the setup was finished. The checks
  // below pass only if the app remembers it in another way until sign-out.
  const storing = jest.spyOn(deviceStore, 'set').mockRejectedValue(new Error('disk full'));
  await press('Start using the app');
  storing.mockRestore();
  await waitForSetupCheck();
  expect(stackOf()).toEqual(['Home']);
  await act(async () => NavigationService.dispatch(resetAction('Home')));
  await waitForSetupCheck();
  expect(stackOf()).toEqual(['Home']);

  screen.unmount();
  await act(async () => Credentials.logout());
  await openHome('second token');
  await waitForSetupCheck();
  expect(stackOf()).toEqual(['Home', 'Welcome']);
});

test('the back button opens the reports tab before it leaves the app', async () => {
  // With this stored, the welcome screen does not cover the home screen, where the back button
  // would then return false.
  await deviceStore.set('hasSetupSync', 'yes');
  await openHome();
  await advanceTime(1000);
  // Takes the latest registration, because the mock also recorded those of earlier home screens.
  const press = jest.mocked(onBackPress).mock.lastCall?.[0];
  let consumed: unknown;
  await act(async () => {
    consumed = press?.();
  });
  // The second press comes when the reports tab is already open, so the handler returns false and
  // Android may leave the app.
  expect([consumed, press?.()]).toEqual([true, false]);
  expect(screen.getByRole('tab', { selected: true })).toHaveAccessibleName('Reports');
});

// The seconds count from the opening of the app. A heartbeat goes out after 1.44 s, and a resume
// repeats it only after more than 180 s: at 100 s just the feed is fetched, at 600 s the rest too.
test.each([
  [100, ['ann/ai/feed/latest/']],
  [
    600,
    [
      'ann/ai/feed/latest/',
      'data/user/create/heartbeat/',
      expect.stringMatching(/xfeed/),
      'data/user/me/attributes/',
      'data/user/me/insights/',
    ],
  ],
])('resuming after %d seconds fetches what may be new', async (seconds, paths) => {
  await deviceStore.set('hasSetupSync', 'yes');
  const asked = await openHome();
  // The last request scheduled at the start goes out after 25 s, so 30 s leaves none to mix with
  // those of the resume.
  await advanceTime(30_000);
  await setAppState('background');
  await advanceTime((seconds - 30) * 1000);
  // Discards the paths recorded so far, so that only requests made after resuming are compared.
  asked();
  await setAppState('active');
  await advanceTime(1000);
  expect(asked()).toEqual(paths);
});
