/** @jest-environment node */
import { createBackend } from '../app';
import { type ResponseBody, signInAll, type TestUser, testUser } from '../testing';

/**
 * Drives the back end through its HTTP routes as different users and checks who may read, write or
 * change what, and when. The clock is an argument of `createBackend`, so times in the answers can
 * be compared exactly. Most tests share one back end whose clock stands still, and what one test
 * writes stays there for those after it, so their order matters. Tests that move the clock or
 * change a member's coach build their own back end.
 */
const now = Date.parse('2026-11-04T17:00:00Z');
const today = '2026-11-04';
const backend = createBackend(() => now);
let maya: TestUser;
let noah: TestUser;
let theo: TestUser;
let ines: TestUser;
beforeAll(async () => {
  [maya, noah, theo, ines] = await signInAll(backend, 'maya', 'noah', 'theo', 'ines');
});

/**
 * Reads the feed of `owner` with the rights of `reader`. A refused request has no `items`, so the
 * result is then undefined, not an empty list.
 */
const chat = async (reader: TestUser, owner = reader, from = today): Promise<ResponseBody[]> =>
  (await reader.get(`v1/data/user/${owner.id}/days/${from}/${today}/xfeed/`)).items;

test('a message reaches the member and their coach, and nobody else can write in their chat', async () => {
  const { item } = await maya.post('v1/xfeed/create/', { owner_id: maya.id, message: 'Hi!', type: 'message' });
  expect(item).toMatchObject({
    author_id: maya.id,
    message: 'Hi!',
    type: 'message',
    created_time: '2026-11-04T17:00:00Z',
  });
  // The same body is sent by the coach and then by the two strangers, so only the sender can
  // explain why the answers differ.
  const answer = { owner_id: maya.id, message: 'Hello', type: 'message', subject_id: item.id };
  expect(await ines.post('v1/xfeed/create/', answer)).toMatchObject({ item: { subject_id: item.id } });
  // Items come oldest first, and the day may already hold others, so only the last two are
  // compared.
  expect((await chat(ines, maya)).slice(-2).map(({ message }) => message)).toEqual(['Hi!', 'Hello']);
  for (const stranger of [noah, theo])
    expect(await stranger.post('v1/xfeed/create/', answer)).toMatchObject({ status: 'not-ok' });
  // The empty text is what gets this refused: the member writes in their own chat, and later tests
  // send messages without a `type` successfully.
  expect(await maya.post('v1/xfeed/create/', { owner_id: maya.id, message: '' })).toMatchObject({ status: 'not-ok' });
});

test('the nutrition team sees only the meals in a member’s chat, and other coaches and friends see nothing', async () => {
  const [nuria, marcus] = await signInAll(backend, 'nuria', 'marcus');
  const types = new Set((await chat(nuria, maya, '2026-08-07')).map(({ type }) => type));
  // These are the types that `topicsOfItem` maps to the nutrition topic. `food_feedback` also
  // belongs to the conversation, but access to one of its topics is enough.
  expect([...types].sort()).toEqual(['breakfast', 'dinner', 'food', 'food_feedback', 'lunch']);
  for (const other of [marcus, theo]) expect(await chat(other, maya)).toBeUndefined();
  // Marcus may read this chat because Noah has not chosen a coach yet. `toMatchObject` also
  // compares the length of arrays, so the welcome message must be the only item.
  expect(await chat(marcus, noah, '2026-11-01')).toMatchObject([{ type: 'support_message' }]);
});

test('only what others write counts as unread, and each count is later than the last', async () => {
  const unread = async () =>
    (await theo.get(`v1/data/user/${theo.id}/attributes/`)).attributes.find(
      ({ slug }: ResponseBody) => slug === 'x_unread',
    );
  const { attribute: read } = await theo.post('v1/data/user/create/attribute/', { slug: 'x_unread', value: '0' });
  // Theo's own message stands between the two from his coach to show that it neither adds to the
  // count nor resets it.
  for (const writer of [ines, theo, ines]) await writer.post('v1/xfeed/create/', { owner_id: theo.id, message: 'Hi' });
  const { value, created_time } = await unread();
  // The clock stands still, yet the count must be 2000 ms later than the reset: one second for
  // each of the two unread messages. Times in the answers have whole seconds, so a smaller step
  // would not show.
  expect([value, Date.parse(created_time) - Date.parse(read.created_time)]).toEqual(['2', 2000]);
});

test('an immediate reply counts as unread until the member opens the chat or writes in it', async () => {
  const [jonas, coach] = await signInAll(backend, 'jonas', 'ines');
  // The value is in seconds and lies 90 seconds ahead of the server's clock. The coach's reply
  // therefore has an earlier time than the last opening, and comparing the two times alone would
  // wrongly treat it as read.
  const open = () =>
    jonas.post('v1/data/user/create/attribute/', { slug: 'x_lastopen', value: String(now / 1000 + 90) });
  const unread = async () =>
    (await jonas.get(`v1/data/user/${jonas.id}/attributes/`)).attributes.find(
      ({ slug }: ResponseBody) => slug === 'x_unread',
    ).value;
  await open();
  await coach.post('v1/xfeed/create/', { owner_id: jonas.id, message: 'Hi' });
  expect(await unread()).toBe('1');
  // The same value is sent again. It must still reset the count, so the act of opening matters and
  // not a change of the value.
  await open();
  expect(await unread()).toBe('0');
});

/**
 * Twelve ASCII characters, hence twelve bytes. The range test relies on this: bytes 4 and 5 are
 * "ft", and the total is 12.
 */
const MP4 = '\0\0\0\x20ftypisom';

test('a video comes back as an item that plays it', async () => {
  const video = new Blob([MP4], { type: 'video/mp4' });
  const { item } = await maya.upload('v1/account/video/', { owner_id: maya.id, agent: 'tarrow', video });
  expect((await chat(maya)).at(-1)).toMatchObject({ type: 'video', video_link: item.video_link });
  const film = await backend.request(item.video_link);
  expect([film.headers.get('Content-Type'), await film.text()]).toEqual(['video/mp4', MP4]);
  // iOS plays a video only if the server supports range requests.
  const part = await backend.request(item.video_link, { headers: { Range: 'bytes=4-5' } });
  // Both ends of a byte range are inclusive, so 4-5 means two bytes.
  expect([part.status, part.headers.get('Content-Range'), await part.text()]).toEqual([206, 'bytes 4-5/12', 'ft']);
});

// Each file is declared as `video/mp4`, so the verdict must come from its first bytes. The `ftyp`
// marker is not enough either: one row that has it is refused and another accepted.
test.each([
  ['', 'not-ok'],
  ['Dear diary, today I', 'not-ok'],
  ['\xff\xd8\xff\xe0\0\x10JFIF\0\x01', 'not-ok'],
  ['\0\0\0\x24ftypheic', 'not-ok'],
  ['\0\0\0\x14ftypqt  ', 'ok'],
  ['\x1aE\xdf\xa3\x9fB\x86\x81', 'ok'],
])('a file that begins with %j and is sent as a video: %s', async (content, status) => {
  // Latin-1 turns each character into one byte. If the string went into the Blob directly, it
  // would be encoded as UTF-8, and `\xff` would become two bytes.
  const video = new Blob([Buffer.from(content, 'latin1')], { type: 'video/mp4' });
  expect(await maya.upload('v1/account/video/', { owner_id: maya.id, video })).toMatchObject({ status });
});

test('the chat contains the member’s activity, with the coach’s comments', async () => {
  const items = await chat(maya, maya, '2026-08-07');
  const types = new Set(items.map(({ type }) => type));
  const expected =
    'message support_message breakfast lunch dinner run workout mood meditation journal habit1 article did_insight finished_chapter insight food_feedback coach_select';
  // Lists the types that are missing, so that a failure names them. Additional types are allowed.
  expect(expected.split(' ').filter((type) => !types.has(type))).toEqual([]);
  const feedback = items.find(({ type }) => type === 'food_feedback');
  expect(items).toContainEqual(expect.objectContaining({ id: feedback.subject_id, type: 'lunch' }));
  expect(items.every(({ created_time }) => Date.parse(created_time) <= now)).toBe(true);
  // This must run before the test that gives Noah a dinner on 2026-11-03 in the same back end,
  // because one more item would break the match.
  expect(await chat(noah, noah, '2026-08-07')).toMatchObject([{ type: 'support_message' }]);
});

test('a user who signs up in the evening gets one welcome message, also after a flight', async () => {
  // At UTC-5, this is eight in the evening of 2026-11-04, so the local day and the UTC day differ.
  // The back end reads `time` anew at each call, so assigning to it moves the clock.
  let time = Date.parse('2026-11-05T01:00:00Z');
  const evening = createBackend(() => time);
  const password = 'correct horse battery';
  const form = { username: 'wren', email: 'wren@example.com', password1: password, password2: password, timezone: -5 };
  const body = JSON.stringify(form);
  const wren = testUser(await (await evening.request('/v1/user/create/', { method: 'POST', body })).json(), evening);
  time += 300_000;
  const [{ id, type }] = await chat(wren);
  expect(type).toBe('support_message');
  // At offset 0, the sign-up falls on 2026-11-05. The request below covers both days, so a second
  // copy on either of them would be found.
  await wren.post('v1/account/timezone/', { offset: 0 });
  // If the id had changed, the app would show the message twice.
  expect((await wren.get(`v1/data/user/${wren.id}/days/${today}/2026-11-05/xfeed/`)).items).toMatchObject([{ id }]);
});

test('comments on a meal stay with it when more is eaten after midnight, and when its food is deleted', async () => {
  const day = '2026-11-03';
  const eat = async (time: string) =>
    (await noah.upload('v1/account/images/food-item/', { date: day, meal_type: 'dinner', time })).food_item.id;
  const dinner = async (): Promise<ResponseBody> =>
    (await noah.get(`v1/data/user/${noah.id}/days/${day}/${day}/xfeed/`)).items.find(
      ({ type }: ResponseBody) => type === 'dinner',
    );
  const food = [await eat('2026-11-04T00:10:00Z')];
  // The id is taken while the dinner has one food, to prove that neither a later food nor the
  // deletions change it.
  const { id: subject_id } = await dinner();
  await noah.post('v1/xfeed/create/', { owner_id: noah.id, message: 'Too much?', type: 'food_feedback', subject_id });
  // The dinner's time would now pass midnight, so it is held at the last second of its day:
  // 23:59:59 at UTC-5 is 04:59:59 UTC.
  food.push(await eat('2026-11-04T06:30:00Z'));
  // The last food was eaten at half past one at night in the member's time zone, but still belongs to the dinner of the
  // evening before.
  expect(await dinner()).toMatchObject({ id: subject_id, created_time: '2026-11-04T04:59:59Z', data: { date: day } });
  for (const id of food) await noah.delete(`v1/data/user/${noah.id}/delete/${id}/food-item/`);
  expect(await dinner()).toMatchObject({ id: subject_id, data: { date: day, food_items: [] } });
});

test('a coach’s comments and insights don’t change when the food is deleted', async () => {
  const [member] = await signInAll(
    createBackend(() => now),
    'maya',
  );
  const data = `v1/data/user/${member.id}`;
  const days = `${data}/days/2026-07-19/${today}`;
  const said = async () => {
    const items: ResponseBody[] = (await member.get(`${days}/xfeed/`)).items;
    const { insights } = await member.get(`${data}/insights/`);
    return [items.filter(({ type }) => type === 'food_feedback'), insights];
  };
  const before = await said();
  // Makes sure that there is something to compare. Two empty lists would also be equal after the
  // deletions.
  expect(before.map(({ length }) => length)).toEqual([4, 6]);
  for (const { id } of (await member.get(`${days}/food-item/`)).food_items)
    await member.delete(`${data}/delete/${id}/food-item/`);
  // `insightsOf` works out the sample coach's insights without the users' own records. Otherwise,
  // the one about protein, for example, would count fewer days once the food is gone.
  expect(await said()).toEqual(before);
});

test('only the member can mark their insights as read, rate them and ask about them', async () => {
  const insights = async () => (await maya.get(`v1/data/user/${maya.id}/insights/`)).insights;
  // Insights come newest first, and in the sample data only the newest is unread, which is why the
  // first one is used.
  const [{ id: insight_id, read_time }] = await insights();
  expect(read_time).toBeUndefined();
  const write = (who: TestUser, path: string, body: object) =>
    who.post(`v1/data/user/${path}/`, { insight_id, ...body });
  expect(await write(theo, 'markread/insight', {})).toMatchObject({ status: 'not-ok' });
  await write(maya, 'markread/insight', {});
  await write(maya, 'set/insight/rating', { rating: 4 });
  await write(maya, 'create/insight/question', { question: 'Why?' });
  const [insight] = await insights();
  expect(insight).toMatchObject({ read_time: '2026-11-04T17:00:00Z', rating: 4, questions: [{ question: 'Why?' }] });
  // Only the coach whom the member has chosen can answer the question.
  const answer = { question: 'Ask me instead.' };
  expect(await write(theo, 'create/insight/question', answer)).toMatchObject({ status: 'not-ok' });
  // The coach uses the same route and field as the member, but the text is stored as the `answer`
  // to the open question instead of as a new question.
  await write(ines, 'create/insight/question', { question: 'Because.' });
  const answered = { question: 'Why?', answer: 'Because.', trainer_id: ines.id };
  expect((await insights())[0].questions).toMatchObject([answered]);
  // The id was read before the coach answered, so answering must not change it.
  await write(maya, 'delete/insight/question', { question_id: insight.questions[0].id });
  expect((await insights())[0].questions).toEqual([]);
});

test('a new coach’s insights stay read after a flight', async () => {
  let time = Date.parse('2026-11-04T01:00:00Z');
  const [member, coach] = await signInAll(
    createBackend(() => time),
    'noah',
    'marcus',
  );
  await member.post('v1/data/user/create/attribute/', { slug: 'coach_select', value: coach.id });
  // Forty hours lead to 2026-11-05T17:00Z. The first insight is due at 9:30 on the day after the
  // choice: 2026-11-04 at UTC-5, but 2026-11-05 at offset 0. It is past in both cases.
  time += 40 * 3_600_000;
  const first = async () => (await member.get(`v1/data/user/${member.id}/insights/`)).insights[0];
  const { id: insight_id } = await first();
  await member.post('v1/data/user/markread/insight/', { insight_id });
  await member.post('v1/data/user/set/insight/rating/', { insight_id, rating: 4 });
  // The choice was made on 2026-11-03 at UTC-5 but on 2026-11-04 in UTC. `idDayOf` takes the UTC
  // day, so the id, under which the rating is stored, survives the change of time zone.
  await member.post('v1/account/timezone/', { offset: 0 });
  expect(await first()).toMatchObject({ id: insight_id, rating: 4 });
});

test('only a coach has clients', async () => {
  const { clients, unassigned } = await ines.get('ines/xclients/');
  expect(clients).toContainEqual(expect.objectContaining({ id: maya.id, first_name: 'Maya' }));
  expect(unassigned).not.toHaveLength(0);
  // A member who is not a coach gets empty lists, not an error.
  expect(await maya.get('maya/xclients/')).toMatchObject({ clients: [], all: [], unassigned: [] });
});

test('every coach may welcome a new member, who becomes the client of the chosen one', async () => {
  const [marcus, newcomer] = await signInAll(
    createBackend(() => now),
    'marcus',
    'noah',
  );
  const listing = async () => {
    const lists = await marcus.get('marcus/xclients/');
    return ['clients', 'unassigned'].filter((name) => lists[name].some(({ id }: ResponseBody) => id === newcomer.id));
  };
  const greeting = async () => (await marcus.post('v1/xfeed/create/', { owner_id: newcomer.id, message: 'Hi' })).status;
  expect([await listing(), await greeting()]).toEqual([['unassigned'], 'ok']);

  // The cases build on each other, each choice replacing the one before. The last value is no
  // coach's id but still counts as a choice: the member is not unassigned again, and Marcus stays
  // locked out.
  for (const [value, lists, status] of [
    [marcus.id, ['clients'], 'ok'],
    [ines.id, [], 'not-ok'],
    ['the automated coach', [], 'not-ok'],
  ]) {
    await newcomer.post('v1/data/user/create/attribute/', { slug: 'coach_select', value });
    expect([await listing(), await greeting()]).toEqual([lists, status]);
  }
});

test('a stranger can read the profile of a coach, and no other attributes', async () => {
  await ines.post('v1/data/user/create/attribute/', { slug: 'goal_weight', value: '130' });
  const { attributes } = await noah.get(`v1/data/user/${ines.id}/coaching-profile/`);
  const slugs = attributes.map(({ slug }: ResponseBody) => slug);
  expect([slugs.includes('intro'), slugs.includes('goal_weight')]).toEqual([true, false]);
});

test('a newly chosen coach writes insights from then on, and comments that suit each lunch', async () => {
  let time = now;
  const [newcomer, coach] = await signInAll(
    createBackend(() => time),
    'noah',
    'ines',
  );
  await newcomer.post('v1/data/user/create/attribute/', { slug: 'coach_select', value: coach.id });
  const insights = async () => (await newcomer.get(`v1/data/user/${newcomer.id}/insights/`)).insights;
  // Still empty because the first insight is due at 9:30 on the next morning.
  expect(await insights()).toEqual([]);
  const lunches: [day: string, wine: number][] = [
    ['2026-11-06', 60],
    ['2026-11-09', 0],
  ];
  for (const [date, alcohol] of lunches) {
    // The clock moves to 20 minutes after the lunch, so the food is not uploaded before it was
    // eaten.
    time = Date.parse(`${date}T18:00:00Z`);
    const lunch = { date, meal_type: 'lunch', time: `${date}T17:40:00Z` };
    const { food_item } = await newcomer.upload('v1/account/images/food-item/', lunch);
    const plate = { calories: 500, protein: 40, fiber: 9, alcohol, analyzed_by: coach.id };
    await coach.post('v1/food-item/update/nutrients/', { food_item_id: food_item.id, ...plate });
  }
  time += 86_400_000;
  // The choice on 2026-11-04 plus 85 days, less the 84 of `wear_at_night`, gives 2026-11-05, and
  // 9:30 at UTC-5 is 14:30 UTC. The `protein` check, with 87, falls before the choice and is left
  // out. The next one, `weight`, is not due until 2026-11-27.
  expect(await insights()).toMatchObject([
    { slug: 'wear_at_night', created_time: '2026-11-05T14:30:00Z', questions: [] },
  ]);
  const items: ResponseBody[] = (await newcomer.get(`v1/data/user/${newcomer.id}/days/2026-08-07/2026-11-10/xfeed/`))
    .items;
  const words = items.filter(({ author_id }) => author_id === coach.id).map(({ message }) => message);
  // "A treat" opens the only text of the lowest rank in `mealFeedback`. Without stars, a score of
  // 54 is below 80, 65 and 55, which gives rank 3. Better ranks pick among texts at random, so the
  // second lunch is only checked for not getting this one.
  expect(words).toEqual([expect.stringMatching(/^A treat/), expect.not.stringMatching(/^A treat/)]);
});
