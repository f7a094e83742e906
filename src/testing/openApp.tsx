import { NavigationContainer, type NavigationState } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import type { AppStateStatus } from 'react-native';
import { appState } from '@/platform/appState';
import { NavigationService, type NavigatorHandle, type RouteName, updateFocus } from '@/shared/navigation';
import { Navigator } from '@/shell/navigator/Navigator';
import { requestsSettled } from './localBackend';

export { holdTime } from './backend';

/**
 * Advances the time, and waits for the responses to all requests until then. A screen sends its first requests when its
 * transition has ended. So after opening a screen, call `advanceTime(700)` to get the first responses, and then
 * `advanceTime(0)` to render them.
 */
export const advanceTime = (ms: number) =>
  act(async () => {
    jest.advanceTimersByTime(ms);
    await requestsSettled();
  });

/**
 * In milliseconds: the steps in which tests advance the time until a screen has loaded everything. The home screen sends
 * its last request after 25 seconds. A long response is parsed in several timeouts of 0 ms, and each call of `advanceTime`
 * runs only one of them: hence the zeros at the end.
 */
export const WAITS_UNTIL_LOADED = [20, 400, 1500, 4000, 9000, 12_000, 0, 0];

const watchers = new Set<(state: AppStateStatus) => void>();

/** Brings the app to the foreground, or sends it to the background. */
export async function setAppState(state: 'active' | 'background'): Promise<void> {
  jest.spyOn(appState, 'isActive').mockReturnValue(state === 'active');
  jest.spyOn(appState, 'isInBackground').mockReturnValue(state === 'background');
  await act(async () => {
    for (const watcher of [...watchers]) watcher(state);
  });
}

/**
 * The keys of the open screens. On phones, screens no longer respond after their order has changed, so that must not
 * happen.
 */
let openKeys: string[] = [];
function checkOrder(state: NavigationState | undefined): void {
  const keys = state?.routes.map(({ key }) => key) ?? [];
  const stayed = openKeys.filter((key) => keys.includes(key));
  if (keys.filter((key) => stayed.includes(key)).some((key, place) => key !== stayed[place]))
    throw new Error(`The order of the open screens has changed: ${openKeys.join()} to ${keys.join()}`);
  openKeys = keys;
  updateFocus(state);
}

/** Opens the app with these routes on the stack. The last one is focused. */
export async function openApp(...stack: [name: RouteName, params?: object][]): Promise<void> {
  jest.spyOn(appState, 'listen').mockImplementation((watcher) => {
    watchers.add(watcher);
    return () => watchers.delete(watcher);
  });
  await setAppState('active');
  render(
    <NavigationContainer
      ref={(container: NavigatorHandle | null) => {
        if (container) NavigationService.setTopLevelNavigator(container);
      }}
      initialState={{ routes: stack.map(([name, params]) => ({ name, params })) }}
      onStateChange={checkOrder}
    >
      <Navigator />
    </NavigationContainer>,
  );
  openKeys = NavigationService.getRootState()?.routes.map(({ key }) => key) ?? [];
  await advanceTime(0);
}

export const stackOf = (): string[] => NavigationService.getRootState()?.routes.map(({ name }) => name) ?? [];
