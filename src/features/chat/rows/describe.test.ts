/*
 * Checks how chat items become rows, what a press on them opens, and how their time is written.
 * The shared chat has a coach looking at a client whose clock is 3 hours behind. Most cases build
 * an item with the small helpers, pass it through `rowOf`, and read the row or the calls recorded
 * by a mock.
 */
import { DateTime } from '@/core/time';
import * as addresses from '@/platform/openUrl';
import { type ChatInfo, type ChatItem, describeItem, describeTime } from './describe';

const navigate = jest.fn();
const chat: ChatInfo = {
  viewer: { id: 'coach', displayPreferences: { units: 'metric' } },
  owner: { id: 'client' },
  ownerId: 'client',
  timeDiff: 3,
  showExtras: false,
  navigate,
  retrySendMessage: jest.fn(),
};
/**
 * Months count from 0 here, so this is May 4, as the last test expects.
 */
const time = DateTime.local(2026, 4, 4, 10);
/**
 * The item is spread last, so a case can replace the author.
 */
const rowOf = (item: Omit<ChatItem, 'id'>) => describeItem({ id: 'item', authorId: 'client', ...item }, chat);
const food = (...items: object[]) => ({
  foodItems: items.map((item) => ({ id: 'food', time, date: '2026-05-04', ...item })),
});
/**
 * The ends are 45 minutes apart. The workout below also has a duration of 60, and its text shows
 * that the ends decide.
 */
const sport = (more: object) => ({ id: 'sport', startTime: time, endTime: time.add(45, 'minutes'), ...more });

// The mock is shared by all tests, and some compare its whole list of calls.
beforeEach(() => navigate.mockClear());

// In the first case, 850 + 0 + 400.4 is rounded to 1,250. The bike ride has too few metres (5) and
// seconds (200) for either to be named. "constructor" exists on every plain object, and must not
// be taken for a rule.
test.each([
  [{ type: 'lunch', data: food({ calories: 850 }, {}, { calories: 400.4 }) }, 'Ate 1,250 calories for lunch'],
  [{ type: 'lunch', data: food({}, {}, {}) }, 'Ate 3 items for lunch'],
  [{ type: 'lunch', data: food({ caption: 'Skipped' }) }, 'Fasting for lunch!'],
  [{ type: 'lunch', data: food() }, undefined],
  [{ type: 'run', data: { run: sport({ meters: 5200 }) } }, 'I ran 5.2 km'],
  [{ type: 'bike', data: { bike: sport({ meters: 5, duration: 200 }) } }, 'I did a cycling workout'],
  [{ type: 'workout', data: { workout: sport({ duration: 60 }) } }, 'I worked out for 45 minutes'],
  [{ type: 'coach_select', message: '6513270e-269e-4d37-b2a7-4de452e6b438' }, 'Ines is now your coach! 🎉'],
  [{ type: 'did_insight', message: 'roadmap,food,3', academy: {} }, undefined],
  [{ type: 'constructor', message: 'Hello' }, 'Hello'],
  [{ type: 'message', message: 'https://a.example/squat.mp4\nIs my back straight?' }, 'Is my back straight?'],
])('the text of row %#', (item, text) => {
  expect(rowOf(item)?.text).toBe(text);
});

test.each([
  ['message', 'https://a.example/plate.PNG looks good', 'photo', 'https://a.example/plate.PNG'],
  ['message', 'https://a.example/film.mp4', 'video', undefined],
  ['support_message', 'https://a.example/help here', 'text', 'https://a.example/help'],
  ['message', 'http://a.b', 'text', undefined],
  ['message', 'httpx://a.example/plate.png', 'text', undefined],
  ['image', 'tel:0123456789012', 'text', undefined],
  ['video', 'https://a.example/film', 'video', undefined],
] as const)('%s "%s" shows as %s and opens %s', (type, message, shown, opens) => {
  // An earlier case leaves its spy in place, so its calls are cleared first. Otherwise a case that
  // opens nothing would see the address before it.
  const open = jest.spyOn(addresses, 'openUrl').mockClear().mockResolvedValue(true);
  const row = rowOf({ type, message, videoLink: message });
  row?.press?.();
  expect([Boolean(row?.[shown]), open.mock.lastCall?.[0]]).toEqual([true, opens]);
});

test.each([
  ['food', food({ foodItemType: 'lunch' })],
  ['lunch', { date: '2026-05-04', foodItems: [] }],
])('a comment opens the meal that it is about, also once its food is gone: %s %j', (type, data) => {
  rowOf({ type: 'food_feedback', subject: { id: 'meal', type, data } })?.press?.();
  expect(navigate.mock.calls).toEqual([
    ['Meal', expect.objectContaining({ userId: 'client', dateString: '2026-05-04', subject: 'meal', meal: 'lunch' })],
  ]);
});

test.each([
  ['client', { id: 'client' }],
  ['coach', undefined],
])('a workout of the %s opens as theirs, also while the record of the client is missing', (authorId, guest) => {
  const run = { id: 'item', authorId, type: 'run', data: { run: sport({}) } };
  // With an empty owner, the guest's id can come only from `ownerId`. The coach is the viewer, so
  // their own workout has no guest.
  describeItem(run, { ...chat, owner: {} })?.press?.();
  expect(navigate.mock.lastCall?.[1].guest).toEqual(guest);
});

test('the time is also shown in the time zone of the client', () => {
  const item = { id: 'item', type: 'support_message', createdTime: time };
  // 10:00 less 3 hours gives 07:00. Without a difference the local time is left out, and with
  // extras the label replaces the date.
  expect([
    describeTime(item, { photo: 'there' }, chat),
    describeTime(item, {}, { ...chat, timeDiff: 0, showExtras: true }),
  ]).toEqual(['Photo —\u00a010:00 am (07:00 am local) —\u00a0Monday, May 4', '10:00 am —\u00a0Support Chat']);
});
