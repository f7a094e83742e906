/*
 * Checks the time texts and day lists of `TextUtils` against a clock stopped at `NOW`, so that
 * "today" and "ago" have fixed answers. `ago` goes back by elapsed seconds, while the calendar
 * cases name their dates directly. Several cases cross March 8, 2026, and expect it to have 23
 * hours, so they need a device zone whose clocks went forward that day. One test loads its own
 * copies of the modules to imitate a device with 24 hours.
 */
import { DateTime } from '@/core/time';
import { TextUtils } from './TextUtils';

const NOW = DateTime.local(2026, 2, 9, 14, 30); // Monday, March 9: the clocks went forward the day before
const ago = (seconds: number) => NOW.subtract(seconds, 'second');

beforeEach(() => {
  // `measureTimestamp` and `naturalDay` subtract from `Date.now()`, so it must return `NOW` before
  // the first call.
  jest.useFakeTimers({ now: NOW.valueOf() });
});

// The rows sit at the limits between units: 58.9 loses its fraction, 59 already counts as a
// minute, and 3600 is still given in minutes. 3900 / 3600 = 1.08 becomes "1.1 hours".
test.each([
  // seconds, long, short, without decimals
  [0, '', '', ''],
  [-5, 'Unknown time', 'Unknown time', 'Unknown time'],
  [58.9, '58 seconds', '58 secs', '58 seconds'],
  [59, '1 minute', '1 min', '1 minute'],
  [90, '2 minutes', '2 min', '2 minutes'],
  [3599, '60 minutes', '60 min', '60 minutes'],
  [3600, '60 minutes', '60 min', '60 minutes'],
  [3900, '1.1 hours', '1.1 hrs', '1 hour'],
  [7200, '2.0 hours', '2 hrs', '2 hours'],
  [4_444_000, '1,234 hours', '1,234 hrs', '1,234 hours'],
])('%p seconds', (seconds, long, short, whole) => {
  // The functions are called detached from `TextUtils`, so they must not depend on `this`.
  const { durationFormat } = TextUtils;
  expect([durationFormat(seconds), durationFormat(seconds, true), durationFormat(seconds, false, true)]).toEqual([
    long,
    short,
    whole,
  ]);
});

// Parts that are zero are left out: 40 days and 60 seconds contain no full hour, so the minute
// follows the days directly.
test.each([
  [59, '', '', ''],
  [11_100, '3 hr 5 min', '3 hours 5 minutes', '3.0 hours'],
  [6000, '1 hr 40 min', '1 hours 40 minutes', '1.0 hours'],
  [40 * 86_400 + 60, '40 d 1 min', '40 days 1 minutes', '40.0 days'],
])('%p seconds in parts', (seconds, short, long, single) => {
  const { formattedDuration } = TextUtils;
  expect([
    formattedDuration(seconds),
    formattedDuration(seconds, true),
    formattedDuration(seconds, false, true),
  ]).toEqual([short, long, single]);
});

test('a running clock', () => {
  // Below 10, the number itself comes back, not a string. 75.6 loses its fraction, and an hour
  // stays in minutes.
  expect([5, 10, 75.6, 3600].map(TextUtils.clockFormat)).toEqual([5, '0:10', '1:15', '60:00']);
  expect([0, 45, 60, 65].map(TextUtils.secondsToMinutesAndSeconds)).toEqual([
    '0 seconds',
    '45 seconds',
    '1:00',
    '1:05',
  ]);
});

// The two columns have separate limits. 86,399 seconds ago was already March 8 on the calendar,
// but less than 24 hours have passed, so `naturalDay` still says "Today". A negative age is a time
// in the future.
test.each([
  [-500, 'Just now', 'Today'],
  [44, 'Just now', 'Today'],
  [50, 'a minute ago', 'Today'],
  [600, '10 min ago', 'Today'],
  [3600, 'an hour ago', 'Today'],
  [86_399, 'a day ago', 'Today'],
  [86_400, 'a day ago', 'Yesterday'],
  [172_800, '2 days ago', 'Mar 7'],
  [90 * 86_400, '3 months ago', 'Dec 9'],
  [800 * 86_400, '2 years ago', 'Dec 30'],
])('%p seconds ago', (seconds, relative, day) => {
  expect([TextUtils.measureTimestamp(ago(seconds)), TextUtils.naturalDay(ago(seconds))]).toEqual([relative, day]);
});

test('times of day on a device that shows 12 hours', () => {
  const at = (hour: number, minute: number) => TextUtils.displayTime(DateTime.local(2026, 2, 9, hour, minute));
  expect([at(0, 0), at(9, 5), at(12, 0), at(23, 59)]).toEqual(['12:00 am', '9:05 am', '12:00 pm', '11:59 pm']);
  expect(TextUtils.time('09:30 AM')).toBe('9:30 am');
});

test('times of day on a device that shows 24 hours', () => {
  jest.isolateModules(() => {
    // `doMock` isn't hoisted, so it must come before the `require` calls that load the mocked
    // module.
    jest.doMock('@/platform/hourFormat', () => ({ readHourFormat: () => '24', LOCALE: 'de-DE' }));
    // `DateTime` must come from the same isolated modules as `TextUtils`. An instance of the class
    // imported at the top would fail the `instanceof` check in `times.ts` and give an empty text.
    const time = require('@/core/time') as typeof import('@/core/time');
    const { TextUtils } = require('./TextUtils') as typeof import('./TextUtils');
    // Affects only the isolated copy of the clock formats, so the other tests keep theirs.
    time.setClockFormats(() => ({ LT: 'HH:mm', LTS: 'HH:mm:ss' }));
    const at = (hour: number, minute: number) => TextUtils.displayTime(time.DateTime.local(2026, 2, 9, hour, minute));
    // "HH:mm" yields "00:00" and "09:05", and `displayTime` then removes one leading zero.
    expect([at(0, 0), at(9, 5), at(12, 0), at(23, 59)]).toEqual(['0:00', '9:05', '12:00', '23:59']);
  });
});

test('invalid times result in an empty text', () => {
  const { displayTime, daysSince, measureTimestamp, naturalDay, naturalDate } = TextUtils;
  // An instance of `DateTime` whose `isValid()` is false, unlike the missing values tested beside
  // it.
  const invalid = DateTime.at(Number.NaN);
  expect([displayTime(undefined), daysSince(null), measureTimestamp(invalid), naturalDay(invalid)]).toEqual(
    Array(4).fill(''),
  );
  expect(['', 'soon', '2026-03-09', '2026-03-08', '2026-03-06'].map(naturalDate)).toEqual([
    '',
    '',
    'today',
    'yesterday',
    'on Friday',
  ]);
  // 3000 minutes exceed the limit of 2880, so they are given as 3000 / 1440 days; 90 minutes are
  // given as hours.
  expect([daysSince(ago(3000 * 60)), daysSince(ago(5400))]).toEqual(['2.083 days', '1.50 hours']);
});

test('the position in a day takes its length into account', () => {
  const short = DateTime.local(2026, 2, 8);
  const noon = DateTime.local(2026, 2, 8, 12);
  // The clocks skipped an hour in the morning, so noon comes 11 hours after midnight in a day of
  // 23.
  expect(TextUtils.getTimePercentOfDay(noon, short)).toBeCloseTo((11 / 23) * 100);
  expect(TextUtils.getTimePercentOfDay(undefined, short)).toBe(0);
  const summerNoonOnWinterClock = DateTime.at(Date.parse('2026-07-10T17:00:00Z'), -300);
  // The time reads 12:00 at its offset of -300 minutes. The day's start is moved to 00:00 at that
  // same offset, so exactly 12 of 24 hours have passed.
  expect(TextUtils.getTimePercentOfDay(summerNoonOnWinterClock, DateTime.local(2026, 6, 10))).toBe(50);
  const nap = { startTime: noon, endTime: noon.add(20, 'minute') };
  expect([TextUtils.getDuration(nap), TextUtils.getHumanDuration(nap), TextUtils.getHumanDuration({})]).toEqual([
    1200,
    '20 min',
    '',
  ]);
});

test('lists of days and months include both ends, whatever the time of day', () => {
  const days = (from: DateTime, to: DateTime) =>
    TextUtils.getDayRange(from, to).map(({ date, moment }) => `${date} ${moment.hour()}`);
  // The range starts at 23:00 and ends at 0:00, yet both days are listed, each from its midnight.
  expect(days(DateTime.local(2026, 2, 7, 23), DateTime.local(2026, 2, 9))).toEqual([
    '2026-03-07 0',
    '2026-03-08 0',
    '2026-03-09 0',
  ]);
  expect(days(NOW, NOW)).toEqual(['2026-03-09 0']);
  // An end before the start gives an empty list, not an error.
  expect(days(NOW, NOW.subtract(1, 'day'))).toEqual([]);

  // Starting on the 31st must not skip February, which has no such day.
  const months = TextUtils.getMonthRange(DateTime.local(2026, 0, 31), DateTime.local(2026, 3, 1));
  expect(months.map(({ date, past, current, future }) => [date, past, current, future])).toEqual([
    ['2026-01-01', true, false, false],
    ['2026-02-01', true, false, false],
    ['2026-03-01', false, true, false],
    ['2026-04-01', false, false, true],
  ]);
});

test.each([
  [[], [0]],
  [
    ['2024-01-01', '2024-01-02', '2024-01-04'],
    [2, 1],
  ],
  // These days are not consecutive, although their midnights are only 47 hours apart: the clocks went forward on March 8.
  [
    ['2026-03-07', '2026-03-09'],
    [1, 1],
  ],
])('runs of %p', (keys, lengths) => {
  // An empty list of keys gives one empty run, hence the length 0.
  expect(TextUtils.getContiguousChunks(keys).map((run) => run.length)).toEqual(lengths);
});
