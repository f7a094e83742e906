/*
 * Follows in-app links without the navigator and compares the route and parameters that they ask
 * for. Fixed links come first, at a held time, because several rules depend on today. The last
 * test makes thousands of random links from known kinds and awkward words, keeps a few distinct
 * parameter sets per route, and then opens each of those in the app against a local back end,
 * where neither an error nor a request to an unexpected address may occur.
 */
import { inspect } from 'node:util';
import { screen } from '@testing-library/react-native';
import { DateTime } from '@/core/time';
import { alert } from '@/platform/alert';
import { settings } from '@/settings';
import type { RouteName } from '@/shared/navigation';
import { askLocalBackend, signInAs } from '@/testing/localBackend';
import { advanceTime, holdTime, openApp } from '@/testing/openApp';
import { linkKinds } from './kinds';
import { openUrlWithParams } from './NotificationUrlUtils';

jest.mock('@/platform/alert', () => ({ alert: jest.fn() }));
// Unknown links are logged, and the random test follows ten thousand links.
jest.spyOn(console, 'log').mockImplementation(() => {});

/**
 * Both have the 36 characters by which the rules recognise a user id.
 */
const VIEWER = '11111111-1111-4111-8111-111111111111';
const OTHER = '22222222-2222-4222-8222-222222222222';

/** Replaces dates with day keys, as they are written in the links. */
const readable = (params?: object) =>
  Object.fromEntries(
    Object.entries(params ?? {}).map(([key, value]) => [key, value instanceof DateTime ? value.dayKey() : value]),
  );

/**
 * Returns the parameters unchanged, with real dates, since the random test hands them to the app.
 * A link that opens nothing gives undefined.
 */
function follow(link: string, isCoach = false): [RouteName, object] | undefined {
  const navigate = jest.fn();
  openUrlWithParams(link, { navigate, from: 'appNotification', light: true, viewerId: VIEWER, isCoach });
  expect(navigate.mock.calls.length).toBeLessThanOrEqual(1);
  return navigate.mock.calls[0];
}

function open(link: string, isCoach = false): [RouteName, object] | undefined {
  const [route, params] = follow(link, isCoach) ?? [];
  return route && [route, readable(params)];
}

beforeEach(() => {
  // A Wednesday.
  holdTime(new Date(2021, 2, 10, 12));
  jest.mocked(alert).mockClear();
});
afterEach(() => jest.useRealTimers());

const from = 'appNotification';
const day = (date: string, title: string) => ['Day', { date, title, from, light: true }];
const week = (date: string, end: string) => [
  'Details',
  { section: 'overview', period: 'week', date, end, title: 'Last Week' },
];
const meal = { section: 'food', from: 'notification', userId: VIEWER, date: '2021-03-05', light: true };

// Several links fail on their first segment alone: it is case-sensitive, isn't cut at a question
// mark, and is `https:` for a web address. `/user/..%2Faccount` stays a username because segments
// aren't decoded.
test.each([
  ['quorvel://day/2021-03-05', day('2021-03-05', 'March 5')],
  ['/day/', day('2021-03-10', 'March 10')],
  ['day/yesterday', day('2021-03-10', 'March 10')],
  ['day/2021-02-30', day('2021-03-10', 'March 10')],
  ['yesterday', day('2021-03-09', 'March 9')],
  ['/week/2021-03-03/', week('2021-03-01', '2021-03-07')],
  // A link to a Sunday opens the week that begins on the next day.
  ['/week/2021-03-07', week('2021-03-08', '2021-03-14')],
  ['/week/2021-13-07', week('2021-03-01', '2021-03-07')],
  ['/month/2021-03-15', ['Details', { section: 'overview', period: 'month', date: '2021-03-15', end: '2021-03-31' }]],
  ['/month/', undefined],
  ['/year/2020', ['Details', { section: 'overview', period: 'year', date: '2020-01-01', end: '2020-12-31' }]],
  ['/year/20', undefined],
  ['/user/ab', undefined],
  ['/profile/ab', ['Profile', { username: 'ab', from }]],
  ['/profile/..', undefined],
  [`/user/${OTHER}`, ['Profile', { userId: OTHER, from }]],
  [`/profile/${OTHER}x`, undefined],
  ['/user/..%2Faccount', ['Profile', { username: '..%2Faccount', from }]],
  ['/goals/', ['Attributes', { tab: 'goals' }]],
  ['/goals/coach', ['Attributes', { tab: 'coach' }]],
  ['/analytics/', undefined],
  ['/analytics/sleep', ['Analytics', { section: 'sleep', from: 'notification', userId: VIEWER }]],
  ['/meal/2021-03-05/dinner', ['Meal', { ...meal, dateString: '2021-03-05', meal: 'dinner' }]],
  ['/meal/2021-03-05/constructor', undefined],
  ['/meal/2021-3-5/dinner', undefined],
  ['/x/', ['XFeed', { from, ownerId: VIEWER }]],
  [`/x/${OTHER}`, undefined],
  [`/xfeed/${OTHER}`, ['XFeed', { from, ownerId: VIEWER, id: OTHER }]],
  ['/xfeed/abc', ['XFeed', { from, ownerId: VIEWER, id: 'abc' }]],
  ['/camera/', ['Camera', { from, food: true }]],
  ['/mood/', ['MoodAdd', { from }]],
  ['/Day/2021-03-05', undefined],
  ['/day?date=2021-03-05', undefined],
  ['/constructor', undefined],
  ['/__proto__/x', undefined],
  ['https://elsewhere.example/day/', undefined],
  ['', undefined],
])('the link "%s" opens the right screen, or nothing', (link, opened) => {
  expect(open(link)).toEqual(opened);
  // Only workout links without an id show an alert, and the table has none.
  expect(alert).not.toHaveBeenCalled();
});

test('a coach can open the chats of others', () => {
  expect(open(`/x/${OTHER}`, true)).toEqual(['XFeed', { from, ownerId: OTHER }]);
});

test('a workout link opens the workout, or explains where to find it if the link names none', () => {
  expect(open('/run/2021-03-05/8812')).toEqual([
    'Details',
    { section: 'sport', period: 'event', item: { id: '8812' }, date: '2021-03-05', sportType: 'run', title: '', from },
  ]);
  expect(open('/bike/2021-03-05/')).toBeUndefined();
  // A relative segment is emptied before the rule sees it, so this counts as a missing id as well
  // and brings the second alert.
  expect(open('/run/2021-03-05/..')).toBeUndefined();
  expect(alert).toHaveBeenCalledTimes(2);
});

test('random links neither crash the app nor request URLs outside the back end', async () => {
  expect(open('x'.repeat(10_000))).toBeUndefined();
  const nonsense =
    '/ / / // . .. %2F %2e%2e %00 ? # & 2021-03-05 2021-99-99 0000-00-00 dinner constructor __proto__ quorvel:// 😀 \u0000 ';
  const words = [...linkKinds.keys(), ...nonsense.split(' '), OTHER, 'x'.repeat(10_000)];
  // A fixed seed gives the same links in each run. The first call makes it 7 × 48,271 = 337,897,
  // so `pick(7)` yields 0 and the first link has one word.
  let seed = 7;
  const pick = (count: number) => {
    seed = (seed * 48_271) % 2_147_483_647;
    return seed % count;
  };
  // Collects up to four different sets of parameters for each route.
  const opened = new Map<RouteName, object[]>();
  for (let i = 0; i < 10_000; i++) {
    // About half the links are joined without slashes, which gives odd kinds and segments.
    const link = Array.from({ length: 1 + pick(7) }, () => words[pick(words.length)]).join(pick(2) ? '/' : '');
    const [route, params] = follow(link, pick(2) === 0) ?? [];
    if (!route || !params) continue;
    const known = opened.get(route) ?? [];
    // The cap limits how many screens have to be opened below.
    if (known.length < 4 && !known.some((each) => inspect(each) === inspect(params)))
      opened.set(route, [...known, params]);
  }
  // Guards the checks below, which would prove little if few random links matched a route.
  expect(opened.size).toBeGreaterThan(20);

  const asked = askLocalBackend();
  // Collects errors instead of printing them, so that the check after the loop sees those of all
  // screens.
  const errors = jest.spyOn(console, 'error').mockImplementation(() => {});
  await signInAs('sample@example.com');
  for (const [route, all] of opened)
    for (const params of all) {
      await openApp([route, params]);
      await advanceTime(3000);
      screen.unmount();
    }
  expect(errors.mock.calls).toEqual([]);
  // `new URL` resolves segments such as "..". If a URL contains one, the resolved URL differs.
  expect(
    asked.filter((address) => !address.startsWith(settings.websiteBase) || new URL(address).href !== address),
  ).toEqual([]);
  // The test opens some sixty screens, which takes long.
}, 240_000);
