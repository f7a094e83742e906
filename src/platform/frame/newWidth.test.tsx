/*
 * Checks that the mounted frame restarts the app once a changed window width lasts, and that this
 * can't repeat without end. Each simulated start loads the modules again but gets the same device
 * store, so a mark written by one start reaches the next. Time is faked, and the mocked reload
 * only counts its calls.
 */
import { deviceStore } from '../deviceStore';

const restart = jest.fn();
jest.useFakeTimers();

/** Reads every module anew, as a start does. What the device keeps stays. */
function startApp() {
  jest.resetModules();
  jest.doMock('../deviceStore', () => ({ deviceStore }));
  jest.doMock('expo', () => ({ reloadAppAsync: restart }));
  const { AppState, Dimensions, TextInput } = require('react-native') as typeof import('react-native');
  // `/pure` registers no cleanup hook. Jest refuses hooks that are added while a test runs, and
  // this is loaded inside one.
  const { act, render } =
    require('@testing-library/react-native/pure') as typeof import('@testing-library/react-native');
  const { Frame } = require('.') as typeof import('.');
  const { hasStartedAnew } = require('./newWidth') as typeof import('./newWidth');

  AppState.currentState = 'active';
  const upright = Dimensions.get('window');
  // `change` applies to the size at the start, so an empty one turns the phone back. The default
  // time covers two ticks of the 2000 ms interval in `useNewWidth`.
  const become = async (change: Partial<typeof upright>, milliseconds = 5000) => {
    const window = { ...upright, ...change };
    act(() => Dimensions.set({ window, screen: window }));
    await act(() => jest.advanceTimersByTimeAsync(milliseconds));
  };
  render(<Frame>{null}</Frame>);
  return { AppState, TextInput, become, hasStartedAnew, turned: { width: upright.height, height: upright.width } };
}

beforeEach(() => restart.mockClear());

test('the app starts anew once a new width lasts, and for nothing less', async () => {
  const { AppState, TextInput, become, turned } = startApp();
  await become({ height: 300 });
  await become(turned, 1000);
  await become({});
  AppState.currentState = 'background';
  await become(turned);
  AppState.currentState = 'active';
  await become({});
  const typing = jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue({} as never);
  await become(turned);
  expect(restart).not.toHaveBeenCalled();

  typing.mockRestore();
  await become(turned);
  expect(restart).toHaveBeenCalledTimes(1);
});

test('a phone that tells a wrong width at every start is not started for ever', async () => {
  // The test above leaves its mark in the store, which would make the first start here look like a
  // restart.
  await deviceStore.clear();
  const told = [];
  for (const _start of ['by a person', 'by itself', 'by a person']) {
    const { become, hasStartedAnew, turned } = startApp();
    await become(turned);
    told.push([await hasStartedAnew(), restart.mock.calls.length]);
  }
  // The second start takes the mark of the first, sees the same width and stays. Taking the mark
  // also removed it, so the third may restart again.
  expect(told).toEqual([
    [false, 1],
    [true, 1],
    [false, 2],
  ]);
});
