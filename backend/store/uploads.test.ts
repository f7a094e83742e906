/** @jest-environment node */
import { createBackend } from '../app';
import { signIn, signInAll, submitForm, type TestUser } from '../testing';

/**
 * Uploads pictures through the API and requests their addresses to see how long each file is
 * served. A file should go with the record that shows it, but stay while another record of its
 * owner still uses it. All tests share one back end, so what one of them leaves behind is still
 * there in the next, and each uploads the files it needs.
 */
const backend = createBackend(() => Date.parse('2026-11-04T17:00:00Z'));
const img = new Blob(['a picture'], { type: 'image/png' });

const served = async (address: string): Promise<boolean> => (await backend.request(address)).status === 200;
const card = ({ id }: TestUser, image: string) => `/storage/image/orig/${id}/${image}.png`;
/**
 * Draws the card "mine" and returns the id of its image. Drawing it again gives a new id, and the
 * former picture goes unless a post shows it.
 */
const draw = async (maya: TestUser, content = 'a card'): Promise<string> =>
  (await maya.upload('v1/account/images/stat/?renderSlug=mine', { img: new Blob([content], { type: 'image/png' }) }))
    .id;
const post = (maya: TestUser, image_id: string) =>
  maya.post('v1/data/user/create/feeditem/', { slug: 'mine', image_id });

/**
 * Each function uploads a file. It returns the file's URL, and a function that deletes or replaces the record that shows
 * the file.
 */
const files: Record<string, (maya: TestUser) => Promise<[address: string, end: () => Promise<unknown>]>> = {
  'a meal’s photo': async (maya) => {
    const form = { date: '2026-11-04', meal_type: 'lunch', img };
    const { food_item } = await maya.upload('v1/account/images/food-item/', form);
    return [food_item.image_url, () => maya.delete(`v1/data/user/${maya.id}/delete/${food_item.id}/food-item/`)];
  },
  'a card’s picture': async (maya) => {
    const image = await draw(maya);
    const { stats } = await maya.get('v1/image/stat/mine/');
    // This route takes the id of the card's record, whereas the one for the sample card below
    // takes the id of the image.
    return [card(maya, image), () => maya.delete(`v1/image/stat/${stats.id}/`)];
  },
  'the picture of a sample card': async (maya) => {
    const [{ render_image_id }] = (await maya.get(`v1/data/user/${maya.id}/latest/stats/`)).stats;
    return [card(maya, render_image_id), () => maya.delete(`v1/image/delete/stat/${render_image_id}/`)];
  },
  'a card that is drawn anew': async (maya) => [card(maya, await draw(maya)), () => draw(maya, 'anew')],
  'a portrait': async (maya) => {
    await maya.upload('v1/account/profile-picture/', { picture: img });
    // The address is read before `end` uploads the second portrait, so it is the first one's that
    // must stop working.
    const { user } = await maya.get('v1/account/');
    return [user.photo_url, () => maya.upload('v1/account/profile-picture/', { picture: img })];
  },
};

test.each(Object.entries(files))('%s is served until its record is deleted or replaced', async (_, keep) => {
  const [address, end] = await keep(await signIn('maya', backend));
  expect(await served(address)).toBe(true);
  await end();
  expect(await served(address)).toBe(false);
});

// The number is an index into `[first, second]`: 1 deletes by the id of the newer picture, 0 by
// that of the posted one.
test.each([
  ['the picture that is saved', 1],
  ['the one that is posted', 0],
])('a posted card keeps its picture when a newer one is drawn, and the post is deleted with %s', async (_, removed) => {
  const maya = await signIn('maya', backend);
  const first = await draw(maya);
  const { feed_item } = await post(maya, first);
  const second = await draw(maya, 'anew');
  // The card now has the second picture, but the post still contains the id of the first, which
  // keeps that file.
  expect([await served(card(maya, first)), await served(card(maya, second))]).toEqual([true, true]);

  await maya.delete(`v1/image/delete/stat/${[first, second][removed]}/`);
  expect(await maya.get(`v1/account/friends/feeditem/id/${feed_item.id}/`)).toMatchObject({ status: 'not-ok' });
  // The first picture goes with the post in both cases. The second goes only if it was the one
  // named: for 1 the result is `[false, false]`, for 0 it is `[false, true]`.
  expect([await served(card(maya, first)), await served(card(maya, second))]).toEqual([false, !removed]);
  expect(await post(maya, await draw(maya))).toMatchObject({ status: 'ok' });
});

test('an HTML file that is uploaded as a photo is served as an image', async () => {
  const maya = await signIn('maya', backend);
  // The type that the client sends must not reach the response: served as text/html, the script
  // would run in the browser. With nosniff, the browser doesn't guess another type from the
  // content either.
  const form = { date: '2026-11-04', meal_type: 'lunch', img: new Blob(['<script>'], { type: 'text/html' }) };
  const { food_item } = await maya.upload('v1/account/images/food-item/', form);
  const { headers } = await backend.request(food_item.image_url);
  expect([headers.get('Content-Type'), headers.get('X-Content-Type-Options')]).toEqual(['image/png', 'nosniff']);
});

test('deleting an account deletes no photo that another user has uploaded', async () => {
  const [maya, uma] = await signInAll(backend, 'maya', 'uma');
  const address = card(maya, await draw(maya));
  // Uma's post contains the address of Maya's picture, so erasing Uma's records comes across a
  // file that isn't hers.
  await uma.post('v1/xfeed/create/', { owner_id: uma.id, type: 'image', message: `http://localhost${address}` });
  await submitForm(backend, uma, '/delete/', { password: 'sample' });
  // Makes sure that the account is really gone. Otherwise the picture would still be served simply
  // because nothing was deleted.
  expect(await uma.get('v1/account/')).toMatchObject({ status: 'not-ok' });
  expect(await served(address)).toBe(true);
});
