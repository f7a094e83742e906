/*
 * Checks the counts around donut thresholds, such as 99 and 100 calories, and the picture chosen
 * for a count.
 */
import { cookieCount, donutCount, getFoodImage, pizzaCount } from './foodCounts';

test.each([
  [99, 0, 0, 0],
  [100, 1, 0, 0],
  [265, 2, 2, 1],
  [496, 3, 4, 1],
  [900, 5, 8, 3],
  [991, 6, 9, 3],
  [16_500, 100, 150, 66],
  [200_000, '1,212', 1818, 800],
])('%d calories are %s donuts, %d cookies or %d slices', (calories, donuts, cookies, slices) => {
  expect([donutCount(calories), cookieCount(calories), pizzaCount(calories)]).toEqual([donuts, cookies, slices]);
});

// Nine cookies have no row of their own, so they take the one that starts at 7.
test.each([
  ['cookie', 0, 'cookies3', 'wide'],
  ['cookie', 9, 'cookies8', 'square'],
  ['cookie', 16, 'cookiesjar', 'tall'],
  ['donut', '1,212', 'donut6', 'tall'],
  ['pizza', 5, 'pizza5', 'square'],
])('%s × %s shows %s', (kind, count, file, shape) => {
  expect(getFoodImage(kind, count)).toEqual({ uri: expect.stringMatching(`/${file}.png$`), shape });
});
