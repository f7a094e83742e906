/*
 * Checks two promises of an opened card against a local backend at a fixed time: that its steps
 * stay current, and that its places appear after a failed first load. Both tests sign in before
 * they open screens, then advance the held clock so that loading can finish.
 */
import { screen } from '@testing-library/react-native';
import { StepStore } from '@/core/steps/StepStore';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { DateTime } from '@/core/time';
import { askLocalBackend, signInAs } from '@/testing/localBackend';
import { holdTime, openApp, setAppState } from '@/testing/openApp';
import { sendToBackgroundFor, signOutAfterEach } from '@/testing/person';
import { advanceTimeInSteps } from '@/testing/placesScreens';

signOutAfterEach();

test('the hours on an open card of today keep up with its steps', async () => {
  holdTime(new Date(2026, 10, 4, 18));
  askLocalBackend();
  const id = await signInAs('sample@example.com');
  // Adds up the day's chunks, to compare them with the day's total from the other store.
  const hours = () => StepStore.getChunkedStepsByDay('2026-11-04', id).reduce((sum, { steps = 0 }) => sum + steps, 0);
  // Months count from 0, so this is 4 November.
  const date = DateTime.local(2026, 10, 4);
  await openApp(
    ['Backgrounded', { dontContinue: true }],
    ['Details', { section: 'fitness', period: 'day', date, title: 'today' }],
  );
  await advanceTimeInSteps(4000);
  expect([hours(), TarrowStore.getStepsByDay(id, '2026-11-04').count]).toEqual([5257, 5257]);
  await setAppState('background');
  await sendToBackgroundFor(300, () => {});
  await setAppState('active');
  await advanceTimeInSteps(4000);
  // The chunks and the total must both grow after the return from the background.
  expect([hours(), TarrowStore.getStepsByDay(id, '2026-11-04').count]).toEqual([9029, 9029]);
});

test('a card has its places although the first request for them was lost', async () => {
  holdTime(new Date(2026, 10, 4, 18));
  askLocalBackend();
  await signInAs('sample@example.com');
  const date = DateTime.local(2026, 10, 3);
  const online = globalThis.fetch;
  globalThis.fetch = async (address, request) => {
    // Only addresses with "visits" fail, so everything else still loads.
    if (/visits/.test(String(address))) throw new TypeError('fetch failed');
    return online(address, request);
  };
  await openApp(['Backgrounded', { dontContinue: true }], ['Day', { date }]);
  await advanceTimeInSteps(6000);
  screen.unmount();
  // Put back before the second opening; otherwise its request would fail as well.
  globalThis.fetch = online;
  await openApp(
    ['Backgrounded', { dontContinue: true }],
    ['Details', { section: 'overview', period: 'day', date, title: 'yesterday' }],
  );
  await advanceTimeInSteps(6000);
  // `queryAllByText` returns an empty list when nothing matches, where `getAllByText` would throw.
  expect(screen.queryAllByText(/No locations saved/)).toHaveLength(0);
});
