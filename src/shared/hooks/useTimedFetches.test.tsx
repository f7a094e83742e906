/*
 * Checks when a screen in a home tab fetches its data again: after the app resumes, after writes,
 * on a new day and when the network is back. `Notes` is drawn inside a fake navigation screen and
 * a tab context, and `open` returns the switches for both. The tests leave the screen, change
 * something, come back, and count the calls of the shared mock `fetch`. They clear that mock first
 * wherever earlier fetches must not count.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, render } from '@testing-library/react-native';
import type { ContextType } from 'react';
import { ApiClient } from '@/core/api';
import { now } from '@/core/time';
import { UserActions } from '@/core/user/UserActions';
import { answerWith, signIn } from '@/testing/backend';
import { sendToBackgroundFor, signOutAfterEach, wait } from '@/testing/person';
import { useDelayedFetches } from './useDelayedFetches';
import { IsTabVisibleContext } from './useRefetchWhenStale';
import { useWriteRequest, type WriteRequest } from './useWriteRequest';

signOutAfterEach();

const [fetch, greet] = [jest.fn(), jest.fn()];
/**
 * Set on each drawing of `Notes`, so that a test can start a write as the screen itself would.
 */
let run: WriteRequest['run'];
function Notes() {
  run = useWriteRequest().run;
  useDelayedFetches([
    [0, fetch],
    [9000, greet, 'once'],
  ]);
  return null;
}

/**
 * Opens a screen with a home tab. `show(false)` selects another tab, and `show(true)` selects this one again. `cover(true)`
 * opens another screen on top, and `cover(false)` closes it.
 */
async function open() {
  signIn();
  let focused = true;
  const listeners = new Set<() => void>();
  // Has only the two members that `useRefetchWhenStale` uses. The event name is ignored, so
  // `cover(false)` calls every listener that is subscribed at that time.
  const screen = {
    isFocused: () => focused,
    addListener: (_event: string, listener: () => void) => {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  } as unknown as ContextType<typeof NavigationContext>;
  const tab = (shows: boolean) => (
    <NavigationContext value={screen}>
      <IsTabVisibleContext value={shows}>
        <Notes />
      </IsTabVisibleContext>
    </NavigationContext>
  );
  const { rerender } = render(tab(true));
  await wait(100);
  await wait(100);
  return {
    async show(shows: boolean) {
      rerender(tab(shows));
      await wait(500);
    },
    async cover(covered: boolean) {
      focused = !covered;
      // Covering the screen calls no listener. A check finds out only by asking `isFocused`. The
      // wait of 500 ms outlasts the 350 ms that `afterTransition` takes at most.
      if (focused) for (const listener of listeners) listener();
      await wait(500);
    },
  };
}
const write = () => ApiClient.postJson('note');

test('refetches when the app resumes after more than five minutes, or once the screen is focused', async () => {
  const { cover } = await open();
  fetch.mockClear();
  await sendToBackgroundFor(4);
  await wait(500);
  expect(fetch).not.toHaveBeenCalled();
  await sendToBackgroundFor(6);
  await wait(500);
  expect(fetch.mock.calls).toEqual([[true]]);

  await cover(true);
  await sendToBackgroundFor(6);
  await wait(500);
  // Still the call from before. While the screen is covered, a check returns before it marks the
  // data as fetched, so they remain stale and are fetched on focus.
  expect(fetch).toHaveBeenCalledTimes(1);
  await cover(false);
  expect(fetch).toHaveBeenCalledTimes(2);
});

test('refetches on focus only after a write, and calls a fetch marked "once" only once', async () => {
  answerWith({ 'note/': {} });
  const { cover, show } = await open();
  // The two ways take different paths: a covered screen fails the `isFocused` check, whereas a
  // hidden tab has its listeners removed until it shows again. Coming back undoes both, so one
  // loop body serves either way.
  for (const leave of [() => cover(true), () => show(false)]) {
    fetch.mockClear();
    await leave();
    await cover(false);
    await show(true);
    expect(fetch).not.toHaveBeenCalled();

    await leave();
    await write();
    await wait(500);
    expect(fetch).not.toHaveBeenCalled();
    await cover(false);
    await show(true);
    expect(fetch.mock.calls).toEqual([[true]]);
  }
  // The loop waits 2 × 7 × 500 = 7000 ms, and opening adds 200, so the 9000 ms are not over. The
  // refetches in between must not cancel this timer, or the single call expected below would never
  // come.
  expect(greet).not.toHaveBeenCalled();
  await wait(9000);
  await cover(true);
  await write();
  await cover(false);
  await wait(9000);
  expect(greet).toHaveBeenCalledTimes(1);
});

test('refetches after a write that is stored only after the screen is focused', async () => {
  let store = () => {};
  answerWith({ 'note/': () => new Promise<object>((resolve) => (store = () => resolve({}))) });
  const { cover } = await open();
  await cover(true);
  write();
  await cover(false);
  // Cleared after the focus, so that only a fetch caused by the late response is counted.
  fetch.mockClear();
  store();
  await wait(0);
  await wait(500);
  await wait(0);
  expect(fetch).toHaveBeenCalledTimes(1);
});

test('refetches after a second write that is sent only when the first one is stored', async () => {
  const stores: (() => void)[] = [];
  answerWith({ 'note/': () => new Promise<object>((resolve) => stores.push(() => resolve({}))) });
  const { cover } = await open();
  await cover(true);
  // The second write does not exist yet when the screen is focused. Only the second
  // `pendingWritesSettled` in `handleFocus`, called after the first check, can wait for it.
  write().then(write);
  await cover(false);
  stores[0]?.();
  await wait(0);
  await wait(500);
  // Drops any fetch that followed the first write. The one counted below must come from the
  // second.
  fetch.mockClear();
  stores[1]?.();
  await wait(0);
  await wait(500);
  expect(fetch).toHaveBeenCalledTimes(1);
});

test('refetches after a write that first fetches the stored values', async () => {
  let tell = () => {};
  answerWith({ 'note/': {}, 'stored/': () => new Promise<object>((resolve) => (tell = () => resolve({}))) });
  const { cover } = await open();
  await cover(true);
  act(() => {
    // No note is being written while `stored` is pending, so waiting for sent writes alone would
    // not be enough. The whole action has to count as pending.
    run(async () => {
      await ApiClient.getJson('stored');
      await write();
      return { ok: true, value: undefined };
    });
  });
  await cover(false);
  // Two seconds outlast both rounds of checks after a focus. If they had not waited for the
  // action, they would be over before `tell` lets the write go out.
  for (let n = 0; n < 4; n++) await wait(500);
  fetch.mockClear();
  tell();
  await wait(0);
  await wait(500);
  expect(fetch).toHaveBeenCalledTimes(1);
});

test('refetches once after the network is back, when the screen has opened or a new day has begun', async () => {
  await open();
  fetch.mockClear();
  const reconnectTwice = async () => {
    for (let n = 0; n < 2; n++) {
      act(() => UserActions.receiveOffline(undefined));
      act(() => UserActions.receiveViewer({ id: 'me' }));
      await wait(500);
    }
  };
  await reconnectTwice();
  // `mayHaveFailed` is true from the start, so the first reconnection fetches. That check finds
  // nothing new and sets it to false, so the second reconnection is ignored.
  expect(fetch).toHaveBeenCalledTimes(1);
  // Waits until one millisecond after the end of the day. The fetch for the new day sets
  // `mayHaveFailed` again, which allows one more fetch: 2 calls become 3, not 4.
  await wait(now().endOf('day').valueOf() + 1 - Date.now());
  await wait(500);
  expect(fetch).toHaveBeenCalledTimes(2);
  await reconnectTwice();
  expect(fetch).toHaveBeenCalledTimes(3);
});
