/*
 * Checks parsing, calendar arithmetic and formatting of times, mostly in the zone of the test
 * process. The expected offsets of -04:00 and -05:00 hold only where the clocks follow US Eastern
 * rules. Cases for other zones run in a child process.
 */
import { execFileSync } from 'node:child_process';
import { DateTime, deviceOffset, parseDateTime, parseDay, parseIsoInstant } from '.';

test.each([
  ['2021-03-04T08:00:00Z', '2021-03-04T08:00:00.000Z'],
  ['2021-03-04T08:00', '2021-03-04T08:00:00.000Z'],
  ['2021-03-04T08:00:01.250+02:00', '2021-03-04T06:00:01.250Z'],
  ['2020-02-29T23:59:59-0530', '2020-03-01T05:29:59.000Z'],
])('%s is parsed', (text, expected) => {
  expect(parseDateTime(text)?.toISOString()).toBe(expected);
});

// Each string breaks one rule of the parser, such as a leap day in 2021, text around the date, or
// a sign without digits after it.
test.each([
  '2021-02-29T08:00:00Z',
  '2021-03-04',
  'see 2021-03-04T08:00:00Z',
  '2021-03-04T08:00:00Z.png',
  '2021-03-04T24:00:00Z',
  '2021-13-04T08:00:00Z',
  '2021-03-04T08:00:00+',
])('%s is not parsed as a date-time', (text) => {
  expect(parseIsoInstant(text)).toBeNaN();
});

test('adding a day keeps the time of day across a clock change, adding hours does not', () => {
  // Months count from 0, so this is 7 March.
  const evening = DateTime.local(2026, 2, 7, 20); // the clocks go forward in the night
  expect(evening.add(1, 'day').format('YYYY-MM-DD HH:mm Z')).toBe('2026-03-08 20:00 -04:00');
  expect(evening.add(24, 'hour').format('YYYY-MM-DD HH:mm')).toBe('2026-03-08 21:00');
  expect(evening.add(1, 'day').diff(evening, 'day')).toBe(1);
  expect(evening.endOf('day').isSame(evening, 'day')).toBe(true);
});

test.each([
  ['Africa/Cairo', '2025, 3, 25, 12', 'day', '2025-04-25T23:59:59+03:00'],
  ['America/Santiago', '2016, 7, 19, 12', 'week', '2016-08-20T23:59:59-03:00'],
])('in %s, where the clocks skip midnight, %s ends its %s at midnight', (zone, fields, unit, end) => {
  // A test can't change the time zone of its own process.
  const script = `console.log(require('./DateTime.ts').DateTime.local(${fields}).endOf('${unit}').format())`;
  // `cwd` lets the script's relative `require` find `DateTime.ts`, and `TZ` has to be set before
  // the child starts.
  const options = { cwd: __dirname, env: { ...process.env, TZ: zone } };
  expect(String(execFileSync(process.execPath, ['--require', 'tsx/cjs', '-e', script], options)).trim()).toBe(end);
});

test('the hour that is repeated when daylight saving time ends is a separate hour', () => {
  // 01:30 occurs twice in this night. One hour after the first, at -04:00, comes the second, at
  // -05:00, and rounding must not jump back to the first.
  const again = DateTime.local(2026, 10, 1, 1, 30).add(1, 'hour');
  expect(again.startOf('hour').format('HH:mm Z')).toBe('01:00 -05:00');
  expect(again.endOf('hour').format('HH:mm Z')).toBe('01:59 -05:00');
});

test('adding and comparing months takes their lengths into account', () => {
  const last = DateTime.local(2026, 0, 31);
  expect(last.add(1, 'month').dayKey()).toBe('2026-02-28');
  expect(DateTime.local(2026, 2, 31).diff(last, 'month')).toBe(2);
  // Two months after 31 January is 31 March, so 30 March completes only one.
  expect(DateTime.local(2026, 2, 30).diff(last, 'month')).toBe(1);
  expect(last.diff(DateTime.local(2026, 2, 31), 'month', true)).toBe(-2);
});

test('times are formatted in their own zone or offset', () => {
  const time = DateTime.at(Date.UTC(2026, 11, 25, 0, 5), 330);
  // 00:05 UTC plus 330 minutes is 05:35.
  expect(time.format('dddd, MMMM Do YYYY [at] h:mm a Z')).toBe('Friday, December 25th 2026 at 5:35 am +05:30');
  expect(time.toUtc().format('W E HH:mm')).toBe('52 5 00:05');
  expect(parseDateTime('2026-07-01T12:00:00Z')?.utcOffset()).toBe(deviceOffset);
  expect(parseDay('1990-04-12T00:00:00Z')?.format('YYYY-MM-DD HH:mm')).toBe('1990-04-12 00:00');
});
