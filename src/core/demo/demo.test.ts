/*
 * Checks that a demo build signs in by itself and loads the demo data no earlier than needed. Both
 * tests reset the module registry and then use `require`, so that the modules run again under the
 * conditions just set up.
 */
import { deviceStore } from '@/platform/deviceStore';
import { holdTime, settled } from '@/testing/backend';

// The modules read these variables when they are loaded, so they must be set before `jest.resetModules` and `require`.
process.env.EXPO_PUBLIC_DEMO = 'true';
process.env.EXPO_PUBLIC_DEMO_TOKEN = 'demo token';

test('a demo build signs in as the demo viewer without any request', async () => {
  holdTime();
  const asked = jest.spyOn(globalThis, 'fetch');
  // A token left on the device must lose to the demo token.
  await deviceStore.set('AUTH_TOKEN', 'token of somebody');
  jest.resetModules();
  const { UserStore } = require('@/core/user/UserStore') as typeof import('@/core/user/UserStore');
  await settled();
  expect(UserStore.getAuthToken()).toBe('demo token');
  // The viewer is expected after exactly 24 milliseconds, so it is still null after 23.
  jest.advanceTimersByTime(23);
  expect(UserStore.getViewer()).toBeNull();
  jest.advanceTimersByTime(1);
  expect(UserStore.getViewer()).toMatchObject({ username: 'demo', stepsService: 'healthkit' });
  expect(asked).not.toHaveBeenCalled();
});

test('the demo data are not loaded by signing in, nor by importing a screen that has a demo', () => {
  const read = jest.fn(() => ({}));
  jest.resetModules();
  // The factory runs only when a module first imports the builders, so a call would reveal that
  // demo data were loaded.
  jest.doMock('./builders', read);
  require('@/core/user/UserStore');
  require('@/core/user/UserActionCreators');
  require('@/features/score/tab/scoreState');
  require('@/features/score/HealthScoreScreen');
  require('@/features/places/list/useVisitsList');
  expect(read).not.toHaveBeenCalled();
});
