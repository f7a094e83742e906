/** @jest-environment node */

import { createBackend } from './app';
import { formatUtc, fullAndShortDay } from './life';
import { Store } from './store/store';
import { restartableBackend } from './store/testing';
import { type ResponseBody, signIn, type TestUser } from './testing';
import { newRecordId, WrittenRecords } from './written';

/**
 * The tests below share this back end and its two users, and they run in order, so records left by
 * one test are still there in the next. That is why many of them compare with a state read
 * beforehand instead of expecting an empty list. The clock stands still at 17:00 UTC, also across
 * restarts.
 */
const backend = restartableBackend(() => Date.parse('2026-11-04T17:00:00Z'));
const { full, short } = fullAndShortDay('2026-11-04');
const time = `${short}T18:00:00Z`;
/**
 * `Date.parse` returns milliseconds, but the requests with a numeric time send seconds.
 */
const unix = Date.parse(time) / 1000;
const span = { start_time: time, end_time: `${short}T18:40:00Z` };
/**
 * The same 40 minutes as `span`, in seconds: 18:00 to 18:40 is 40 × 60 = 2400. A row can therefore
 * send `unixSpan` and expect `span` in the response.
 */
const unixSpan = { start_time: unix, end_time: unix + 2400 };

let maya: TestUser;
let noah: TestUser;
// Signing in is asynchronous, so `maya` and `noah` have no value while the file is loaded. Code
// outside the tests must not read them, except within functions that are called later.
beforeAll(async () => {
  maya = await signIn('maya', backend);
  noah = await signIn('noah', backend);
});

/** Fetches a list of Maya's records. The path follows her username if it begins with "ai/", otherwise her id. */
const list = async (path: string, member: string): Promise<ResponseBody[]> =>
  (await maya.get(path.startsWith('ai/') ? `maya/${path}` : `v1/data/user/${maya.id}/${path}`))[member];
/**
 * A range of a single day, because the first and the last day are both included.
 */
const days = `days/${short}/${short}`;

/**
 * One row of the table below. The test fills in Maya's id, sends `body` to `path`, and looks for
 * `record` in the list that `from` names.
 */
interface Write {
  what: string;
  path: string;
  body: object;
  /** The path that lists the new record, and the field of the response that contains the list. */
  from: [path: string, member: string];
  /**
   * Only the fields given here are compared, so a row can leave out the id and other fields that
   * the back end adds.
   */
  record: object;
  /**
   * The last part of the address that deletes the record. In rows without it, the test ends after
   * the first restart.
   */
  deletedAs?: string;
}

/**
 * The id is a placeholder because this table is built before `beforeAll` has signed Maya in.
 * `forMaya` replaces it when a test runs.
 */
const create = 'v1/data/user/<id>/create';
/**
 * What is sent and what is listed can differ in form. Seconds come back as a UTC string, the body
 * fat '23.5' as the number 23.5, and the list of one symptom as a record with that `kind`. The
 * sleep from 04:30 to 12:00 lasts 7.5 hours, which gives the duration of 27,000 seconds.
 */
const writes: Write[] = [
  {
    what: 'weight',
    path: `${create}/weight/`,
    body: { time: unix, value: 141.5 },
    from: [`${days}/weights`, 'weights'],
    record: { time, pounds: 141.5 },
    deletedAs: 'weight',
  },
  {
    what: 'body fat',
    path: `${create}/bodyfat/`,
    body: { time: unix, value: '23.5' },
    from: [`date/${short}/tarrow`, 'bodyfat'],
    record: { time, fat_percent: 23.5 },
    deletedAs: 'bodyfat',
  },
  {
    what: 'run',
    path: `${create}/workout/`,
    body: { ...unixSpan, type: 'run', workout_type: 'Running', distance: 5200 },
    from: [`${days}/runs`, 'runs'],
    record: { ...span, duration: 2400, meters: 5200 },
    deletedAs: 'run',
  },
  {
    what: 'guided workout',
    path: `${create}/workout/`,
    body: { ...unixSpan, duration: 2400, service: 'x', workout_type: 'gym_2', source: 'gym_2' },
    from: [`${days}/gyms`, 'gym_workouts'],
    record: { ...span, service: 'x', workout_type: 'gym_2', name: 'Gym Training' },
    deletedAs: 'workout',
  },
  {
    what: 'imported ride',
    path: 'v1/ingest/bike/',
    body: { items: [{ ...span, meters: 9000, calories: 210 }], user_id: '<id>' },
    from: [`${days}/bikes`, 'bikes'],
    record: { ...span, meters: 9000 },
    deletedAs: 'bike',
  },
  {
    what: 'gym workout',
    path: 'v1/ingest/workout/',
    body: { items: [{ ...span, workout_type: 'Yoga' }], user_id: '<id>' },
    from: [`${days}/gyms`, 'gym_workouts'],
    record: { ...span, workout_type: 'Yoga' },
    deletedAs: 'workout',
  },
  {
    what: 'meditation',
    path: `${create}/mindfulsession/`,
    body: { ...unixSpan, source: 'morning', service: 'x' },
    from: [`${days}/mindfulness`, 'session'],
    record: { ...span, source: 'morning', service: 'x' },
    deletedAs: 'mindfulsession',
  },
  {
    what: 'blood level',
    path: `${create}/bloodlevel/`,
    body: { level_type: 'HDL', value: '61', units: 'mg/dL', notes: '', time },
    from: [`${days}/bloodlevel`, 'blood_level'],
    record: { level_type: 'HDL', value: 61, units: 'mg/dL', time },
  },
  {
    what: 'glucose reading',
    path: `${create}/bloodsugar/`,
    body: { time: unix, value: 99, source: 'Vuvid' },
    from: [`${days}/bloodsugar`, 'bloodsugar'],
    record: { time, glucose: 99, source: 'Vuvid' },
  },
  {
    what: 'ketone reading',
    path: `${create}/ketone/`,
    body: { time: unix, value: 1.2 },
    from: [`${days}/ketones`, 'ketones'],
    record: { time, ketone: 1.2 },
  },
  {
    what: 'symptom',
    path: `${create}/symptom/`,
    body: { time: unix, value: ['coughing'], note: 'Dust', intensity: 2 },
    from: [`${days}/symptom`, 'symptoms'],
    record: { time, kind: 'coughing', intensity: 2 },
    deletedAs: 'symptom',
  },
  {
    what: 'injury',
    path: `${create}/injury/`,
    body: { time: unix, value: ['left knee'], note: '', intensity: 3 },
    from: [`${days}/injury`, 'injuries'],
    record: { time, body_part: 'left knee' },
    deletedAs: 'injury',
  },
  {
    what: 'visit',
    path: 'v1/ingest/visit/',
    body: { items: [{ ...span, latitude: 42.36, longitude: -71.1 }], user_id: '<id>' },
    from: [`ai/${days}/visits`, 'visits'],
    record: { ...span, latitude: 42.36, longitude: -71.1, duration: 2400, service: 'quorvel' },
    deletedAs: 'gvisit',
  },
  {
    what: 'sleep',
    path: `${create}/sleep/`,
    body: { start_time: `${short}T04:30:00Z`, end_time: `${short}T12:00:00Z`, source: 'user' },
    from: [`ai/${days}/nights`, 'nights'],
    record: { key: short, duration: 27_000 },
    deletedAs: 'sleep',
  },
  {
    what: 'goal',
    path: 'v1/goal/create/',
    body: {
      slug: 'run_count_hard',
      userId: '<id>',
      goal_type: 'run_count',
      start_value: 1,
      goal_value: 3,
      start_time: `${short}T05:00:00Z`,
      end_time: `${full}T05:00:00Z`,
    },
    from: [`${days}/goals`, 'goals'],
    record: { slug: 'run_count_hard', metadata: { goal_value: 3, start_value: 1 } },
  },
];

/**
 * Going through JSON lets one function handle both a path and a nested body, wherever the
 * placeholder occurs. The result is a copy, so the table itself stays unchanged. Call it only
 * within a test, when `maya` is set.
 */
const forMaya = <T>(sent: T): T => JSON.parse(JSON.stringify(sent).replaceAll('<id>', maya.id));

test.each(writes)('a $what is still there after a restart, and stays deleted once it was deleted', async (write) => {
  const { path, body, from, record, deletedAs } = write;
  // A day without a night is listed as an entry that is marked as missing and has no id. If it was
  // counted here, the new night would take its place without making the list longer, and the
  // length check below would fail.
  const before = (await list(...from)).filter(({ id }) => id);
  // Noah sends Maya's request first. Since her list must then grow by exactly one record, the test
  // also shows that his refused request has stored nothing.
  expect(await noah.post(forMaya(path), forMaya(body))).toMatchObject({ status: 'not-ok' });
  expect(await maya.post(forMaya(path), forMaya(body))).toMatchObject({ status: 'ok' });
  // Reading after the restart shows that the record comes from the store and not just from memory.
  backend.restart();
  const after = await list(...from);
  // The new record is found by its id, so the test doesn't depend on where in the list it appears.
  const added = after.find(({ id }) => !before.some((old) => old.id === id));
  expect(after).toHaveLength(before.length + 1);
  expect(added).toMatchObject(record);

  if (!deletedAs) return;
  const address = `v1/data/user/${maya.id}/delete/${added.id}/${deletedAs}/`;
  // Noah's attempt has to come before Maya's. Her own deletion can only succeed afterwards if his
  // has left the record in place.
  expect(await noah.delete(address)).toMatchObject({ status: 'not-ok' });
  expect(await maya.delete(address)).toEqual({ status: 'ok' });
  backend.restart();
  // The entries without an id are dropped again, because the day of a deleted night can go back to
  // being marked as missing.
  expect((await list(...from)).filter(({ id }) => id)).toEqual(before);
  // A second deletion is answered differently from the first, even after a restart. So the back
  // end must store that the record was deleted.
  expect(await maya.delete(address)).toMatchObject({ code: 'gone' });
});

test('the same workout, visit or goal is stored once when it is added again, also on another device', async () => {
  const count = async (path: string, member: string) => (await noah.get(path.replace('<id>', noah.id)))[member].length;
  const way = { start_time: `${full}T21:00:00Z`, end_time: `${full}T21:31:05Z` };
  // One item serves all three kinds: the distance is meant for the run and the ride, the
  // coordinates for the visit.
  const item = { ...way, meters: 5200, latitude: 42.36, longitude: -71.1 };
  const on = `v1/data/user/<id>/days/${full}/${full}`;
  for (const [kind, path, member] of [
    ['run', `${on}/runs`, 'runs'],
    ['bike', `${on}/bikes`, 'bikes'],
    ['visit', `noah/ai/days/${full}/${full}/visits`, 'visits'],
  ] as const) {
    // Earlier tests or the user's initial data may have put records on this day, so only the
    // increase is checked.
    const before = await count(path, member);
    for (const _device of ['phone', 'laptop']) await noah.post(`v1/ingest/${kind}/`, { items: [item] });
    // The kind is part of the comparison so that a failure shows which of the three it concerns.
    expect([kind, await count(path, member)]).toEqual([kind, before + 1]);
  }

  // The week starts at midnight in a zone five hours behind UTC. The week before it starts at
  // 04:00 UTC, which is midnight at four hours behind, so it is an hour longer than seven days.
  const week = { start_time: '2026-11-02T05:00:00Z', end_time: '2026-11-09T05:00:00Z' };
  const set = async (goal_type: string, goal_value: number, span = week): Promise<ResponseBody> =>
    (await noah.post('v1/goal/create/', { goal_type, goal_value, ...span })).goal;
  const before = { start_time: '2026-10-26T04:00:00Z', end_time: week.start_time };
  // These two goals must survive: one has the same type but another week, the other has the same
  // week but another type.
  const others = [await set('steps', 42_000, before), await set('meditation', 3600)];
  await set('steps', 42_000);
  // Same type and same week as the goal before it, with another value. It has to take the place of
  // the 42,000 steps and not stand beside them.
  const corrected = await set('steps', 35_000);
  const { goals } = await noah.get(`v1/data/user/${noah.id}/days/2026-10-26/${full}/goals/`);
  // Sorted, because the order in which the goals are listed doesn't matter here.
  const ids = (list: ResponseBody[]) => list.map(({ id }) => id).sort();
  expect(ids(goals)).toEqual(ids([...others, corrected]));
});

test('a goal can be deleted', async () => {
  // Goals have their own address for deletion, so the row for the goal in `writes` has no
  // `deletedAs` and deletion is tested here. Maya's list for this day must contain at least one
  // goal.
  const [goal] = (await maya.get(`v1/data/user/${maya.id}/days/${full}/${full}/goals/`)).goals;
  expect(await noah.delete(`v1/goal/delete/${goal.id}/`)).toMatchObject({ status: 'not-ok' });
  expect(await maya.delete(`v1/goal/delete/${goal.id}/`)).toEqual({ status: 'ok' });
  backend.restart();
  const { goals } = await maya.get(`v1/data/user/${maya.id}/days/${full}/${full}/goals/`);
  expect(goals).not.toContainEqual(expect.objectContaining({ id: goal.id }));
});

test('adjusting one part of an interrupted night keeps the other', async () => {
  const nights = () => list('ai/days/2026-10-01/2026-10-20/nights', 'nights');
  // Entries for missing nights may come without items, hence the `?.`. The night needs three items
  // so that others remain beside the one that is adjusted.
  const night = (await nights()).find(({ items }) => items?.length === 3);
  const { id, start_time, end_time } = night.items[2];
  // 900,000 milliseconds are 15 minutes, which must appear below as 900 more seconds of sleep.
  const later = new Date(Date.parse(end_time) + 900_000).toISOString();
  await maya.post(`v1/data/user/${maya.id}/edit/${id}/sleep/`, { start_time, end_time: later });
  const edited = (await nights()).find(({ key }) => key === night.key);
  expect([edited.items.length, edited.duration]).toEqual([3, night.duration + 900]);
  // Compared as points in time, because `toISOString` writes milliseconds, which the response may
  // leave out.
  expect(Date.parse(edited.end_time)).toBe(Date.parse(later));
});

test('a nap is added to the recorded night, and an entered night replaces it', async () => {
  const nightOf = async (): Promise<ResponseBody> => (await list(`ai/days/${full}/${full}/nights`, 'nights'))[0];
  const sleep = (start_time: string, end_time: string) =>
    maya.post(`v1/data/user/${maya.id}/create/sleep/`, { start_time, end_time });
  // The items are separated from the rest so that the next check can require the night's own
  // fields to stay the same while its items change.
  const { items, ...night } = await nightOf();
  await sleep(`${full}T19:00:00Z`, `${full}T19:30:00Z`);
  const withNap = await nightOf();
  // The nap is appended to the items, but the duration and the end of the night don't include it.
  expect(withNap).toMatchObject(night);
  expect(withNap.items).toEqual([...items, expect.objectContaining({ start_time: `${full}T19:00:00Z` })]);

  // Enters the night twice: first an hour too long, then with the right end.
  for (const end of [12, 11]) await sleep(`${full}T05:00:00Z`, `${full}T${end}:00:00Z`);
  const entered = await nightOf();
  // From 05:00 to 11:00 are 6 hours, or 21,600 seconds. The heart measurements `hrv` and `rhr`
  // still come from the recorded night, since the user entered only times.
  expect(entered).toMatchObject({ duration: 21_600, end_time: `${full}T11:00:00Z`, hrv: night.hrv, rhr: night.rhr });
  // The entered night and the nap. The first entry, which ended at 12:00, is hidden by the
  // corrected one.
  expect(entered.items).toHaveLength(2);
  for (const { id } of entered.items) await maya.delete(`v1/data/user/${maya.id}/delete/${id}/sleep/`);
  // With the nap and the second entry deleted, the first entry appears again: 05:00 to 12:00 are 7
  // hours, or 25,200 seconds. It was only hidden, so it needs a deletion of its own before the
  // recorded night returns.
  const first = await nightOf();
  expect(first).toMatchObject({ duration: 25_200, end_time: `${full}T12:00:00Z` });
  await maya.delete(`v1/data/user/${maya.id}/delete/${first.id}/sleep/`);
  expect(await nightOf()).toEqual({ ...night, items });
});

test('a night counts as one if the user was up for more than an hour', async () => {
  const address = `v1/data/user/${noah.id}/create/sleep/`;
  await noah.post(address, { start_time: '2026-10-29T05:30:00Z', end_time: '2026-10-29T08:12:00Z' });
  await noah.post(address, { start_time: '2026-10-29T09:30:00Z', end_time: '2026-10-29T12:30:00Z' });
  const { nights } = await noah.get('noah/ai/days/2026-10-29/2026-10-29/nights/');
  // The two parts last 2:42 and 3:00 hours, so 9,720 + 10,800 = 20,520 seconds. The 78 minutes
  // between them are not counted as sleep.
  expect(nights).toMatchObject([{ duration: 20_520, start_time: '2026-10-29T05:30:00Z' }]);
});

test('a predicted night to which the user has added a sleep is no longer offered for saving as a single sleep', async () => {
  const nights = () => list('ai/days/2026-10-15/2026-10-30/nights', 'nights');
  const night = (await nights()).find(({ service }) => service === 'predicted');
  // Gives the time that is this many minutes after the end of the predicted night.
  const after = (minutes: number) => formatUtc(Date.parse(night.end_time) + 60_000 * minutes);
  await maya.post(`v1/data/user/${maya.id}/create/sleep/`, { start_time: after(95), end_time: after(125) });
  const longer = (await nights()).find(({ key }) => key === night.key);
  // The added sleep lasts from minute 95 to minute 125, so the duration grows by 30 minutes, or
  // 1800 seconds, and not by the time awake before it. The service changes from "predicted" to
  // "user".
  expect(longer).toMatchObject({ service: 'user', duration: night.duration + 1800, end_time: after(125) });
});

test('a newly entered sleep hides those that it overlaps, until it is deleted or corrected', async () => {
  const address = `v1/data/user/${noah.id}`;
  // Used both for the bodies that are sent and for the items that are expected.
  const span = (from: string, to: string) => ({ start_time: `${full}T${from}:00Z`, end_time: `${full}T${to}:00Z` });
  // Restarts before reading, so which sleep hides which must follow from what is stored.
  const shown = async (): Promise<ResponseBody[]> => {
    backend.restart();
    return (await noah.get(`noah/ai/days/${full}/${full}/nights/`)).nights[0].items ?? [];
  };
  // Enters a sleep and returns its id, which it finds by the start time among the sleeps that are
  // shown. This works because a sleep that was just entered is not hidden by others.
  const sleep = async (...times: [string, string]) => {
    await noah.post(`${address}/create/sleep/`, span(...times));
    return (await shown()).find(({ start_time }) => start_time === span(...times).start_time).id;
  };
  const edit = (id: string, ...times: [string, string]) => noah.post(`${address}/edit/${id}/sleep/`, span(...times));
  const night = span('04:00', '13:00');
  await sleep('04:00', '13:00');
  const nap = await sleep('11:00', '20:00');
  // `toMatchObject` also compares the length of an array, so this shows that the night is hidden:
  // the two overlap from 11:00 to 13:00.
  expect(await shown()).toMatchObject([span('11:00', '20:00')]);
  await edit(nap, '19:00', '20:00');
  // The corrected nap no longer touches the night, so both are shown.
  expect(await shown()).toMatchObject([night, span('19:00', '20:00')]);

  // Of two sleeps that overlap, the one that was entered or corrected last is shown.
  const another = await sleep('19:30', '21:00');
  expect(await shown()).toMatchObject([night, span('19:30', '21:00')]);
  await edit(nap, '18:30', '20:00');
  // The correction makes the nap the latest entry again. It overlaps the sleep that starts at
  // 19:30, so this one is now hidden, although it was created later.
  expect(await shown()).toMatchObject([night, span('18:30', '20:00')]);
  await noah.delete(`${address}/delete/${nap}/sleep/`);
  expect(await shown()).toMatchObject([night, { id: another }]);

  // The second call enters `night` again. This adds no duplicate, but makes `night` the latest sleep. So it hides the sleep
  // from 12:00 to 20:00, which it overlaps.
  await sleep('12:00', '20:00');
  await sleep('04:00', '13:00');
  // The sleep from 19:30 to 21:00 is back, although it overlaps the one from 12:00 to 20:00. A
  // sleep that is itself hidden doesn't hide others.
  expect(await shown()).toMatchObject([night, { id: another }]);
  await noah.delete(`${address}/delete/${(await shown())[0]?.id}/sleep/`);
  // Without the night, the sleep from 12:00 to 20:00 is shown again. It was entered after the one
  // that starts at 19:30 and therefore hides it.
  expect(await shown()).toMatchObject([span('12:00', '20:00')]);
});

test('only one of two sleeps that overlap around midnight counts', async () => {
  const address = `v1/data/user/${noah.id}/create/sleep/`;
  // At four hours behind UTC, this sleep ends at 23:50 on 30 October, the next one at 07:00 on 31
  // October. They overlap by 50 minutes but belong to different days, so comparing only sleeps of
  // the same day would not be enough.
  await noah.post(address, { start_time: '2026-10-31T01:00:00Z', end_time: '2026-10-31T03:50:00Z' });
  await noah.post(address, { start_time: '2026-10-31T03:00:00Z', end_time: '2026-10-31T11:00:00Z' });
  const { nights } = await noah.get('noah/ai/days/2026-10-30/2026-10-31/nights/');
  // The later entry wins, with 8 hours or 28,800 seconds, and the day before is left without a
  // night.
  expect(nights).toMatchObject([{ missing: true }, { duration: 28_800 }]);
});

test('two overlapping sleeps around midnight that an earlier version has stored without an order are both listed', async () => {
  // This test needs its own store, because it writes records without going through a request. The
  // `noah` below hides the shared one.
  const store = new Store();
  const noah = await signIn(
    'noah',
    createBackend(() => Date.parse('2026-11-04T17:00:00Z'), store),
  );
  // Writes the record directly, without anything that tells which sleep was entered last.
  const stored = (day: string, start_time: string, end_time: string) =>
    new WrittenRecords(store).addDerived(noah, 'sleep', day, {
      id: newRecordId(day),
      start_time,
      end_time,
      service: 'user',
    });
  stored('2026-10-30', '2026-10-31T01:00:00Z', '2026-10-31T03:50:00Z');
  stored('2026-10-31', '2026-10-31T03:00:00Z', '2026-10-31T11:00:00Z');
  const { nights } = await noah.get('noah/ai/days/2026-10-30/2026-10-31/nights/');
  // With no order to decide between them, neither hides the other: 01:00 to 03:50 gives 10,200
  // seconds, 03:00 to 11:00 gives 28,800.
  expect(nights).toMatchObject([{ duration: 10_200 }, { duration: 28_800 }]);
});

test('a night that is extended into an entered nap replaces the nap', async () => {
  const nightOf = async (): Promise<ResponseBody> => (await list(`ai/days/${full}/${full}/nights`, 'nights'))[0];
  const { items, end_time } = await nightOf();
  const later = (minutes: number) => formatUtc(Date.parse(end_time) + 60_000 * minutes);
  const address = `v1/data/user/${maya.id}`;
  // The nap starts 30 minutes after the night and lasts an hour. Extending the night by 45 minutes
  // then overlaps the first quarter of an hour of the nap.
  await maya.post(`${address}/create/sleep/`, { start_time: later(30), end_time: later(90) });
  const { id, start_time } = items.at(-1);
  await maya.post(`${address}/edit/${id}/sleep/`, { start_time, end_time: later(45) });
  // The items have the same ids and number as before the nap was entered, so the nap is gone from
  // the list.
  expect(await nightOf()).toMatchObject({ end_time: later(45), items: items.map(({ id }: ResponseBody) => ({ id })) });
  await maya.post(`${address}/edit/${id}/sleep/`, { start_time, end_time });
  // Once the night has its former end, the nap is shown again: the extension had hidden it, not
  // deleted it.
  expect((await nightOf()).items).toMatchObject([...items, { start_time: later(30) }]);
});

test('an adjusted night keeps its other measurements, and its time in bed remains when the sleep is deleted', async () => {
  const nights = () => list('ai/days/2026-10-20/2026-11-01/nights', 'nights');
  // The night's own id is left out because `night` serves as the expected value below, and the
  // test makes no demand on this id.
  const { id: _, ...night } = (await nights()).find(({ items }) => items?.length === 2);
  // The first item is the time in bed, the second the sleep.
  const [inBed, asleep] = night.items;
  // The back end writes times without milliseconds, and the check below compares strings.
  const end_time = new Date(Date.parse(asleep.end_time) + 900_000).toISOString().replace('.000', '');
  const address = `v1/data/user/${maya.id}`;
  await maya.post(`${address}/edit/${asleep.id}/sleep/`, { start_time: asleep.start_time, end_time });
  const after = async () => (await nights()).find(({ key }) => key === night.key);
  const duration = night.duration + 900;
  expect(await after()).toMatchObject({ ...night, duration, end_time, items: [inBed, { ...asleep, end_time }] });
  await maya.delete(`${address}/delete/${asleep.id}/sleep/`);
  // `toEqual` allows no further fields with a value, so the duration and the other measurements
  // must disappear with the sleep, while the time in bed stays.
  expect(await after()).toEqual({ key: night.key, date: night.key, missing: true, items: [inBed] });
});

test('an adjusted sleep moves to the day on which it ends', async () => {
  const sleeps = `v1/data/user/${noah.id}`;
  await noah.post(`${sleeps}/create/sleep/`, { start_time: '2026-11-02T04:00:00Z', end_time: '2026-11-02T11:00:00Z' });
  const nights = async () => (await noah.get('noah/ai/days/2026-11-01/2026-11-02/nights/')).nights;
  // The first entry is the night of 1 November, so this takes the id from the second.
  const [, { id }] = await nights();
  const edited = { start_time: '2026-11-01T04:00:00Z', end_time: '2026-11-01T12:00:00Z' };
  expect(await noah.post(`${sleeps}/edit/${id}/sleep/`, edited)).toMatchObject({ status: 'ok' });
  backend.restart();
  // The sleep now lasts 8 hours, or 28,800 seconds, and no copy of it remains on 2 November.
  expect(await nights()).toMatchObject([{ key: '2026-11-01', duration: 28_800 }, { missing: true }]);
});

test('a mood survey is still there after a restart', async () => {
  const results = { Happy: { value: true, v: 1.2, timeToDecide: 900 } };
  expect(await noah.post('v1/create/mood/', { results })).toEqual({ status: 'ok' });
  backend.restart();
  const { mood } = await noah.get(`v1/data/user/${noah.id}/days/2026-11-04/2026-11-04/mood/`);
  // The boolean is listed as a string. The request contains no time, so the record gets that of
  // the back end's clock.
  expect(mood).toMatchObject([
    { trait: 'Happy', value: 'true', time_to_decide: 900, created_time: '2026-11-04T17:00:00Z' },
  ]);
});

test('thousands of records in one request are stored quickly', async () => {
  const started = performance.now();
  const symptoms = `v1/data/user/${noah.id}/${days}/symptom/`;
  await noah.post(`v1/data/user/${noah.id}/create/symptom/`, { time: unix, value: Array(3000).fill('coughing') });
  // Each value becomes a record of its own, and equal ones with the same time are not merged,
  // unlike workouts and visits. The exact number requires that Noah has no other symptom on this
  // day.
  expect((await noah.get(symptoms)).symptoms).toHaveLength(3000);
  // The 4 seconds cover both storing the records and listing them.
  expect(performance.now() - started).toBeLessThan(4000);
});

/**
 * An array nested 1000 levels deep. It is valid JSON, so the request must be refused for its
 * depth.
 */
const nested = JSON.parse('['.repeat(1000) + ']'.repeat(1000));
// The time is in seconds: 3e11 of them after 1970 lead to about the year 11476. JavaScript can
// represent this date, but writes its year with a sign and six digits.
test.each([
  ['points within points', 'ingest/run', { items: [{ ...span, points: nested }] }],
  ['a year of five digits', 'data/user/<id>/create/weight', { time: 3e11, value: 150 }],
])('a request with %s is refused, since its record could not be read again', async (_, path, body) => {
  expect(await noah.post(`v1/${path.replace('<id>', noah.id)}/`, body)).toMatchObject({ status: 'not-ok' });
});

test('an invalid URL in one attribute doesn’t break the others', async () => {
  // The value begins like a URL but has no host, so parsing it as one fails. What matters is that
  // the list can still be read afterwards.
  await noah.post('v1/data/user/create/attribute/', { slug: 'photo1', value: 'http://' });
  const { attributes } = await noah.get(`v1/data/user/${noah.id}/attributes/`);
  expect(attributes).toContainEqual(expect.objectContaining({ slug: 'photo1' }));
});
