/*
 * Opens three real screens and checks that leaving asks for confirmation only once there is input
 * to lose. Each row gives taps that leave nothing unsaved, then one tap that does, and the label
 * of the screen's own button for leaving.
 */
import { act } from '@testing-library/react-native';
import { DateTime } from '@/core/time';
import * as backButton from '@/platform/backButton';
import { doScreensPreventReload } from '@/platform/frame/preventReload';
import { advanceTime, stackOf } from '@/testing/openApp';
import { press } from '@/testing/person';
import { alert, alertTitles, open, resetBeforeEach, tap } from '@/testing/screens';

resetBeforeEach();

const id = '1'.repeat(36);
const sleep = { id, startTime: DateTime.local(2026, 10, 2, 23), endTime: DateTime.local(2026, 10, 3, 7) };

// The second and third rows undo their own first tap, so input that is back at its start must not
// count as unsaved.
test.each([
  ['Quiz', { userId: id }, ['Start Quiz'], '20%', 'Close'],
  ['EditSleep', { sleep }, ['End +15', 'End -15'], 'Start -5', 'Cancel'],
  ['SicknessAdd', { type: 'symptom' }, ['Headache', 'Headache'], 'Fatigued', 'Back'],
] as const)('%s asks before it loses a choice, but not without one', async (route, params, before, choice, leave) => {
  const listen = jest.spyOn(backButton, 'onBackPress');
  await open(route, params);
  for (const name of before) await tap(name);
  expect(doScreensPreventReload()).toBe(false);
  await advanceTime(500);
  await tap(choice);
  await press(leave);
  // Calls the newest hardware back listener directly. True means that it has handled the press, so
  // the screen stays open.
  expect(listen.mock.lastCall?.[0]()).toBe(true);
  // One alert comes from the screen's button and one from the hardware button.
  expect([alertTitles(), stackOf()]).toEqual([Array(2).fill('Leave without saving?'), ['Birthday', route]]);
  expect(doScreensPreventReload()).toBe(true);
  await act(async () => alert.mock.lastCall?.[2]?.find(({ text }) => text === 'Leave')?.onPress?.());
  expect(stackOf()).toEqual(['Birthday']);
});
