/*
 * Checks the getters for body measurements, ailments, meditation, weather and monthly history
 * through the public store. Each test sends records in by an action, often out of order or with a
 * deleted or implausible one among them, and compares what the getters return. The ids name the
 * records, so most expectations are simply lists of ids in the right order. The tests share one
 * store, which the logout before each of them resets for 'ann'.
 */
import { now } from '@/core/time';
import { parseDayRange, parseLocalTime, weight } from '../sampleRecords';
import { TarrowActions, type TarrowData } from '../TarrowActions';
import { TarrowStore } from '../TarrowStore';

const ids = (records: readonly { id?: string }[]) => records.map(({ id }) => id);
const receive = (data: TarrowData) => TarrowActions.receiveTarrowData({ userId: 'ann', ...data });
const DAY = '2024-03-05';
const NEXT = '2024-03-06';

beforeEach(() => TarrowActions.receiveUserLogout());

test('weights and body fat share one list, without impossible and deleted readings', () => {
  // The ids tell what each reading is for. Only w has both a weight and a body fat value, so it is
  // the one that must appear in both lists.
  receive({
    weights: [
      weight('gone', `${DAY} 06:00`, 161),
      weight('w', `${DAY} 07:00`, 160, 20),
      weight('same second', `${DAY} 07:00`, 159),
      weight('late', `${NEXT} 07:00`, 158),
      weight('suitcase', `${DAY} 09:00`, 15),
      weight('fat', `${DAY} 10:00`, undefined, 21),
      weight('error', `${DAY} 11:00`, undefined, 95),
    ],
  });
  // The deleted reading of 161 would otherwise be the highest weight and the start of the
  // difference.
  TarrowActions.receiveWeightDelete({ user: 'ann', id: 'gone' });
  const days = parseDayRange(DAY, NEXT);
  // Newest first. Of two readings with the same time, the one received later counts as newer.
  expect(ids(TarrowStore.getWeightsByDay('ann', DAY))).toEqual(['same second', 'w']);
  expect(ids(TarrowStore.getBodyfatsByDay('ann', DAY))).toEqual(['fat', 'w']);
  expect(ids(TarrowStore.getWeightsForDays('ann', days))).toEqual(['late', 'same second', 'w']);
  // The implausible weight of 15 is left out by day, but kept in the user's latest weights and
  // between two moments.
  expect(ids(TarrowStore.getLatestWeightsForUser('ann'))).toEqual(['late', 'suitcase', 'same second', 'w']);
  expect(
    ids(TarrowStore.getWeightsBetweenDays('ann', parseLocalTime(`${DAY} 06:00`), parseLocalTime(`${DAY} 12:00`))),
  ).toEqual(['suitcase', 'same second', 'w']);
  // The change runs from w to late: 158 - 160 = -2 pounds, and from 07:00 to 07:00 of the next day
  // are 86,400,000 ms. The lists in `byDay` are oldest first, unlike those above.
  expect(TarrowStore.getWeightsInfoForDays('ann', days)).toMatchObject({
    count: 3,
    min: { id: 'late' },
    max: { id: 'w' },
    poundsDelta: -2,
    timeDelta: 86_400_000,
    byDay: { [DAY]: [{ id: 'w' }, { id: 'same second' }], [NEXT]: [{ id: 'late' }] },
  });
  // A single reading is both the first and the last, so nothing has changed.
  expect(TarrowStore.getWeightsInfoForDays('ann', parseDayRange(NEXT, NEXT))).toMatchObject({
    poundsDelta: 0,
    timeDelta: 0,
  });
  expect(TarrowStore.getBodyfatsInfoForDays('ann', days)).toMatchObject({ count: 2, fatDelta: 1 });
  // Without readings only the count is present, with no difference of 0 that could be taken for a
  // steady value.
  expect(TarrowStore.getBodyfatsInfoForDays('ann', parseDayRange(NEXT, NEXT))).toEqual({ count: 0 });
});

test('the heart rates of several days', () => {
  const sample = (id: string, time: string, bpm: number) => ({ id, time: parseLocalTime(time), bpm });
  // The third day gets no samples, which is what makes `latest` null in the first check.
  const days = parseDayRange(DAY, '2024-03-07');
  receive({
    heartrates: [sample('a', `${DAY} 08:00`, 50), sample('b', `${DAY} 09:00`, 150), sample('c', `${NEXT} 08:00`, 150)],
  });
  // Samples b and c are equally high, and the one of the earlier day is kept. The second day has a
  // single sample and thus no spread, so only one day is counted.
  expect(TarrowStore.getHeartrateRangeForDays('ann', days)).toEqual({
    latest: null,
    min: expect.objectContaining({ id: 'a' }),
    max: expect.objectContaining({ id: 'b' }),
    days: 1,
  });
  expect(TarrowStore.getHeartrateRangeForDays('ann', days.slice(0, 2)).latest).toMatchObject({ id: 'c' });
});

// The shown range is at least 40: readings of 90 and 110 span 20 but are shown with 40, while a
// span of 60 is shown as it is.
test.each([
  [[90, 150], 60, 60],
  [[90, 110], 20, 40],
  [[], 0, 40],
])('a window with the glucose readings %p spans %d and shows %d', (readings, range, displayRange) => {
  const reading = (glucose: number, i: number) => ({ id: `${i}`, time: parseLocalTime(`${DAY} 08:0${i}`), glucose });
  // The extra reading lies exactly at the end of the window, which does not belong to it. If it
  // did, 90 to 300 would span 210.
  receive({
    bloodsugar: [...readings.map(reading), { id: 'outside', time: parseLocalTime(`${DAY} 09:00`), glucose: 300 }],
  });
  const info = TarrowStore.getBloodsugarByDay(
    'ann',
    DAY,
    parseLocalTime(`${DAY} 07:00`),
    parseLocalTime(`${DAY} 09:00`),
  );
  expect(info).toMatchObject({ range, displayRange, latest: readings.length ? { glucose: readings.at(-1) } : {} });
});

test('of equal readings the newest is the lowest and the oldest the highest', () => {
  // The id is also the minute, so a higher id is a newer reading. They are sent out of order below
  // to show that time decides and not arrival.
  const reading = (id: string) => ({ id, time: parseLocalTime(`${DAY} 08:0${id}`), ketone: 1 });
  TarrowActions.receiveKetones({ userId: 'ann', ketones: [reading('2'), reading('1'), reading('3')] });
  const info = TarrowStore.getKetonesByDay('ann', DAY);
  expect([info.latest?.id, info.min?.id, info.max?.id]).toEqual(['3', '3', '1']);
});

// The fourth row is high by its systolic value, since the second has the same 70 below. The last
// is high by its diastolic value, since the third has the same 105 above.
test.each([
  [130, 70, 'elevated'],
  [115, 70, 'low'],
  [105, 55, ''],
  [141, 70, 'high'],
  [105, 91, 'high'],
])('a blood pressure of %d over %d is "%s"', (systolic, diastolic, status) => {
  const bloodpressures = [{ id: 'p', time: parseLocalTime(`${DAY} 08:00`), systolic, diastolic }];
  TarrowActions.receiveBloodpressureData({ userId: 'ann', bloodpressures });
  expect(TarrowStore.getBloodpressureByDay('ann', DAY)).toMatchObject({ status, min_systolic: { id: 'p' } });
});

test('symptoms and injuries by day, without the deleted ones', () => {
  const ailment = (id: string, time: string) => ({ id, time: parseLocalTime(time) });
  TarrowActions.receiveSymptoms({
    userId: 'ann',
    symptoms: [ailment('a', `${DAY} 08:00`), ailment('b', `${NEXT} 08:00`)],
  });
  TarrowActions.receiveInjuries({
    userId: 'ann',
    injuries: [ailment('c', `${DAY} 09:00`), ailment('d', `${DAY} 10:00`)],
  });
  TarrowActions.receiveInjuryDelete('d');
  const byDay = TarrowStore.getSymptomsAndInjuriesByDay('ann');
  // Comparing entries instead of objects also checks the order of the keys: the newest day comes
  // first. Within a day, symptoms and injuries are mixed by time, so the injury at 09:00 precedes
  // the symptom at 08:00.
  expect(Object.entries(byDay).map(([date, records]) => [date, ids(records)])).toEqual([
    [NEXT, ['b']],
    [DAY, ['c', 'a']],
  ]);
});

test('meditations are summed up, and the app’s own recordings counted', () => {
  const session = (id: string, from: string, to: string, source = 'stress', service = 'x') => ({
    id,
    startTime: parseLocalTime(from),
    endTime: parseLocalTime(to),
    service,
    source,
  });
  // Session b has a source that plain objects inherit as a property, which must still be counted
  // from zero. Session d comes from another service, so it adds to the time and the count but not
  // to `countsBySlug`.
  receive({
    mindfulness: [
      session('a', `${DAY} 08:00`, `${DAY} 08:10`),
      session('b', `${DAY} 07:00`, `${DAY} 07:20`, 'constructor'),
      session('c', `${NEXT} 08:00`, `${NEXT} 08:10`),
      session('d', `${NEXT} 09:00`, `${NEXT} 09:10`, 'stress', 'healthkit'),
      session('gone', `${DAY} 10:00`, `${DAY} 11:00`),
    ],
  });
  TarrowActions.receiveMeditationDelete({ user: 'ann', id: 'gone' });
  // 10 and 20 minutes make 600 + 1200 = 1800 seconds. The deleted hour would have added 3600.
  expect(TarrowStore.getMindfulnessByDay('ann', DAY)).toMatchObject({ duration: 1800, longest: { id: 'b' } });
  const info = TarrowStore.getMindfulnessForDays('ann', parseDayRange(DAY, '2024-03-07'));
  expect(info).toMatchObject({ duration: 3000, count: 4, countsBySlug: { stress: 2, constructor: 1 } });
  expect(ids(info.items)).toEqual(['b', 'a', 'c', 'd']);
  // A day without sessions has no duration at all, not 0.
  expect(info.days.map(({ date, duration }) => [date, duration])).toEqual([
    [DAY, 1800],
    [NEXT, 1200],
    ['2024-03-07', undefined],
  ]);
});

test('the weather of a day, and nearest to a time', () => {
  const reading = (id: string, clock: string, temperatureCelsius: number) => ({
    id,
    measuredTime: parseLocalTime(`${DAY} ${clock}`),
    temperatureCelsius,
    icon: id,
  });
  TarrowActions.receiveWeather({ userId: 'ann', weather: [reading('rain', '18:00', 5), reading('fog', '06:00', 0)] });
  expect(TarrowStore.getWeatherByDay('ann', DAY)).toMatchObject({ icon: 'rain', min: { id: 'fog' }, count: 2 });
  // 11:00 is 5 hours from the fog and 7 from the rain.
  expect(TarrowStore.getWeatherForTime('ann', parseLocalTime(`${DAY} 11:00`))).toMatchObject({ id: 'fog' });
  // The next day has no readings, and the rain 17 hours before is not used for it. Without a time
  // the result is null instead of an empty object.
  expect([
    TarrowStore.getWeatherForTime('ann', parseLocalTime(`${NEXT} 11:00`)),
    TarrowStore.getWeatherForTime('ann'),
  ]).toEqual([{}, null]);
});

test('the past months that have any data', () => {
  // Counted back from the current month, so the test does not depend on when it runs.
  const month = (back: number, stepCount: number) => ({
    month: now().startOf('month').subtract(back, 'month').dayKey(),
    stepCount,
  });
  // The current month is left out although it has steps, and the month before last because it has
  // none. The month 13 back shows that the history reaches beyond a year.
  TarrowActions.receiveMonths({ userId: 'ann', months: [month(0, 5), month(1, 5), month(2, 0), month(13, 7)] });
  expect(TarrowStore.getMonthsHistory('ann')).toEqual([month(1, 5), month(13, 7)]);
  expect([TarrowStore.getMonthsFetched('ann'), TarrowStore.getMonthsFetched('ben')]).toEqual([true, false]);
});
