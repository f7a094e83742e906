/*
 * Follows the notes screen through one visit: loading, the empty list, a saved note, a pull to
 * refresh and a save without network. Requests are counted from the addresses that the local back
 * end was asked for.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { RefreshControl } from 'react-native';
import { UserActions } from '@/core/user/UserActions';
import { alert } from '@/platform/alert';
import { askLocalBackend, loseNetwork, signInAs } from '@/testing/localBackend';
import { advanceTime, holdTime } from '@/testing/openApp';
import NotesScreen from './NotesScreen';

// Jest moves this above the imports, so the screen gets the mock, too.
jest.mock('@/platform/alert', () => ({ alert: jest.fn() }));

async function save(note: string) {
  fireEvent.changeText(screen.getByLabelText('Write a note'), note);
  fireEvent.press(screen.getByRole('button', { name: 'Save' }));
  await advanceTime(0);
}

test('fetches once on opening and again on a pull; a saved note is listed, and the text of a failed one is kept', async () => {
  // Time stands still from before the first render, so the loading state can be seen.
  holdTime();
  const asked = askLocalBackend();
  const fetches = () => asked.filter((address) => address.includes('/xfeed/') && address.includes('/days/')).length;
  const id = await signInAs('new@example.com');
  // The screen only fetches for a known viewer, so the store gets one first.
  UserActions.receiveViewer({ id });
  render(<NotesScreen />);
  expect(screen.getByLabelText('Loading')).toBeTruthy();
  await advanceTime(0);
  await advanceTime(0);
  expect(screen.getByText('No notes yet')).toBeTruthy();

  await save('Slept well');
  expect(screen.getByText('Slept well')).toBeTruthy();
  // Still one fetch: the saved note was listed without asking for the feed again.
  expect(fetches()).toBe(1);
  act(() => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
  await advanceTime(0);
  expect(fetches()).toBe(2);

  loseNetwork();
  await save('Long walk');
  expect(alert).toHaveBeenCalledWith('Your note was not saved', expect.any(String));
  expect(screen.getByDisplayValue('Long walk')).toBeTruthy();
});
