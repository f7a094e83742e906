/** @jest-environment node */
import { createBackend } from '../app';
import { PHOTOGRAPHED_MEALS } from '../media/food/photos';
import { type ResponseBody, signInAll } from '../testing';

/**
 * A fixed clock keeps "today" at 4 November, so the dates in these tests don't age.
 */
const now = Date.parse('2026-11-04T17:00:00Z');

test('a meal is returned with its photo, analysis and rating', async () => {
  const [maya, theo] = await signInAll(
    createBackend(() => now),
    'maya',
    'theo',
  );
  const meals = async (): Promise<ResponseBody[]> =>
    (await maya.get(`v1/data/user/${maya.id}/days/2026-11-04/2026-11-04/food-item/`)).food_items;
  // Taken before the upload, so that the new item can be told apart from the sample meals, and the
  // list compared again after the deletion.
  const before = await meals();

  const form = { caption: 'Soup', date: '2026-11-04', meal_type: 'lunch', time: '2026-11-04T16:50:00Z', gvisit_id: '' };
  const img = new Blob(['not really a photo'], { type: 'image/jpeg' });
  const { food_item: item } = await maya.upload('v1/account/images/food-item/', { ...form, img });
  // The same bytes from the same member are refused while the first item exists, although the rest
  // of the form would be valid.
  expect(await maya.upload('v1/account/images/food-item/', { ...form, img })).toMatchObject({ status: 'not-ok' });

  // Sends one change to its own route, always for the item uploaded above.
  const update = (what: string, body: object) =>
    maya.post(`v1/food-item/update/${what}/`, { food_item_id: item.id, ...body });
  const nutrients = { vitamin_c: 12, iron: 0.4 };
  await update('caption', { caption: 'Lentil soup' });
  await update('time', { time: '2026-11-04T16:30:00Z' });
  await update('rating', { rating: 4 });
  await update('rating-note', { rating_note: 'Filling' });
  await update('nutrients', { calories: 320, protein: 18, nutrients, analyzed_by: maya.id });
  // An array in toMatchObject must also have the same length, so this proves that the refused
  // second upload stored no item.
  expect((await meals()).filter(({ id }) => !before.some((old) => old.id === id))).toMatchObject([
    {
      id: item.id,
      meal: 'lunch',
      time: '2026-11-04T16:30:00Z',
      caption: 'Lentil soup',
      image_url: expect.stringContaining('/storage/image/orig/'),
      rating: 4,
      rating_notes: 'Filling',
      calories: 320,
      nutrients,
    },
  ]);

  const foreign = { food_item_id: item.id, caption: 'Mine' };
  // A refusal must not have the code "gone": the app would remove the food, although it still exists.
  const refused = await theo.post('v1/food-item/update/caption/', foreign);
  // The item exists but belongs to Maya, so Theo gets a plain refusal without a code.
  expect([refused.status, refused.code]).toEqual(['not-ok', undefined]);
  await maya.delete(`v1/data/user/${maya.id}/delete/${item.id}/food-item/`);
  expect(await meals()).toEqual(before);
  // A photo can be added again once its food was deleted.
  expect(await maya.upload('v1/account/images/food-item/', { ...form, img })).toMatchObject({ status: 'ok' });
});

test('an entry of the health platform is stored once, also when a second device imports it', async () => {
  const [maya] = await signInAll(
    createBackend(() => now),
    'maya',
  );
  const form = { caption: 'Sync > Diary > Banana > 1793797200', date: '2026-11-04', meal_type: 'breakfast' };
  // The seconds go into the time without padding, so they need two digits. The differing times
  // show that the caption, and not the time, identifies an entry.
  const importIt = async (second: number): Promise<string> => {
    const time = `2026-11-04T13:00:${second}Z`;
    const { food_item } = await maya.upload('v1/account/images/food-item/', { ...form, time });
    await maya.post('v1/food-item/update/nutrients/', { food_item_id: food_item.id, calories: 105 });
    return food_item.id;
  };
  // The left import finishes before the right one starts, so the second finds the stored item and
  // gets its id.
  expect(await importIt(10)).toBe(await importIt(50));
});

test('a meal with food is never marked as skipped, whichever was sent first', async () => {
  const [maya] = await signInAll(
    createBackend(() => now),
    'maya',
  );
  const add = async (caption: string): Promise<ResponseBody> =>
    (await maya.upload('v1/account/images/food-item/', { caption, date: '2026-11-04', meal_type: 'dinner' })).food_item;
  const soup = await add('Soup');
  // The soup already stands for dinner, so the answer is the soup and no mark is stored.
  expect(await add('Skipped')).toEqual(soup);
  await maya.delete(`v1/data/user/${maya.id}/delete/${soup.id}/food-item/`);
  // With the soup deleted, dinner has no entry left and the mark is accepted.
  expect(await add('Skipped')).toMatchObject({ caption: 'Skipped' });
  const pie = await add('Apple pie');
  const { food_items } = await maya.get(`v1/data/user/${maya.id}/days/2026-11-04/2026-11-04/food-item/`);
  // The pie must be the sole dinner: adding it removed the mark.
  expect(food_items.filter(({ meal }: ResponseBody) => meal === 'dinner')).toEqual([pie]);
});

test('the nutrition team can analyse everybody’s food, and its comments stay with the meal', async () => {
  const backend = createBackend(() => now);
  const [kira, nuria, ines] = await signInAll(backend, 'kira', 'nuria', 'ines');
  const add = (caption: string, time: string) =>
    kira.upload('v1/account/images/food-item/', { caption, date: '2026-10-01', meal_type: 'lunch', time });
  const chat = async (): Promise<ResponseBody[]> =>
    (await nuria.get(`v1/data/user/${kira.id}/days/2026-09-30/2026-10-02/xfeed/`)).items;
  // Looked up afresh for each use, so the checks hold even if adding food changes the id of the
  // lunch in the chat.
  const lunch = async () => (await chat()).find(({ type }) => type === 'lunch').id;
  const say = async (type: string) =>
    (await nuria.post('v1/xfeed/create/', { owner_id: kira.id, type, message: 'Fine', subject_id: await lunch() }))
      .status;

  await add('Soup', '2026-10-01T16:00:00Z');
  // Feedback on food may refer to the lunch, while an ordinary message from the nutrition team is
  // refused.
  expect([await say('food_feedback'), await say('message')]).toEqual(['ok', 'not-ok']);
  await add('Pie', '2026-10-01T16:30:00Z');
  // The comment was written before the pie was added and must still point to the lunch as it is
  // now.
  expect(await chat()).toContainEqual(expect.objectContaining({ message: 'Fine', subject_id: await lunch() }));

  const queued = async () => (await ines.get('ines/xclients/')).all.find(({ id }: ResponseBody) => id === kira.id);
  // The soup and pie of 1 October are 34 days old and fall outside the 30 days that the backlog
  // covers.
  const { missing } = await queued();
  const [waiting] = (await nuria.get(`v1/data/user/${kira.id}/days/2026-11-03/2026-11-04/food-item/`)).food_items;
  // Nuria is not the owner of the food, so her analysis counts as the team's work, and one item of
  // 40 seconds gives an average of 40.
  const analysis = { food_item_id: waiting.id, calories: 90, analyzed_by: nuria.id, analysis_duration: 40 };
  await nuria.post('v1/food-item/update/nutrients/', analysis);
  expect(await queued()).toMatchObject({
    missing: missing - 1,
    tagged: 1,
    average_duration: 40,
    analyzers: [{ analyst_id: nuria.id, count: 1 }],
  });
});

test('every sample dish has its photo as a file', async () => {
  const backend = createBackend();
  // Collects the names instead of stopping at the first, so a failure lists all missing photos.
  const missing: string[] = [];
  for (const name of PHOTOGRAPHED_MEALS) {
    const { headers } = await backend.request(`/media/images/food/${name}.jpg`);
    if (headers.get('Content-Type') !== 'image/jpeg') missing.push(name);
  }
  expect(missing).toEqual([]);
});
