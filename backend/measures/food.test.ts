/** @jest-environment node */
import type { DayFacts } from './facts';
import { fastingHours } from './food';

/**
 * The hour goes into the ISO string without padding, so it needs two digits.
 */
const eaten = (meal: string, hour: number, more: object = {}) => ({ meal, time: `2026-11-02T${hour}:00:00Z`, ...more });
const skipped = { caption: 'Skipped' };
const coffee = { analyzed_by: 'me', calories: 3 };

// Food at 10 and 20 leaves 24 - 10 = 14 hours. The coffee doesn't end the fast, so eating from 12
// to 20 leaves 16. A lone dinner spans no time at all, so MIN_EATING_SECONDS decides the result of
// 22.
test.each([
  ['from the last meal to the first', [eaten('breakfast', 10), eaten('dinner', 20)], true, 14],
  [
    'although breakfast was a coffee',
    [eaten('breakfast', 10, coffee), eaten('lunch', 12), eaten('dinner', 20)],
    true,
    16,
  ],
  ['with a single meal', [eaten('breakfast', 10, skipped), eaten('dinner', 20)], true, 22],
  [
    'without any',
    [eaten('breakfast', 10, coffee), eaten('lunch', 12, skipped), eaten('dinner', 19, skipped)],
    true,
    24,
  ],
  [
    'unknown, as dinner was not logged',
    [eaten('breakfast', 10, skipped), eaten('lunch', 12, skipped)],
    true,
    undefined,
  ],
  ['unknown before the day is over', [eaten('breakfast', 10), eaten('lunch', 12)], false, undefined],
])('the hours of a day’s fast: %s', (_, food, isOver, hours) => {
  // The cast is enough because fastingHours reads only these two members.
  expect(fastingHours({ food, isOver } as unknown as DayFacts)).toBe(hours);
});
