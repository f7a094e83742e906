/*
 * Tests the calculations for the preview and the chart directly, and the sleep editor through taps
 * on the opened screen. The screen tests replace the answers of the backend, then check the
 * requests, the alerts and the stack of screens. Local times are written with `at`, while request
 * bodies are in UTC, so the expected bodies need a time zone five hours behind UTC in November.
 */
import { screen } from '@testing-library/react-native';
import { DateTime } from '@/core/time';
import { holdTime, offline, refusedResponse } from '@/testing/backend';
import { advanceTime, stackOf } from '@/testing/openApp';
import { alertTitles, open, resetBeforeEach, respondInSequence, tap, VIEWER_API_PATH } from '@/testing/screens';
import { beginEditing, moveStartOrEnd } from './editing';
import { formatAverageBedtime, formatHoursAfterMidnight, nightColumns } from './nightChart';

resetBeforeEach();

/**
 * The month counts from 0, so 10 is November.
 */
const at = (day: number, hour: number, minute = 0) => DateTime.local(2026, 10, day, hour, minute);
const id = '1'.repeat(36);
const night = { startTime: at(2, 23, 10), endTime: at(3, 7, 20) };
const EDIT = `${VIEWER_API_PATH}/edit/${id}/sleep/`;

test('the preview reaches into the morning, and grows only when a time leaves it', () => {
  // 23:10 less six hours is 17:10, cut to 17:00. 3:00 plus six hours ends at 9:59, which is before
  // 10, so one hour is added.
  const editing = beginEditing(night.startTime, at(3, 3));
  expect([editing.displayStart.format('H:mm'), editing.displayEnd.format('H:mm')]).toEqual(['17:00', '10:59']);
  // 370 minutes earlier is exactly 17:00, still inside. `toBe` asks for the same object, which the
  // memoized layers of the preview rely on.
  expect(moveStartOrEnd(editing, 'start', -370).displayStart).toBe(editing.displayStart);
  // 16:55 is outside, so the preview starts four hours earlier, at 12:55 cut to the hour.
  expect(moveStartOrEnd(editing, 'start', -375).displayStart.format('H:mm')).toBe('12:00');
  expect(moveStartOrEnd(editing, 'end', 480).displayEnd.format('H:mm')).toBe('15:59');
});

test('a stretch that ends before midnight is drawn at its time', () => {
  // 22:00 is four hours below the top of the column, 200 * 4 / 24 = 33.33, and 1.5 hours are 12.5
  // high. The night without items gets no column.
  const items = [{ startTime: at(2, 22), endTime: at(2, 23, 30) }];
  expect(nightColumns([{ date: '2026-11-02' }, { date: '2026-11-03', items }])).toEqual([
    { key: '2026-11-03', bars: [{ top: expect.closeTo(33.33, 1), height: expect.closeTo(12.5) }] },
  ]);
  // These are 19:30, 23:00 and 2:00. The limits are 20:00 and the end of the hour of 1:00, so only
  // the middle one is a bedtime.
  expect([-4.5, -1, 2].map(formatAverageBedtime)).toEqual(['Varies', expect.stringMatching(/^11:00/), 'Varies']);
});

test('a usual hour reads the same on the day on which summer time ends', () => {
  // In a zone where the clocks go back on this day, seven hours after local midnight would read
  // 6:00.
  holdTime(new Date(2026, 10, 1, 12));
  expect(formatHoursAfterMidnight(7)).toMatch(/^7:00/);
});

test('an edit that failed can be sent again, and then the nights are fetched again', async () => {
  const { posted, requests } = await open(
    'EditSleep',
    { sleep: { id, ...night } },
    { [EDIT]: respondInSequence(offline, { status: 'ok' }) },
  );
  await tap('End +15');
  await tap('Save changes');
  expect([alertTitles(), stackOf().at(-1)]).toEqual([['Your sleep was not saved'], 'EditSleep']);
  await tap('Save changes', 2);
  // Both attempts carry the same body: the start of 23:10 is unchanged, and the end moved from
  // 7:20 to 7:35.
  expect(posted().map(({ body }) => body)).toEqual(
    Array(2).fill({ start_time: '2026-11-03T04:10:00Z', end_time: '2026-11-03T12:35:00Z' }),
  );
  expect(requests.at(-1)?.path).toBe('ann/ai/days/2026-11-02/2026-11-04/nights/');
  expect(stackOf()).toEqual(['Birthday']);
});

test('a time that was moved on another device stays when the other one is moved here', async () => {
  // The backend has a start of 22:00, while the editor was opened with 23:10. The saved start must
  // be 22:00, 03:00 in UTC, because only the end was moved here.
  const items = [{ id, start_time: at(2, 22).toUtcText(), end_time: night.endTime.toUtcText() }];
  const nights = { 'ann/ai/days/2026-11-02/2026-11-04/nights/': { nights: [{ key: '2026-11-03', items }] } };
  const { posted } = await open('EditSleep', { sleep: { id, ...night } }, nights);
  await tap('End +15');
  await tap('Save changes');
  expect(posted()[0]?.body).toEqual({ start_time: '2026-11-03T03:00:00Z', end_time: '2026-11-03T12:35:00Z' });
});

test('flipped times are not sent, and a refused edit closes the editor', async () => {
  // Start +15 gives 7:15, after the end at 7:10, so nothing is posted. End +15 then gives 7:25,
  // and the edit is sent and refused. Unlike a lost connection, a refusal closes the editor.
  const sleep = { id, startTime: at(3, 7), endTime: at(3, 7, 10) };
  const { posted } = await open('EditSleep', { sleep }, { [EDIT]: refusedResponse() });
  await tap('Start +15');
  await tap('Save changes');
  expect(posted()).toEqual([]);
  await tap('End +15');
  await tap('Save changes');
  expect(alertTitles()).toEqual([expect.stringMatching(/flipped/), 'Could not edit this sleep']);
  expect(stackOf()).toEqual(['Birthday']);
});

test('a guess is saved as one new sleep, however often Save is pressed', async () => {
  // Has no id, so saving goes to the address for creating, not to the one for editing.
  const { posted } = await open('EditSleep', { sleep: { service: 'predicted', ...night } });
  await tap('Save sleep');
  await tap('Save sleep');
  await advanceTime(100);
  expect(posted()).toMatchObject([{ path: `${VIEWER_API_PATH}/create/sleep/`, body: { source: 'user' } }]);
  expect(stackOf()).toEqual(['Birthday']);
});

test('without a network, a guess with a moved time stays open, and can be saved again', async () => {
  await open('EditSleep', { sleep: { service: 'predicted', ...night } });
  // Replaced only after the screen is open, so that opening it still gets its answers.
  const send = jest.spyOn(globalThis, 'fetch').mockRejectedValue(new TypeError('fetch failed'));
  await tap('End +15');
  for (const _ of ['first try', 'second try']) {
    await tap('Save sleep');
    await advanceTime(5000);
  }
  // Each press has to send exactly one request, so the first failure must not block the second
  // press.
  expect(send.mock.calls.filter(([url]) => String(url).includes('create/sleep'))).toHaveLength(2);
  expect(stackOf().at(-1)).toBe('EditSleep');
});

test('"Delete this sleep" deletes it, and closes the editor', async () => {
  const { requests } = await open('EditSleep', { sleep: { id, ...night } });
  await tap('Delete this sleep');
  await advanceTime(800);
  expect(requests).toContainEqual(
    expect.objectContaining({ method: 'DELETE', path: `${VIEWER_API_PATH}/delete/${id}/sleep/` }),
  );
  expect(stackOf()).toEqual(['Birthday']);
});

test('a sleep without times renders nothing', async () => {
  await open('EditSleep', { sleep: {} });
  expect(screen.queryByText(/^Sleep on/)).toBeNull();
});
