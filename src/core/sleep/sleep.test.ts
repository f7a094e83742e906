/*
 * Feeds nights, scores and predictions to the sleep code and checks what SleepStore then returns,
 * which requests were sent and what the mocked alert was told. Some tests dispatch records
 * straight into the store, while others call an action creator that gets its answers from the
 * paths given to `answerWith`. The store and the alert mock are shared by all tests, so both are
 * reset before each one. Most records belong to one night that starts on the 4th and is filed
 * under the 5th, the day on which it ends.
 */
import { parseDayRange, parseLocalTime } from '@/core/tarrow/sampleRecords';
import { now } from '@/core/time';
import * as alerts from '@/platform/alert';
import { responseCache } from '@/platform/responseCache';
import { answerWith, offline, refusedResponse } from '@/testing/backend';
import type { Night } from './records';
import { SleepActionCreators } from './SleepActionCreators';
import { SleepActions } from './SleepActions';
import { SleepStore } from './SleepStore';

/**
 * The empty implementation keeps real dialogs away. `mockClear` below forgets the recorded calls
 * but leaves this implementation in place.
 */
const alert = jest.spyOn(alerts, 'alert').mockImplementation(() => undefined);
const ID = '11111111-1111-4111-8111-111111111111';
const DAY = '2024-03-05';
const DAYS = parseDayRange('2024-03-04', '2024-03-06');

const night = (date: string, from: string, to: string, more: Partial<Night> = {}): Night => ({
  id: ID,
  key: date,
  date,
  service: 'user',
  duration: 28_800,
  startTime: parseLocalTime(from),
  endTime: parseLocalTime(to),
  ...more,
});
/**
 * From 23:40 to 07:40 is 8 hours, which agrees with the default duration of 28,800 seconds.
 */
const LAST_NIGHT = night(DAY, '2024-03-04 23:40', '2024-03-05 07:40');
const receive = (...nights: Night[]) => SleepActions.receiveSmartSleep({ userId: 'ann', nights });

beforeEach(() => {
  SleepActions.receiveUserLogout();
  alert.mockClear();
});

test('nights are sorted by date, and days without one are listed separately', () => {
  const items = [{ id: 'item' }];
  receive(
    { ...LAST_NIGHT, key: '2024-03-06', date: '2024-03-06' },
    { key: DAY, date: DAY, missing: true },
    { ...LAST_NIGHT, key: '2024-03-04', date: '2024-03-04', items },
  );
  // The 6th comes before the 4th both in the nights received and in the days passed. `nights` is
  // sorted by date all the same, while the keys of `nightsByDay` keep the 6th first. The 5th is
  // marked as missing, so 3 days give 2 tracked nights.
  const { nights, nightsTracked, missing, nightsByDay } = SleepStore.getSleepForDays('ann', [...DAYS].reverse());
  expect(nights.map(({ date }) => date)).toEqual(['2024-03-04', '2024-03-06']);
  expect([nightsTracked, missing, Object.keys(nightsByDay)]).toEqual([2, [DAYS[1]], ['2024-03-06', '2024-03-04']]);
  expect(SleepStore.getSleepItemsForDays('ann', DAYS)).toEqual(items);
});

test('bedtimes before and after midnight are averaged correctly, and naps don’t count', () => {
  const averages = SleepStore.getSleepAverages([
    LAST_NIGHT,
    night('2024-03-06', '2024-03-06 00:20', '2024-03-06 06:20', { duration: 21_600 }),
    night('2024-03-07', '2024-03-07 14:00', '2024-03-07 14:30', { duration: 1800 }),
    { duration: 9999 },
  ]);
  // Two nights count: 28,800 + 21,600 = 50,400 seconds, or 25,200 on average. Hours before
  // midnight are negative and minutes are dropped, so 23:40 is -1 and 00:20 is 0, which gives
  // -0.5; the ends 7 and 6 give 6.5. The nap of 1800 seconds and the record without times add
  // nothing, not even to the total.
  expect(averages).toEqual({
    totalDuration: 50_400,
    averageDuration: 25_200,
    days: 2,
    averageStart: -0.5,
    averageEnd: 6.5,
  });
  // One second more than the nap above, and the sleep counts. Its start at 18:15 becomes 18 - 24 =
  // -6, and its end at 19:00 becomes -5.
  const evening = night(DAY, '2024-03-04 18:15', '2024-03-04 19:00', { duration: 1801 });
  expect(SleepStore.getSleepAverages([evening])).toMatchObject({ days: 1, averageStart: -6, averageEnd: -5 });
  // Without any nights the averages are 0, not the NaN that dividing by zero days would give.
  expect(SleepStore.getSleepAverages([])).toMatchObject({ averageDuration: 0, averageStart: 0, averageEnd: 0 });
});

test('a night gets its score, whichever arrives first, but never that of another user', async () => {
  const scored = { night: { key: DAY, date: DAY, service: 'user', duration: 28_800 }, score: { total: 90 } };
  answerWith({
    'ann/ai/days/2024-03-04/2024-03-06/sleepscores/': {
      scored_nights: [scored, { night: { key: '2024-03-04', missing: true } }],
    },
  });
  // The score arrives before the store has any night, so it has to be kept until the night is
  // received. The second entry is a missing night without a score, which must not disturb the
  // first.
  await SleepActionCreators.fetchSleepScoreForDays('ann', 'ann', '2024-03-04', '2024-03-06');
  receive(LAST_NIGHT);
  expect(SleepStore.getSleepByDay('ann', DAY)).toMatchObject({ startTime: LAST_NIGHT.startTime, score: { total: 90 } });
  // The key joins the night's key, service and duration, so a score belongs to one length of a
  // night.
  expect(SleepStore.getSleepScore('ann', 'score_2024-03-05-user-28800')).toEqual({ total: 90 });
  // With 27,000 instead of 28,800 seconds the key differs and no score is stored under it, so the
  // old score must not stay on the changed night.
  receive({ ...LAST_NIGHT, duration: 27_000, score: undefined });
  expect(SleepStore.getSleepByDay('ann', DAY)?.score).toBeUndefined();
  expect(SleepStore.getScoreKeyForNight({ key: DAY })).toBe('');
});

test.each([
  ['10:30', '12:00', false],
  ['23:00', '07:00', true],
  ['02:00', '17:00', false],
  ['08:59', '15:59', true],
  ['16:00', '21:00', true],
])('predicted sleep from %s to %s counts as a night: %s', (from, to, filed) => {
  // Both times are put on the same day, so in the case from 23:00 to 07:00 the end lies before the
  // start. It must be accepted nevertheless.
  const predictions = [
    { key: DAY, startTime: parseLocalTime(`${DAY} ${from}`), endTime: parseLocalTime(`${DAY} ${to}`) },
  ];
  SleepActions.receiveSleepPredictions({ userId: 'ann', predictions });
  expect(SleepStore.getSleepAiByDay('ann', DAY)).toEqual(filed ? predictions[0] : {});
  // A day without a prediction gives an empty object as long as the user has none at all, but
  // undefined as soon as another day has one.
  expect(SleepStore.getSleepAiByDay('ann', '2024-03-09')).toEqual(filed ? undefined : {});
});

test('after a failed request, its first and last day count as fetched, without any nights', async () => {
  answerWith({ 'ann/ai/days/2024-03-04/2024-03-06/nights/': offline });
  const done = jest.fn();
  await SleepActionCreators.fetchSmartSleepForDays('ann', 'ann', '2024-03-04', '2024-03-06', false, done);
  expect(done).toHaveBeenCalled();
  // Only the two ends of the range are marked, so the 5th between them still counts as not
  // fetched. The callback runs in spite of the failure.
  expect(DAYS.map(({ date }) => SleepStore.hasFetchedDay('ann', date))).toEqual([true, false, true]);
  expect(SleepStore.getSleepByDay('ann', DAY)).toEqual({});
  // Receiving a night marks its own day as fetched. It also changes the answer for a day without a
  // night from an empty object to undefined, as the last check shows.
  receive(LAST_NIGHT);
  expect(SleepStore.hasFetchedDay('ann', DAY)).toBe(true);
  expect(SleepStore.getSleepByDay('ann', '2024-03-06')).toBeUndefined();
});

test('on iOS, the cache is cleared before older nights are fetched again', async () => {
  const requests = answerWith({});
  // The expiry lies far ahead, so the entry can't disappear by itself during the test and only
  // clearing the cache removes it.
  await responseCache?.set('kept', 'answer', '2999-01-01T00:00:00Z');
  const today = now();
  // A sleep that ended an hour ago leaves the cache alone, and the range requested runs from two
  // days ago to today. The older sleep after it clears the cache and asks for one day on either
  // side, the 3rd to the 6th.
  await SleepActionCreators.refetchSleep('ann', 'ann', today.subtract(9, 'hours'), today.subtract(1, 'hour'));
  expect(await responseCache?.get('kept')).toBe('answer');
  await SleepActionCreators.refetchSleep(
    'ann',
    'ann',
    parseLocalTime('2024-03-04 23:00'),
    parseLocalTime('2024-03-05 07:00'),
  );
  expect(await responseCache?.get('kept')).toBeNull();
  expect(requests.map(({ path }) => path).filter((path) => path.endsWith('nights/'))).toEqual([
    `ann/ai/days/${today.subtract(2, 'days').dayKey()}/${today.dayKey()}/nights/`,
    'ann/ai/days/2024-03-03/2024-03-06/nights/',
  ]);
});

test('after a change of its times, a night has the new score', async () => {
  // The same record answers both requests, so night and score agree on the duration of 21,600
  // seconds, the 6 hours from 23:40 to 05:40. If they differed, the score would not be found.
  const night = { key: DAY, date: DAY, service: 'user', duration: 21_600 };
  answerWith({
    [`data/user/ann/edit/${ID}/sleep/`]: { status: 'ok' },
    'ann/ai/days/2024-03-04/2024-03-05/nights/': { nights: [night] },
    'ann/ai/days/2024-03-04/2024-03-05/sleepscores/': { scored_nights: [{ night, score: { total: 70 } }] },
  });
  await SleepActionCreators.editSleepItem(
    'ann',
    'ann',
    ID,
    parseLocalTime('2024-03-04 23:40'),
    parseLocalTime('2024-03-05 05:40'),
  );
  expect(SleepStore.getSleepByDay('ann', DAY)?.score).toEqual({ total: 70 });
});

/**
 * The range requested again for a sleep from the 4th to the 5th: one more day at each end.
 */
const NIGHTS = 'ann/ai/days/2024-03-03/2024-03-06/nights/';

test.each([
  [{ status: 'ok' }, ['Sleep saved successfully!'], true],
  [refusedResponse('It overlaps'), ['Error saving sleep', 'It overlaps'], false],
  [offline, ['Error creating sleep...', expect.stringContaining('try again later')], true],
])('entering a sleep with the response %j', async (answer, message, refetched) => {
  // Timers must be faked before the call, so that what it schedules waits for the 100 ms advanced
  // below. `setImmediate` stays real.
  jest.useFakeTimers({ doNotFake: ['setImmediate'] });
  const requests = answerWith({ 'data/user/ann/create/sleep/': answer });
  await SleepActionCreators.createSleepItem(
    'ann',
    'ann',
    parseLocalTime('2024-03-04 23:00'),
    parseLocalTime('2024-03-05 07:00'),
  );
  await jest.advanceTimersByTimeAsync(100);
  // Restored before the checks, so that a failing one doesn't leave fake timers to the tests that
  // follow.
  jest.useRealTimers();
  expect(requests[0]?.body).toEqual({
    start_time: parseLocalTime('2024-03-04 23:00').toUtcText(),
    end_time: parseLocalTime('2024-03-05 07:00').toUtcText(),
    source: 'user',
  });
  // Exactly one alert with exactly these arguments. After a refusal it includes the server's own
  // message, and nothing is fetched again; without a network the nights are fetched again, as
  // after a success.
  expect(alert.mock.calls).toEqual([message]);
  expect(requests.some(({ path }) => path === NIGHTS)).toBe(refetched);
});

test.each([
  [{ status: 'ok' }, 'This sleep at 11:40 pm has been deleted.'],
  [refusedResponse('It is gone'), 'Error deleting sleep'],
])('deleting a sleep with the response %j', async (answer, message) => {
  const requests = answerWith({ [`data/user/ann/delete/${ID}/sleep/`]: answer });
  await SleepActionCreators.deleteSleepItem('ann', 'ann', LAST_NIGHT);
  expect(alert).toHaveBeenCalledWith(message, expect.any(String));
  // The nights are fetched again after a refusal too. The time 11:40 pm in the success message is
  // the night's start at 23:40.
  expect(requests.at(-1)?.path).toBe(NIGHTS);
});

// An id with the suffix gets its own explanation, while one that is too short or absent gets the
// general message.
test.each([
  [`${ID}-assembled`, /autogenerated/],
  ['short', /Cannot delete/],
  [undefined, /Cannot delete/],
])('a night with the id %s cannot be deleted', async (id, message) => {
  const requests = answerWith({});
  await SleepActionCreators.deleteSleepItem('ann', 'ann', { ...LAST_NIGHT, id });
  expect(alert).toHaveBeenCalledWith(expect.stringMatching(message));
  // The id is checked before anything is sent, so not even the nights are fetched again.
  expect(requests).toEqual([]);
});
