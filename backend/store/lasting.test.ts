/** @jest-environment node */
import { mkdtempSync, readdirSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { habits } from '../academy/habits';
import { sampleId } from '../account/samplePeople';
import { type ResponseBody, signIn, signInAll, submitForm, type TestUser } from '../testing';
import { dataFile, openFile } from './file';
import { restartableBackend } from './testing';

/**
 * The clock of each test starts at this time, which lies on the date in `today` and `lunch`.
 */
const noon = Date.parse('2026-11-04T17:00:00Z');
const data = `v1/data/user/${sampleId('maya')}`;
const today = 'days/2026-11-04/2026-11-04';
/**
 * The content can be chosen so that a test can search the disk for the bytes of one particular
 * picture.
 */
const picture = (content = 'a picture') => new Blob([content], { type: 'image/png' });
const lunch = { date: '2026-11-04', meal_type: 'lunch', img: picture() };

const folder = mkdtempSync(join(tmpdir(), 'quorvel-'));
afterAll(() => rmSync(folder, { recursive: true }));

/**
 * Picks the experiment by its place at the end of the list, so a write and the later reads mean
 * the same one only while the order stays the same.
 */
const experiment = async (maya: TestUser) => (await maya.get(`${data}/${today}/experiments/`)).experiments.at(-1);

/**
 * Data other than the records of a day. Each has a function that writes the data, and one whose result must be the same
 * after a restart on the next day.
 */
const writes: Record<
  string,
  [write: (maya: TestUser) => Promise<ResponseBody>, read: (maya: TestUser) => Promise<unknown>]
> = {
  'a setting': [
    (maya) => maya.post('v1/account/username/', { username: 'mf' }),
    async (maya) => (await maya.get('v1/account/')).user.username,
  ],
  'an attribute': [
    (maya) => maya.post('v1/data/user/create/attribute/', { slug: 'diet', value: 'Vegan' }),
    async (maya) =>
      (await maya.get(`${data}/attributes/`)).attributes.filter(({ slug }: ResponseBody) => slug === 'diet'),
  ],
  'a connection': [(maya) => maya.post('v1/account/connect/samsung/'), (maya) => maya.get('v1/account/connections/')],
  'a new friend': [
    (maya) => maya.post(`v1/account/friends/confirmed/${sampleId('hana')}/`),
    async (maya) => [
      await maya.get('v1/account/friends/requests/'),
      await maya.get(`v1/account/friends/confirmed/${sampleId('hana')}/`),
    ],
  ],
  'the end of a sample friendship, which leaves the other sample data alone,': [
    (maya) => maya.delete(`v1/account/friends/confirmed/${sampleId('theo')}/`),
    (maya) =>
      Promise.all(
        [
          `account/friends/confirmed/${sampleId('theo')}`,
          'challenge/pending',
          'data/user/referrals',
          'company/get',
        ].map((path) => maya.get(`v1/${path}/`)),
      ),
  ],
  'an accepted challenge': [
    async (maya) =>
      maya.post('v1/challenge/invite/accept/', (await maya.get('v1/challenge/pending/')).pending_challenges[0]),
    async (maya) => [
      await maya.get('v1/challenge/pending/'),
      (await maya.get(`${data}/competitions/`)).competitions.map(({ id }: ResponseBody) => id),
    ],
  ],
  'a new colleague': [
    async (maya) =>
      maya.post('v1/company/request/accept/', (await maya.get('v1/company/user/request/list/')).invites[0]),
    (maya) => maya.get('v1/company/get/'),
  ],
  'a reward': [
    (maya) => maya.post('v1/data/user/redeem/', { item_name: 'app_icon_1' }),
    (maya) => maya.get('v1/data/user/redemptions/'),
  ],
  'a drawn card': [
    (maya) => maya.upload('v1/account/images/stat/?renderSlug=mine', { img: picture() }),
    (maya) => maya.get('v1/image/stat/mine/'),
  ],
  'a rating that was taken back': [
    async (maya) => {
      // The rating is sent by id, but the tests know only the slug, so the id is looked up first.
      const { id } = (await maya.get(`${data}/insights/`)).insights.find(
        ({ slug }: ResponseBody) => slug === 'protein',
      );
      // The body has no rating, and this takes back the one that the insight had. The insight
      // needs a rating beforehand, or the two reads before the restart would be equal and the test
      // would fail.
      return maya.post('v1/data/user/set/insight/rating/', { insight_id: id });
    },
    async (maya) =>
      (await maya.get(`${data}/insights/`)).insights.find(({ slug }: ResponseBody) => slug === 'protein').rating,
  ],
  'a public review of a sample experiment': [
    async (maya) =>
      maya.post('v1/data/user/create/review/', {
        experiment_id: (await experiment(maya)).id,
        text: 'Yes',
        public: true,
      }),
    async (maya) => {
      // The review is read in two places: with the experiment, and among the reviews of the habit
      // with this title.
      const habit = habits.find(({ title }) => title === 'Morning Mobility Routine');
      return [(await experiment(maya)).review, await maya.get(`v1/data/habit/${habit?.id}/reviews/`)];
    },
  ],
};

// Each key of `writes` becomes the start of a test name, so it has to read well before "is still
// there".
test.each(Object.entries(writes))('%s is still there after a restart on the next day', async (_, [write, read]) => {
  // The back end gets a function that reads this variable, so a new value moves its clock.
  let now = noon;
  const backend = restartableBackend(() => now);
  const maya = await signIn('maya', backend);
  // This read guards against a pair whose `read` doesn't show what `write` changes. Such a pair
  // would otherwise pass without testing anything.
  const before = await read(maya);
  expect(await write(maya)).toMatchObject({ status: 'ok' });
  const after = await read(maya);
  expect(after).not.toEqual(before);
  // The clock moves to 5 November before the restart, so the back end starts on the new day. The
  // paths with `today` still ask for 4 November.
  now += 86_400_000;
  backend.restart();
  // `maya` isn't signed in again, so this read also relies on the sign-in from before the restart.
  expect(await read(maya)).toEqual(after);
});

test('the welcome message stays before the first message of a sample person without data', async () => {
  let now = noon;
  const backend = restartableBackend(() => now);
  const noah = await signIn('noah', backend);
  await noah.post('v1/xfeed/create/', { message: 'Hello' });
  // Compares only the types of the messages, in their order.
  const chat = async () => (await noah.get('noah/ai/xmessages/')).items.map(({ type }: ResponseBody) => type);
  const first = await chat();
  // The restart happens on 9 November, after "Hello" was sent. A welcome message dated by the
  // start of the back end would now come after it.
  now += 5 * 86_400_000;
  backend.restart();
  expect(await chat()).toEqual(first);
});

test('the URL of a photo has the host of the request', async () => {
  const backend = restartableBackend(() => noon);
  const noah = await signIn('noah', backend);
  await noah.upload('v1/account/images/food-item/', lunch);
  // Sent with a full URL instead of through `noah.get`, so that the test decides the host and port
  // that the photo's URL must repeat. The header carries the token of the signed-in user.
  const response = await backend.request(`http://127.0.0.1:4010/v1/data/user/${noah.id}/${today}/food-item/`, {
    headers: { 'X-Vantor-Token-Id': noah.token },
  });
  const { food_items }: ResponseBody = await response.json();
  expect(food_items[0].image_url).toMatch(/^http:\/\/127\.0\.0\.1:4010\/storage\//);
});

test('a write that the disk can’t save is refused and undone, and can be sent again', async () => {
  // The test keeps this disk in a variable so that it can make `save` fail below.
  const disk = openFile(':memory:');
  const noah = await signIn(
    'noah',
    restartableBackend(() => noon, disk),
  );
  // Keeps the expected error out of the test output.
  const logged = jest.spyOn(console, 'error').mockImplementation();
  // Replaced only after the sign-in, whose own data must be saved. Just the next call throws;
  // later ones reach the real `save` again.
  jest.spyOn(disk, 'save').mockImplementationOnce(() => {
    throw new Error('database or disk is full');
  });
  const send = () => noah.upload('v1/account/images/food-item/', lunch);
  const meals = async () => (await noah.get(`v1/data/user/${noah.id}/${today}/food-item/`)).food_items;
  expect(await send()).toEqual({ status: 'not-ok', error: expect.stringContaining('could not be saved') });
  // The meal must be gone from memory too, not just missing on the disk.
  expect(await meals()).toEqual([]);
  // The repeated request is equal to the first one, but must run again and not be answered with
  // the earlier failure.
  expect(await send()).toMatchObject({ status: 'ok' });
  expect(await meals()).toHaveLength(1);
  logged.mockRestore();
});

test('a request that is refused halfway leaves nothing behind, and undoes nothing of a parallel one', async () => {
  const noah = await signIn(
    'noah',
    restartableBackend(() => noon),
  );
  // Both requests use the same times, so `meters` tells which of them a stored run came from.
  const run = (meters: number) => ({ start_time: '2026-11-04T15:00:00Z', end_time: '2026-11-04T16:00:00Z', meters });
  // The first request has a good run before an empty item, so it is refused when part of its work
  // may be done. Neither request waits for the other, so undoing the first must spare what the
  // second has written.
  const responses = await Promise.all([
    noah.post('v1/ingest/run/', { items: [run(1), {}] }),
    noah.post('v1/ingest/run/', { items: [run(2)] }),
  ]);
  expect(responses).toMatchObject([{ status: 'not-ok' }, { status: 'ok' }]);
  // `toMatchObject` also compares the length of an array, so a leftover run of 1 meter would fail
  // here.
  expect((await noah.get(`v1/data/user/${noah.id}/${today}/runs/`)).runs).toMatchObject([{ meters: 2 }]);
});

test('a changed password is stored, and a deleted account is erased from the disk with all its data', async () => {
  // A real file in a folder of its own, since the test searches the bytes on the disk.
  const file = dataFile(join(folder, 'deleted'));
  const backend = restartableBackend(() => noon, openFile(file));
  // Reads each file in the folder, so a journal beside the database counts as well. `latin1` turns
  // every byte into one character, so words can be found between binary data.
  const left = () =>
    readdirSync(join(folder, 'deleted'))
      .map((name) => readFileSync(join(folder, 'deleted', name), 'latin1'))
      .join();
  // Each word goes into a different kind of data: a caption, a picture, feedback, a public review,
  // and a picture that a friend sends.
  const written = /Borscht|Beetroot|Turnip|Radish|Parsnip/g;
  const [maya, noah, ines] = await signInAll(backend, 'maya', 'noah', 'ines');
  // `maya` sends the check, so it still works when the account of `noah` and its sign-in are gone.
  const verify = async (password: string) => (await maya.post('v1/user/verify/', { email: 'noah', password })).status;
  await noah.upload('v1/account/images/food-item/', { ...lunch, caption: 'Borscht', img: picture('Beetroot') });
  await noah.post('v1/feedback/', { text: 'Turnip' });
  const [habit_id, end_time] = [habits[0]?.id, '2026-11-09T17:00:00Z'];
  const week = { habit_id, start_time: '2026-11-04T17:00:00Z', end_time };
  // Only needed because a review has to belong to an experiment.
  const { experiment } = await noah.post('v1/data/user/create/experiment/', week);
  await noah.post('v1/data/user/create/review/', { experiment_id: experiment.id, text: 'Radish', public: true });
  const { id: photo } = await ines.upload('v1/account/images/stat/?slug=chat1', { img: picture('Parsnip') });
  const address = `http://localhost/storage/image/orig/${ines.id}/${photo}.png`;
  // The picture is stored under the id of `ines`, but the message goes into the chat of `noah`. It
  // must disappear with his account although she uploaded it.
  await ines.post('v1/xfeed/create/', { owner_id: noah.id, type: 'image', message: address });
  await submitForm(backend, noah, '/settings/password/', { old: 'sample', new: 'a better one' });
  backend.restart();
  expect([await verify('sample'), await verify('a better one')]).toEqual(['not-ok', 'ok']);
  // Shows that the search finds all five words before the deletion; otherwise their absence
  // afterwards would prove nothing. The sets ignore order and repeats.
  expect(new Set(left().match(written))).toEqual(new Set(written.source.split('|')));

  await submitForm(backend, noah, '/delete/', { password: 'a better one' });
  backend.restart();
  expect([await verify('sample'), (await noah.get('v1/account/')).status]).toEqual(['not-ok', 'not-ok']);
  // Deleting the rows alone would not be enough, because SQLite can leave their bytes in free
  // pages. `openFile` turns on `secure_delete`, which overwrites them.
  expect(left()).not.toMatch(written);
  expect((await backend.request(address)).status).toBe(404);
});
