/*
 * Checks the rules for manual entries without opening a screen: typed text and units go in, and
 * either the request body or the text of the objection comes out. The tables run through
 * `checkItemForm` for the item types and `checkBlood` for the blood values, and `told` and
 * `matching` reduce both outcomes to one comparison. The cases share one fixed moment as their
 * time.
 */
import { DateTime } from '@/core/time';
import type { Units } from '@/core/user/records';
import { checkBlood } from './bloodValues';
import type { CheckResult } from './checks';
import { checkItemForm, defaultStartAndEnd, ITEM_TYPES, type ItemForm } from './itemTypes';

/**
 * Months count from 0 here, so 10 is November. The expected UTC texts put 7:05 local time at
 * 12:05Z, so these cases need a zone five hours behind UTC.
 */
const time = DateTime.local(2026, 10, 4, 7, 5);
const lasting = (seconds: number) => ({ endTime: time.add(seconds, 'seconds') });

/** The request, or the text of the alert that stops it. */
const told = <T>(checked: CheckResult<T>) =>
  'body' in checked ? checked.body : (checked.objection.message ?? checked.objection.title);
/**
 * A pattern is compared with the objection's text, and an object with only the fields it names, so
 * a row can leave out the rest of the request.
 */
const matching = (expected: object | RegExp) =>
  expected instanceof RegExp ? expect.stringMatching(expected) : expect.objectContaining(expected);

// The unit systems are mixed on purpose in these rows: "british" takes kilograms but miles,
// "canada" pounds but kilometres. Several rows sit at an edge, such as 210.9 beats, which is cut
// to 210 before the check, and 36,000 seconds, the longest workout that passes.
test.each<[string, Units, Partial<ItemForm>, object | RegExp]>([
  ['weight', 'british', { value: '9' }, /too low.*kilograms$/],
  ['weight', 'british', { value: '250' }, /too high to save/],
  ['weight', 'metric', { value: '100' }, { value: expect.closeTo(220.462), time: time.unix(), source: 'App' }],
  ['weight', 'canada', { value: '550' }, { value: 550 }],
  ['weight', 'canada', { value: '.' }, /^Please enter a value$/],
  ['heartrate', 'imperial', { value: '210.9' }, { value: 210 }],
  ['heartrate', 'imperial', { value: '19.9' }, /too low/],
  ['bodyfat', 'imperial', { value: '2' }, { value: 2 }],
  ['bodyfat', 'imperial', { value: '55.1' }, /too high/],
  ['bloodpressure', 'imperial', { value: '120.5', value2: '80' }, { value: '120.5', systolic: 120, diastolic: 80 }],
  ['bloodpressure', 'imperial', { value: '120' }, /Missing data/],
  ['run', 'british', { value: '3.1' }, { distance: 4988, workout_type: 'Running', start_time: time.unix() }],
  ['bike', 'canada', { value: '5' }, { distance: 5000, workout_type: 'Cycling', type: 'bike' }],
  ['run', 'imperial', { value: '.' }, /distance!/],
  ['run', 'imperial', { value: '9'.repeat(400) }, /distance!/],
  ['workout', 'imperial', {}, { calories_burned: 150, distance: 0 }],
  ['workout', 'imperial', lasting(36_000), { calories_burned: 2000 }],
  ['workout', 'imperial', lasting(36_001), /would be 10.0 hours/],
  ['meditation', 'imperial', lasting(-1), /flipped/],
  ['sleep', 'imperial', lasting(50_000), { start_time: '2026-11-04T12:05:00Z', end_time: '2026-11-05T01:58:20Z' }],
])('%s in %s units, given %j', (type, units, filled, expected) => {
  // Start and end coincide unless a row replaces the end, which is why the plain workout gets the
  // 150 calories for an unknown duration. `filled` must stay last to override these defaults.
  const form = { time, startTime: time, endTime: time, value: '', value2: '', workoutType: 'Other', ...filled };
  const item = ITEM_TYPES.get(type);
  expect(item && told(checkItemForm(type, item, form, { displayPreferences: { units } }))).toEqual(matching(expected));
});

test('a sleep entered at 7:05 is first taken to be from 21:00 to 6:00', () => {
  const { startTime, endTime } = defaultStartAndEnd('sleep', time, {});
  expect([startTime.format('D H:mm'), endTime.format('D H:mm')]).toEqual(['3 21:00', '4 6:00']);
});

// Glucose in mmol/L is sent in mg/dL at 18 to 1: 5.5 becomes 99 and 5.2 becomes 93.6, with a comma
// accepted as the decimal sign. A 0 is valid for ketones, and lab values carry UTC text where
// glucose has Unix seconds.
test.each<[string, string, string, object | RegExp]>([
  ['glucose', '5,5', 'mmol/L', { value: 99, unit: 'mg/dL', time: time.unix() }],
  ['glucose', '5.2', 'mmol/L', { value: 93.6 }],
  ['glucose', '9', 'mg/dL', /Are you using mmol\/L/],
  ['glucose', '0.5', 'mmol/L', /too low. Please enter/],
  ['glucose', '60', 'mmol/L', /correct units\?/],
  ['glucose', '10', 'mg/dL', /very low/],
  ['glucose', '50', 'mg/dL', { value: 50 }],
  ['glucose', '200', 'mg/dL', { value: 200 }],
  ['glucose', '1000', 'mg/dL', /quite high/],
  ['glucose', 'abc', 'mg/dL', /Please enter a value/],
  ['ketone', '0', 'mmol/L', { value: 0, type: 'ketone' }],
  ['ketone', '-0.1', 'mmol/L', /negative/],
  ['ketone', '25.1', 'mmol/L', /too high/],
  ['blood', '9000', 'mg/dL', { level_type: 'LDL', units: 'mg/dL', time: '2026-11-04T12:05:00Z' }],
  ['blood', '.', 'mg/dL', /Please enter a value/],
  ['blood', '-5', 'mg/dL', /cannot be negative/],
])('%s of "%s" %s', (type, value, unit, expected) => {
  expect(told(checkBlood({ type, subtype: 'LDL' }, { time, unit, value }, false))).toEqual(matching(expected));
});
