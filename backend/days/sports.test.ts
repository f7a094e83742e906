/** @jest-environment node */
import { createBackend } from '../app';
import { signIn, signInAll } from '../testing';

/**
 * The clock stands still, so that "today" and the latest workouts are the same in every run. All
 * tests here share this backend, including what earlier tests have written to it.
 */
const backend = createBackend(() => Date.parse('2026-11-04T17:00:00Z'));

// The columns are the kind, the path of its list, the field of the response and the path that
// finds the city. Gym workouts have no such path, so their city and points are not checked.
test.each([
  ['run', 'latest/runs', 'runs', 'city/runId'],
  ['bike', 'latest/bikes', 'bikes', 'city/bikeId'],
  ['workout', 'latest/gyms', 'gym_workouts', undefined],
])('a %s can be looked up by its id, by those who may see it', async (kind, list, member, city) => {
  const [maya, noah] = [await signIn('maya', backend), await signIn('noah', backend)];
  const [latest] = (await maya.get(`v1/data/user/${maya.id}/${list}/?num=1`))[member];
  const address = `v1/data/${kind}/${latest.id}/?points=true`;
  const found = (await maya.get(address))[kind];
  expect(found).toMatchObject(latest);
  // A viewer without access gets the same status as for an unknown id.
  expect(await noah.get(address)).toMatchObject({ status: 'not-ok' });
  expect(await maya.get(`v1/data/${kind}/unknown/`)).toMatchObject({ status: 'not-ok' });
  if (city) {
    expect(found.points.length).toBeGreaterThan(10);
    expect(await maya.get(`v1/${city}/${latest.id}/`)).toMatchObject({ city: 'Cambridge', country: 'United States' });
  }

  const { edges, ...zones } = (await maya.get(`maya/ai/heartratezones/${latest.id}/?type=${kind}/`)).zones;
  expect(edges).toEqual([...edges].sort((a: number, b: number) => a - b));
  const seconds = Object.values(zones as Record<string, { seconds: number }>).map((zone) => zone.seconds);
  // A precision of -1 allows a difference of less than 5 seconds between the sum of the zones and
  // the duration.
  expect(seconds.reduce((sum, part) => sum + part, 0)).toBeCloseTo(latest.duration, -1);
});

test.each([
  ['the owner', 'maya', 'maya', ['heartrates', 'climb', 'points']],
  ['a friend from whom she hides her places', 'theo', 'maya', ['heartrates']],
  ['a colleague', 'jonas', 'amara', []],
])('%s gets only the fields of workouts that they may see', async (_, reader, username, expected) => {
  const [who, owner] = await signInAll(backend, reader, username);
  // Hiding her places must not affect the owner, who still sees the climb and the points in the
  // first case.
  await owner.post('v1/account/vault/', { configuration: { hide_visit: true } });
  const { runs } = await who.get(`v1/data/user/${owner.id}/latest/runs/?num=100&points=true`);
  const told = new Set(runs.flatMap(Object.keys));
  // Shows that runs were returned at all. Otherwise the colleague's empty list of fields would
  // also pass if there were no runs.
  expect(told.has('meters')).toBe(true);
  expect(['heartrates', 'climb', 'points'].filter((member) => told.has(member))).toEqual(expected);
});

test('a workout over midnight is listed on both of its days, and only once for the two together', async () => {
  const noah = await signIn('noah', backend);
  // Five hours behind UTC, this is 23:30 to 00:30, so it crosses midnight.
  const span = { start_time: '2026-11-03T04:30:00Z', end_time: '2026-11-03T05:30:00Z' };
  await noah.post('v1/ingest/run/', { items: [span] });
  const count = async (days: string) => (await noah.get(`v1/data/user/${noah.id}/days/${days}/`)).runs.length;
  // The ranges are the first day, the second day, the day after, and the first two together, which
  // explains the counts 1, 1, 0 and 1.
  const asked = ['2026-11-02/2026-11-02', '2026-11-03/2026-11-03', '2026-11-04/2026-11-04', '2026-11-02/2026-11-03'];
  for (const list of ['tarrow', 'runs'])
    expect(await Promise.all(asked.map((days) => count(`${days}/${list}`)))).toEqual([1, 1, 0, 1]);
});

test('the forecast continues the trend of the last weights', async () => {
  const [maya, noah] = [await signIn('maya', backend), await signIn('noah', backend)];
  const { weights } = await maya.get(`v1/forecast/user/${maya.id}/weight/`);
  const times = weights.map(({ time }: { time: string }) => time);
  // Times in this format sort as text in the order of time.
  expect(times).toEqual([...times].sort());
  expect(weights.at(-1)).toMatchObject({ forecasted: true, pounds: expect.any(Number) });

  const forecast = () => noah.get(`v1/forecast/user/${noah.id}/weight/`);
  const weigh = (time: string, value: number) =>
    noah.post(`v1/data/user/${noah.id}/create/weight`, { time: Date.parse(time) / 1000, value });
  // Writes eight weights on only four days. The forecast uses one weight a day, so these are still
  // too few, and the weight on a fifth day makes it possible.
  for (const [ago, value] of [170, 168, 166, 164].entries())
    for (const hour of ['12', '15']) await weigh(`2026-11-0${ago + 1}T${hour}:00:00Z`, value);
  expect(await forecast()).toMatchObject({ error: expect.any(String) });
  await weigh('2026-10-31T12:00:00Z', 172);
  const expected = (await forecast()).weights.slice(-3).map(({ pounds }: { pounds: number }) => pounds);
  // The forecast must not simply continue the last weights, which fell by two pounds a day: that would be 60 pounds a
  // month.
  expect(expected[0]).toBeLessThan(168);
  expect(expected[2]).toBeGreaterThan(140);
});
