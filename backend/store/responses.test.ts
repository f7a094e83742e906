/** @jest-environment node */
import { type ResponseBody, signInAll, type TestUser } from '../testing';
import { restartableBackend } from './testing';

/**
 * Sends writes with an idempotency key to a back end in memory, and checks when a repeated request
 * gets the stored response and when it runs again. The back end reads its clock from `now`, so a
 * test lets time pass by changing that variable. Each test starts at the same time with a new
 * database and two signed-in users, and a restart within a test keeps only what the database
 * holds.
 */
const DAY = 86_400_000;
let now: number;
let backend: ReturnType<typeof restartableBackend>;
let maya: TestUser;
let noah: TestUser;

beforeEach(async () => {
  now = Date.parse('2026-11-04T17:00:00Z');
  backend = restartableBackend(() => now);
  [maya, noah] = await signInAll(backend, 'maya', 'noah');
});

/**
 * Responses are found by user and key alone, whatever the path or body. Different requests of one
 * user therefore need different keys, unless a test wants them to collide.
 */
async function post({ token }: TestUser, path: string, body: object, key = 'one'): Promise<ResponseBody> {
  const headers = { 'X-Vantor-Token-Id': token, 'Idempotency-Key': key };
  return (await backend.request(`/v1/${path}/`, { method: 'POST', headers, body: JSON.stringify(body) })).json();
}
const weigh = (who = noah, key?: string) =>
  post(who, `data/user/${who.id}/create/weight`, { time: now / 1000, value: 141 }, key);
const weights = async ({ id, get }: TestUser) =>
  (await get(`v1/data/user/${id}/days/2026-11-04/2026-11-04/weights/`)).weights.filter(
    ({ pounds }: ResponseBody) => pounds === 141,
  );

test('a write that is sent twice at once, or again after a restart, is stored once and gets the same response', async () => {
  // Both requests are under way together, but transactions run one after the other, so the second
  // finds the response of the first. Half a day later it is still younger than the 24 hours after
  // which it may be deleted.
  const [first, second] = await Promise.all([weigh(), weigh()]);
  now += DAY / 2;
  backend.restart();
  expect([second, await weigh()]).toEqual([first, first]);
  expect(await weights(noah)).toHaveLength(1);
});

test('an idempotency key is valid for one user and one day only', async () => {
  await weigh(noah);
  await weigh(maya);
  expect([await weights(noah), await weights(maya)]).toMatchObject([{ length: 1 }, { length: 1 }]);
  now += 2 * DAY;
  // Old responses are deleted only when a new one is stored, so this write under another key has
  // to come first. Without it, the next request would still get the response from two days ago.
  await weigh(noah, 'another');
  const { weight } = await weigh(noah);
  expect(weight.time).toBe('2026-11-06T17:00:00Z');
});

test('a repeated write is executed again after its record or setting was changed or deleted', async () => {
  const { weight } = await weigh();
  await noah.delete(`v1/data/user/${noah.id}/delete/${weight.id}/weight/`);
  // If this got the stored response, no weight would be left and the count would be 0.
  await weigh();
  expect(await weights(noah)).toHaveLength(1);

  const span = { start_time: '2026-11-04T06:00:00Z', end_time: '2026-11-04T13:00:00Z' };
  const sleep = () => post(noah, `data/user/${noah.id}/create/sleep`, span, 'sleep');
  const { id } = (await sleep()).sleep;
  const corrected = { ...span, end_time: '2026-11-04T14:00:00Z' };
  await noah.post(`v1/data/user/${noah.id}/edit/${id}/sleep/`, corrected);
  await sleep();
  // The night ends at 13:00 again instead of the corrected 14:00, so the repeated request did run.
  expect((await noah.get('noah/ai/days/2026-11-04/2026-11-04/nights/')).nights).toMatchObject([span]);

  const set = (value: string, key: string) => post(noah, 'data/user/create/attribute', { slug: 'diet', value }, key);
  await set('Vegan', 'vegan');
  await set('Any', 'any');
  // Has the same key as the first write. A stored response would leave the value at "Any".
  await set('Vegan', 'vegan');
  const { attributes } = await noah.get(`v1/data/user/${noah.id}/attributes/`);
  expect(attributes).toContainEqual(expect.objectContaining({ slug: 'diet', value: 'Vegan' }));
});

test('refusals are not cached, and each sign-in gets a new token', async () => {
  // Both posts use the key "one", so a stored refusal would also answer the valid one.
  expect(await post(noah, 'xfeed/create', {})).toMatchObject({ status: 'not-ok' });
  expect(await post(noah, 'xfeed/create', { message: 'Hello' })).toMatchObject({ status: 'ok' });
  const signIn = () => post(noah, 'user/verify', { email: 'noah', password: 'sample' }, 'sign-in');
  expect((await signIn()).token.id).not.toBe((await signIn()).token.id);
});

test('browsers may send the idempotency key from another origin', async () => {
  const headers = { Origin: 'http://localhost:8081', 'Access-Control-Request-Method': 'POST' };
  const { headers: allowed } = await backend.request('/v1/account/video/', { method: 'OPTIONS', headers });
  expect(allowed.get('Access-Control-Allow-Headers')).toContain('Idempotency-Key');
});
