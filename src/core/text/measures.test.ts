/*
 * Checks how distances, heights, paces, speeds, weights and temperatures are written for viewers
 * with different unit preferences. Tables run the same measurement through several formatters, so
 * that rows can be compared across unit systems. The later tests cover rounding, missing input and
 * sums over lists.
 */
import type { Units } from '@/core/user/records';
import { TextUtils } from './TextUtils';

const { formattedDistance, formattedElevation, formattedPace, formattedSpeed, formattedSwimPace } = TextUtils;
const { formattedYards, getFormattedWeight, temperatureFormat } = TextUtils;

const person = (units?: Units) => ({ displayPreferences: { units } });
const METRIC = person('metric');

// Canada combines kilometres with pounds, and Britain miles with kilograms and Celsius. Without a
// preference, the imperial units apply. The run of 5000 metres in 1500 seconds takes 1500 / 5 =
// 300 seconds per kilometre, or 1500 / 3.107 = 482.8 per mile, which is cut to 8:02.
test.each([
  ['imperial', '3.1 mi', '3,281 ft', '8:02 min/mi', '7 mph', '2:44/100yd', '1,094 yards', 'lbs', '71° F'],
  ['metric', '5.0 km', '1,000 m', '5:00 min/km', '12 km/h', '3:00/100m', '1,000 meters', 'kg', '22° C'],
  ['canada', '5.0 km', '1,000 m', '5:00 min/km', '12 km/h', '3:00/100m', '1,000 meters', 'lbs', '22° C'],
  ['british', '3.1 mi', '3,281 ft', '8:02 min/mi', '7 mph', '2:44/100yd', '1,094 yards', 'kg', '22° C'],
  [undefined, '3.1 mi', '3,281 ft', '8:02 min/mi', '7 mph', '2:44/100yd', '1,094 yards', 'lbs', '71° F'],
] as const)('%s units', (units, ...expected) => {
  const viewer = person(units);
  expect([
    formattedDistance(5000, false, viewer),
    `${formattedElevation(1000.1, viewer)} ${TextUtils.elevationType(viewer)}`,
    formattedPace(5000, 1500, ':', viewer, false),
    formattedSpeed(5000, 1500, true, viewer),
    formattedSwimPace(1000, 1800, false, viewer),
    formattedYards(1000, false, viewer),
    TextUtils.getWeightUnit(viewer),
    temperatureFormat(21.6, viewer),
  ]).toEqual(expected);
});

// The unit is chosen after rounding. With one decimal, 250 metres become 0.3 km, which is not
// below 0.25, so kilometres stay. With 'int' the figure is 0, and metres are written instead.
// Likewise 1750 metres are 1.1 miles, but 1 mile when whole.
test.each([
  [METRIC, 249, '249m', '249m', '249m'],
  [METRIC, 250, '0.3 km', '0.3 km', '250m'],
  [METRIC, 5000, '5.0 km', '5 km', '5 km'],
  [METRIC, 44_001, '44 km', '44 km', '44 km'],
  [METRIC, 1_500_000, '1,500 km', '1,500 km', '1,500 km'],
  [undefined, 0, '0 feet', '0 feet', '0 feet'],
  [undefined, 80, '262 feet', '262 feet', '262 feet'],
  [undefined, 1609, '1.0 mile', '1 mile', '1 mile'],
  [undefined, 1750, '1.1 miles', '1.1 miles', '1 mile'],
  [undefined, undefined, '', '', ''],
])('the distance for %p of %p metres', (viewer, meters, usual, trimmed, whole) => {
  // The 0 in the first call still gives one decimal, as `formattedDistance` treats it like a
  // missing value.
  expect([
    formattedDistance(meters, true, viewer, 0),
    formattedDistance(meters, true, viewer, 1, true),
    formattedDistance(meters, true, viewer, 'int'),
  ]).toEqual([usual, trimmed, whole]);
});

// Covers the paces from 2:00 to 14:59. Dividing `seconds * 7.3` by 7.3 can give slightly less than
// the whole second, which plain flooring would turn into the second before.
test('paces are not rounded down to the previous second', () => {
  for (let seconds = 120; seconds < 900; seconds++) {
    const written = `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;
    expect(formattedPace(1000, seconds, ':', METRIC)).toBe(written);
    expect(formattedPace(7300, seconds * 7.3, ':', METRIC)).toBe(written);
    expect(formattedSwimPace(50, seconds / 2, true, METRIC)).toBe(written);
  }
  // The style with quotes returns before the unit is added, so `hideUnit` of false changes nothing
  // there. Without a style, 300 seconds are written as decimal minutes.
  expect([formattedPace(1000, 307, 'quotes', METRIC, false), formattedPace(1000, 300, undefined, METRIC)]).toEqual([
    `5'07"`,
    '5.00',
  ]);
});

test('missing and impossible values result in an empty text', () => {
  expect([formattedPace(0, 300), formattedPace(1000, undefined), formattedSwimPace(0, 0)]).toEqual(['', '', '']);
  // These are 3600 km/h and about 1118 mph, above the limits of 2000 and 1000.
  expect([formattedSpeed(1000, 1, false, METRIC), formattedSpeed(1000, 2)]).toEqual(['', '']);
  expect([formattedYards(0), formattedElevation(10, undefined), getFormattedWeight('')]).toEqual(['', undefined, '']);
  // Zero degrees is a real temperature and must not be taken for a missing one.
  expect(
    [0, { temperatureCelsius: 0 }, {}, undefined, { temperatureCelsius: '-3.6' }].map((t) =>
      temperatureFormat(t, METRIC),
    ),
  ).toEqual(['0° C', '0° C', '', '', '-4° C']);
});

test('weights and sums', () => {
  expect([
    getFormattedWeight('180.55'),
    getFormattedWeight(180, true, 1, true),
    getFormattedWeight(0, false, 1),
  ]).toEqual(['181', '81.6 kg', '0.0']);
  // The sum of 1500.9 is cut, not rounded. The entry without metres is dropped before the minimum
  // is taken, since NaN would spread to the result.
  const ways = [{ meters: 1200.5 }, {}, { meters: 300.4 }];
  const { getTotalDistance, getMinDistance, getMaxDistance } = TextUtils;
  expect([getTotalDistance(ways), getMinDistance(ways), getMaxDistance(ways)]).toEqual([1500, 300.4, 1200.5]);
  expect([getTotalDistance(undefined), getMinDistance([]), getMaxDistance(null)]).toEqual([0, 0, 0]);
  expect(TextUtils.getMaxHR([{ bpm: 90 }, { bpm: 141 }, {}])).toEqual({ bpm: 141 });
});
