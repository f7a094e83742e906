/*
 * Checks that a record deleted by another client leaves the stores when the app asks for its data
 * again, and that no other record goes with it. The tests start a local back end at a held time,
 * sign in, fill the stores through the action creators, and then write with a bare `fetch`, so
 * that the app can learn of the change only from later responses. `getDataRevision` shows whether
 * a response was taken for a change of the data. The helpers share `me`, which `open` sets, so
 * `start` has to come first in each test.
 */
import { holdTime } from '@/testing/backend';
import { askLocalBackend, requestsSettled, signInAs } from '@/testing/localBackend';
import { ApiClient, getDataRevision } from './api';
import { Flux } from './flux';
import { GoalActionCreators } from './goals/GoalActionCreators';
import { GoalStore } from './goals/GoalStore';
import { InsightActionCreators } from './insights/InsightActionCreators';
import { InsightStore } from './insights/InsightStore';
import { PlacesActionCreators } from './places/PlacesActionCreators';
import { PlacesStore } from './places/PlacesStore';
import { StatActionCreators } from './stats/StatActionCreators';
import type { EntryKind } from './tarrow/creators/entries';
import type { Endpoint } from './tarrow/intake/responses';
import type { FoodItem } from './tarrow/records';
import type { SportKind } from './tarrow/sportKinds';
import { TarrowActionCreators } from './tarrow/TarrowActionCreators';
import { TarrowActions } from './tarrow/TarrowActions';
import { TarrowStore } from './tarrow/TarrowStore';
import { TextUtils } from './text/TextUtils';
import { now, parseDay } from './time';
import { UserStore } from './user/UserStore';

/**
 * The default clock stands on 2026-11-04, so this day is already over, and `WEEK` contains it.
 */
const DAY = '2026-11-03';
const WEEK = ['2026-10-28', '2026-11-04'] as const;

/**
 * Helpers read this when they are called, not when they are defined. That is why the tables below
 * can be built before anyone has signed in.
 */
let me = { id: '', username: '' };
/**
 * Also plays the part of a restart: the first test calls it again, to compare the stores with ones
 * that were filled afresh.
 */
async function open(): Promise<void> {
  Flux.signOutEverywhere();
  await signInAs('sample@example.com');
  me = UserStore.getViewer() as typeof me;
}
async function start(time = '2026-11-04T17:00:00Z'): Promise<void> {
  holdTime(new Date(time));
  askLocalBackend();
  await open();
}
afterEach(() => jest.useRealTimers());

/** Sends a write without the app's own client, as if from another device. */
async function sendFromOtherDevice(method: string, path: string, body?: object): Promise<void> {
  // Carries the viewer's own token, so the write belongs to the same account although it bypasses
  // the app's client.
  const headers = { 'Content-Type': 'application/json', 'X-Vantor-Token-Id': UserStore.getAuthToken() ?? '' };
  const answer = await fetch(ApiClient.uri(path), { method, headers, body: body && JSON.stringify(body) });
  // Makes a refused write fail here. Otherwise a deletion that never happened would look like a
  // fault of the stores.
  expect(await answer.json()).toMatchObject({ status: 'ok' });
}
/**
 * Takes the kind first, so that the tables can hold the returned function. The user's id is put
 * into the path only when that function runs.
 */
const remove = (kind: string) => (id: string) =>
  sendFromOtherDevice('DELETE', `data/user/${me.id}/delete/${id}/${kind}`);
/**
 * The back end counts in seconds and `Date.parse` in milliseconds, hence the division by 1000.
 */
const addWeight = (value: number, time: string) =>
  sendFromOtherDevice('POST', `data/user/${me.id}/create/weight`, { time: Date.parse(time) / 1000, value });

const askForDay = () => TarrowActionCreators.fetchTarrowDataByDay(me.id, DAY, true);
const askForWeek = () => TarrowActionCreators.fetchTarrowDateRangeData(me.id, ...WEEK, false, true);
const food = () => TarrowStore.getFoodByDay(me.id, DAY).food ?? [];
const weights = () => TarrowStore.getLatestWeightsForUser(me.id);
const chat = () => InsightStore.getAllFeedItems(me.id, TextUtils.getDayRange(now().subtract(3, 'days'), now()));
const askForChat = () => InsightActionCreators.fetchXFeedItems(me.id, ...WEEK, true);

/**
 * One row of a table: how to request the records, how to read them from the stores, and how to
 * delete one elsewhere.
 */
type Kind = [
  ask: () => Promise<unknown>,
  read: () => readonly { id?: string }[],
  remove: (id: string) => Promise<void>,
];
/**
 * The last row differs from the others: the test hands over the id of a message, which is
 * translated to the id of its workout, and the workout is deleted. The message must then disappear
 * although nobody deleted it directly.
 */
const KINDS: Record<string, Kind> = {
  food: [askForDay, food, remove('food-item')],
  'food from a request for several days': [askForWeek, food, remove('food-item')],
  'a weight': [() => TarrowActionCreators.fetchWeightDateRangeData(me.id, ...WEEK, true), weights, remove('weight')],
  'a run': [askForWeek, () => TarrowStore.getLatestRuns(me.id), remove('run')],
  'a visit': [
    () => PlacesActionCreators.fetchSmartVisitsByDays(me.id, me.username, DAY, DAY, true),
    () => PlacesStore.getVisitsByDay(me.id, DAY),
    remove('gvisit'),
  ],
  'a travel': [
    () => PlacesActionCreators.fetchTravelsByDays(me.id, me.username, DAY, DAY, true),
    () => PlacesStore.getTravelsByDay(me.id, DAY),
    remove('travel'),
  ],
  'a goal': [
    () => GoalActionCreators.fetchGoalsForUser(me.id, ...WEEK, true),
    () => GoalStore.getGoalsOnDate(parseDay(DAY)),
    (id) => sendFromOtherDevice('DELETE', `goal/delete/${id}`),
  ],
  'the message about a workout': [
    askForChat,
    () => chat().filter(({ data }) => data?.workout),
    (id) => remove('workout')(chat().find((message) => message.id === id)?.data?.workout?.id ?? ''),
  ],
};
/**
 * Sorted, because two loads may store the same records in a different order. `map` makes a new
 * array first, so sorting leaves the store's own list alone.
 */
const ids = (records: readonly { id?: string }[]) => records.map(({ id }) => id).sort();

test.each(Object.entries(KINDS))(
  'after a deletion on another device, %s is removed as in an app that was restarted',
  async (_, kind) => {
    const [ask, read, deleteIt] = kind;
    await start();
    await ask();
    const { id = '' } = read()[0] ?? {};
    await deleteIt(id);
    // Read after the remote deletion, so the only increase counted below is the one caused by
    // noticing it.
    const writes = getDataRevision();
    // The first request discovers the deletion. The second must not report it again, or the
    // revision would be `writes + 2`.
    for (const _again of [1, 2]) await ask();
    const shown = ids(read());
    expect(shown).not.toContain(id);
    // The other screens refetch once.
    expect(getDataRevision()).toBe(writes + 1);
    // Signing in anew and asking once gives the list that a fresh start would show, which the
    // updated list has to match.
    await open();
    await ask();
    expect(shown).toEqual(ids(read()));
  },
);

const askFast = () => TarrowActionCreators.fetchTarrowDateRangeData(me.id, ...WEEK, true);
/**
 * Without `to`, asks for the single day `from`.
 */
const askForVisits = (from: string, to = from) =>
  PlacesActionCreators.fetchSmartVisitsByDays(me.id, me.username, from, to, true);
/**
 * Returns a function, so that a table row can save the entry later. All three time fields are
 * filled in, from 20:00 to 21:00 UTC, to suit both moments and spans. `body` is spread last and
 * can therefore replace the times, as the test about midnight does.
 */
const entry = (kind: EntryKind, body: object) => async () => {
  const [start, end] = [20, 21].map((hour) => Date.parse(`${DAY}T${hour}:00:00Z`) / 1000);
  await TarrowActionCreators.saveEntry(me.id, kind, { time: start, start_time: start, end_time: end, ...body });
};
async function eat(): Promise<void> {
  const time = `${DAY}T13:00:00Z`;
  const eaten = await StatActionCreators.uploadFoodImage(undefined, 'text', 'lunch', DAY, 'Soup', '', time, '');
  // The upload only returns the new food, so it is passed to the stores by hand. After a failed
  // upload, the list is empty.
  const foodItems = eaten.ok ? [ApiClient.processResponse<FoodItem>(eaten.value)] : [];
  TarrowActions.receiveTarrowData({ userId: me.id, foodItems });
}
const sportsOn = (kind: SportKind) => () => TarrowStore.getSportsByDay(me.id, DAY, kind, true);
const weightsOfDay = () => TarrowStore.getWeightsByDay(me.id, DAY);
const meditations = () => TarrowStore.getMindfulnessByDay(me.id, DAY).items ?? [];
/**
 * Symptoms and injuries come from one getter, grouped by day. Flattening the groups lets both rows
 * of the table share this reader.
 */
const ailments = () => Object.values(TarrowStore.getSymptomsAndInjuriesByDay(me.id)).flat();
const askFor = (endpoint: Endpoint) => () =>
  TarrowActionCreators.fetchEndpointDateRangeData(me.id, DAY, DAY, endpoint, true);

/**
 * Adds a fourth step, by which the app gets to know the record without asking for its day: by
 * saving it, or from a list of several days. The first response for the day then has no earlier
 * response for that day to be compared with.
 */
const KINDS_OF_DAY: Record<string, [...Kind, discover: () => Promise<unknown>]> = {
  'a weight': [askForDay, weightsOfDay, remove('weight'), entry('weight', { value: 151 })],
  'body fat': [
    askForDay,
    () => TarrowStore.getBodyfatsByDay(me.id, DAY),
    remove('bodyfat'),
    entry('bodyfat', { value: 21 }),
  ],
  'a run': [askForDay, sportsOn('runs'), remove('run'), entry('workout', { type: 'run', workout_type: 'Running' })],
  'a ride': [
    askForDay,
    sportsOn('bikes'),
    remove('bike'),
    entry('workout', { type: 'bike', workout_type: 'Cycling', distance: 9000 }),
  ],
  'a workout': [askForDay, sportsOn('gyms'), remove('workout'), entry('workout', { workout_type: 'Yoga' })],
  'a meditation': [askForDay, meditations, remove('mindfulsession'), entry('mindfulsession', { source: 'morning' })],
  'a symptom': [askFor('symptom'), ailments, remove('symptom'), entry('symptom', { value: ['coughing'] })],
  'an injury': [askFor('injury'), ailments, remove('injury'), entry('injury', { value: ['left knee'] })],
  food: [askForDay, food, remove('food-item'), eat],
  'a weight from a list of several days': [askForDay, weightsOfDay, remove('weight'), askFast],
  'a meditation from a list of several days': [askForDay, meditations, remove('mindfulsession'), askFast],
};

test.each(Object.entries(KINDS_OF_DAY))(
  'after a deletion on another device, %s is removed by the first request for its day',
  async (_, kind) => {
    const [ask, read, deleteIt, discover] = kind;
    await start();
    // Taken before `discover`, so that the record it brings can be told from those already there.
    const before = read().map((record) => record.id);
    await discover();
    const { id = '' } = read().find((record) => !before.includes(record.id)) ?? {};
    await deleteIt(id);
    // Asks only once, unlike the first test, because this single response has to be enough.
    await ask();
    expect(ids(read())).not.toContain(id);
  },
);

// Each row names the two days that the visit touches and then the one that is requested: the first
// day for the evening, the second for the morning.
test.each([
  ['evening', '2026-11-02', DAY, '2026-11-02'],
  ['morning', '2026-10-29', '2026-10-30', '2026-10-30'],
])(
  'a visit past midnight that was deleted on another device is removed by a request for its %s',
  async (_, from, to, asked) => {
    // Finds visits that run past midnight: those that are listed under both days with the same id.
    const nights = () => {
      const evening = ids(PlacesStore.getVisitsByDay(me.id, from));
      return PlacesStore.getVisitsByDay(me.id, to).filter(({ id }) => evening.includes(id));
    };
    await start();
    await askForVisits(...WEEK);
    await remove('gvisit')(nights()[0]?.id ?? '');
    await askForVisits(asked);
    expect(nights()).toEqual([]);
  },
);

test('a request for the next day removes no record that ends at midnight or is listed on its first day only', async () => {
  await start();
  // Five hours behind UTC, this span runs from 23:20 on the day before to 00:30 on `DAY`, so it
  // crosses midnight.
  const [begin, end] = ['T04:20:00Z', 'T05:30:00Z'].map((time) => Date.parse(DAY + time) / 1000);
  await entry('workout', { start_time: begin, end_time: end, workout_type: 'Yoga' })();
  await entry('mindfulsession', { start_time: begin, end_time: end })();
  const goals = () => GoalStore.getGoalsOnDate(parseDay(DAY));
  const asked = (from: string, to: string) =>
    Promise.all([
      GoalActionCreators.fetchGoalsForUser(me.id, from, to, true),
      InsightActionCreators.fetchXFeedItems(me.id, from, to, true),
    ]);
  // Loads everything first. The narrower request for `DAY` and the one for a later week may then
  // leave out some of these records, which must not count as deletions.
  await asked(...WEEK);
  const before = [goals().length, chat().length];
  await asked(DAY, DAY);
  await asked('2026-11-09', '2026-11-15');
  expect([goals().length, chat().length]).toEqual(before);
});

test('a deletion on this device makes the screens refetch only once', async () => {
  await start();
  await askForWeek();
  // Read before the deletion here, so the one permitted increase is that of `deleteFood` itself.
  // The response that lacks the food afterwards must not add another.
  const writes = getDataRevision();
  await TarrowActionCreators.deleteFood(me.id, food()[0]?.id ?? '');
  await askForWeek();
  expect(getDataRevision()).toBe(writes + 1);
});

test('a record that another response has in another list is not removed', async () => {
  await start();
  const writes = getDataRevision();
  // Awaited one by one, so that each response meets what the previous ones stored. An unchanged
  // revision means that no difference between them was taken for a deletion.
  for (const ask of [KINDS['a weight']?.[0], askForWeek, askForDay]) await ask?.();
  expect(getDataRevision()).toBe(writes);
});

test('a weight stays when a change of the UTC offset moves it to the day before', async () => {
  await start('2026-10-31T17:00:00Z');
  // At UTC-4 this is 00:20 on 30 October. At UTC-5, which applies in the eastern United States
  // from 1 November 2026, it is 23:20 on 29 October.
  await addWeight(151, '2026-10-30T04:20:00Z');
  const look = async (...days: string[]) => {
    for (const day of days) {
      await TarrowActionCreators.fetchTarrowDataByDay(me.id, day, true);
      // Checked after every request, so that even a brief disappearance fails the test.
      expect(weights()).toContainEqual(expect.objectContaining({ pounds: 151 }));
    }
  };
  await look('2026-10-30');
  jest.setSystemTime(new Date('2026-11-02T17:00:00Z'));
  // The first response no longer lists the weight, the second has it under its new day, and the
  // third lacks it again. It must survive all three.
  await look('2026-10-30', '2026-10-29', '2026-10-30');
});

test('a slow response neither removes newer records nor restores deleted ones', async () => {
  await start();
  await askForWeek();
  const [deleted] = weights();
  const ask = globalThis.fetch;
  let arrive = () => {};
  // The function passed to `Promise` runs at once, so `arrive` is already the real resolver when
  // the slow requests start.
  const arriving = new Promise<void>((resolve) => {
    arrive = resolve;
  });
  // Lets a request reach the back end immediately but holds back its answer. The answer thus
  // describes the state before the writes below, yet arrives after newer ones.
  globalThis.fetch = async (...request) => {
    const answer = await ask(...request);
    await arriving;
    return answer;
  };
  const slow = [askForWeek(), askForChat()];
  // Both requests have to be under way before the normal `fetch` returns and the data change.
  // Otherwise their answers would not be outdated.
  await requestsSettled();
  globalThis.fetch = ask;
  await addWeight(152, '2026-11-02T14:00:00Z');
  await remove('weight')(deleted?.id ?? '');
  await sendFromOtherDevice('POST', 'xfeed/create', { owner_id: me.id, message: 'Written later', type: 'message' });
  // These newer answers are stored first. Only then are the outdated ones released, which know the
  // deleted weight but neither the new weight nor the new message.
  await Promise.all([askForWeek(), askForChat()]);
  arrive();
  await Promise.all(slow);
  expect(weights()).toContainEqual(expect.objectContaining({ pounds: 152 }));
  expect(ids(weights())).not.toContain(deleted?.id);
  expect(chat()).toContainEqual(expect.objectContaining({ message: 'Written later' }));
});

test('a weight is found on its new day when another device changes the time zone', async () => {
  await start('2026-10-31T17:00:00Z');
  // At UTC-4 this is 00:20 on 29 October. At UTC-8 it is 20:20 on 28 October.
  await addWeight(153, '2026-10-29T04:20:00Z');
  // Requests one day but searches the user's latest weights, so the result tells whether the
  // weight is stored at all, not on which day.
  const lookAt = async (day: string) => {
    await TarrowActionCreators.fetchTarrowDataByDay(me.id, day, true);
    return weights().some(({ pounds }) => pounds === 153);
  };
  expect(await lookAt('2026-10-29')).toBe(true);
  await sendFromOtherDevice('POST', 'account/timezone', { offset: -8 });
  // The array's elements are awaited from left to right. The request for 29 October, where the
  // weight used to be, must not remove it from 28 October.
  expect([await lookAt('2026-10-28'), await lookAt('2026-10-29'), await lookAt('2026-10-28')]).toEqual([
    true,
    true,
    true,
  ]);
  // Back at UTC-4, the response for 28 October lacks the weight, which is therefore dropped until
  // the request for 29 October brings it back.
  await sendFromOtherDevice('POST', 'account/timezone', { offset: -4 });
  expect([await lookAt('2026-10-28'), await lookAt('2026-10-29')]).toEqual([false, true]);
});
