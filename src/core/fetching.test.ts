import { answerWith, refused, signIn } from '@/testing/backend';
import { creatorsMissingFrom } from '@/testing/creatorSets';
import { FETCHINGS, type Person } from '@/testing/fetchings';
import { askLocalBackend, loseNetwork, requestsSettled, signInAs } from '@/testing/localBackend';
import { DateTime } from './time';
import { Credentials } from './user/Credentials';
import { UserStore } from './user/UserStore';

/** Questions of earlier days: these ask nobody any more. */
const RETIRED = ['getLatestInsight', 'getInsightsForDateRange', 'getAlertsForUser', 'getFileNames'];
/** What is known of the signed-in person without asking. */
const KNOWN = ['fetchViewer', 'getUserById', 'getUserByUsername'];

const rows = FETCHINGS.flatMap(([, fetchings]) => Object.entries(fetchings));

/** Whether a getter knows nothing: an absent value, an empty list, or a record of such. */
function isEmpty(value: unknown): boolean {
  if (value instanceof DateTime) return false;
  if (typeof value === 'object' && value !== null) return Object.values(value).every(isEmpty);
  return !value || value === 'loading';
}

const faults: unknown[] = [];
beforeEach(async () => {
  await new Promise<void>((done) => Credentials.logout(done));
  faults.length = 0;
  // Creators and stores report what they catch: a fault in the code must not pass as a failed request.
  const listen = (...texts: unknown[]) => faults.push(...texts.filter((text) => text instanceof TypeError));
  jest.spyOn(console, 'log').mockImplementation(listen);
  jest.spyOn(console, 'error').mockImplementation(listen);
});

test('every request for data is tried here', () => {
  expect(creatorsMissingFrom(FETCHINGS.map(([creators]) => creators))).toEqual([]);
  for (const [creators, fetchings] of FETCHINGS) {
    const requests = Object.keys(creators).filter((name) => /^(fetch|get)/.test(name) && !RETIRED.includes(name));
    expect(Object.keys(fetchings).sort()).toEqual(requests.sort());
  }
});

test.each(rows)('%s brings what the back end holds', async (_, [ask, read]) => {
  askLocalBackend();
  await signInAs('sample@example.com');
  const me = UserStore.getViewer() as Person;
  await ask(me);
  await requestsSettled();
  if (read) expect(isEmpty(read(me))).toBe(false);
  expect(faults).toEqual([]);
});

test('a new account has answers for everything', async () => {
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
  ['refuses', () => answerWith(new Proxy({}, { get: () => refused('Not now') }))],
  ['answers with nothing', () => answerWith(new Proxy({}, { get: () => ({}) }))],
  ['is gone', loseNetwork],
])('stores know nothing, and say so, when the back end %s', async (_, fail) => {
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
