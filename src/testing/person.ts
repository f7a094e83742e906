import { act, fireEvent, screen } from '@testing-library/react-native';
import { AccessibilityInfo, AppState, type AppStateStatus, ScrollView } from 'react-native';
import { Credentials } from '@/core/user/Credentials';
import { holdTime, settled } from './backend';

/** Presses a button, and waits for the responses to the requests that this sends. */
export async function press(button: string): Promise<void> {
  fireEvent.press(screen.getByRole('button', { name: button }));
  await act(settled);
}

/** Advances the time, and waits for responses. Requires fake timers: see `holdTime` in ./backend. */
export const wait = (ms: number) =>
  act(async () => {
    jest.advanceTimersByTime(ms);
    await settled();
  });

/**
 * Simulates a layout with room for all rows. Without it, lists don't render the rows further down. With it, they still need
 * a few moments to render them.
 */
export function simulateTallLists(): void {
  for (const list of screen.UNSAFE_getAllByType(ScrollView)) {
    const layout = { x: 0, y: 0, width: 390, height: 5000 };
    fireEvent(list, 'layout', { nativeEvent: { layout }, persist: () => undefined });
    fireEvent(list, 'contentSizeChange', 390, 100);
  }
}

/** The announcements that VoiceOver or TalkBack has read aloud. */
export const screenReaderAnnouncements = () =>
  jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions).mock.calls.map(([text]) => text);

const watchers = () => jest.mocked(AppState.addEventListener).mock.calls.map(([, watcher]) => watcher);
/** The API client adds its listener when it is loaded. A test that clears the mocks would lose it, so it is kept here. */
const first = watchers();

/**
 * Sends the app to the background for some minutes and resumes it. `wake` runs just before the app state changes to
 * "active".
 */
export async function sendToBackgroundFor(minutes: number, wake = () => {}): Promise<void> {
  const tell = (state: AppStateStatus) => {
    for (const watcher of new Set([...first, ...watchers()])) watcher(state);
  };
  await act(async () => tell('background'));
  jest.setSystemTime(Date.now() + 60_000 * minutes);
  wake();
  await act(settled);
  await act(async () => tell('active'));
}

/** For tests that sign in: uses fake timers, and signs out after each test. */
export function signOutAfterEach(): void {
  beforeEach(() => {
    holdTime();
    jest.clearAllMocks();
  });
  afterEach(async () => {
    await act(async () => Credentials.logout());
    jest.useRealTimers();
  });
}
