/*
 * Checks bar lengths at the cap, in the middle of the scale, at the minimum and without a leader's
 * steps.
 */
import { stepCountBarLength } from '.';

// For the halfway user, the top is 0.95 × 12,000 = 11,400 and the floor 0.3 × 4000 = 1200, so 5100
// / 10,200 gives half of 300.
test.each([
  ['the leader', 12_000, 12_000, 4000, 297],
  ['a user halfway between the floor and the top', 6300, 12_000, 4000, 150],
  ['the last, whose bar still holds a name', 1300, 12_000, 1300, 100],
  ['a user while the leader has no steps', 5250, 0, 0, 150],
])('the bar of %s', (_, steps, first, last, length) => {
  expect(stepCountBarLength(steps, first, last, { full: 300, least: 100, topFactor: 0.95 })).toBeCloseTo(length);
});
