/*
 * Checks the pure rules behind the places screens with tables of inputs and expected results:
 * bubble heights, row texts, search, mode order, map addresses and calendar suggestions. Nothing
 * is rendered or fetched. Records come from the sample builders, and times from a helper fixed to
 * March 2024, so results do not depend on the day of the run. Many rows stand in pairs on either
 * side of a limit, so changing a limit in a rule should fail exactly at its pair.
 */
import type { Visit } from '@/core/places/records';
import { travel, visit } from '@/core/places/sampleRecords';
import { DateTime } from '@/core/time';
import { bubbleSize } from '@/shared/dayPlaces/styles';
import { describeVisit } from './list/rows';
import { describeStay, formatTopPlaces, hasEnoughPlaces } from './maps/cities';
import { describeWeekProgress, suggestDays, weeksBefore } from './timeMachine/calendar';
import { orderModes, routeMapUrl } from './travel/travelState';
import { filterNearbyPlaces } from './visit/visitState';

/**
 * The same day that `march(5)` gives, so the sample visit's day keys agree with its times.
 */
const DAY = '2024-03-05';
/**
 * Months count from zero here: 2 is March.
 */
const march = (day: number, hour = 0, minute = 0) => DateTime.local(2024, 2, day, hour, minute);

// Limits of stay length and name length. At 1800 s the bubble grows from 42 to 64, so that limit
// is inclusive. Above 7200 s and 18,000 s, a name of 26 letters gets a taller bubble than a
// shorter one: 90 instead of 75, and 160 instead of 140.
test.each([
  [1799, 5, 42],
  [1800, 5, 64],
  [7201, 5, 75],
  [7201, 26, 90],
  [18_001, 25, 140],
  [18_001, 26, 160],
])('a stay of %i s with a name of %i letters has a bubble of %i', (seconds, letters, height) => {
  expect(bubbleSize(seconds, 'x'.repeat(letters)).height).toBe(height);
});

// Each row overrides a visit from 9:00 to 10:00 that lasts 3600 s. A truncated side loses its
// time. In the last row the visit and its two merged parts make 3 segments, the earliest start
// wins, and a part without a start time must not disturb that.
test.each<[Partial<Visit>, object]>([
  [{ duration: 45 }, { from: '', until: '', length: 'At 9:00 AM' }],
  [{ truncatedStart: true }, { from: '', until: '10:00 am', length: 'For 60 minutes' }],
  [
    { duration: 86_040, truncatedEnd: true },
    { until: '', length: 'All day' },
  ],
  [{ merged: [{ startTime: march(5, 8) }, {}] }, { from: '8:00 am', segments: '3 segments' }],
])('a visit’s row tells its times (%#)', (more, expected) => {
  expect(
    describeVisit(visit('v', DAY, DAY, { startTime: march(5, 9), endTime: march(5, 10), duration: 3600, ...more })),
  ).toMatchObject(expected);
});

// Zoo, at exactly 2000 m, is missing from the first row, so the limit excludes its end, while the
// airport at 2900 m stays. With 32 places, Bakery at 800 m drops out too. The single letter "x"
// does not act as a search, or Logan would not be found.
test.each([
  ['what is within 2 km', 0, '', ['Bakery', 'Logan']],
  ['less in a busy quarter', 28, 'x', ['Logan']],
  ['by name at any distance', 0, 'ZO', ['Zoo']],
  ['by kind', 0, 'anim', ['Zoo']],
  ['as an iPhone writes it', 0, 'Joe’s ', ["Joe's Pizza"]],
])('nearby places: %s', (_, others, text, names) => {
  const places = [
    { name: 'Bakery', distance: 800 },
    { name: 'Zoo', distance: 2000, categoryList: [{ name: 'Animals' }] },
    { name: 'Logan', distance: 2900, isAirport: true },
    { name: "Joe's Pizza", distance: 2950 },
    ...Array.from({ length: others }, () => ({ distance: 2500 })),
  ];
  expect(filterNearbyPlaces(places, text).map(({ name }) => name)).toEqual(names);
});

// The first row has 11 travels of three kinds, which puts bus and taxi ahead, but not the boat
// used once. Ten travels, or 40 of only two kinds, leave the usual order.
test.each([
  [{ bus: 8, taxi: 2, boat: 1 }, 'bus taxi walking'],
  [{ bus: 7, taxi: 2, boat: 1 }, 'walking running cycling'],
  [{ bus: 30, taxi: 10 }, 'walking running cycling'],
])('after the travels %j the modes begin with %s', (counts, first) => {
  const modes = orderModes(Object.entries(counts).map(([activity, count]) => ({ activity, count })));
  expect(modes.slice(0, 3).map(({ name }) => name)).toEqual(first.split(' '));
});

test.each([
  ['light', '33a9a2', 'light=true&tiles=quorvel.light&opacity=0.75'],
  ['sepia', '36e5ff', 'tiles=quorvel.dark&opacity=0.8'],
])('the %s map of a long route gets its sampled points, and the username encoded', (style, color, query) => {
  // The 100 equal points must not appear in the result: the sampled point replaces them, rounded
  // to five decimals, so 1.234567 becomes 1.23457.
  const way = travel('t', DAY, DAY, {
    points: Array(100).fill({ lat: 0, lon: 0 }),
    sampled: [{ lat: 1.234567, lon: -2 }],
  });
  expect(routeMapUrl('a/b', way, style)).toContain(
    `/a%2Fb/point-draw/?color=${color}&points=[[1.23457,-2.00000],]&${query}`,
  );
});

// Four places earn a button within one day and three do not. Two places over 3 days do, but one
// place over 32 days does not. Lengths count both end days: Mar 3 and Apr 3 lie 31 days apart and
// give 32.
test.each([
  [3, march(3, 20), false, ['Mar 3–3']],
  [4, march(3, 20), true, ['Mar 3–3']],
  [2, march(5, 18), true, ['Mar 3–5', '3 days']],
  [1, march(3, 10).add(1, 'month'), false, ['Mar 3–Apr 3', '32 days']],
])('a city of %i places (%#)', (count, lastSeen, hasButton, lines) => {
  const city = { firstSeen: march(3, 9), lastSeen: lastSeen.add(1, 'hour'), places: Array(count) };
  expect([hasEnoughPlaces(city), describeStay(city)]).toEqual([hasButton, lines]);
});

// "A1" and "Zoo" are dropped, and "Old Market (east)" loses its part in brackets.
test('a city’s top places leave out names that say nothing', () => {
  const topPlaces = ['Pier', 'A1', 'Old Market (east)', 'Zoo'].map((name) => ({ name }));
  expect(formatTopPlaces({ topPlaces }, '& more')).toBe('Pier · Old Market & more');
});

// Weeks begin on Monday. The running week is still offered at 5:59 on Sunday but not at 6:00, and
// the next one first appears on Wednesday at noon.
test.each([
  ['Sunday before six', march(24, 5, 59), ['This week 03-18', 'Last week 03-11']],
  ['Sunday at six', march(24, 6), ['Last week 03-18', '2 weeks ago 03-11']],
  ['Wednesday morning', march(27, 11), ['Last week 03-18', '2 weeks ago 03-11']],
  ['Wednesday noon', march(27, 12), ['This week 03-25', 'Last week 03-18']],
])('the weeks on %s', (_, present, expected) => {
  const weeks = weeksBefore(present).map(({ title, start }) => `${title} ${start.format('MM-DD')}`);
  expect(weeks.slice(0, 2)).toEqual(expected);
});

test('jumps keep to the calendar, and to the years since the user signed up', () => {
  // March 31 less a month has no matching day and falls back to February 29. The birthday is
  // February 29 as well, since month 1 is February.
  const jumps = suggestDays(march(31, 9), { daysSinceSignup: 700, birthday: DateTime.local(1996, 1, 29) });
  // A repeated label keeps its last day here, so Christmas and the birthday are compared with the
  // last jump of that name.
  const days = Object.fromEntries(jumps.map(({ label, day }) => [label, day.dayKey()]));
  expect(days).toMatchObject({ 'A month ago': '2024-02-29', 'Your birthday': '2020-02-29', Christmas: '2019-12-25' });
  expect(jumps.at(-1)?.label).toBe('2 years ago');
});

// The greeting and the share come and go separately: both show at 35.71 and 72, only the greeting
// at 20, only the share at 87.5, and neither at 92. The share keeps one decimal, so 72 reads
// "72.0%".
test.each([
  [20, 'Friday', ''],
  [35.71, 'Friday', '35.7%\u00a0of the week!'],
  [72, 'Happy Friday!', '72.0%'],
  [87.5, '', '87.5%'],
  [92, '', ''],
])('%d %% into the week', (percent, greeting, share) => {
  expect(describeWeekProgress(percent, 'Friday')).toEqual({ greeting, share });
});
