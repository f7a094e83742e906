/*
 * Checks how visits are clipped to a day, which of them get a name, and that the names of a
 * crowded day are spread out. Visits are given in hours from midnight and go through `barOf`,
 * whose bars then feed `showsName` or `labelPlaces`.
 */
import type { Visit } from '@/core/places/records';
import { DateTime } from '@/core/time';
import { labelPlaces } from './labelPlaces';
import { barOf, showsName } from './visitBar';

const day = DateTime.local(2024, 2, 13);
/**
 * Negative hours lie on the day before and hours above 24 on the day after. The cast allows a
 * visit with only some of its fields.
 */
const bar = (from: number, to: number, name = 'Home') => {
  const visit = { id: name, name, startTime: day.add(from, 'hours'), endTime: day.add(to, 'hours') } as Visit;
  return barOf(visit, day, day, day.endOf('day'));
};

// Each row has the hours, the expected left and width in percent, and whether the name shows. From
// 18 to 32 is clipped to 75–100 %: it ends after 90 and starts after 70, so it has no name.
test.each([
  ['the evening before to six', [-3, 6], [0, 25], true],
  ['the evening to the next morning', [18, 32], [75, 25], false],
  ['no time at all', [12, 12], [50, 5], true],
  ['half an hour', [12, 12.4], [50, 1.67], false],
  ['an early hour', [3, 4], [12.5, 4.17], false],
  ['a late one', [20, 21], [83.33, 4.17], true],
  ['the whole day', [-3, 30], [0, 100], true],
])('a visit from %s', (_, [from, to], [left, width], named) => {
  const visit = bar(from ?? 0, to ?? 0);
  expect(visit.left).toBeCloseTo(left ?? 0, 1);
  expect(visit.width).toBeCloseTo(width ?? 0, 1);
  expect(showsName(visit)).toBe(named);
});

test('names of short visits overlap neither each other nor the date, and stay on the screen', () => {
  const names = ['Home', 'Slow River Yoga', 'Home', 'Greenleaf Market', 'Trattoria Nove', 'Cinema'];
  const bars = [-4, 9, 9.7, 10.4, 19.5, 20.5].map((from, i) => bar(from, i ? from + 0.6 : 7, names[i]));
  const places = labelPlaces(bars);
  const feet = places.map(({ foot }) => foot);
  // A name of one line needs 12 / √½ ≈ 17 points along the row. The rounds only approach that
  // distance, hence the slightly lower 16.
  for (const [i, foot] of feet.entries()) if (i) expect(foot - (feet[i - 1] ?? 0)).toBeGreaterThan(16);
  const last = places.at(-1);
  // The line rises at 45 degrees, so its upper end is `length` × √½ to the right of its foot.
  expect((last?.foot ?? 0) + (last?.length ?? 0) * Math.SQRT1_2).toBeLessThan(750);
  // The leftmost foot allowed is 84 - 13 = 71.
  expect(feet[0]).toBeGreaterThan(70);
});
