/** @jest-environment node */
import { createBackend } from '../app';
import { type ResponseBody, signInAll, type TestUser } from '../testing';

/**
 * The clock stands still at noon in New York on a Wednesday. Everything logged in the tests has to
 * be before this moment to count as past.
 */
const backend = createBackend(() => Date.parse('2026-11-04T17:00:00Z'));
/**
 * These users and their data are shared by the tests below, which therefore depend on their order:
 * noah must have logged nothing until the test about the first day. Tests that need a fresh user
 * or a moving clock create a back end of their own.
 */
let maya: TestUser;
let noah: TestUser;
let theo: TestUser;
beforeAll(async () => {
  [maya, noah, theo] = await signInAll(backend, 'maya', 'noah', 'theo');
});

/**
 * The content is plain text, so that later tests can fetch the stored picture and compare it with
 * "card".
 */
const picture = new Blob(['card'], { type: 'image/png' });

test('the latest feed has the figures of the header, and a tour for new users', async () => {
  const { items, latest_data } = await maya.get('maya/ai/feed/latest/');
  const figures = 'sleep mood meditation computer workouts weight steps current_location'.split(' ');
  // Comparing the list of absent figures with an empty one makes a failure name the figures that
  // are absent.
  expect(figures.filter((figure) => latest_data[figure] === undefined)).toEqual([]);
  const slugs = items.map(({ slug }: ResponseBody) => slug);
  for (const slug of ['timestamp', 'sleep', 'todo_day', 'fasting_card', 'daily_meditation'])
    expect(slugs).toContain(slug);
  // Slug, date and item_id together must identify a card. A card without an item_id counts with an
  // empty one, so two such cards of one kind and day would make the set smaller than the list.
  const ids = items.map(({ slug, date, item_id = '' }: ResponseBody) => `${slug} ${date} ${item_id}`);
  expect(new Set(ids).size).toBe(ids.length);
  // An empty object matches any card, but the length of the list has to agree: a new user gets the
  // tour and exactly two more cards.
  expect(await noah.get('noah/ai/feed/latest/')).toMatchObject({ latest_data: {}, items: [{ slug: 'tour' }, {}, {}] });
});

test('the last mood stays in the header for as long as the life tab shows it', async () => {
  // The back end reads this variable through its clock function, so raising it later moves the
  // time for the same user and data.
  let time = Date.parse('2026-11-04T17:00:00Z');
  const later = createBackend(() => time);
  const [newcomer] = await signInAll(later, 'noah');
  await newcomer.post('v1/create/mood/', { results: { Happy: { value: true, v: 1.2, timeToDecide: 900 } } });
  const moodNow = async () => (await newcomer.get('noah/ai/feed/latest/')).latest_data.mood;
  const mood = await moodNow();
  time += 5 * 86_400_000;
  // The type is checked too, because two undefined values would also be equal.
  expect([typeof mood, await moodNow()]).toEqual(['number', mood]);
});

test('the first feeds of the reports tab contain the programme and last month, and are empty for a new user', async () => {
  const { items } = await maya.get('maya/ai/feed/streaks/');
  const cardOf = (wanted: string) => items.find(({ slug }: ResponseBody) => slug === wanted);
  // On November 4 the newest finished month is October, and its report carries October's last day.
  expect(cardOf('monthly_report')).toMatchObject({ date: '2026-10-31' });
  expect(cardOf('workout_program').data.last_program_workout.workout_type).toMatch(/^dumbbells_[123]$/);
  expect((await backend.request(cardOf('casestudy').data.url)).status).toBe(200);
  expect(await noah.get('noah/ai/feed/streaks/')).toMatchObject({ items: [] });
});

test('the history lists each month on its last day', async () => {
  const { items } = await maya.get('maya/ai/feed/history/');
  const told = items
    .filter(({ slug }: ResponseBody) => slug === 'monthly_report')
    .map(({ date }: ResponseBody) => date);
  // Dates in this notation sort by time when sorted as text, so the last three are the newest.
  // November is still running and must not be among them.
  expect(told.sort().slice(-3)).toEqual(['2026-08-31', '2026-09-30', '2026-10-31']);
});

test('only the workouts of a strength programme count for it', async () => {
  const [newcomer] = await signInAll(
    createBackend(() => Date.parse('2026-11-04T17:00:00Z')),
    'noah',
  );
  await newcomer.post('v1/data/user/create/attribute/', { slug: 'workout_equipment', value: 'gym' });
  // Logs half an hour of a workout from the given hour on and returns the type that the
  // programme's card then names as the last one. The API takes these times in seconds.
  const lastAfter = async (hour: number, workout_type: string) => {
    const start_time = Date.parse(`2026-11-04T${hour}:00:00Z`) / 1000;
    const workout = { start_time, end_time: start_time + 1800, workout_type, service: 'x' };
    await newcomer.post(`v1/data/user/${newcomer.id}/create/workout/`, workout);
    const { items } = await newcomer.get('noah/ai/feed/streaks/');
    return items.find(({ slug }: ResponseBody) => slug === 'workout_program').data.last_program_workout?.workout_type;
  };
  // The calls run one after the other. The second workout is later but has no type of the
  // programme, so the card must still name gym_3.
  expect([await lastAfter(14, 'gym_3'), await lastAfter(15, 'Strength Training')]).toEqual(['gym_3', 'gym_3']);
});

test('the feed of the first day contains what was just logged, and mentions no missing data from before', async () => {
  const create = `v1/data/user/${noah.id}/create`;
  const cardsOf = async (slug: string): Promise<ResponseBody[]> =>
    (await noah.get('noah/ai/feed/latest/')).items.filter((item: ResponseBody) => item.slug === slug);
  // A quarter of an hour before the current time, so what is logged here is recent but not in the
  // future.
  const time = '2026-11-04T16:45:00Z';
  await noah.post(`${create}/weight/`, { time, value: 171 });
  const [{ data }] = await cardsOf('latest_weight');
  expect(data).toMatchObject({ weight_string: '171.0 lbs', latest: { time } });
  // With a single weight there is nothing to compare it with, so the card must not claim a change.
  expect(data.weight_delta).toBeUndefined();

  const meditate = (source: string) =>
    noah.post(`${create}/mindfulsession/`, {
      start_time: time,
      end_time: '2026-11-04T16:55:00Z',
      service: 'x',
      source,
    });
  const [{ data: meditation }] = await cardsOf('daily_meditation');
  // The card carries an item once the suggested meditation was done. Another one, here "walking",
  // must not tick it off; only a session whose source is the suggested id does.
  const isDone = async () => Boolean((await cardsOf('daily_meditation'))[0].data.item);
  await meditate('walking');
  expect(await isDone()).toBe(false);
  await meditate(meditation.meditation_id);
  expect(await isDone()).toBe(true);

  // Monday to Monday at midnight in New York, which is five hours behind UTC in this week.
  const week = { start_time: '2026-11-02T05:00:00Z', end_time: '2026-11-09T05:00:00Z' };
  await noah.post('v1/goal/create/', { slug: 'steps_easy', goal_type: 'steps', goal_value: 70_000, ...week });
  // The goal was set today, so Monday and Tuesday get no card although they belong to its week.
  expect((await cardsOf('todo_day')).map(({ date }) => date)).toEqual(['2026-11-04']);

  // This run of 500 metres reaches the goal of one run a week. It is too short for the other goal: nine kilometres a week
  // are about 1.3 kilometres a day.
  const [start_time, end_time] = [Date.parse(time) / 1000, Date.parse(time) / 1000 + 300];
  await noah.post(`${create}/workout/`, { start_time, end_time, workout_type: 'Running', distance: 500 });
  await noah.post('v1/goal/create/', { slug: 'run_count_easy', goal_type: 'run_count', goal_value: 1, ...week });
  await noah.post('v1/goal/create/', { slug: 'run_far', goal_type: 'run_distance', goal_value: 9000, ...week });
  // Goals for hours are stored in seconds. A seventh of 28 hours gives the 4h in the task below.
  const work = { slug: 'computer_hours_medium', goal_type: 'productive_hours', goal_value: 28 * 3600 };
  await noah.post('v1/goal/create/', { ...work, ...week });
  // Replaces the first goal for steps: 84,000 a week are 12,000 a day, where the old goal would
  // ask for 10,000.
  await noah.post('v1/goal/create/', { slug: 'steps_hard', goal_type: 'steps', goal_value: 84_000, ...week });
  const [{ todos }] = await cardsOf('todo_day');
  expect(todos.map(({ plaintext, subtitle }: ResponseBody) => `${plaintext}: ${subtitle}`)).toEqual([
    'Go for a run: Done for this week',
    'Run 0.8 mi: Still to do',
    'Work for 4h: Still to do',
    'Walk 12,000 steps: Still to do',
  ]);
  // The list must have one entry, so the replaced goal may not leave a weekly card behind.
  expect(await cardsOf('weekly_goal_steps')).toMatchObject([{ goal: { slug: 'steps_hard' } }]);
});

// After the name come the goal, the day of the activity, its amounts (metres for runs, minutes for
// meditation) and the expected line. Distances are compared as the user reads them: 16,100 metres
// a week are 2300 a day, or 1.4 miles, and a run of 2253 metres also reads 1.4, but 2170 reads
// 1.3. Two runs of 8046 metres are one metre short of 16,093, yet both read 10 miles.
test.each([
  ['a run that reads like the day’s part', 'run_distance', 16_100, '2026-11-04', [2253], 'Run 1.4 mi: Done'],
  ['a run of a tenth of a mile less', 'run_distance', 16_100, '2026-11-04', [2170], 'Run 1.4 mi: Still to do'],
  ['two runs of 5 miles for 10', 'run_distance', 16_093, '2026-11-02', [8046, 8046], 'Run 1.4 mi: Done for this week'],
  ['two runs of 9.8 miles for 10', 'run_distance', 16_093, '2026-11-02', [8046, 7725], 'Run 1.4 mi: Still to do'],
  ['a run that reads like the goal', 'run_distance', 3940, '2026-11-02', [3862], 'Run 0.3 mi: Done for this week'],
  ['70 minutes for 10 a day', 'meditation', 4320, '2026-11-02', [70], 'Meditate for 10 min: Done for this week'],
  ['69 minutes for 10 a day', 'meditation', 4320, '2026-11-02', [69], 'Meditate for 10 min: Still to do'],
])('the day’s card after %s', async (_, goal_type, goal_value, day, amounts, task) => {
  // A back end for each row keeps the amounts of one row out of the next.
  const [newcomer] = await signInAll(
    createBackend(() => Date.parse('2026-11-04T17:00:00Z')),
    'noah',
  );
  const create = `v1/data/user/${newcomer.id}/create`;
  for (const [index, amount] of amounts.entries()) {
    // Each amount starts an hour after the one before, at 14:00 and 15:00 UTC, so two runs don't
    // overlap.
    const start = Date.parse(`${day}T${14 + index}:00:00Z`) / 1000;
    // For meditation the amount sets the length. Seventy minutes are 4200 seconds, less than the
    // goal's 4320, but they are seven times the ten minutes that the card asks for each day, and
    // that is what counts.
    const session = { start_time: start, end_time: start + 60 * amount, service: 'x' };
    // For runs the amount is the distance, and the duration stays at half an hour.
    const run = { start_time: start, end_time: start + 1800, workout_type: 'Running', distance: amount };
    await (goal_type === 'meditation'
      ? newcomer.post(`${create}/mindfulsession/`, session)
      : newcomer.post(`${create}/workout/`, run));
  }
  const week = { start_time: '2026-11-02T05:00:00Z', end_time: '2026-11-09T05:00:00Z' };
  await newcomer.post('v1/goal/create/', { slug: goal_type, goal_type, goal_value, ...week });
  const { items } = await newcomer.get('noah/ai/feed/latest/');
  const { todos } = items.find(({ slug }: ResponseBody) => slug === 'todo_day');
  expect(todos.map(({ plaintext, subtitle }: ResponseBody) => `${plaintext}: ${subtitle}`)).toEqual([task]);
});

test('only food ends a fast, and a late dinner stays with its day', async () => {
  let time = Date.parse('2026-11-04T17:00:00Z');
  const later = createBackend(() => time);
  const [newcomer] = await signInAll(later, 'noah');
  // The date is the day to which the user assigns the meal, and the clock is the actual moment in
  // UTC. The two can differ, as for the dinner below.
  const eat = (date: string, meal_type: string, clock: string, caption: string) =>
    newcomer.upload('v1/account/images/food-item/', { date, meal_type, caption, time: `${clock}:00Z` });
  const feed = async (path = 'latest'): Promise<ResponseBody[]> => (await newcomer.get(`noah/ai/feed/${path}/`)).items;
  const fast = async () => (await feed()).find(({ slug }) => slug === 'fasting_card').data;

  // In New York, this is half past midnight on November 4. The dinner still belongs to November 3.
  await eat('2026-11-03', 'dinner', '2026-11-04T05:30', 'Soup');
  // The order matters here: the heading has to come before the dinner, even though both have the
  // same time.
  const [heading, dinner] = (await feed('days/2026-11-03/2026-11-03')).filter(({ slug }) =>
    /timestamp|dinner/.test(slug),
  );
  expect([heading.slug, dinner.time]).toEqual(['timestamp', heading.time]);

  // The fast must not end with this entry. The next check expects the coffee as the breaker,
  // although the skipped breakfast came three hours earlier.
  await eat('2026-11-04', 'breakfast', '2026-11-04T13:00', 'Skipped');
  const { food_item: coffee } = await eat('2026-11-04', 'lunch', '2026-11-04T16:00', 'Black coffee');
  expect(await fast()).toMatchObject({ finished: true, fast_breaker: { caption: 'Black coffee' } });
  // One calorie is how the app stores the choice "Fasting". The coffee then no longer counts as
  // food, and the fast that began with the soup goes on.
  const analysis = { food_item_id: coffee.id, calories: 1, analyzed_by: newcomer.id };
  await newcomer.post('v1/food-item/update/nutrients/', analysis);
  expect(await fast()).toMatchObject({ finished: false, latest_food: { caption: 'Soup' } });
  // Two days without food must not make the card lose the soup as the start of the fast.
  time += 2 * 86_400_000;
  expect(await fast()).toMatchObject({ finished: false, latest_food: { caption: 'Soup' } });
  await eat('2026-11-06', 'lunch', '2026-11-06T16:30', 'Apple pie');
  // The food before the pie is the soup from three days ago, so neither the skipped breakfast nor
  // the coffee counts in between.
  expect(await fast()).toMatchObject({ finished: true, food_before: { caption: 'Soup' } });
});

test('after two weeks the card of an insight still includes today, and there is no score card without a score', async () => {
  let time = Date.parse('2026-11-04T17:00:00Z');
  const later = createBackend(() => time);
  const [member, newcomer, walker] = await signInAll(later, 'maya', 'noah', 'wanda');
  await newcomer.post(`v1/data/user/${newcomer.id}/create/weight/`, { time: time / 1000, value: 171 });
  await newcomer.post('v1/join/hscore/');
  time += 14 * 86_400_000;
  // Takes get out of the user and calls it on its own, so that method must work without its
  // object.
  const cardOf = async ({ name, get }: TestUser, wanted: string) =>
    (await get(`${name}/ai/feed/streaks/`)).items.find(({ slug }: ResponseBody) => slug === wanted);
  const { days } = (await cardOf(member, 'insight')).data;
  // Two weeks after November 4 is November 18, the current day at this point.
  expect(days.map(({ date }: ResponseBody) => date.slice(0, 10))).toContain('2026-11-18');
  expect(await cardOf(member, 'health_score')).toBeDefined();
  // One of the two has joined and logged a weight, the other did neither here. The changelog card
  // proves that their feeds aren't simply empty, which would also leave out the score.
  for (const one of [newcomer, walker]) {
    expect(await cardOf(one, 'changelog')).toBeDefined();
    expect(await cardOf(one, 'health_score')).toBeUndefined();
  }
});

test('after a flight west, activity on the Sunday before doesn’t count for the goals of the week', async () => {
  const [newcomer] = await signInAll(
    createBackend(() => Date.parse('2026-11-04T17:00:00Z')),
    'noah',
  );
  // November 1 is the Sunday before the goal's week, and November 2 is its Monday.
  for (const day of [1, 2]) {
    const start_time = Date.parse(`2026-11-0${day}T17:00:00Z`) / 1000;
    const workout = { start_time, end_time: start_time + 1800, workout_type: 'Yoga' };
    await newcomer.post(`v1/data/user/${newcomer.id}/create/workout/`, workout);
  }
  const week = { start_time: '2026-11-02T05:00:00Z', end_time: '2026-11-09T05:00:00Z' };
  await newcomer.post('v1/goal/create/', { slug: 'workout_easy', goal_type: 'workout_count', goal_value: 2, ...week });
  // The week was stored as starting at midnight in New York. Eight hours behind UTC, that moment
  // is 21:00 on Sunday, so Sunday could slip into the week. Both workouts would then reach the
  // goal of two, and the card would say that it is done.
  await newcomer.post('v1/account/timezone/', { offset: -8 });
  const { items } = await newcomer.get('noah/ai/feed/latest/');
  const { todos } = items.find(({ slug }: ResponseBody) => slug === 'todo_day');
  expect(todos).toMatchObject([{ plaintext: 'Work out', subtitle: 'Still to do' }]);
});

test('a drawn card can be shared with friends, liked, commented on and removed', async () => {
  const { id: image_id } = await maya.upload('v1/account/images/stat/?renderSlug=steps2', { img: picture });
  const stats = async () => (await maya.get(`v1/data/user/${maya.id}/latest/stats/`)).stats;
  expect((await stats())[0]).toMatchObject({ slug: 'steps2', render_image_id: image_id });
  const share = () => maya.post('v1/data/user/create/feeditem/', { slug: 'steps2', image_id });
  const { feed_item } = await share();
  expect(feed_item).toMatchObject({ user_id: maya.id, likes: 0, liked: false, self: true });
  expect(await (await backend.request(feed_item.image.uri)).text()).toBe('card');

  const body = { feed_item_id: feed_item.id };
  const read = (who: TestUser) => who.get(`v1/account/friends/feeditem/id/${feed_item.id}/`);
  // In this test noah stands for a user who isn't a friend of maya, and theo for a friend. Both
  // reading and liking must be refused to noah.
  expect(await read(noah)).toMatchObject({ status: 'not-ok' });
  expect(await noah.post('v1/data/user/create/feeditem/like/', body)).toMatchObject({ status: 'not-ok' });
  await theo.post('v1/data/user/create/feeditem/like/', body);
  await theo.post('v1/data/user/create/feeditem/comment/', { ...body, comment: 'Wow' });
  const comments = [{ comment: 'Wow', user_id: theo.id, feed_item_id: feed_item.id }];
  // The flags depend on the reader: theo sees his own like and a friend's post, while maya saw her
  // post marked as her own above.
  expect(await read(theo)).toMatchObject({ feed_item_id: { likes: 1, liked: true, comments, friend: true } });
  await theo.post('v1/data/user/delete/feeditem/like/', body);
  expect(await read(maya)).toMatchObject({ feed_item_id: { likes: 0, liked: false } });

  // A friend may like and comment, but only the owner can remove the post.
  expect(await theo.post('v1/data/user/delete/feeditem/', body)).toMatchObject({ status: 'not-ok' });
  await maya.post('v1/data/user/delete/feeditem/', body);
  const { feed } = await theo.get('theo/feed/friends/');
  expect(feed).not.toContainEqual(expect.objectContaining({ render_image_id: image_id }));
  // Removing the post and deleting the picture are separate calls. After this one the card must
  // also be gone from the owner's latest stats.
  await maya.delete(`v1/image/delete/stat/${image_id}/`);
  expect(await stats()).not.toContainEqual(expect.objectContaining({ slug: 'steps2' }));
});

test('friends see only the latest post of a card, and likes stay with the posted picture', async () => {
  // The text serves as the picture's content, so equal texts stand for the same drawing and
  // different ones for a new drawing.
  const draw = async (content: string) =>
    (await maya.upload('v1/account/images/stat/?renderSlug=ride', { img: new Blob([content], { type: 'image/png' }) }))
      .id;
  const post = (image_id: string, slug = 'ride') => maya.post('v1/data/user/create/feeditem/', { slug, image_id });
  // Returns the texts of the pictures that theo sees, followed by the likes of each post. The
  // prefix also catches "ride_alt", so a second post under that slug would show up.
  const seen = async () => {
    const { feed }: ResponseBody = await theo.get('theo/feed/friends/');
    const posts = feed.filter(({ slug }: ResponseBody) => slug.startsWith('ride'));
    const pictures = posts.map(async ({ image }: ResponseBody) => (await backend.request(image.uri)).text());
    return [...(await Promise.all(pictures)), ...posts.map(({ likes }: ResponseBody) => likes)];
  };

  const first = await draw('Cambridge');
  const { feed_item } = await post(first);
  await theo.post('v1/data/user/create/feeditem/like/', { feed_item_id: feed_item.id });
  // The app sends the same card again after a lost response, or after it was restarted.
  expect(await draw('Cambridge')).toBe(first);
  // The same picture under another slug gives back the existing post with its like, instead of a
  // second post.
  expect(await post(first, 'ride_alt')).toMatchObject({ feed_item: { id: feed_item.id, likes: 1 } });
  expect(await seen()).toEqual(['Cambridge', 1]);

  // Drawing alone publishes nothing: friends keep seeing the posted picture until the new one is
  // posted too.
  await draw('Harbour');
  expect(await seen()).toEqual(['Cambridge', 1]);
  expect(await draw('Cambridge')).toBe(first);
  // The new post takes the place of the old one and starts without likes, since the like belonged
  // to the other picture.
  await post(await draw('Harbour'));
  expect(await seen()).toEqual(['Harbour', 0]);
});

test('the photo behind a card is found by the card’s slug, and a new one replaces it', async () => {
  // Gives undefined when no photo is stored, which the check after the deletion relies on.
  const photo = async () => (await maya.get('v1/image/stat/sleep/')).stats?.image;
  await maya.upload('v1/account/images/stat/?slug=sleep', { img: picture });
  const { id } = await maya.upload('v1/account/images/stat/?slug=sleep', { img: picture });
  expect(await photo()).toEqual({ id, uri: expect.stringContaining(`image/orig/${maya.id}/${id}.png`) });
  await maya.delete(`v1/image/${id}/`);
  // The first upload must not come back once its replacement is deleted.
  expect(await photo()).toBeUndefined();
  // An upload has to be an image; a page of HTML is refused.
  const page = new Blob(['<script>'], { type: 'text/html' });
  expect(await maya.upload('v1/account/images/stat/?slug=sleep', { img: page })).toMatchObject({ status: 'not-ok' });
});

test('everybody sees a new profile picture', async () => {
  await maya.upload('v1/account/profile-picture/', { picture });
  // Reads the profile as another user, since the new picture has to reach more than its owner.
  const { user } = await theo.get(`v1/account/id/${maya.id}/`);
  expect(await (await backend.request(user.photo_url)).text()).toBe('card');
});
