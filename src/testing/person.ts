import { act, fireEvent, screen } from '@testing-library/react-native';
import { AccessibilityInfo, AppState, type AppStateStatus, ScrollView } from 'react-native';
import { Credentials } from '@/core/user/Credentials';
import { holdTime, settled } from './backend';

/** What somebody at a screen does. Each ends when the answers that it led to have arrived. */

export async function press(button: string): Promise<void> {
  fireEvent.press(screen.getByRole('button', { name: button }));
  await act(settled);
}

/** Needs time to be held: see `holdTime` in ./backend. */
export const wait = (ms: number) =>
  act(async () => {
    jest.advanceTimersByTime(ms);
    await settled();
  });

/** Lists draw what lies further down once they know that there is room for it, and take some moments over it. */
export function makeRoomForAll(): void {
  for (const list of screen.UNSAFE_getAllByType(ScrollView)) {
    const layout = { x: 0, y: 0, width: 390, height: 5000 };
    fireEvent(list, 'layout', { nativeEvent: { layout }, persist: () => undefined });
    fireEvent(list, 'contentSizeChange', 390, 100);
  }
}

/** What VoiceOver or TalkBack has said without being asked. */
export const announcements = () =>
  jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions).mock.calls.map(([text]) => text);

const watchers = () => jest.mocked(AppState.addEventListener).mock.calls.map(([, watcher]) => watcher);
/** The client's own listens from the start. */
const first = watchers();

/**
 * Puts the app aside for so many minutes, and comes back to it. `wake` is what happens as the phone wakes, before it says
 * that the person is back.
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

/** For screens on which somebody signs in: time is held, and the next test begins with nobody. */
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
