/*
 * Chat items travel here from a faked back end answer through the action creators into
 * `InsightStore`, whose getters are then checked. Requests run in the background, so a test waits
 * for `settled` before it reads the store. All tests share that store and a fixed clock: logging
 * out empties the one, and 8:00 on June 10, 2024 decides what counts as today, unread or too early
 * to show.
 */
import { TextUtils } from '@/core/text/TextUtils';
import { now } from '@/core/time';
import { answerWith, offline, refusedResponse, settled } from '@/testing/backend';
import { InsightActionCreators } from './InsightActionCreators';
import { InsightActions } from './InsightActions';
import { InsightStore } from './InsightStore';

const ids = (records: readonly { id?: string }[]) => records.map(({ id }) => id);
/**
 * `more` is spread last, so it can replace the author as well as add fields. The offset is that of
 * the clock in `beforeEach`, so times can be compared by their digits.
 */
const item = (id: string, time: string, more: object = {}) => ({
  id,
  author_id: 'coach',
  created_time: `${time}-04:00`,
  ...more,
});
/**
 * The range in the path has to be that of the call. The faked answer is not filtered by it, so
 * tests can also pass items of May 30 or June 11.
 */
const receive = async (...items: object[]) => {
  answerWith({ 'data/user/ann/days/2024-06-01/2024-06-10/xfeed/': { items } });
  InsightActionCreators.fetchXFeedItems('ann', '2024-06-01', '2024-06-10', true);
  await settled();
};
/**
 * Worked out anew at each call, so it follows a clock that a test has moved. At first it runs from
 * June 7 to June 11.
 */
const lastDays = () => TextUtils.getDayRange(now().subtract(3, 'days'), now().add(1, 'day'));

beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2024-06-10T08:00:00-04:00') });
  InsightActions.receiveUserLogout();
});
afterEach(() => jest.useRealTimers());

test('a chat is grouped by day, and includes messages dated up to ten hours ahead', async () => {
  // The items arrive out of order, so the order expected below must come from the store.
  await receive(
    item('evening', '2024-06-10T19:00:00'),
    item('afternoon', '2024-06-10T17:00:00'),
    item('morning', '2024-06-10T07:00:00'),
    item('same second', '2024-06-10T07:00:00'),
    item('yesterday', '2024-06-09T23:59:59'),
    item('saturday', '2024-06-08T12:00:00'),
    item('tomorrow', '2024-06-11T00:00:00'),
  );
  // At 8:00 the limit is 18:00: 17:00 is shown, while 19:00 and tomorrow are held back. June 7 has
  // no items and gets no group, which makes today the third entry.
  const days = InsightStore.getFeedItemsByDays('ann', lastDays());
  expect(days.map(({ key, title, data }) => [key, title, ids(data)])).toEqual([
    ['2024-06-08', 'Saturday, June 8', ['saturday']],
    ['2024-06-09', 'Yesterday', ['yesterday']],
    ['2024-06-10', 'Today', ['morning', 'same second', 'afternoon']],
  ]);
  // The flat list has no such limit and also contains what is still ahead.
  expect(ids(InsightStore.getAllFeedItems('ann', lastDays()))).toEqual([
    'saturday',
    'yesterday',
    'morning',
    'same second',
    'afternoon',
    'evening',
    'tomorrow',
  ]);
  // 19:00 is now exactly ten hours ahead, so this checks that the limit itself is included.
  jest.setSystemTime(new Date('2024-06-10T09:00:00-04:00'));
  expect(ids(InsightStore.getFeedItemsByDays('ann', lastDays())[2]?.data ?? [])).toContain('evening');
});

test('an item is stored once, and of two in the same second the later one comes first', async () => {
  const answer = (id: string) => item(id, '2024-06-10T07:00:00', { subject_id: 'meal' });
  const meal = item('meal', '2024-06-10T06:00:00', { type: 'lunch' });
  await receive(answer('a'), answer('b'), meal);
  // `a` now comes after `b`, the reverse of the first answer. It has to move to the front and take
  // its new message with it, without leaving the old entry behind.
  await receive(answer('b'), meal, { ...answer('a'), message: 'Edited' });
  expect(InsightStore.getSubjectResponses('ann', 'meal')).toMatchObject([{ id: 'a', message: 'Edited' }, { id: 'b' }]);
  expect(InsightStore.getAllFeedItems('ann', lastDays())).toHaveLength(3);
  InsightActions.receiveFeedReset();
  expect(InsightStore.getAllFeedItems('ann', lastDays())).toEqual([]);
  // The reset clears the chat only; replies that are filed by subject stay.
  expect(InsightStore.getSubjectResponses('ann', 'meal')).toHaveLength(2);
});

test('once a client has changed their coach, the app of the former coach has neither the chat nor comments on meals', async () => {
  await receive(item('comment', '2024-06-10T07:00:00', { subject_id: 'meal' }));
  InsightActions.receiveUnshared({ userId: 'ann', topics: ['conversation'] });
  expect(InsightStore.getSubjectResponses('ann', 'meal')).toEqual([]);
});

test('the subject of a meal is the first item of its type on that day', async () => {
  const lunch = { type: 'lunch' };
  // The later lunch arrives first, so order of arrival can't pass for order of time.
  await receive(item('late', '2024-06-10T07:00:00', lunch), item('early', '2024-06-10T06:00:00', lunch));
  expect(InsightStore.getMealSubject('ann', '2024-06-10', 'lunch')).toBe('early');
  expect(InsightStore.getMealSubject('ann', '2024-06-10', 'dinner')).toBe('');
  // Every plain object inherits these two names, so a lookup by key alone would find a member of
  // the prototype.
  expect(InsightStore.getMealSubject('constructor', '__proto__', 'lunch')).toBe('');
});

test('a meal stays on the day on which it was eaten, even in a distant time zone', async () => {
  // A breakfast in Tokyo. `time` is the time in New York: 18:30 there is 7:30 on the next day in Tokyo.
  const breakfast = (id: string, date: string, time: string) =>
    item(id, time, { type: 'breakfast', data: { date, food_items: [{ id: `${id} food`, date }] } });
  await receive(
    breakfast('monday', '2024-06-10', '2024-06-09T18:30:00'),
    breakfast('tuesday', '2024-06-11', '2024-06-10T18:30:00'),
  );
  // Going by `created_time`, June 10 would yield `tuesday`. The `date` in the data has to decide.
  expect(InsightStore.getMealSubject('ann', '2024-06-10', 'breakfast')).toBe('monday');
});

test('messages of others are unread until they were seen or are too old', async () => {
  // Messages up to 1000 seconds after this time still count as seen: 6:16:40 is read, 6:16:41 is
  // not.
  const seen = new Date('2024-06-10T06:00:00-04:00').getTime() / 1000;
  await receive(
    item('while reading', '2024-06-10T06:16:40'),
    item('unread', '2024-06-10T06:16:41'),
    item('her own', '2024-06-10T07:00:00', { author_id: 'ann' }),
    item('by nobody', '2024-06-10T07:00:00', { author_id: null }),
    item('planned', '2024-06-10T08:00:01'),
    item('old', '2024-05-30T12:00:00'),
  );
  expect(InsightStore.getUnreadFeedItemsCount('ann', seen)).toBe(1);
  // One second less moves the limit to 6:16:39, so both are unread. The time may also be a string.
  expect(InsightStore.getUnreadFeedItemsCount('ann', String(seen - 1))).toBe(2);
  // Even if nothing was ever seen, the old message, the planned one and the one without an author
  // don't count.
  expect(InsightStore.getUnreadFeedItemsCount('ann', 0)).toBe(2);
  expect(InsightStore.getUnreadFeedItemsCount('bob', 0)).toBe(0);
});

const stored = { item: item('sent', '2024-06-10T08:00:00') };

// The last two columns are what the callback is told and which ids the store then holds. Success
// depends on the status, not on whether the item came back.
test.each([
  ['was stored', stored, true, ['sent']],
  ['was stored, without the item in the response', { status: 'ok' }, true, []],
  ['was refused', refusedResponse('No'), false, []],
  ['never arrived', offline, false, []],
])('the callback of a message is told that the message %s', async (_, answer, sent, filed) => {
  const requests = answerWith({ 'xfeed/create/': answer });
  const callback = jest.fn();
  InsightActionCreators.sendMessage('ann', 'Hello', 'text', callback, 'meal', { row: 7 });
  // Without a callback, sending must still work, and this body has no `subject_id`. Both calls get
  // the same stored item, which is filed once.
  InsightActionCreators.sendMessage('ann', 'Hello', 'text', undefined, '');
  await settled();
  expect(callback.mock.calls).toEqual([[sent, { row: 7 }]]);
  expect(ids(InsightStore.getAllFeedItems('ann', lastDays()))).toEqual(filed);
  const body = { owner_id: 'ann', message: 'Hello', type: 'text' };
  expect(requests.map((request) => request.body)).toEqual([{ ...body, subject_id: 'meal' }, body]);
});

// `times` is the number of callback calls as well as of stored items. Unlike in `sendMessage`, a
// refusal doesn't call the callback at all.
test.each([
  [stored, 1],
  [refusedResponse(), 0],
])('an item counts as created once the back end has stored it', async (answer, times) => {
  answerWith({ 'xfeed/create/': answer });
  const callback = jest.fn();
  InsightActionCreators.createXFeedItem('ann', 'Hello', 'journal', callback);
  await settled();
  expect(callback).toHaveBeenCalledTimes(times);
  expect(InsightStore.getAllFeedItems('ann', lastDays())).toHaveLength(times);
});

test('messages from the website are added to the chat, and a failed request changes nothing', async () => {
  await receive(item('a', '2024-06-10T07:00:00'));
  answerWith({ 'ann/ai/xmessages/': { items: [item('b', '2024-06-10T07:30:00')] } });
  InsightActionCreators.fetchXFeedItemsExtra('ann', 'ann');
  await settled();
  answerWith({ 'data/user/ann/days/2024-06-01/2024-06-10/xfeed/': offline });
  // Asks for the same days that brought `a`, so a failure that emptied them would show.
  InsightActionCreators.fetchXFeedItems('ann', '2024-06-01', '2024-06-10');
  await settled();
  expect(ids(InsightStore.getAllFeedItems('ann', lastDays()))).toEqual(['a', 'b']);
});
