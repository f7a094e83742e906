/*
 * Signs sample people in to a backend and compares what the owner, a friend, a stranger and a
 * visitor without a token get back for the same data. Most tests read once, change a setting of
 * Maya's and read again, so they depend on the relations in the sample accounts: Theo is her
 * friend, while Noah and Wanda are not. Responses are often turned into one string, so that a
 * single pattern finds a leaked field wherever it is nested. The table of writes runs on one
 * shared backend, the other tests on their own.
 */
import { createBackend } from '../app';
import { signIn, type TestUser } from '../testing';

async function friends() {
  const backend = createBackend();
  const [maya, theo] = [await signIn('maya', backend), await signIn('theo', backend)];
  // Without a reader no token header is sent, so the request comes from somebody who is not signed
  // in.
  const page = async (path: string, reader?: TestUser) =>
    (await backend.request(path, { headers: reader ? { 'X-Vantor-Token-Id': reader.token } : {} })).text();
  return { maya, theo, page };
}

test('a hidden age is returned to its owner only', async () => {
  const { maya, theo } = await friends();
  const seen = async () =>
    JSON.stringify([
      (await theo.get(`v1/account/id/${maya.id}/`)).user,
      (await theo.get('v1/account/username/maya/')).user,
      (await theo.get(`v1/account/friends/${theo.id}/`)).friends.find(({ id }: TestUser) => id === maya.id),
    ]);
  expect(await seen()).toMatch(/1991-05-14.*age_year/);
  await maya.post('v1/account/vault/', { configuration: { hide_age: true } });
  // The three responses are one string, so a field left in just one of them fails this line.
  expect(await seen()).not.toMatch(/birthday|age_year|age_remainder/);
  expect((await maya.get('v1/account/')).user.birthday).toBe('1991-05-14');
});

test('the e-mail address and settings of an account are returned to its owner only, and the birthday to no stranger', async () => {
  const backend = createBackend();
  const [maya, theo, stranger] = [
    await signIn('maya', backend),
    await signIn('theo', backend),
    await signIn('wanda', backend),
  ];
  // Wanda is no friend of Maya's, so she needs the public profile to get a user at all.
  await maya.post('v1/account/visibility/', { visibility: 'public' });
  const seenBy = async (reader: TestUser) => {
    const lists = [`v1/account/friends/${theo.id}/`, 'v1/account/steps/timezone/annotated/'];
    // The default of an empty list covers a response without friends, which a reader may get for a
    // list that is not theirs.
    const listed = (await Promise.all(lists.map((list) => reader.get(list)))).flatMap(({ friends = [] }) => friends);
    const { user } = await reader.get('v1/account/username/maya/');
    return JSON.stringify([user, listed.filter(({ id }: TestUser) => id === maya.id)]);
  };
  expect(await seenBy(maya)).toContain('vault_configuration');
  expect(await seenBy(theo)).not.toMatch(/email|verified|vault|hide_/);
  // Shows that the stranger did receive the profile; otherwise the next line would also pass on an
  // empty response.
  expect(await seenBy(stranger)).toContain('Maya');
  expect(await seenBy(stranger)).not.toMatch(/email|verified|vault|hide_|birthday|age_year/);
});

test('only the owner can read their genetic data', async () => {
  const { maya, theo } = await friends();
  expect((await maya.get(`v1/data/user/${maya.id}/dna/`)).dna.gender).toBe('Female');
  // The rest of the response is compared exactly, so a refusal that still carried a dna field
  // would fail.
  const { unshared, ...refusal } = await theo.get(`v1/data/user/${maya.id}/dna/`);
  expect(refusal).toEqual({ status: 'not-ok', error: expect.any(String) });
  expect(await theo.get(`v1/data/user/${theo.id}/dna/`)).toEqual({ status: 'ok' });
});

test('a public profile opens without signing in, and no page shows others a hidden weight', async () => {
  const { maya, theo, page } = await friends();
  expect(await page('/maya/')).toContain('Please sign in');
  await maya.post('v1/account/visibility/', { visibility: 'public' });
  expect(await page('/maya/')).toContain('<small>Weight');

  await maya.post('v1/account/vault/', { configuration: { hide_weight: true } });
  expect(await page('/maya/')).not.toContain('<small>Weight');
  expect(await page('/maya/', maya)).toContain('<small>Weight');
  // Theo is a friend and signed in, and is still refused: hide_weight outranks both friendship and
  // a public profile.
  for (const chart of ['/maya/weight_webview/30/', '/maya/trend_webview/2020/01/01/90/?type=weight']) {
    expect(await page(chart, theo)).toContain('This is private');
    expect(await page(chart, maya)).not.toContain('This is private');
  }
});

test('a username can’t be the first word of a path of the website', async () => {
  const { maya } = await friends();
  const taken = async (name: string) => (await maya.get(`v1/account/username/check/?username=${name}`)).taken;
  // "Settings" is no sample username, so it counts as taken because of the path, while "theo"
  // belongs to an account.
  expect([await taken('Settings'), await taken('theo'), await taken('nobody')]).toEqual([true, true, false]);
});

/**
 * One backend serves the whole table, so what a row writes is still there for the rows after it.
 * The fixed clock keeps 3 November, whose meals are read below, in the past.
 */
const shared = createBackend(() => Date.parse('2026-11-04T17:00:00Z'));
const caption = 'v1/food-item/update/caption/';
const weight = 'v1/data/user/<owner>/create/weight/';
const attribute = 'v1/data/user/create/coach/attribute/';
const message = 'v1/xfeed/create/';
/**
 * In Unix seconds this is 13:46:40 UTC on 4 November 2026, 11,600 seconds before the fixed clock,
 * so the reading is not in the future.
 */
const reading = { time: 1_793_800_000, value: 140 };
// Maya has chosen Ines as her coach, and Noah nobody yet.
test.each([
  ['ok', 'nuria', 'maya', caption, { caption: 'Soup' }],
  ['not-ok', 'theo', 'maya', caption, { caption: 'Mud' }],
  ['not-ok', 'marcus', 'maya', caption, { caption: 'Mud' }],
  ['ok', 'ines', 'maya', weight, reading],
  ['not-ok', 'nuria', 'maya', weight, reading],
  ['not-ok', 'marcus', 'noah', weight, reading],
  ['ok', 'marcus', 'noah', message, { message: 'Welcome!' }],
  ['not-ok', 'marcus', 'maya', message, { message: 'Choose me!' }],
  ['ok', 'marcus', 'noah', attribute, { slug: 'coach_unread', value: '0' }],
  ['not-ok', 'marcus', 'noah', attribute, { slug: 'coach_select', value: 'marcus' }],
  ['not-ok', 'ines', 'maya', attribute, { slug: 'coach_select', value: '' }],
  ['not-ok', 'noah', 'maya', 'v1/challenge/invite/send/', {}],
  ['not-ok', 'demo', 'demo', message, { message: 'Hi' }],
])('the status is %s when %s changes data of %s at %s: %j', async (status, writer, about, path, body) => {
  const [by, owner] = [await signIn(writer, shared), await signIn(about, shared)];
  const meals = await owner.get(`v1/data/user/${owner.id}/days/2026-11-03/2026-11-03/food-item/`);
  // Noah has no days of data, so his list may be empty and the id undefined; the caption rows,
  // which need it, are about Maya.
  const ids = { food_item_id: meals.food_items[0]?.id, challengee_id: owner.id };
  // The person concerned is named in a different place by route: owner_id for a message, user_id
  // for an attribute, and the path itself for a weight.
  const whose = path === message ? { owner_id: owner.id } : path === attribute ? { user_id: owner.id } : {};
  expect(await by.post(path.replace('<owner>', owner.id), { ...ids, ...whose, ...body })).toMatchObject({ status });
});

test('a stranger can find nobody through a public profile or an e-mail address', async () => {
  const backend = createBackend();
  const [maya, noah] = [await signIn('maya', backend), await signIn('noah', backend)];
  await maya.post('v1/account/visibility/', { visibility: 'public' });
  const board = (reader: TestUser) => reader.get(`v1/account/friends/annotated/${maya.id}/new/`);
  expect((await board(maya)).friends).toHaveLength(5);
  expect((await board(noah)).friends).toEqual([]);
  // Maya looks up the id, so Noah asks for a competition that exists, and his refusal is not due
  // to a wrong id.
  const [competition] = (await maya.get(`v1/data/user/${maya.id}/competitions/`)).competitions;
  expect(await noah.get(`maya/competition/${competition.id}/`)).toMatchObject({ status: 'not-ok' });
  // The exact comparison matters: the status is "ok", but there is no user in the response.
  expect(await noah.get('v1/account/username/theo@example.com/')).toEqual({ status: 'ok' });
});
