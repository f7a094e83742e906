import '@/testing/asAndroid';
import { act, screen } from '@testing-library/react-native';
import { Credentials } from '@/core/user/Credentials';
import { onBackPress } from '@/platform/backButton';
import { deviceStore } from '@/platform/deviceStore';
import { answerWith, signIn } from '@/testing/backend';
import { advanceTime, holdTime, openApp, setAppState, stackOf } from '@/testing/openApp';

jest.mock('@/platform/backButton', () => ({ onBackPress: jest.fn(() => () => {}) }));
// The real tabs would send requests of their own, which these tests don't expect.
jest.mock('./tabs', () => ({ tabs: new Proxy({}, { get: () => async () => ({ default: () => null }) }) }));
jest.mock('../routes', () => {
  const { homeRoutes } = jest.requireActual('./routes');
  const blank = { screen: async () => ({ default: () => null }) };
  return { routes: { ...homeRoutes, Start: blank, Welcome: blank } };
});

const user = { id: 'me', username: 'ann', verified: true, timezone: -5 };

beforeEach(() => holdTime());
afterEach(async () => {
  await act(async () => Credentials.logout());
  jest.useRealTimers();
});

async function openHome() {
  const asked = answerWith({ 'account/': { status: 'ok', user } });
  await act(async () => void signIn(user));
  await openApp(['Home']);
  return () => asked.splice(0).map(({ path }) => path);
}

test('the welcome screen opens once if the setup is not finished', async () => {
  await openHome();
  await advanceTime(200);
  await advanceTime(500);
  expect(stackOf()).toEqual(['Home', 'Welcome']);
});

test('the back button opens the reports tab before it leaves the app', async () => {
  await deviceStore.set('hasSetupSync', 'yes');
  await openHome();
  await advanceTime(1000);
  const press = jest.mocked(onBackPress).mock.lastCall?.[0];
  let consumed: unknown;
  await act(async () => {
    consumed = press?.();
  });
  expect([consumed, press?.()]).toEqual([true, false]);
  expect(screen.getByRole('tab', { selected: true })).toHaveAccessibleName('Reports');
});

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
  await advanceTime(30_000);
  await setAppState('background');
  await advanceTime((seconds - 30) * 1000);
  asked();
  await setAppState('active');
  await advanceTime(1000);
  expect(asked()).toEqual(paths);
});
