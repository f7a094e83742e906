import { act, fireEvent, screen } from '@testing-library/react-native';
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

/** For screens on which somebody signs in: time is held, and the next test begins with nobody. */
export function eachSignsOut(): void {
  beforeEach(() => {
    holdTime();
    jest.clearAllMocks();
  });
  afterEach(async () => {
    await act(async () => Credentials.logout());
    jest.useRealTimers();
  });
}
