/** @jest-environment node */
import { sampleToken } from '../account/samplePeople';
import { createBackend } from '../app';
import { type ResponseBody, signInAll, type TestUser } from '../testing';

/**
 * The fixed clock keeps days and scores the same on every run. The tests share this back end, so
 * what one of them enters is still there for the next.
 */
const backend = createBackend(() => Date.parse('2026-11-04T17:00:00Z'));

async function scoreOf(username: string): Promise<ResponseBody> {
  const [person] = await signInAll(backend, username);
  return person.get(`${username}/ai/latest/healthscore/`);
}

// Both limits are inclusive: an accuracy of exactly 24 still passes for the first user.
test.each([
  ['wanda', 0, 24],
  ['felix', 35, 45],
  ['maya', 80, 100],
])('the accuracy of %s lies between %d and %d', async (username, least, most) => {
  const { accuracy } = (await scoreOf(username)).analysis;
  expect(accuracy).toBeGreaterThanOrEqual(least);
  expect(accuracy).toBeLessThanOrEqual(most);
});

test('the data that a new user enters count, and they get no sample goals', async () => {
  const [noah] = await signInAll(backend, 'noah');
  // The workout lasts 40 minutes and lies on the day before the fixed time.
  const [start_time, end_time] = ['2026-11-03T17:00:00Z', '2026-11-03T17:40:00Z'];
  await noah.post(`v1/data/user/${noah.id}/create/workout/`, { start_time, end_time, workout_type: 'Running' });
  const { score } = await scoreOf('noah');
  expect(score.score_breakdown.activity_workouts).toBeGreaterThan(50);
  expect(await noah.get(`v1/data/user/${noah.id}/days/2026-11-04/2026-11-10/goals/`)).toMatchObject({ goals: [] });
});

test('a new user has a score on the first day, and the score stays on once it was offered', async () => {
  // Needs its own back end, because the test above has already entered a workout for one of these
  // users.
  const fresh = createBackend(() => Date.parse('2026-11-04T17:00:00Z'));
  const [noah, pavel] = await signInAll(fresh, 'noah', 'pavel');
  // Without a score the response is an empty object, so `analysis` may be missing and the accuracy
  // is then undefined.
  const accuracyOf = async ({ name, get }: TestUser) =>
    (await get(`${name}/ai/latest/healthscore/`)).analysis?.accuracy;
  // One user starts without a score, the other one point below the 25 that the app needs.
  expect([await accuracyOf(noah), await accuracyOf(pavel)]).toEqual([undefined, 24]);
  await noah.upload('v1/account/images/food-item/', { date: '2026-11-04', meal_type: 'lunch' });
  expect(await accuracyOf(noah)).toBeGreaterThan(0);
  // Pavel has five points for his steps, and the weight adds a sixth. Above five points the app offers the score, so the
  // accuracy must be at least 25: otherwise the app would switch the score off again.
  await pavel.post(`v1/data/user/${pavel.id}/create/weight/`, { time: '2026-11-04T16:00:00Z', value: 150 });
  expect(await accuracyOf(pavel)).toBe(25);
});

test('the factor of processed food and the chart of blood pressure have data', async () => {
  expect((await scoreOf('maya')).score.score_breakdown.processing).toBeGreaterThan(0);
  const headers = { 'X-Vantor-Token-Id': sampleToken('maya') };
  const page = await backend.request('/maya/trend_webview/2026/10/05/30/?type=bloodpressure', { headers });
  // Matches an average from 100 to 199, which only appears if the chart has readings.
  expect(await page.text()).toMatch(/1\d\d mmHg on average/);
});

test('after a worse week, the changes are sorted from best to worst, and the worst is the reason', async () => {
  const { delta, delta_message, delta_reason, diffs } = await scoreOf('ivy');
  const deltas = diffs.map((diff: ResponseBody) => diff.delta);
  expect(delta).toBeLessThan(-1);
  expect(delta_message).toMatch(/^Down /);
  // Compares with a sorted copy, since `sort` changes its list in place and would otherwise
  // compare the list with itself.
  expect(deltas).toEqual([...deltas].sort((a, b) => b - a));
  // The order checked above makes the last entry the worst one.
  expect(delta_reason).toBe(diffs.at(-1).reason);
});
