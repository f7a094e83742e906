/** @jest-environment node */
import { createBackend } from './app';
import type { DayPlan, Stay, Trip } from './life';
import { type ResponseBody, signIn, signInAll, type TestUser } from './testing';

const now = Date.parse('2026-11-04T17:00:00Z');

type Change = (plan: DayPlan) => DayPlan;
/** If set, each new back end generates changed sample data for this user. */
let mockLife: { username: string; change: Change } | undefined;
jest.mock('./life/life', () => {
  const actual = jest.requireActual('./life/life');
  return {
    ...actual,
    createLife(who: { seed: string } | undefined, ...more: unknown[]) {
      const life = actual.createLife(who, ...more);
      if (!mockLife || who?.seed !== mockLife.username) return life;
      const { change } = mockLife;
      const plans = new Map<DayPlan, DayPlan>();
      const planOf = (day: string) => {
        const plan = life.planOf(day);
        const changed = plans.get(plan) ?? change(plan);
        plans.set(plan, changed);
        return changed;
      };
      return { ...life, planOf };
    },
  };
});

const away = <T extends { lat: number; lon: number }>(at: T): T => ({ ...at, lat: at.lat + 1, lon: at.lon + 1 });
const stayElsewhere = (stay: Stay): Stay => {
  const city = { name: 'Elsewhere', country: 'Nowhere', countryCode: 'XX' };
  return { ...stay, place: { ...away(stay.place), name: 'A secret place', address: '1 Secret Road', city } };
};
const tripElsewhere = (trip: Trip): Trip => ({ ...trip, points: trip.points.map(away) });

/** Replaces data that the privacy settings hide from everybody: places, weight, body fat and computer use. */
const inVault: Change = (plan) => ({
  ...plan,
  stays: plan.stays.map(stayElsewhere),
  trips: plan.trips.map(tripElsewhere),
  workouts: plan.workouts.map(({ stay, trip, ...workout }) => ({
    ...workout,
    stay: stay && stayElsewhere(stay),
    trip: trip && tripElsewhere(trip),
  })),
  weight: plan.weight && { ...plan.weight, value: plan.weight.value + 40 },
  bodyfat: plan.bodyfat && { ...plan.bodyfat, value: plan.bodyfat.value + 9 },
  apps: plan.apps.map((app, i) => ({ ...app, activity: 'Secret app', seconds: app.seconds / (i + 1) })),
});
/** Also replaces moods, ketones and blood pressure, which nutritionists may not see. */
const inVaultAndMind: Change = (plan) => ({
  ...inVault(plan),
  moods: plan.moods.map((mood) => ({ ...mood, yes: !mood.yes })),
  ketones: plan.ketones.map((reading) => ({ ...reading, value: reading.value + 1 })),
  pressure: plan.pressure && { ...plan.pressure, value: plan.pressure.value + 30 },
});
const everything: Change = (plan) => ({
  ...inVaultAndMind(plan),
  glucose: plan.glucose.map((reading) => ({ ...reading, value: reading.value + 60 })),
});

/**
 * On top of `everything`, replaces the data that friends may see but colleagues may not, such as sleep and meals. Steps and
 * workouts stay the same, because colleagues may see them.
 */
const lived: Change = (plan) => ({
  ...everything(plan),
  night: plan.night && { ...plan.night, asleep: plan.night.asleep / 2, score: 99, restingBpm: 33 },
  heart: plan.heart.map((beat) => ({ ...beat, bpm: beat.bpm + 20 })),
  hrv: plan.hrv.map((reading) => ({ ...reading, value: reading.value + 20 })),
  restingBpm: plan.restingBpm && { ...plan.restingBpm, value: 33 },
  meditations: [],
  meals: [],
  songs: plan.songs.map((song) => ({ ...song, title: 'A secret song' })),
});

async function writeDown(owner: TestUser): Promise<void> {
  const time = '2026-11-04T15:00:00Z';
  const data = `v1/data/user/${owner.id}/create`;
  const writes: [path: string, body: object][] = [
    [`${data}/symptom/`, { time, value: ['secret'], intensity: 3 }],
    [`${data}/injury/`, { time, value: ['secret'], intensity: 3 }],
    [`${data}/bloodlevel/`, { time, level_type: 'HDL', value: 99 }],
    ['v1/xfeed/create/', { type: 'journal', message: 'Secret' }],
    ['v1/xfeed/create/', { type: 'a type of tomorrow', message: 'Secret' }],
    ['v1/data/user/create/attribute/', { slug: 'a slug of tomorrow', value: 'Secret' }],
    ['v1/user/change/birthday/', { birthday: '01/02/1980' }],
  ];
  for (const [path, body] of writes) expect(await owner.post(path, body)).toMatchObject({ status: 'ok' });
}

/** Starts a back end in which the user has turned on all privacy settings. */
async function begin(username: string, change: Change | undefined, visibility: string) {
  mockLife = change && { username, change };
  const backend = createBackend(() => now);
  const owner = await signIn(username, backend);
  await owner.post('v1/account/visibility/', { visibility });
  const configuration = { hide_visit: true, hide_weight: true, hide_computer: true, hide_age: true };
  await owner.post('v1/account/vault/', { configuration });
  if (change && change !== inVault) await writeDown(owner);
  if (change === lived) {
    const image = new Blob(['A picture'], { type: 'image/png' });
    const { id: image_id } = await owner.upload('v1/account/images/stat/?renderSlug=a_card', { img: image });
    expect(await owner.post('v1/data/user/create/feeditem/', { slug: 'a_card', image_id })).toMatchObject({
      status: 'ok',
    });
  }
  // Only Maya's chat gets a secret message. The other user of these tests, Lina, has no coach, so all coaches may read her
  // chat.
  if (change === everything && owner.name === 'maya') await owner.post('v1/xfeed/create/', { message: 'Secret' });
  return { backend, owner };
}
type Started = Awaited<ReturnType<typeof begin>>;

const begun = new Map<string, Promise<Started>>();
/**
 * Tests that call this with the same arguments share one back end. It caches the generated days, which take long to
 * compute.
 */
function start(username: string, change?: Change, visibility = 'public'): Promise<Started> {
  const key = `${username} ${change?.name} ${visibility}`;
  const started = begun.get(key) ?? begin(username, change, visibility);
  begun.set(key, started);
  return started;
}

const MEASURES = 'weight bodyfat computer productive focus glucose ketone bloodpressure mood stress places healthscore';

/** Returns the URLs of all GET routes. Their variables are replaced with ids of the owner and of the owner's records. */
async function addressesOf({ backend, owner }: Started): Promise<string[]> {
  const list = async (path: string, member: string): Promise<ResponseBody[]> => (await owner.get(path))[member];
  const data = `v1/data/user/${owner.id}`;
  const records = await Promise.all([
    list(`${data}/latest/runs/`, 'runs'),
    list(`${data}/latest/bikes/`, 'bikes'),
    list(`${data}/latest/gyms/`, 'gym_workouts'),
    list(`${data}/competitions/`, 'competitions'),
    list(`${owner.name}/ai/days/2026-11-03/2026-11-04/visits/`, 'visits'),
    list('v1/company/get/', 'companies'),
  ]);
  const cards = await list(`${owner.name}/feed/friends/`, 'feed');
  const ids = [owner, cards.find(({ self }) => self), ...records.map(([first]) => first)].flatMap(
    (one) => one?.id ?? [],
  );
  const known: Record<string, string> = {
    user: owner.id,
    username: owner.name,
    name: owner.name,
    from: '2026-10-29',
    to: '2026-11-04',
    day: '2026-11-03',
    year: '2026',
    month: '10',
    days: '7',
    start: `${now / 1000 - 86_400}`,
    end: `${now / 1000}`,
  };
  /**
   * Replaces the variables of a path. A variable whose name is not in `known` may be the id of any record, so all ids are
   * tried.
   */
  const fill = (path: string): string[] => {
    const [variable, name = ''] = /:(\w+)(?:\{.*?\}(?=\/|$))?\??/.exec(path) ?? [];
    if (!variable) return [path];
    const value = path.includes('/2026/10/') && name === 'day' ? '29' : known[name];
    return (value ? [value] : ids).flatMap((one) => fill(path.replace(variable, one)));
  };
  const paths = new Set(backend.routes.filter(({ method }) => method === 'GET').map(({ path }) => path));
  return (
    [...paths]
      // Leaves out pictures, and the slow pages that contain only the reader's own data.
      .filter((path) => !/^\/(media|trends)\b/.test(path))
      .flatMap(fill)
      .flatMap((path) =>
        path.includes('/trend_webview/')
          ? MEASURES.split(' ').map((type) => `${path}/?type=${type}`)
          : `${path}/?points=true&num=50`,
      )
  );
}

/**
 * Returns the URLs whose responses to a reader differ between two back ends. Without a `username`, the reader is not signed
 * in.
 */
async function differencesFor(username: string, one: Started, other: Started): Promise<string[]> {
  const readerOf = async ({ backend }: Started) => {
    const token = username && (await signIn(username, backend)).token;
    return async (address: string): Promise<string> => {
      const response = await backend.request(address, { headers: { 'X-Vantor-Token-Id': token } });
      // Ignores the exact age, which grows with time, and the random key of each form.
      return (await response.text()).replace(/age_remainder":\d+|(name="key" value="|agree=)[\w-]+/g, '');
    };
  };
  const [readOne, readOther] = [await readerOf(one), await readerOf(other)];
  const found: string[] = [];
  for (const address of await addressesOf(one))
    if ((await readOne(address)) !== (await readOther(address))) found.push(address);
  return found;
}

// Compares two back ends that differ only in the data that one user hides. If another user gets different responses from
// them, these responses reveal hidden data.
test.each([
  ['a friend', 'theo', 'maya', everything],
  ['a colleague', 'willa', 'maya', everything],
  ['a stranger', 'noah', 'maya', everything],
  ['a visitor', '', 'maya', everything],
  ['a coach who was not chosen', 'caleb', 'maya', everything],
  ['a coach of nobody yet', 'caleb', 'lina', everything],
  ['a nutritionist', 'nuria', 'maya', inVaultAndMind],
  ['the chosen coach', 'ines', 'maya', inVault],
])('no route returns hidden data to %s', async (_, reader, username, change) => {
  const [plain, secretive] = [await start(username), await start(username, change)];
  expect(await differencesFor(reader, plain, secretive)).toEqual([]);
});

test.each([
  ['a colleague', 'willa'],
  ['a stranger', 'noah'],
  ['a visitor', ''],
])('no route returns data for friends to %s', async (_, reader) => {
  const [plain, other] = [await start('maya', undefined, 'friends'), await start('maya', lived, 'friends')];
  expect(await differencesFor(reader, plain, other)).toEqual([]);
});

test('many routes return the hidden data to their owner', async () => {
  const [plain, secretive] = [await start('maya'), await start('maya', everything)];
  expect((await differencesFor('maya', plain, secretive)).length).toBeGreaterThan(80);
});

/** These routes are left out, because they concern no user's data, or need a password. */
const OPEN = /^\/(v1\/user\/(verify|create|forgot)|food-database|schedule|settings|delete)\b/;

test.each([
  ['a friend', 'theo'],
  ['a colleague', 'willa'],
  ['a stranger', 'noah'],
  ['a coach who was not chosen', 'marcus'],
])('no route lets %s change another user’s data', async (_, name) => {
  const backend = createBackend(() => now);
  const [maya, writer] = await signInAll(backend, 'maya', name);
  const request = { headers: { 'X-Vantor-Token-Id': writer.token }, body: JSON.stringify({ user_id: maya.id }) };
  const allowed: string[] = [];
  for (const { method, path } of backend.routes) {
    if (!['POST', 'DELETE'].includes(method) || OPEN.test(path)) continue;
    const address = path.replace(':user', maya.id).replace(/:\w+/g, 'x');
    const { error }: ResponseBody = await (await backend.request(address, { method, ...request })).json();
    if (error !== "You can't do this for Maya") allowed.push(path);
  }
  const comment = { owner_id: maya.id, type: 'food_feedback', message: 'Mud' };
  expect(await writer.post('v1/xfeed/create/', comment)).toMatchObject({ status: 'not-ok' });
  expect(allowed).toEqual([]);
});
