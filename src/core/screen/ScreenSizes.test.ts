/*
 * Pins the limits of the size classes with windows on and just past them, such as iOS widths of
 * 410 and 411.
 */
import { classifyScreen } from './ScreenSizes';

/**
 * Lists flags in the order of the returned object, which the expected strings must follow.
 * Comparing with `true` leaves out the sizes and a `hasNotch` of null.
 */
const named = (...args: Parameters<typeof classifyScreen>) =>
  Object.entries(classifyScreen(...args))
    .filter(([, value]) => value === true)
    .map(([name]) => name)
    .join(' ');

test.each([
  [320, 568, 'ios', 0, 'smallPhone'],
  [321, 499, 'ios', 0, 'shortPhone'],
  [375, 812, 'ios', 0, 'ipx'],
  [410, 800, 'ios', 0, ''],
  [411, 801, 'ios', 0, 'bigPhone ipx'],
  [411, 731, 'android', 24, ''],
  [420, 731, 'android', 28, 'hasNotch'],
  [421, 731, 'android', 0, 'bigPhone'],
  [360, 592, 'android', 0, 'smallPhone'],
  [339, 600, 'android', 0, 'smallPhone'],
  [340, 524, 'android', 0, 'smallPhone shortPhone'],
  [900, 700, 'android', 0, 'bigPhone'],
  [1024, 768, 'ios', 0, 'bigPhone ipad'],
] as const)('a window of %d by %d on %s with a status bar of %d is: %s', (width, height, os, bar, expected) => {
  expect(named(width, height, os, bar)).toBe(expected);
});

test('on iOS it is unknown whether there is a notch', () => {
  expect(classifyScreen(375, 812, 'ios').hasNotch).toBeNull();
});
