/*
 * Checks the ring picture, the last step and the reading for the same length of fast.
 */
import { formatFastingTime, getFastingSteps, ringPicture } from './stages';

// Some rows sit next to a limit: 32.9 still reads in hours, while 33 becomes 33 / 24 = 1.375 days.
test.each([
  [-1, 1, 'Started digestion', '-1.0000000 hours'],
  [2.5, 1, 'Anabolic', '2.5000000 hours'],
  [4.9, 2, 'Using glycogen', '4.9000000 hours'],
  [16.9, 6, 'Catabolic', '16.9000000 hours'],
  [17, 7, 'Fasting', '17.0000000 hours'],
  [24.2, 9, 'Fasting', '24.2000000 hours'],
  [32.9, 10, 'Ketosis', '32.9000000 hours'],
  [33, 10, 'Ketosis', '1.3750000 days'],
  [70, 13, 'Ketosis', '2.9166667 days'],
])('after %d hours: ring %d, "%s", %s', (hours, ring, lastStep, reading) => {
  const { whole, decimals, unit } = formatFastingTime(hours);
  expect(`${whole}.${decimals} ${unit}`).toBe(reading);
  expect(ringPicture(hours)).toBe(`fasting/stage${ring}.png`);
  expect(getFastingSteps(hours).at(-1)?.text).toBe(lastStep);
});
