/*
 * Checks what becomes of a typed text when its screen closes, while it is being sent, when another
 * user signs in and when the app reloads. Unmounting one rendered hook and rendering another with
 * the same key stands for leaving and coming back. The drafts live outside the components, so both
 * see the same list.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { Outcome } from '@/core/api';
import { Credentials } from '@/core/user/Credentials';
import { beforeAutoReload } from '@/platform/frame/autoReload';
import { settled, signIn } from '@/testing/backend';
import { useDraft } from './useDraft';
import { useWriteRequest } from './useWriteRequest';

jest.mock('@/platform/alert', () => ({ alert: jest.fn() }));
// Drafts read from the device are dropped unless this reports a reload.
jest.mock('@/platform/frame/autoReload', () => ({ beforeAutoReload: jest.fn(), wasReloaded: async () => true }));
/**
 * The draft module registers its handler while it is imported, so the call is already recorded
 * here.
 */
const [[prepareReload] = []] = jest.mocked(beforeAutoReload).mock.calls;
beforeEach(() => signIn());

const LOST: Outcome = { ok: false, reason: 'lost' };
const STORED: Outcome = { ok: true, value: undefined };

const openScreen = (key = 'card 1', stored = '') =>
  renderHook(() => {
    const [text, setText] = useDraft(key, stored);
    return { text, setText, write: useWriteRequest() };
  });

test.each<[what: string, outcome: Outcome, typed: string[], shown: string]>([
  ['is gone once it was stored', STORED, [], ''],
  ['is there again if it was lost', LOST, [], 'Well done'],
  ['is there again even if the user has typed and deleted a letter', LOST, ['N', ''], 'Well done'],
  ['does not replace what the user has typed meanwhile', LOST, ['New'], 'New'],
  ['is removed without what the user has typed meanwhile', STORED, ['New'], 'New'],
])('a text that was being sent when the user left %s', async (_, outcome, typed, shown) => {
  const first = openScreen();
  act(() => first.result.current.setText('Well done'));
  // Replaced by the promise's own resolver, which lets the test answer after the first screen has
  // closed.
  let respond = (_: Outcome) => {};
  const response = new Promise<Outcome>((resolve) => {
    respond = resolve;
  });
  act(() => void first.result.current.write.run(() => response, { draftKey: 'card 1' }));
  // Typing on and returning to the sent text must still count as the sent text.
  for (const text of ['Well done!', 'Well done']) act(() => first.result.current.setText(text));
  first.unmount();

  const second = openScreen();
  // The draft equals what is being sent, so it is hidden to keep the user from sending it twice.
  expect(second.result.current.text).toBe('');
  for (const text of typed) act(() => second.result.current.setText(text));
  await act(async () => respond(outcome));
  expect(second.result.current.text).toBe(shown);
  // Text equal to the stored one deletes the draft, so the next case starts without it.
  act(() => second.result.current.setText(''));
});

test('a text is there again only for the same user and the same key, and an emptied field shows the stored text', () => {
  const first = openScreen();
  act(() => first.result.current.setText('Well done'));
  first.unmount();
  expect(openScreen().result.current.text).toBe('Well done');
  expect(openScreen('card 2').result.current.text).toBe('');
  signIn({ id: 'ben' }, 'another session');
  expect(openScreen().result.current.text).toBe('');

  const edited = openScreen('feedback', 'Details');
  // The empty draft shows as empty only while this screen is open. On the next opening it gives
  // way to "Details".
  act(() => edited.result.current.setText(''));
  expect(edited.result.current.text).toBe('');
  edited.unmount();
  expect(openScreen('feedback', 'Details').result.current.text).toBe('Details');
});

test('a text survives a reload of the app', async () => {
  const { result } = openScreen();
  act(() => result.current.setText('Well done'));
  // Writes the drafts to the device, as happens just before an automatic reload.
  await prepareReload?.();
  // Each launch reads the token, and creates the list of drafts for it.
  signIn({}, 'after the reload');
  // Restoring is asynchronous and must finish before the screen opens.
  await act(settled);
  expect(openScreen().result.current.text).toBe('Well done');
  await act(async () => Credentials.logout());
});
