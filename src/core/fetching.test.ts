import { answerWith, refusedResponse, signIn } from '@/testing/backend';
import { DATA_REQUESTS, type Person } from '@/testing/dataRequests';
import { findMissingActionCreators } from '@/testing/findMissingActionCreators';
import { askLocalBackend, loseNetwork, requestsSettled, signInAs } from '@/testing/localBackend';
import { DateTime } from './time';
import { Credentials } from './user/Credentials';
import { UserStore } from './user/UserStore';

/** Action creators from earlier versions that send no request any more. */
const RETIRED = ['getLatestInsight', 'getInsightsForDateRange', 'getAlertsForUser', 'getFileNames'];
/** After the sign-in, the stores always have the data of these requests, even if the request itself fails. */
const KNOWN = ['fetchViewer', 'getUserById', 'getUserByUsername'];

const rows = DATA_REQUESTS.flatMap(([, listed]) => Object.entries(listed));

/** Whether a getter returns no data: nothing, an empty list, or an object with only such values. */
function isEmpty(value: unknown): boolean {
  if (value instanceof DateTime) return false;
  if (typeof value === 'object' && value !== null) return Object.values(value).every(isEmpty);
  return !value || value === 'loading';
}

const faults: unknown[] = [];
beforeEach(async () => {
  await new Promise<void>((done) => Credentials.logout(done));
  faults.length = 0;
  // Action creators and stores catch and log all errors. A TypeError is a bug in the code, and must not pass for a failed
  // request.
  const listen = (...texts: unknown[]) => faults.push(...texts.filter((text) => text instanceof TypeError));
  jest.spyOn(console, 'log').mockImplementation(listen);
  jest.spyOn(console, 'error').mockImplementation(listen);
});

test('the list of fetching action creators is complete', () => {
  expect(findMissingActionCreators(DATA_REQUESTS.map(([creators]) => creators))).toEqual([]);
  for (const [creators, listed] of DATA_REQUESTS) {
    const requests = Object.keys(creators).filter((name) => /^(fetch|get)/.test(name) && !RETIRED.includes(name));
    expect(Object.keys(listed).sort()).toEqual(requests.sort());
  }
});

test.each(rows)('%s loads data from the back end into the stores', async (_, [ask, read]) => {
  askLocalBackend();
  await signInAs('sample@example.com');
  const me = UserStore.getViewer() as Person;
  await ask(me);
  await requestsSettled();
  if (read) expect(isEmpty(read(me))).toBe(false);
  expect(faults).toEqual([]);
});

test('every request works for a new account without data', async () => {
  askLocalBackend();
  await signInAs('new@example.com');
  const me = UserStore.getViewer() as Person;
  for (const [, [ask, read]] of rows) {
    await ask(me);
    await requestsSettled();
    read?.(me);
  }
  expect(faults).toEqual([]);
});

test.each([
  ['refuses all requests', () => answerWith(new Proxy({}, { get: () => refusedResponse('Not now') }))],
  ['returns empty objects', () => answerWith(new Proxy({}, { get: () => ({}) }))],
  ['is unreachable', loseNetwork],
])('getters return nothing and do not throw if the back end %s', async (_, fail) => {
  fail();
  const me = signIn() as Person;
  for (const [, [ask]] of rows) {
    await ask(me);
    await requestsSettled();
  }
  const filled = rows.filter(([name, [, read]]) => read && !KNOWN.includes(name) && !isEmpty(read(me)));
  expect(filled.map(([name]) => name)).toEqual([]);
  expect(faults.filter((fault) => !String(fault).includes('fetch failed'))).toEqual([]);
});
