/*
 * Checks what the store's getters return for workouts, steps and visits after data have arrived
 * through `TarrowActions`. The tests dispatch records for the user "ann" and then read them back
 * through `TarrowStore`, except for the visit categories, which are computed from the list passed
 * in. The store is shared by all tests, so it has to be emptied before each one.
 */
import type { Sport, SportGroupType } from '../records';
import { parseDayRange, parseLocalTime, sport } from '../sampleRecords';
import { TarrowActions, type TarrowData } from '../TarrowActions';
import { TarrowStore } from '../TarrowStore';

const ids = (records: readonly { id?: string }[]) => records.map(({ id }) => id);
const receive = (data: TarrowData) => TarrowActions.receiveTarrowData({ userId: 'ann', ...data });
/**
 * Wraps the workouts in a single group, as the action expects them. The group names differ from
 * the kinds used for reading: "workouts" are read back as "gyms".
 */
const receiveSports = (type: SportGroupType, ...sports: Sport[]) =>
  TarrowActions.receiveTarrowSports({ userId: 'ann', sports: [{ type, sport: sports }] });
const DAY = '2024-03-05';
/**
 * Must be the day after `DAY`, because the ride over midnight and the two-day ranges depend on it.
 */
const NEXT = '2024-03-06';
const measured = { meters: 5000 };

// Logging out clears the store. Otherwise workouts and deleted ids of one test would show up in
// the next.
beforeEach(() => TarrowActions.receiveUserLogout());

// The first run lasts from 07:00 to 08:00. A second one that starts at 08:00 still counts as a
// duplicate, one that starts at 08:01 doesn't. Both runs get the mark, not just the later one.
test.each([
  ['overlap', '07:30', '08:30', [true, true]],
  ['touch', '08:00', '09:00', [true, true]],
  ['follow', '08:01', '09:00', [undefined, undefined]],
])('two runs that %s', (_, from, to, duplicate) => {
  receiveSports(
    'runs',
    sport('a', `${DAY} 07:00`, `${DAY} 08:00`, measured),
    sport('b', `${DAY} ${from}`, `${DAY} ${to}`, measured),
  );
  expect(TarrowStore.getSportsByDay('ann', DAY, 'runs').map((run) => run.duplicate)).toEqual(duplicate);
});

test('rides without a distance are dropped if others have one, gym workouts are not', () => {
  const workouts = () => [
    sport('a', `${DAY} 07:00`, `${DAY} 08:00`, measured),
    sport('b', `${DAY} 07:00`, `${DAY} 08:00`),
    sport('gone', `${DAY} 12:00`, `${DAY} 13:00`, measured),
  ];
  receiveSports('bikes', ...workouts());
  receiveSports('workouts', ...workouts());
  // The type given is "bike", yet the workout with the same id must vanish from the gyms too, as
  // the second expectation shows.
  TarrowActions.receiveSportDelete({ user: 'ann', id: 'gone', type: 'bike' });
  // `b` has the same times as `a` but no distance, so it is dropped here and kept among the gyms.
  expect(ids(TarrowStore.getSportsByDay('ann', DAY, 'bikes'))).toEqual(['a']);
  expect(ids(TarrowStore.getSportsByDay('ann', DAY, 'gyms'))).toEqual(['a', 'b']);
});

test('a deleted run is neither the latest one nor part of its day', () => {
  receiveSports(
    'runs',
    sport('a', `${DAY} 07:00`, `${DAY} 08:00`, measured),
    sport('gone', `${NEXT} 07:00`, `${NEXT} 08:00`, measured),
  );
  // The deletion arrives after the run was stored, so the getters must leave out a record that
  // they could return before.
  TarrowActions.receiveSportDelete({ user: 'ann', id: 'gone', type: 'run' });
  expect(ids(TarrowStore.getLatestRuns('ann'))).toEqual(['a']);
  // The day of the deleted run keeps its key, with a distance of 0.
  expect(TarrowStore.getDailyDistanceForDays('ann', parseDayRange(DAY, NEXT), 'runs')).toEqual({
    [DAY]: 5000,
    [NEXT]: 0,
  });
});

test('a workout without heart rates gets the highest one measured during it', () => {
  const sample = (id: string, clock: string, bpm: number) => ({ id, time: parseLocalTime(`${DAY} ${clock}`), bpm });
  // The samples of 150 and 140 lie within the run from 07:00 to 08:00. The one of 170 at 09:00 is
  // higher but comes too late to count.
  receive({ heartrates: [sample('a', '07:30', 150), sample('b', '07:40', 140), sample('c', '09:00', 170)] });
  receiveSports('runs', sport('r', `${DAY} 07:00`, `${DAY} 08:00`));
  // With `true` as the last argument the run comes back as it was received, without heart rates
  // taken from the samples.
  expect(TarrowStore.getSportsByDay('ann', DAY, 'runs', true)[0]?.heartrates).toBeUndefined();
  expect(TarrowStore.getSportsByDay('ann', DAY, 'runs')[0]?.heartrates).toMatchObject({
    maxHeartrate: { bpm: 150 },
    count: 100,
  });
});

test('a ride over midnight is listed once over several days, which must have been fetched to be split', () => {
  const days = parseDayRange(DAY, NEXT);
  receiveSports(
    'bikes',
    sport('r', `${DAY} 23:30`, `${NEXT} 00:30`, measured),
    sport('s', `${NEXT} 08:00`, `${NEXT} 09:00`, measured),
  );
  expect(ids(TarrowStore.getSportsForDays('ann', days, 'bikes'))).toEqual(['r', 's']);
  TarrowActions.receiveConfirmation({ userId: 'ann', date: DAY });
  // With only the first day confirmed, the result is empty instead of holding just that day.
  expect(TarrowStore.getSportsSplitByDays('ann', days, 'bikes')).toEqual({});
  TarrowActions.receiveConfirmation({ userId: 'ann', date: NEXT });
  // The ride over midnight belongs to the day on which it started and isn't repeated on the next.
  // `toMatchObject` also compares the lengths of arrays, so a second entry would fail.
  expect(TarrowStore.getSportsSplitByDays('ann', days, 'bikes')).toMatchObject({
    [DAY]: [{ id: 'r' }],
    [NEXT]: [{ id: 's' }],
  });
});

// Without a type, everything counts: runs 3600 + 7200, the ride 1800 and gym workouts 3600 + 1800,
// together 18,000 seconds. Hiking counts towards `runDuration`, because hikes arrive among the
// runs.
test.each([
  [undefined, { runDuration: 10_800, bikeDuration: 1800, gymDuration: 5400, duration: 18_000 }],
  ['Running', { runDuration: 3600, bikeDuration: 0, gymDuration: 0, duration: 3600 }],
  ['Hiking', { runDuration: 7200, bikeDuration: 0, gymDuration: 0, duration: 7200 }],
  ['Yoga', { runDuration: 0, bikeDuration: 0, gymDuration: 3600, duration: 3600 }],
])('the durations of a day’s workouts of type %s', (workoutType, durations) => {
  const hike = sport('h', `${DAY} 14:00`, `${DAY} 16:00`, { workoutType: 'Hiking' });
  receiveSports('runs', sport('a', `${DAY} 07:00`, `${DAY} 08:00`), hike);
  receiveSports('bikes', sport('b', `${DAY} 09:00`, `${DAY} 09:30`));
  receiveSports(
    'workouts',
    sport('c', `${DAY} 10:00`, `${DAY} 11:00`, { workoutType: 'Yoga' }),
    sport('d', `${DAY} 12:00`, `${DAY} 12:30`, { workoutType: 'Boxing' }),
  );
  const exercise = TarrowStore.getExerciseForDays('ann', parseDayRange(DAY, DAY), workoutType)[DAY];
  // The lists stay complete whatever type was asked for; only the durations are filtered.
  expect(exercise).toMatchObject({ ...durations, runs: [{ id: 'a' }, { id: 'h' }], gyms: [{ id: 'c' }, { id: 'd' }] });
});

test('the first of the best days is the top day, and the average counts days with a record', () => {
  // The records are for March 5 to 7, while the range below has five days. The average is 24,000 /
  // 3 = 8000, so the day with 0 steps counts and the two days without a record don't.
  const steps = [0, 12_000, 12_000].map((count, i) => ({ date: `2024-03-0${5 + i}`, steps: count, service: 'fitbit' }));
  receive({ steps });
  const totals = TarrowStore.getTotalStepsForDays('ann', parseDayRange('2024-03-04', '2024-03-08'));
  expect(totals).toMatchObject({ count: 24_000, average: 8000, service: 'fitbit', topDay: { count: 12_000 } });
  expect(totals.topDay?.date.dayKey()).toBe(NEXT);
  expect(TarrowStore.getTotalStepsForDays('ben', parseDayRange(DAY, NEXT))).toEqual({
    count: 0,
    average: 0,
    service: '',
  });
  // March 4 has no record and still gets an entry of 0.
  expect(TarrowStore.getDailyStepsForDays('ann', parseDayRange('2024-03-04', NEXT))).toEqual({
    '2024-03-04': 0,
    [DAY]: 0,
    [NEXT]: 12_000,
  });
});

test('the time and number of visits by category', () => {
  const category = (shortName: string, iconPrefix?: string) => ({ name: `${shortName}s`, shortName, iconPrefix });
  const stay = (name: string, ...categories: ReturnType<typeof category>[]) => ({
    ...sport(name, `${DAY} 07:00`, `${DAY} 08:00`),
    latitude: 1,
    longitude: 2,
    duration: 3600,
    name,
    categories,
  });
  // The three visits to bars are at two different places and take 3 * 3600 = 10,800 seconds. The
  // last three visits, to a home, to a place with a single category and to one with a blank name,
  // must not appear in the result.
  const visits = [
    stay('Bar A', category('Bar'), category('Nightlife', '/night_')),
    stay('Bar B', category('Bar', '/bar_'), category('Nightlife')),
    stay('Bar A', category('Bar'), category('Nightlife')),
    stay('Grocer', category('Grocer'), category('Food'), category('Shops')),
    stay('Home', category('Home'), category('Residence')),
    stay('Street', category('Street')),
    stay(' ', category('Bar'), category('Nightlife')),
  ];
  // The second category is the parent, and a third one is ignored. The icon comes from the first
  // visit that has one, here from its parent category, and the later "/bar_" doesn't replace it.
  expect(TarrowStore.getCategoriesForVisits(visits)).toMatchObject([
    { shortName: 'Bar', count: 3, places: 2, time: 10_800, icon: '/night_', parent: 'Nightlife' },
    { shortName: 'Grocer', count: 1, parent: 'Food' },
  ]);
});
