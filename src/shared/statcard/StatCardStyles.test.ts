/*
 * Pins a few numbers of the card style table to window sizes, building the table anew for each
 * size so that no measure is carried over from another window.
 */
import { classify } from '@/core/screen/ScreenSizes';
import type { StatCardStyles } from './StatCardStyles';

/** The table as it is built on a window of this size. */
function stylesOn(width: number, height: number): typeof StatCardStyles {
  let styles: unknown;
  jest.isolateModules(() => {
    // `doMock` is not hoisted as `mock` is, so it can use `width` and `height`; it has to run
    // before the `require` below.
    jest.doMock('@/core/screen/ScreenSizes', () => ({ getSizes: () => classify(width, height, 'ios') }));
    styles = require('./StatCardStyles').StatCardStyles;
  });
  return styles as typeof StatCardStyles;
}

test('a card is as wide as the window, up to 520 points', () => {
  const [phone, tablet] = [stylesOn(375, 812), stylesOn(768, 1024)];
  // With a side of 375 these are 0.09 and 0.75 of it.
  expect(phone.centeredWebviewContainer).toMatchObject({ top: 33.75, height: 281.25 });
  expect(tablet.container).toMatchObject({ width: 520, height: 520 });
  // This one follows the window.
  expect(tablet.bottomMindfulnessWebviewContainer.top).toBeCloseTo(422.4);
});

test('headings step down on small phones', () => {
  const { h1, heartBigNumber } = stylesOn(320, 568);
  expect(h1).toMatchObject({ fontSize: 24, lineHeight: 32, marginRight: 24 });
  // The first value of each `ifSmall` pair in the heart styles; larger windows get 108 and -8.
  expect(heartBigNumber).toMatchObject({ fontSize: 92, letterSpacing: -4 });
});
