/** @jest-environment node */

import { createBackend } from './app';
import { type ResponseBody, signIn } from './testing';
import type { RecordKindWithTime } from './written';

/**
 * The placeholders for the id and the day are filled in by each test, since each signs in to a new
 * back end.
 */
const data = 'v1/data/user/<id>';
/**
 * The rows for measurements share this body, so a request may also contain fields that only
 * another kind uses.
 */
const reading = { value: 60, systolic: 120, diastolic: 80 };
const place = { latitude: 42.36, longitude: -71.1 };

type Kind = [path: string, body: object, list: string, deletedAs?: string];

/**
 * What users log: the path and body that create it, the path that lists it on a day, and the name under which it is
 * deleted. If you add a kind here, also add it to writes.test.ts, which restarts the back end, and to sentAgain.test.ts of
 * src/shared/logging, which loses responses. The kinds "hrv", "resting" and "travel" are left out, because no request
 * creates them.
 */
const kinds = {
  weight: [`${data}/create/weight`, reading, `${data}/days/<day>/<day>/weights`, 'weight'],
  bodyfat: [`${data}/create/bodyfat`, reading, `${data}/days/<day>/<day>/weights`, 'bodyfat'],
  heartrate: [`${data}/create/heartrate`, reading, `${data}/date/<day>/tarrow`],
  bloodpressure: [`${data}/create/bloodpressure`, reading, `${data}/latest/bloodpressures`],
  bloodlevel: [`${data}/create/bloodlevel`, reading, `${data}/days/<day>/<day>/bloodlevel`],
  bloodsugar: [`${data}/create/bloodsugar`, reading, `${data}/days/<day>/<day>/bloodsugar`],
  ketones: [`${data}/create/ketone`, reading, `${data}/days/<day>/<day>/ketones`],
  symptom: [`${data}/create/symptom`, { value: ['coughing'] }, `${data}/days/<day>/<day>/symptom`, 'symptom'],
  injury: [`${data}/create/injury`, { value: ['left knee'] }, `${data}/days/<day>/<day>/injury`, 'injury'],
  run: [`${data}/create/workout`, { workout_type: 'Running' }, `${data}/days/<day>/<day>/runs`, 'run'],
  bike: [`${data}/create/workout`, { workout_type: 'Cycling' }, `${data}/days/<day>/<day>/bikes`, 'bike'],
  workout: [`${data}/create/workout`, { workout_type: 'Yoga' }, `${data}/days/<day>/<day>/gyms`, 'workout'],
  mindfulsession: [`${data}/create/mindfulsession`, {}, `${data}/days/<day>/<day>/mindfulness`, 'mindfulsession'],
  sleep: [`${data}/create/sleep`, {}, 'noah/ai/days/<day>/<day>/nights', 'sleep'],
  visit: ['v1/ingest/visit', place, 'noah/ai/days/<day>/<day>/visits', 'gvisit'],
  mood: ['v1/create/mood', { results: { Happy: { value: true } } }, `${data}/days/<day>/<day>/mood`],
  chat: ['v1/xfeed/create', { message: 'Good morning' }, `${data}/days/<day>/<day>/xfeed`],
} satisfies Record<Exclude<RecordKindWithTime, 'hrv' | 'resting' | 'travel'>, Kind>;

/**
 * Some rows have three elements and others four. The common type makes the last one optional for
 * `test.each`.
 */
const rows: Kind[] = Object.values(kinds);

// Each row gives the UTC offset in hours when the record is logged, its time, the offset
// afterwards, and the day on which it must then be listed. The day differs from the one before the
// change: 07:00 UTC on 26 October is still the 26th at offset 0, but 23:00 on the 25th at -8.
describe.each([
  ['a flight east', -5, '2026-10-26T01:30:00Z', 0, '2026-10-26'],
  ['a flight west', 0, '2026-10-26T07:00:00Z', -8, '2026-10-25'],
  ['the beginning of summer time', -5, '2026-10-26T04:30:00Z', -4, '2026-10-26'],
  ['the end of summer time', -4, '2026-10-26T04:10:00Z', -5, '2026-10-25'],
])('after %s', (_, from, time, to, day) => {
  test.each(rows)('%s of %j is listed only on the day of its time, and can be deleted', async (...kind) => {
    const [path, body, list, deletedAs] = kind;
    // A span of 20 minutes crosses midnight in none of these cases, so it makes no difference
    // whether a kind is dated by its start or its end. The back end's clock stands at this end, so
    // the record is not in the future.
    const end_time = new Date(Date.parse(time) + 1_200_000).toISOString();
    const noah = await signIn(
      'noah',
      createBackend(() => Date.parse(end_time)),
    );
    const span = { time, start_time: time, end_time };
    // Some paths have no day in them. They give the same address for every day, and the `Set`
    // below makes sure that it is fetched and counted once.
    const listOf = (one: string) => list.replace('<id>', noah.id).replaceAll('<day>', one);
    /** The ids of all records in the lists, each with the lists that contain it. */
    const listed = async () => {
      const lists = new Map<string, string[]>();
      for (const address of new Set(['2026-10-24', '2026-10-25', '2026-10-26', '2026-10-27'].map(listOf))) {
        const response = JSON.stringify(await noah.get(address));
        // Searching the text finds ids at any depth, so the test needn't know the form of each
        // response. The `Set` drops repetitions within a list, such as a night and its item with
        // the same id.
        const ids = new Set([...response.matchAll(/[{,]"id":"([^"]+)"/g)].map(([, id = '']) => id));
        for (const id of ids) lists.set(id, [...(lists.get(id) ?? []), address]);
      }
      return lists;
    };

    await noah.post('v1/account/timezone', { offset: from });
    const before = await listed();
    // The addresses for creating read the fields of the body itself, those for ingesting read
    // `items`. Sending both lets one request serve every row.
    await noah.post(path.replace('<id>', noah.id), { ...body, ...span, items: [{ ...body, ...span }] });
    // If nothing was added, the empty id is found in no list and the next check fails.
    const id = [...(await listed()).keys()].find((one) => !before.has(one)) ?? '';
    await noah.post('v1/account/timezone', { offset: to });
    // Requires exactly one list, so a record that also stayed on its former day would be noticed.
    expect((await listed()).get(id)).toEqual([listOf(day)]);
    if (!deletedAs) return;
    // The deletion comes after the change of time zone, so the id must still lead to the record
    // although its day has changed.
    expect(await noah.delete(`v1/data/user/${noah.id}/delete/${id}/${deletedAs}`)).toEqual({ status: 'ok' });
    expect((await listed()).get(id)).toBeUndefined();
  });
});

/** Reports show glucose and ketones in charts, which need two values. */
const UNREPORTED = ['bloodpressure', 'bloodlevel', 'symptom', 'injury', 'chat', 'bloodsugar', 'ketones'];

// Each kind is logged once. Glucose and ketones are also logged twice, which is enough for a
// chart, so those two rows do expect reports.
test.each<[number, string, Kind]>([
  ...Object.entries(kinds).map(([kind, row]): [number, string, Kind] => [1, kind, row]),
  [2, 'bloodsugar', kinds.bloodsugar],
  [2, 'ketones', kinds.ketones],
])('a week and a month with nothing but %d %s get reports if these show it', async (count, kind, [path, body]) => {
  // The clock reads this variable on each call, so the test can move time forward later.
  let now = Date.parse('2026-11-01T07:30:00Z');
  const noah = await signIn(
    'noah',
    createBackend(() => now),
  );
  await noah.post('v1/account/timezone', { offset: 0 });
  // Drawn cards are records without a day.
  await noah.upload('v1/account/images/stat/?renderSlug=steps2', { img: new Blob(['card'], { type: 'image/png' }) });
  // With a count of 1, only the record of 1 November is created.
  for (const time of ['2026-11-01T07:00:00Z', '2026-10-30T07:00:00Z'].slice(0, count)) {
    const span = { time, start_time: time, end_time: '2026-11-01T07:20:00Z' };
    await noah.post(path.replace('<id>', noah.id), { ...body, ...span, items: [{ ...body, ...span }] });
  }
  // 40 days later the week and the month are over. The new offset of -8 also moves the first
  // record from 1 November to 23:00 on 31 October, so the monthly reports must be for October and
  // none may appear for November.
  now += 40 * 86_400_000;
  await noah.post('v1/account/timezone', { offset: -8 });

  const { items } = await noah.get('noah/ai/feed/history/');
  const reports = items.map(({ slug, date }: ResponseBody) => `${slug} ${date}`);
  const expected = ['simple_monthly_report 2026-10-31', 'monthly_report 2026-10-31', 'weekly_report 2026-11-02'];
  // Annual reports are ignored. The others must match in number and order.
  expect(reports.filter((one: string) => !one.startsWith('annual'))).toEqual(
    count === 1 && UNREPORTED.includes(kind) ? [] : expected,
  );
});

test('the report of a month with meals counts the visits that were added and not deleted', async () => {
  const noah = await signIn(
    'noah',
    createBackend(() => Date.parse('2026-11-04T17:00:00Z')),
  );
  await noah.upload('v1/account/images/food-item/', { date: '2026-09-10', meal_type: 'lunch', caption: 'Soup' });
  // The hour needs two digits, or the result is not a valid time.
  const visitAt = (hour: number) => ({
    ...place,
    start_time: `2026-09-10T${hour}:00:00Z`,
    end_time: `2026-09-10T${hour}:30:00Z`,
  });
  await noah.post('v1/ingest/visit', { items: [visitAt(15), visitAt(17)] });
  const { visits } = await noah.get('noah/ai/days/2026-09-10/2026-09-10/visits/');
  await noah.delete(`v1/data/user/${noah.id}/delete/${visits[0].id}/gvisit`);
  const { items } = await noah.get('noah/ai/feed/history/');
  // The deleted visit no longer counts, but the city stays, because the remaining visit has the
  // same coordinates.
  expect(items[0]).toMatchObject({ date: '2026-09-30', data: { visit_count: 1, cities: ['Cambridge'] } });
});

test('after a flight west a place can be named and a sleep corrected', async () => {
  const noah = await signIn(
    'noah',
    createBackend(() => Date.parse('2026-10-26T12:00:00Z')),
  );
  // At offset 0 this is the morning of 26 October, at -8 it is 22:30 to 23:00 on the 25th. Both
  // records therefore change their day before they are edited.
  const span = { start_time: '2026-10-26T06:30:00Z', end_time: '2026-10-26T07:00:00Z' };
  // The name of the list is both the end of the path and the field of the response.
  const on = async (list: string, day: string) => (await noah.get(`noah/ai/days/${day}/${day}/${list}/`))[list];
  await noah.post('v1/account/timezone', { offset: 0 });
  await noah.post('v1/ingest/visit', { items: [{ ...span, ...place }] });
  await noah.post(`v1/data/user/${noah.id}/create/sleep`, span);
  await noah.post('v1/account/timezone', { offset: -8 });

  const [visit] = await on('visits', '2026-10-25');
  await noah.post('v1/data/identify/gvisit', { gvisit_id: visit.id, name: 'Pier 7' });
  expect(await on('visits', '2026-10-25')).toMatchObject([{ id: visit.id, name: 'Pier 7' }]);

  const [night] = await on('nights', '2026-10-25');
  const edited = { ...span, end_time: '2026-10-26T07:30:00Z' };
  await noah.post(`v1/data/user/${noah.id}/edit/${night.id}/sleep`, edited);
  // From 06:30 to 07:30 is one hour. The new end is 23:30 at offset -8, so the sleep stays on 25
  // October and keeps its id.
  expect(await on('nights', '2026-10-25')).toMatchObject([{ duration: 3600, items: [{ ...edited, id: night.id }] }]);
  // Shows that the correction was not stored under the day that the sleep had before the flight.
  expect(await on('nights', '2026-10-26')).toMatchObject([{ missing: true }]);
});

test('the correction of a recorded night moves with it to another time zone', async () => {
  const maya = await signIn(
    'maya',
    createBackend(() => Date.parse('2026-11-04T17:00:00Z')),
  );
  const nights = async () => (await maya.get('maya/ai/days/2026-10-20/2026-11-01/nights/')).nights;
  await maya.post('v1/account/timezone', { offset: 0 });
  // The key is kept because the times of this night will change with the time zone, but its day
  // will not.
  const { items, key } = (await nights()).find((one: { items?: object[] }) => one.items?.length === 2);
  const end_time = new Date(Date.parse(items[1].end_time) + 900_000).toISOString();
  await maya.post(`v1/data/user/${maya.id}/edit/${items[1].id}/sleep`, { ...items[1], end_time });
  const lengths = async () =>
    (await nights()).map(({ key, duration }: { key: string; duration: number }) => [key, duration]);
  const before = await lengths();
  await maya.post('v1/account/timezone', { offset: -8 });
  expect(await lengths()).toEqual(before);
  const { end_time: ends } = (await nights()).find((one: { key: string }) => one.key === key);
  // Recorded nights keep their local time, unlike entered records, which keep their point in time.
  // Going from offset 0 to -8 therefore makes the night end 8 hours later in UTC, and the
  // corrected end has to follow.
  expect(Date.parse(ends) - Date.parse(end_time)).toBe(8 * 3_600_000);
});

// The nap keeps its point in time, while the recorded night moves with the time zone: 5 hours
// earlier in UTC for the flight east, 3 hours later for the flight west. So they overlap only
// after the change.
test.each([
  ['a flight east', '2026-11-02T02:00:00Z', 0],
  ['a flight west', '2026-11-02T14:00:00Z', -8],
])('after %s the night is as long as before, although a nap now overlaps it', async (_, start_time, offset) => {
  const maya = await signIn(
    'maya',
    createBackend(() => Date.parse('2026-11-04T17:00:00Z')),
  );
  const night = async () => (await maya.get('maya/ai/days/2026-11-02/2026-11-02/nights/')).nights[0].duration;
  await maya.post('v1/account/timezone', { offset: -5 });
  const end_time = new Date(Date.parse(start_time) + 1_200_000).toISOString();
  await maya.post(`v1/data/user/${maya.id}/create/sleep`, { start_time, end_time });
  // Read when the nap is already entered, so that only the change of time zone can make a
  // difference.
  const before = await night();
  await maya.post('v1/account/timezone', { offset });
  expect(await night()).toBe(before);
});

test('after a flight east this morning’s weight is still the latest one', async () => {
  let time = Date.parse('2026-11-04T01:00:00Z');
  const maya = await signIn(
    'maya',
    createBackend(() => time),
  );
  const latest = async () => (await maya.get('maya/ai/feed/latest/')).latest_data.weight.pounds;
  await maya.post('v1/account/timezone', { offset: -5 });
  // At offset -5 this is 20:00 on 3 November, so the entered weight is the latest one.
  await maya.post(`v1/data/user/${maya.id}/create/weight`, { time: time / 1000, value: 190 });
  expect(await latest()).toBe(190);
  // 14 hours later it is 15:00 UTC. At offset 0 the entered weight moves to 01:00 on 4 November,
  // the same day as this morning's recorded weight, so the time within the day has to decide. A
  // result below 160 can't be the entered 190.
  time += 50_400_000;
  await maya.post('v1/account/timezone', { offset: 0 });
  expect(await latest()).toBeLessThan(160);
});
