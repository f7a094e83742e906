/*
 * Checks values that are prepared for display: health scores, glucose hues, adjusted colours and
 * thinned routes. Most rows sit on either side of a threshold.
 */
import { TextUtils } from './TextUtils';

test.each([
  [19, false, 0],
  [80, false, 76],
  [80, true, 72],
  [87, false, 72],
  [undefined, false, 72],
])('a score of 72 with an accuracy of %p percent (exact: %p) is shown as %p', (accuracy, exact, expected) => {
  expect(TextUtils.getRoundedHealthScoreNumber({ totalScore: 72 }, { accuracy }, exact)).toBe(expected);
});

// Hue 0 is red and 120 is green. The hue passes green at 115 before it drops to 1.2 at 156.
test('glucose is green in the normal range, and red far below and above it', () => {
  expect(
    [40, 50, 75, 90, 110, 115, 156, 200].map((glucose) => Math.round(TextUtils.getGlucoseHue(glucose) * 10) / 10),
  ).toEqual([0, 0, 60, 120, 120, 136.5, 1.2, 0]);
});

test.each([
  ['#336699', [], '#336699'],
  ['rgb(51,102,153)', [10], '#4d80b3'],
  ['#336699', [0, 50], '#0066cc'],
  ['#336699', [0, 0, 10], '#264d73'],
  ['#336699', [0, 0, 0, 100], '#666666'],
  ['#808080', [0, 50], '#808080'],
  ['white', [0, 0, 100], '#000000'],
  ['no colour', [10], ''],
])('%s changed by %p is %s', (color, amounts, expected) => {
  expect(TextUtils.boost(color, ...amounts)).toBe(expected);
});

// The first point is kept, then one per step: 151 points with a step of 3 leave 51, and 221 with a
// step of 4 leave 56.
test.each([
  [100, 100],
  [101, 51],
  [151, 51],
  [221, 56],
  [400, 100],
])('a route of %d points keeps %d', (count, kept) => {
  expect(TextUtils.samplePoints(Array.from({ length: count }, (_, index) => index))).toHaveLength(kept);
});
