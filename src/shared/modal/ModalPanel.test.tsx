/*
 * Checks the life cycle of `ModalPanel` under fake timers: fading in and out, closing, screen
 * reader focus and the keyboard. The back button is replaced by a set of listeners that the tests
 * can call themselves. Most tests render a panel, advance the time and then look at what is
 * mounted or which spies were called.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useEffect } from 'react';
import { AccessibilityInfo, Keyboard, Text, TextInput } from 'react-native';
import { onBackPress } from '@/platform/backButton';
import { Haptics } from '@/platform/haptics';
import { ModalPanel } from './ModalPanel';

jest.mock('@/platform/backButton');
/**
 * The listeners registered at the moment. The mock below adds to the set, and the function it
 * returns removes the listener again.
 */
const listeners = new Set<() => boolean>();

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(Haptics, 'l1').mockImplementation(() => {});
  jest.mocked(onBackPress).mockImplementation((listener) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  });
});

const panel = (props: Partial<Parameters<typeof ModalPanel>[0]>) => (
  <ModalPanel {...props}>
    <Text>Inside</Text>
  </ModalPanel>
);
/**
 * Wrapped in `act`, so that state updates made by timers are rendered before the next expectation.
 */
const advanceTime = (ms: number) => act(() => jest.advanceTimersByTime(ms));
const isShown = () => screen.queryByText('Inside') !== null;
/**
 * Really presses the back button: it runs the listeners until one returns true, which means the
 * press was handled. Any `close` they call is therefore counted.
 */
const backReachesScreen = () => ![...listeners].some((listener) => listener());

test('it fades out before it is unmounted, and handles the back button until then', () => {
  render(panel({ isVisible: true }));
  expect(isShown()).toBe(true);
  expect(Haptics.l1).toHaveBeenCalledTimes(1);
  advanceTime(200);
  screen.rerender(panel({ isVisible: false }));
  expect(Haptics.l1).toHaveBeenCalledTimes(2);
  // Jest's native driver ends every animation after 16 ms.
  advanceTime(10);
  // After 10 ms the fade-out is still running. The next 10 ms bring it to 20, past the 16 ms at
  // which it ends.
  expect(isShown()).toBe(true);
  expect(backReachesScreen()).toBe(false);
  advanceTime(10);
  expect(isShown()).toBe(false);
  expect(backReachesScreen()).toBe(true);
});

// Reopening interrupts the fade-out, whose callback then gets `finished` as false and must not
// unmount the panel. The 500 ms leave enough time for a late callback to show up.
test('a panel that is opened again while it fades out stays open', () => {
  render(panel({ isVisible: true }));
  advanceTime(250);
  screen.rerender(panel({ isVisible: false }));
  advanceTime(10);
  screen.rerender(panel({ isVisible: true }));
  advanceTime(500);
  expect(isShown()).toBe(true);
  expect(backReachesScreen()).toBe(false);
});

test('a tap beside the panel and the back button call `close`', () => {
  const close = jest.fn();
  render(panel({ isVisible: true, close }));
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  // Makes the second of the two expected `close` calls; the tap above made the first.
  expect(backReachesScreen()).toBe(false);
  expect(close).toHaveBeenCalledTimes(2);
});

test('with `preventFromEscaping` neither a tap beside the panel nor the back button closes it', () => {
  const close = jest.fn();
  render(panel({ isVisible: true, close, preventFromEscaping: true }));
  expect(screen.queryByRole('button', { name: 'Close' })).toBeNull();
  // The press is still swallowed, so it can't close the screen below the panel instead.
  expect(backReachesScreen()).toBe(false);
  expect(close).not.toHaveBeenCalled();
});

test('VoiceOver focuses a panel that has faded in, and closes it with a double tap beside it or the escape gesture', () => {
  const close = jest.fn();
  // Spying again on a method that is already spied on returns the same spy, so calls from earlier
  // tests are cleared.
  const sentEvents = jest.spyOn(AccessibilityInfo, 'sendAccessibilityEvent').mockClear();
  render(panel({ isVisible: true, close }));
  advanceTime(200);
  expect(sentEvents).not.toHaveBeenCalled();
  advanceTime(100);
  expect(sentEvents.mock.calls.map(([view, event]) => [Object(view).props.role, event])).toEqual([['dialog', 'focus']]);
  fireEvent(screen.getByRole('button', { name: 'Close' }), 'accessibilityTap');
  // The event bubbles from the text up to the layer, which has the handler.
  fireEvent(screen.getByText('Inside'), 'accessibilityEscape');
  expect(close).toHaveBeenCalledTimes(2);
});

test('VoiceOver stays on a text field that is focused when the panel opens', () => {
  const sentEvents = jest.spyOn(AccessibilityInfo, 'sendAccessibilityEvent').mockClear();
  // Any object will do here, as it merely has to look like a focused field.
  const focused = jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue({} as never);
  render(panel({ isVisible: true }));
  advanceTime(300);
  // Restored before the expectation, so that a failure can't leave the mock in place for later
  // tests.
  focused.mockRestore();
  expect(sentEvents).not.toHaveBeenCalled();
});

const order: string[] = [];
/** Stands for a field with `autoFocus`, which gets the focus after everything is mounted. */
function Field() {
  // `void` discards the number that `push` returns, since an effect may return nothing but a
  // cleanup function.
  useEffect(() => void order.push('focused'), []);
  return null;
}

test('it closes the keyboard of the screen below, but not that of a field in the panel', () => {
  jest.spyOn(Keyboard, 'dismiss').mockImplementation(() => void order.push('closed'));
  render(
    <ModalPanel isVisible>
      <Field />
    </ModalPanel>,
  );
  // Effects of children run before those of their parent, so dismissing the keyboard in a plain
  // `useEffect` would give the reverse order.
  expect(order).toEqual(['closed', 'focused']);
});
