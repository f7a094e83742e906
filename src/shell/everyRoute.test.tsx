import { NavigationContainer } from '@react-navigation/native';
import { act, render, screen } from '@testing-library/react-native';
import { Credentials } from '@/core/user/Credentials';
import { type Container, NavigationService, type RouteName, updateFocus } from '@/shared/navigation';
import { answered, askLocalBackend, loseNetwork, signInAs } from '@/testing/localBackend';
import { routeSamples } from '@/testing/routeSamples';
import { tracesOf } from '@/testing/traces';
import { Navigator } from './navigator/Navigator';
import { routes } from './routes';

/** Screens ask for more as time goes on: the home screen's last request leaves after 25 seconds. */
const MOMENTS = [0, 20, 400, 1500, 4000, 9000, 12_000];

const errors: unknown[][] = [];

beforeEach(() => {
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
  jest.spyOn(console, 'error').mockImplementation((...texts) => errors.push(texts));
  errors.length = 0;
});
afterEach(() => jest.useRealTimers());

async function open(name: RouteName, params: object | undefined): Promise<void> {
  render(
    <NavigationContainer
      ref={(container: Container | null) => {
        if (container) NavigationService.setTopLevelNavigator(container);
      }}
      initialState={{ routes: [{ name, params }] }}
      onStateChange={updateFocus}
    >
      <Navigator />
    </NavigationContainer>,
  );
  for (const moment of MOMENTS)
    await act(async () => {
      jest.advanceTimersByTime(moment);
      await answered();
    });
}

describe.each([
  ['a full account', 'sample@example.com', true],
  ['an empty account', 'new@example.com', true],
  ['no network', 'sample@example.com', false],
])('with %s', (_, email, online) => {
  test.each(Object.keys(routes) as RouteName[])('%s opens, and logging out leaves nothing', async (route) => {
    askLocalBackend();
    const viewerId = await signInAs(email);
    if (!online) loseNetwork();
    await open(route, routeSamples(viewerId)[route]);
    expect(errors).toEqual([]);
    expect(screen.queryByText('This screen could not be loaded')).toBeNull();

    await act(async () => {
      Credentials.logout();
      await answered();
    });
    expect(await tracesOf(viewerId)).toEqual([]);
  });
});
