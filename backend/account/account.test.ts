/** @jest-environment node */
import { createBackend } from '../app';
import { Store } from '../store/store';
import { type ResponseBody, signIn, signInAll } from '../testing';
import { daysAgo, type SampleAccount } from './sampleAccount';
import { sampleAccounts } from './sampleAccounts';
import { createSamplePeople, sampleId } from './samplePeople';
import { isReservedPath } from './usernames';

/**
 * Without a third argument each call gets a new back end, so a test whose requests build on each
 * other must pass its own.
 */
const post = async (path: string, body: object, backend = createBackend()): Promise<ResponseBody> =>
  (await backend.request(`/v1/${path}/`, { method: 'POST', body: JSON.stringify(body) })).json();

/**
 * A valid sign-up form. The tests below override single fields, so a refusal can be traced to the
 * changed field.
 */
const form = {
  username: 'wren',
  email: 'wren@example.com',
  gender: 'female',
  first_name: 'Wren',
  last_name: 'Long',
  timezone: -5,
  password1: 'long secret',
  password2: 'long secret',
};

test('a new user can sign in with their e-mail address and with their username', async () => {
  const backend = createBackend();
  const { user } = await post('user/create', form, backend);
  expect(user).toMatchObject({ username: 'wren', name: 'Wren Long', timezone: -5, tags: [] });
  // The capital letter shows that the case of the address doesn't matter. Both logins must return
  // the same user as the sign-up did.
  for (const email of ['Wren@example.com', 'wren'])
    expect(await post('user/verify', { email, password: 'long secret' }, backend)).toMatchObject({ token: {}, user });
  expect(await post('user/verify', { email: 'wren', password: 'wrong' }, backend)).toMatchObject({ status: 'not-ok' });
});

test('a sign-up form that is sent again after a lost response returns the account that it has created', async () => {
  // The back end reads the clock through the closure, so assigning to `time` later moves it on
  // without a restart.
  let time = Date.parse('2026-11-04T17:00:00Z');
  const backend = createBackend(() => time);
  const { user } = await post('user/create', form, backend);
  // The address is the same but the username differs. The answer must equal the first user, so the
  // second username is not taken over.
  const again = await post('user/create', { ...form, username: 'wren_2' }, backend);
  expect(again.user).toEqual(user);
  const correct = async (members: object) => (await post('user/create', { ...form, ...members }, backend)).user;
  const corrected = { first_name: 'Wrenna', gender: 'other' };
  expect(await correct(corrected)).toMatchObject({ id: user.id, ...corrected });
  // With another password the form doesn't prove that it comes from the same person, so the answer
  // must not contain a token.
  const wrong = { password1: 'another secret', password2: 'another secret' };
  expect(await post('user/create', { ...form, username: 'wren_3', ...wrong }, backend)).not.toHaveProperty('token');

  // After the first day, the same form probably comes from a user who has forgotten that they have an account. The gender
  // in it is then ignored, because the form preselects one.
  time += 2 * 86_400_000;
  // The stored gender must still be "other", from the correction on the first day, although this
  // form says "male".
  expect(await correct({ ...corrected, gender: 'male' })).toMatchObject(corrected);
});

// Each row spoils one field of the valid form. The long address has 243 + 12 = 255 characters.
// "Maya" and "Case-Studies" are written with capitals to show that names are compared without
// regard to case.
test.each([
  ['an address that is none', { email: 'wren' }],
  ['an address that is too long', { email: `${'w'.repeat(243)}@example.com` }],
  ['an address that has an account', { email: 'sample@example.com' }],
  ['a name that is taken', { username: 'Maya' }],
  ['a name with which a page of the website begins', { username: 'Case-Studies' }],
  ['two different passwords', { password2: 'other' }],
])('signing up with %s is refused', async (_, wrong) => {
  // `toEqual` allows no further members, so a refusal must not contain a user or a token.
  expect(await post('user/create', { ...form, ...wrong })).toEqual({ status: 'not-ok', error: expect.any(String) });
});

test('no page of the website begins with the name of a sample person', () => {
  const backend = createBackend();
  // Comparing the list of names with an empty one, instead of testing a boolean, makes a failure
  // show which names collide.
  expect(Object.keys(sampleAccounts).filter((name) => isReservedPath(backend, name))).toEqual([]);
});

test('while the back end keeps running, sample friends follow summer time together, and grow older on their birthdays', async () => {
  // Half an hour before summer time ends, and the day before Theo's birthday.
  let time = Date.parse('2026-11-01T05:30:00Z');
  const here = createBackend(() => time);
  const [maya, theo] = await signInAll(here, 'maya', 'theo');
  await theo.post('v1/user/change/birthday/', { birthday: '11/02/1999' });
  // The remainder is the part of the year since the last birthday, in billionths. Divided by 1e7
  // and rounded it is a percentage: a day before the birthday, about 364/365 gives 100.
  const seen = async () => {
    const { timezone, age_year, age_remainder } = (await maya.get(`v1/account/id/${theo.id}/`)).user;
    return [timezone, age_year, Math.round(age_remainder / 1e7)];
  };
  expect(await seen()).toEqual([-4, 26, 100]);
  // At UTC-5 this is midnight, the first moment of November 2. The age goes from 26 to 27 and the
  // remainder back to 0, in the same running back end.
  time = Date.parse('2026-11-02T05:00:00Z');
  expect(await seen()).toEqual([-5, 27, 0]);
});

test('a request without a token is refused', async () => {
  expect(await (await createBackend().request('/v1/account/')).json()).toMatchObject({
    status: 'not-ok',
    code: 'signed-out',
  });
});

test('changed settings are returned with the account', async () => {
  const maya = await signIn('maya');
  await maya.post('v1/account/username/', { username: 'maya_f' });
  await maya.post('v1/account/visibility/', { visibility: 'public' });
  // `hide_weight` is left out here and expected as false below, so the settings that aren't sent
  // must keep their values. The setting of the same name in the vault is separate.
  await maya.post('v1/account/preferences/', { display_preferences: { units: 'metric', hide_age: true } });
  await maya.post('v1/account/vault/', { configuration: { hide_weight: true } });
  await maya.post('v1/user/set/steps-service/', { service: 'fitbit' });
  // The month comes first: 03/09/1990 is returned as 1990-03-09.
  await maya.post('v1/user/change/birthday/', { birthday: '03/09/1990' });
  await maya.post('v1/account/connection/', { service: 'fitbit' });
  await maya.post('v1/leave/hscore/');
  await maya.post('v1/data/user/create/attribute/', { slug: 'diet', title: 'Diet', value: 'Vegan' });
  expect((await maya.post('v1/account/timezone/', { offset: 9 })).user.timezone).toBe(9);
  // `toMatchObject` ignores further members of the user but compares arrays in full, so "places"
  // must be the only tag left.
  expect((await maya.get('v1/account/')).user).toMatchObject({
    username: 'maya_f',
    visibility: 'public',
    display_preferences: { units: 'metric', hide_age: true, hide_weight: false },
    vault_configuration: { hide_weight: true },
    steps_service: 'fitbit',
    birthday: '1990-03-09',
    tags: ['places'],
    timezone: 9,
  });
  expect(await maya.get('v1/account/connections/')).toMatchObject({ fitbit: { state: 'valid' } });
  const { attributes } = await maya.get(`v1/data/user/${maya.id}/attributes/`);
  // The filtered list must have exactly one element, so a second attribute with this slug would
  // fail the test.
  expect(attributes.filter(({ slug }: ResponseBody) => slug === 'diet')).toMatchObject([{ value: 'Vegan' }]);
});

test('the sample person has the attributes that the habits and fasting of a day need', async () => {
  const maya = await signIn('maya');
  const { attributes } = await maya.get(`v1/data/user/${maya.id}/attributes/`);
  const slugs = ['food_tracking_strategy', 'habit1', 'habit2', 'habit3', 'eating_window_start'];
  // `arrayContaining` ignores the order and any further attributes, so new ones can be added to
  // the sample person without changing this test.
  expect(attributes.map(({ slug }: ResponseBody) => slug)).toEqual(
    expect.arrayContaining([...slugs, 'coach_fasting_duration']),
  );
  expect((await maya.get('v1/account/')).user.tags).toContain('places');
});

test('a single row defines a sample person in several states, without any other friends', () => {
  const now = Date.parse('2026-11-04T17:00:00Z');
  const row: SampleAccount = {
    name: 'Pia Test',
    units: 'metric',
    zone: 9,
    profile: 'member',
    goal: 'mind',
    coach: 'ines',
    days: 5,
    invalid: ['fitbit'],
    attributes: { x_start: daysAgo(2) },
  };
  // The people are created directly from the table of accounts with one more row, so nothing but
  // that row can be the source of Pia's data.
  const people = createSamplePeople(new Store(), () => now, { ...sampleAccounts, pia_test: row });
  const pia = people.byLogin('pia_test@example.com');
  const values = (wanted: string) => pia?.attributes.filter(({ slug }) => slug === wanted).map(({ value }) => value);
  expect(pia?.user).toMatchObject({ timezone: 9, display_preferences: { units: 'metric' } });
  // `x_start` is stored as text in whole seconds: two days are 2 × 86,400 = 172,800 seconds before
  // now.
  expect(['x_goal', 'x_start', 'coach_select'].map(values)).toEqual([
    ['mind'],
    [`${now / 1000 - 172_800}`],
    [sampleId('ines')],
  ]);
  expect(pia?.services.get('fitbit')?.state).toBe('invalid');
  // In zone 9 it is already 02:00 on November 5. Five days of data, counting that day, begin on
  // November 1, so October 31 must have no steps.
  expect(['2026-10-31', '2026-11-01'].map((day) => Boolean(pia?.life.planOf(day).stepCount))).toEqual([false, true]);
  // The row names no friends, yet the chosen coach is one.
  expect(pia && people.friendsOf(pia).map(({ user }) => user.username)).toEqual(['ines']);
});
