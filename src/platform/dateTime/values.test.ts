/*
 * Checks how the text of a date input is merged with the current value and clamped to the bounds,
 * and that a text of the wrong length gives undefined.
 */
import { parseDateInputValue, toDateInputValue } from './values';

const at = (text: string) => new Date(text).getTime();
/**
 * The day 2024-07-10 keeps 18:30, which is past `latest`, so 09:00 results.
 */
const bounds = { value: at('2024-07-09T18:30'), earliest: at('2024-01-01T00:00'), latest: at('2024-07-10T09:00') };

test.each([
  ['date', '2024-01-15', '2024-01-15T18:30'],
  ['time', '07:05', '2024-07-09T07:05'],
  ['datetime', '2024-02-29T23:59', '2024-02-29T23:59'],
  ['date', '2024-07-10', '2024-07-10T09:00'],
  ['date', '0002-07-09', '2024-01-01T00:00'],
  ['date', '', undefined],
  ['date', '20245-07-09', undefined],
] as const)('a %s input with the text "%s" has the value %s', (mode, text, meant) => {
  const time = parseDateInputValue(text, { mode, ...bounds });
  expect(time).toBe(meant && at(meant));
  if (time) expect(toDateInputValue(time, 'datetime')).toBe(meant);
});
