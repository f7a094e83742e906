/*
 * Checks how `useWriteRequest` treats a write from the press to its outcome: what counts as busy,
 * which alerts and handlers follow, when reloads are prevented, and which screen `goBack` closes.
 * Most tests run the hook alone and pass it writes with a chosen `Outcome`, either at once or
 * through `slowWrite`, which holds the answer back. The last one needs a real navigator, since it
 * looks at the routes that remain.
 */
import { NavigationContainer, type NavigationContainerRef } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, renderHook } from '@testing-library/react-native';
import { createRef } from 'react';
import type { Outcome } from '@/core/api';
import * as alerts from '@/platform/alert';
import { doScreensPreventReload } from '@/platform/frame/preventReload';
import { withNavigationReset } from '@/shared/navigation';
import { IsTabVisibleContext } from './useRefetchWhenStale';
import { useWriteRequest, type WriteOptions, type WriteRequest } from './useWriteRequest';

const alert = jest.spyOn(alerts, 'alert').mockImplementation(() => undefined);
beforeEach(() => alert.mockClear());

const STORED: Outcome = { ok: true, value: undefined };
/**
 * Has no `message`, so the alert has to fall back on its default text.
 */
const LOST: Outcome = { ok: false, reason: 'lost' };

/** A write that is pending until `answer` is called. */
function slowWrite() {
  let resolve: (outcome: Outcome) => void;
  const answered = new Promise<Outcome>((given) => {
    resolve = given;
  });
  // The asynchronous `act` also lets the code that awaits the outcome finish, so a test can check
  // the state right afterwards. Every call of `send` gets the same promise.
  return { send: jest.fn(() => answered), answer: (outcome: Outcome) => act(async () => resolve(outcome)) };
}

test('a screen is busy until the response, and ignores a second press with the same key', async () => {
  const { result } = renderHook(useWriteRequest);
  const [first, other, onStored] = [slowWrite(), slowWrite(), jest.fn()];
  act(() => {
    // Both presses happen in one `act`, with no new drawing in between. So the second one must be
    // ignored even though `busy` in this `result.current` is still the old value.
    result.current.run(first.send, { onStored });
    result.current.run(first.send, { onStored });
    // Another key, so this write is sent although the first is pending. It also keeps its own key
    // busy after the first is answered.
    result.current.run(other.send, { key: 'row' });
  });
  expect(first.send).toHaveBeenCalledTimes(1);
  await first.answer(STORED);
  expect(onStored).toHaveBeenCalledTimes(1);
  expect(result.current.isBusy('row')).toBe(true);
  await other.answer(STORED);
  expect(result.current.busy).toBe(false);
});

// Each row holds the failure, the `alert` option and the expected alerts. A text replaces the
// title only, and the message of the failure takes the place of the default one. Either
// `isHandled` or the option `false` suppresses the alert.
test.each<[Outcome, WriteOptions<void>['alert'], string[][]]>([
  [LOST, undefined, [['That was not saved', 'Please check your connection and try again.']]],
  [{ ok: false, reason: 'refused', message: 'Taken' }, 'No new name', [['No new name', 'Taken']]],
  [{ ok: false, reason: 'refused', isHandled: true }, 'No new name', []],
  [LOST, false, []],
])(
  'the failure %j with the alert option %j shows the alerts %j, and the write can be tried again',
  async (failure, texts, shown) => {
    const { result } = renderHook(useWriteRequest);
    const [onStored, onFailed] = [jest.fn(), jest.fn()];
    await act(() => result.current.run(async () => failure, { alert: texts, onStored, onFailed }));
    expect(alert.mock.calls).toEqual(shown);
    // Called in every row, even where no alert is shown.
    expect(onFailed).toHaveBeenCalledWith(failure);
    await act(() => result.current.run(async () => STORED, { onStored }));
    expect(onStored).toHaveBeenCalledTimes(1);
  },
);

test('a failed write prevents reloads until it is saved or the screen closes, but not in a home tab', async () => {
  const { result, unmount } = renderHook(useWriteRequest);
  const tab = renderHook(useWriteRequest, {
    wrapper: ({ children }) => <IsTabVisibleContext value>{children}</IsTabVisibleContext>,
  });
  const send = ({ run }: WriteRequest, outcome: Outcome) => act(() => run(async () => outcome));
  // The tab goes first because `doScreensPreventReload` takes no argument to tell the two hooks
  // apart. Once the other one has failed, its answer would hide that of the tab.
  await send(tab.result.current, LOST);
  expect(doScreensPreventReload()).toBe(false);
  // Ends with a failure, so that reloads are still prevented when `unmount` has to lift this.
  for (const outcome of [LOST, STORED, LOST]) {
    await send(result.current, outcome);
    expect(doScreensPreventReload()).toBe(!outcome.ok);
  }
  unmount();
  expect(doScreensPreventReload()).toBe(false);
});

// The number is how many alerts are expected. Someone who has left the screen must still learn
// that the write failed.
test.each([
  [STORED, 0],
  [LOST, 1],
])(
  'the outcome %j calls no handler of a closed screen, but a failure still shows an alert',
  async (outcome, alerts) => {
    const { result, unmount } = renderHook(useWriteRequest);
    const [{ send, answer }, called] = [slowWrite(), jest.fn()];
    // `void` keeps the pending promise from `act`, which would otherwise turn asynchronous and
    // have to be awaited before the answer is given.
    act(() => void result.current.run(send, { onStored: called, onFailed: called }));
    unmount();
    await answer(outcome);
    expect(called).not.toHaveBeenCalled();
    expect(alert).toHaveBeenCalledTimes(alerts);
  },
);

/**
 * Set when `Form` is drawn, so that the test can call `goBack` while another screen covers it.
 */
let write: WriteRequest | undefined;
const Form = withNavigationReset(function Form() {
  write = useWriteRequest();
  return null;
});
const Other = () => null;

test('going back closes only its own screen, even under another one, and only once', () => {
  const Stack = createNativeStackNavigator();
  const container = createRef<NavigationContainerRef<object>>();
  render(
    <NavigationContainer
      ref={container}
      initialState={{ routes: ['Below', 'Form', 'Above'].map((name) => ({ name })) }}
    >
      <Stack.Navigator>
        <Stack.Screen name="Below" component={Other} />
        <Stack.Screen name="Form">{(handles) => <Form {...handles} />}</Stack.Screen>
        <Stack.Screen name="Above" component={Other} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  act(() => write?.goBack());
  // `Form` is gone by now. A `goBack` that simply closed the top screen would remove 'Above' as
  // well.
  act(() => write?.goBack());
  expect(container.current?.getRootState()?.routes.map(({ name }) => name)).toEqual(['Below', 'Above']);
});
