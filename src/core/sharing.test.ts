/*
 * Checks that an open app drops another user's data when that user stops sharing them. Maya
 * changes her settings through `sendAs`, while her coach or a friend is signed in to the app,
 * which learns of the change when it requests her attributes. What is left is found by running the
 * readers of `DATA_REQUESTS` over the stores. Failed requests must not have the same effect as
 * hidden data.
 */
import { DATA_REQUESTS, type Person } from '@/testing/dataRequests';
import { askLocalBackend, loseNetwork, requestsSettled, sendAs, signInAs } from '@/testing/localBackend';
import { sampleId } from '../../backend/account/samplePeople';
import { InsightStore } from './insights/InsightStore';
import { TarrowActionCreators } from './tarrow/TarrowActionCreators';
import { TarrowStore } from './tarrow/TarrowStore';
import { DateTime } from './time';
import { UserActionCreators } from './user/UserActionCreators';
import { UserStore } from './user/UserStore';

const maya = { id: sampleId('maya'), username: 'maya' } as Person;
/**
 * Drops the grouping and keeps pairs of a request's name and its functions: one that asks and, for
 * some, one that reads the stores.
 */
const rows = DATA_REQUESTS.flatMap(([, listed]) => Object.entries(listed));

/**
 * Looks into nested values, so `{ items: [], total: 0 }` is empty, too. A `DateTime` counts as
 * content whatever its fields hold.
 */
const isEmpty = (value: unknown): boolean =>
  !value || (typeof value === 'object' && !(value instanceof DateTime) && Object.values(value).every(isEmpty));
/** The requests whose data are still in the stores. */
const storedRequests = () => rows.flatMap(([name, [, read]]) => (read && !isEmpty(read(maya)) ? name : []));

/**
 * In the order of `rows`, because the test compares whole lists.
 */
const HIDDEN = [
  ...['fetchWeightDateRangeData', 'fetchWeightForecast', 'fetchRawComputer', 'getRunById', 'getBikeById'],
  ...['fetchCityForRun', 'fetchCityForBike', 'fetchSmartVisitsByDays', 'fetchTravelsByDays'],
  ...['fetchAndroidTravelsByDay', 'getIdentificationsForLatLong', 'getIdentificationsForLatLongSearch'],
  'getPassportInfo',
];
/**
 * Data that stay in the stores when another user stops sharing. Most of them are visible to anyone. Moods and songs stay
 * because their stores never remove hidden data: outside this test, the app fetches only the viewer's own.
 */
const ALWAYS_VISIBLE = [
  ...['fetchViewer', 'getUserById', 'getUserByUsername', 'fetchPublicLeaderboard', 'fetchBenefits'],
  ...['fetchHabitsForBenefit', 'getReviewsForHabit', 'getAcademy'],
  ...['fetchMoodsForDays', 'fetchLatestSongsForUser', 'fetchSongsForTimeRange'],
];

const asMaya = (path: string, body: object) => sendAs('maya', path, body);
/**
 * Choosing another coach also ends the access of the previous one, on which the last part of the
 * first test relies.
 */
const choose = (coach: string) =>
  asMaya('data/user/create/attribute', { slug: 'coach_select', title: 'Coach', value: sampleId(coach) });
/** This does not bypass the cache, so iOS may use a cached response. */
const askForWeights = () => TarrowActionCreators.fetchWeightDateRangeData(maya.id, '2026-10-01', '2026-11-01');
const insights = () => InsightStore.getInsightsByUserId(maya.id).map(({ category }) => category);
/** If so, an empty day means that nothing has happened. */
const isDayComplete = () => TarrowStore.hasCompleteDays(maya.id, [{ date: '2026-11-01' }]);
const askAboutMaya = () => UserActionCreators.getAttributesForUser(maya.id, true);

async function askEverything(): Promise<void> {
  for (const [, [ask]] of rows) {
    await ask(maya);
    // Waits for requests that a call started without awaiting them, so that they don't overlap
    // with the next row.
    await requestsSettled();
  }
}

test('when a client hides data, the coach’s open app removes these and nothing else', async () => {
  askLocalBackend();
  await choose('caleb');
  await signInAs('caleb@example.com');
  await askEverything();
  const all = storedRequests();

  // Neither a lost network nor an error from the server says anything about sharing, so the stores
  // have to stay as they were.
  loseNetwork();
  await askEverything();
  globalThis.fetch = async () => Response.json({ status: 'not-ok', error: 'Something went wrong' }, { status: 500 });
  await askEverything();
  expect(storedRequests()).toEqual(all);

  askLocalBackend();
  // Succeeds while the weights are still shared, which also gives iOS a response to cache. The
  // same call has to return false once they are hidden.
  expect(await askForWeights()).toBe(true);
  expect(insights()).toEqual(expect.arrayContaining(['sleep', 'weight']));
  expect(isDayComplete()).toBe(true);
  await asMaya('account/vault', { configuration: { hide_visit: true, hide_weight: true, hide_computer: true } });
  await askAboutMaya();
  expect(await askForWeights()).toBe(false);
  // With some data hidden, an empty day no longer proves that nothing happened.
  expect(isDayComplete()).toBe(false);
  // The score and the insights depend on all data. They are fetched again, without what is hidden.
  await requestsSettled();
  expect(insights()).toContain('sleep');
  expect(insights()).not.toContain('weight');
  const left = storedRequests();
  expect(all.filter((name) => !left.includes(name))).toEqual(HIDDEN);

  const [experiment] = UserStore.getExperiments(maya.id);
  // Makes sure that there are notes to lose. Without this, the empty object at the end would prove
  // nothing.
  expect(experiment?.notes?.length).toBeTruthy();
  await choose('marcus');
  await askAboutMaya();
  expect(storedRequests()).toEqual(ALWAYS_VISIBLE);
  expect(UserStore.getExperimentById(experiment?.id)).toEqual({});
});

test('when a user hides their places, a friend’s open app removes them from the workouts, too', async () => {
  const ask = () =>
    Promise.all(
      (['runs', 'bikes', 'gyms'] as const).map((kind) =>
        TarrowActionCreators.fetchEndpointDateRangeData(maya.id, '2026-09-01', '2026-11-01', kind, true),
      ),
    );
  const workouts = () =>
    [TarrowStore.getLatestRuns, TarrowStore.getLatestBikes, TarrowStore.getLatestGyms].map((latest) => latest(maya.id));
  askLocalBackend();
  // Shares the places explicitly, so that the app first receives workouts that name one.
  await asMaya('account/vault', { configuration: { hide_visit: false } });
  await signInAs('theo@example.com');
  await ask();
  expect(
    workouts()
      .flat()
      .map(({ name }) => name),
  ).toContain('Slow River Yoga');
  await asMaya('account/vault', { configuration: { hide_visit: true } });
  await askAboutMaya();
  // Read before the workouts are requested again. They must already equal what the back end sends
  // now that the places are hidden.
  const kept = workouts();
  await ask();
  expect(kept).toEqual(workouts());
});
