/*
 * Checks which tint a share of productive time gets and how apps are drawn from it. The table
 * tests call the helpers with values on both sides of a limit, while the app tests render the
 * helper's output and read texts and colours back through `drawn`.
 */
import { render, screen } from '@testing-library/react-native';
import { StyleSheet, View } from 'react-native';
import type { AppUse } from '@/core/tarrow/records';
import { ProductivityHelpers } from '.';

// The first two rows fix the five-hour limit: at 18,001 seconds the day is green although its
// ratio is 0.1, but at exactly 18,000 the ratio decides and gives red. A ratio may also arrive as
// a string.
test.each([
  [18_001, 0.1, 'green'],
  [18_000, 0.1, 'red'],
  [0, '0.66', 'green'],
  [0, 0.65, 'yellow'],
  [0, 0.5, 'yellow'],
  [0, 0.2, 'orange'],
  [0, 0, 'red'],
  [0, -0.1, 'dark'],
  [undefined, undefined, 'dark'],
])('%p productive seconds, %p of the whole, are %s', (seconds, ratio, tint) => {
  expect(ProductivityHelpers.getProductivityTint(seconds, ratio)).toBe(tint);
});

const app = (seconds: number, productivity?: number, activity = 'github.com'): AppUse => ({
  activity,
  seconds,
  productivity,
});
/** Every rendered text, with its colour. */
const drawn = () =>
  screen.queryAllByText(/./).map(({ props }) => [props.children, StyleSheet.flatten(props.style).color]);

// The colour is read from the second text of the app. For 299 seconds, undefined passes both when
// there is no second text and when it has no colour.
test.each([
  ['productive', 299, undefined],
  ['productive', 9000, '#11c01d'],
  ['other', 1800, '#ef7023'],
  ['other', 1801, '#f94735'],
])('an app of the %s ones with %d seconds is %s', (kind, seconds, color) => {
  render(<View>{ProductivityHelpers.renderApp(app(seconds), kind)}</View>);
  expect(drawn()[1]?.[1]).toBe(color);
});

test('a month’s apps keep their order, without those that have no time or no name', () => {
  const apps = [
    app(600, 2),
    app(0, 2),
    app(600, 0, ''),
    app(600, 0, 'Mail'),
    app(600, -1, 'Chat'),
    app(600, -2, 'Games'),
  ];
  // Each app left draws two texts, so even indexes hold names and odd ones the coloured texts. An
  // app without a productivity value gets the same colour as one with -2.
  render(<View>{ProductivityHelpers.renderMonthApps([...apps, app(600, undefined, 'News')])}</View>);
  expect(
    drawn()
      .filter((_, index) => index % 2 === 0)
      .map(([name]) => name),
  ).toEqual(['GitHub', 'Mail', 'Chat', 'Games', 'News']);
  expect(
    drawn()
      .filter((_, index) => index % 2)
      .map(([, color]) => color),
  ).toEqual(['#4bbe58', '#a1afc0', '#d4621c', '#db5940', '#db5940']);
});
