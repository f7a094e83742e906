import { NavigationContainer, type NavigationState } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import type { AppStateStatus } from 'react-native';
import { appState } from '@/platform/appState';
import { type Container, NavigationService, type RouteName, updateFocus } from '@/shared/navigation';
import { Navigator } from '@/shell/navigator/Navigator';
import { requestsSettled } from './localBackend';

export { holdTime } from './backend';

/**
 * Lets time pass, and everything arrive that was asked for until then. A screen begins to ask once it has slid in:
 * `pass(700)` lets it, and `pass(0)` after that draws the first answers.
 */
export const pass = (ms: number) =>
  act(async () => {
    jest.advanceTimersByTime(ms);
    await requestsSettled();
  });

/**
 * In ms. Screens ask for more as time goes on: the home screen's last request leaves after 25 seconds. A long answer is then
 * still read in steps.
 */
export const MOMENTS = [20, 400, 1500, 4000, 9000, 12_000, 0, 0];

const watchers = new Set<(state: AppStateStatus) => void>();

/** Brings the app to the front, or puts it aside. */
export async function putApp(state: 'active' | 'background'): Promise<void> {
  jest.spyOn(appState, 'isActive').mockReturnValue(state === 'active');
  await act(async () => {
    for (const watcher of [...watchers]) watcher(state);
  });
}

/** Phones leave screens dead that have changed places with each other. */
let places: string[] = [];
function follow(state: NavigationState | undefined): void {
  const keys = state?.routes.map(({ key }) => key) ?? [];
  const stayed = places.filter((key) => keys.includes(key));
  if (keys.filter((key) => stayed.includes(key)).some((key, place) => key !== stayed[place]))
    throw new Error(`The order of the open screens has changed: ${places.join()} to ${keys.join()}`);
  places = keys;
  updateFocus(state);
}

/** Opens the app with these routes on the stack, the last one in front. */
export async function openApp(...stack: [name: RouteName, params?: object][]): Promise<void> {
  jest.spyOn(appState, 'listen').mockImplementation((watcher) => {
    watchers.add(watcher);
    return () => watchers.delete(watcher);
  });
  await putApp('active');
  render(
    <NavigationContainer
      ref={(container: Container | null) => {
        if (container) NavigationService.setTopLevelNavigator(container);
      }}
      initialState={{ routes: stack.map(([name, params]) => ({ name, params })) }}
      onStateChange={follow}
    >
      <Navigator />
    </NavigationContainer>,
  );
  places = NavigationService.getRootState()?.routes.map(({ key }) => key) ?? [];
  await pass(0);
}

export const stackOf = (): string[] => NavigationService.getRootState()?.routes.map(({ name }) => name) ?? [];
