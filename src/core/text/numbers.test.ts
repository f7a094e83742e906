/*
 * Checks the basic number formatters: separators, estimates, step counts, and small helpers for
 * padding, bars and words. The tables concentrate on values next to a threshold, where the
 * rounding or the number of decimals changes.
 */
import { TextUtils } from './TextUtils';

const { numberFormat, fuzzyNumberFormat, stepCountFormat, leftPad, ordinal, barFill, capitalize, pluralize } =
  TextUtils;

// Zero gives an empty text, so callers that want "0" must supply it. Strings keep their digits,
// and grouping also reaches a run of four or more decimals: "5678" becomes "5,678".
test.each([
  [0, undefined, ''],
  [Number.NaN, undefined, ''],
  ['', undefined, ''],
  [undefined, 2, ''],
  [999, undefined, '999'],
  [1234.5, undefined, '1,235'],
  [-1234.5, undefined, '-1,235'],
  [-0.4, undefined, '0'],
  [1234567.891, 3, '1,234,567.891'],
  ['1234.5', undefined, '1,234.5'],
  ['1234.5678', 1, '1,234.5,678'],
  ['-123456', undefined, '-123,456'],
] as const)('number %p with %p decimals reads %p', (value, decimals, expected) => {
  expect(numberFormat(value, decimals)).toBe(expected);
});

// Up to 1000 the step is 10, above it 100: 1250 / 100 is 12.5, which rounds to 13 and gives 1,300.
test.each([
  [87, '87'],
  [100, '100'],
  [155, '160'],
  [1000, '1,000'],
  [1234, '1,200'],
  ['1250', '1,300'],
])('an estimate of %p reads %p', (value, expected) => {
  expect(fuzzyNumberFormat(value)).toBe(expected);
});

// Above 19000 the decimal is dropped, so 19500 rounds up to 20k.
test.each([
  [0, false, '0'],
  [undefined, false, '0'],
  [999.9, false, '999'],
  [1000, false, '1k'],
  [12345, false, '12.3k'],
  [12345, true, '12k'],
  [19000, false, '19k'],
  [19001, false, '19k'],
  [19500, false, '20k'],
  [1234567, false, '1,235k'],
])('%p steps (whole: %p) read %p', (steps, whole, expected) => {
  expect(stepCountFormat(steps, whole)).toBe(expected);
});

// `leftPad` also cuts: 123 at width 2 loses its first digit. A bar of 0 out of 0 is empty, not
// NaN.
test('ordinals, padding, bars, capitals and plurals', () => {
  expect([1, 11, 22, 113, 101, 12, 3].map(ordinal)).toEqual(['1st', '11th', '22nd', '113th', '101st', '12th', '3rd']);
  expect([leftPad(7, 2), leftPad(123, 2), leftPad(0, 2)]).toEqual(['07', '23', '00']);
  expect([barFill('30', 60), barFill(90, 60), barFill(0, 0)].map(({ width }) => width)).toEqual(['50%', '100%', '0%']);
  expect([capitalize('hello WORLD'), capitalize("don't élan")]).toEqual(['Hello World', "Don't Élan"]);
  expect(['goal', 'steps', 'social', ''].map(pluralize)).toEqual(['goals', 'steps', 'social', '']);
});
