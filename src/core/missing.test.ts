/*
 * Action creators run against a local back end here, to check that a record which an answer lacks
 * is not dropped from the stores too early. `start` has to come first: it holds the clock and sets
 * `id`, which the other helpers use. Writes go around the app's client, so the stores learn of
 * them only through a later fetch.
 */
import { holdTime } from '@/testing/backend';
import { answered, askLocalBackend, signInAs } from '@/testing/localBackend';
import { ApiClient } from './api';
import { InsightActionCreators } from './insights/InsightActionCreators';
import { InsightStore } from './insights/InsightStore';
import { TarrowActionCreators } from './tarrow/TarrowActionCreators';
import { TarrowStore } from './tarrow/TarrowStore';
import { TextUtils } from './text/TextUtils';
import { now } from './time';
import { UserStore } from './user/UserStore';

let id = '';
async function start(time: string): Promise<void> {
  holdTime(new Date(time));
  askLocalBackend();
  id = await signInAs('sample@example.com');
}

/** Past the app's own client, as if from another device. */
async function writeElsewhere(path: string, body: object): Promise<void> {
  const headers = { 'Content-Type': 'application/json', 'X-Vantor-Token-Id': UserStore.getAuthToken() ?? '' };
  await fetch(ApiClient.uri(path), { method: 'POST', headers, body: JSON.stringify(body) });
}
const weigh = (value: number, time: string) =>
  writeElsewhere(`data/user/${id}/create/weight`, { time: Date.parse(time) / 1000, value });
const weights = () => TarrowStore.getLatestWeightsForUser(id).map(({ pounds }) => pounds);

test('a weight that the end of summer time has moved to the day before stays', async () => {
  await start('2026-10-31T17:00:00Z');
  // This is 0:20 on October 30 at four hours behind UTC, but 23:20 on October 29 at five.
  await weigh(151, '2026-10-30T04:20:00Z');
  await TarrowActionCreators.fetchTarrowDataByDay(id, '2026-10-30', true);
  jest.setSystemTime(new Date('2026-11-02T17:00:00Z'));
  // Either day may now be answered without the weight. The clock offset has changed since it was
  // brought, so `Missing` must not take it for deleted.
  for (const day of ['2026-10-30', '2026-10-29', '2026-10-30']) {
    await TarrowActionCreators.fetchTarrowDataByDay(id, day, true);
    expect(weights()).toContain(151);
  }
});

test('a slow answer takes nothing away that another device has written after it', async () => {
  await start('2026-11-04T17:00:00Z');
  const ask = globalThis.fetch;
  let arrive = () => {};
  const arriving = new Promise<void>((resolve) => {
    arrive = resolve;
  });
  // Gets the answer at once but hands it over only after `arrive`, so it is out of date by then.
  globalThis.fetch = async (...request) => {
    const answer = await ask(...request);
    await arriving;
    return answer;
  };
  // November 2 lies well inside these days, so only the moment of asking can protect the new
  // weight.
  const days = ['2026-10-28', '2026-11-05'] as const;
  const slow = [
    TarrowActionCreators.fetchTarrowDateRangeData(id, ...days, false, true),
    InsightActionCreators.fetchXFeedItems(id, ...days, true),
  ];
  // The held answers must exist before the writes below, or they would contain them.
  await answered();
  globalThis.fetch = ask;
  await weigh(152, '2026-11-02T14:00:00Z');
  await writeElsewhere('xfeed/create', { owner_id: id, message: 'Written later', type: 'message' });
  // The newer answers bring both records before the slow ones are let through.
  await TarrowActionCreators.fetchTarrowDataByDay(id, '2026-11-02', true);
  await InsightActionCreators.fetchXFeedItems(id, ...days, true);
  arrive();
  await Promise.all(slow);
  expect(weights()).toContain(152);
  expect(InsightStore.getAllFeedItems(id, TextUtils.getDayRange(now(), now()))).toContainEqual(
    expect.objectContaining({ message: 'Written later' }),
  );
});
