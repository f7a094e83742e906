/*
 * Checks where the chart puts its points and which texts it shows. Each test draws the same past
 * readings in a frame of 20 days and overrides single props. Points are recognised by a `bottom`
 * given as a string, which the other views of the chart lack.
 */
import { render, screen } from '@testing-library/react-native';
import { StyleSheet, View } from 'react-native';
import { DateTime } from '@/core/time';
import type { Units } from '@/core/user/records';
import { WeightForecastChart } from './WeightForecastChart';

/**
 * The month counts from zero, so this is June 1, and four days later is "Jun 05".
 */
const NOW = DateTime.local(2026, 5, 1);
const reading = (days: number, pounds?: number) => ({ time: NOW.add(days, 'days'), pounds });
const past = [reading(-10, 180), reading(-5, 184), reading(-4, 0), null, { pounds: 182 }];
const frame = {
  startTime: NOW.subtract(10, 'days'),
  endTime: NOW.add(10, 'days'),
  min: past[0],
  max: past[1],
};
const draw = (props: object, units: Units = 'imperial') =>
  render(<WeightForecastChart {...frame} past={past} viewer={{ displayPreferences: { units } }} {...props} />);

/** Returns the position of every point, from the left and from the bottom, such as "25% 75%". */
const points = () =>
  screen
    .UNSAFE_getAllByType(View)
    .map(({ props }) => StyleSheet.flatten(props.style) ?? {})
    .flatMap(({ left, bottom }) => (typeof bottom === 'string' ? `${left} ${bottom}` : []));

beforeEach(() => {
  jest.useFakeTimers({ now: NOW.valueOf() });
});

// The axis runs from 178 to 186, so 180 pounds stand at 2 / 8 = 25%. Day 15 is 25 / 20 = 125%
// across, beyond the frame. The last three past readings lack a weight or a time and give no
// point.
test('readings stand where their time and weight are, two pounds inside the edges', () => {
  draw({ future: [reading(15, 182)] });
  expect(points()).toEqual(['0% 25%', '25% 75%', '125% 50%']);
});

test.each<[Units, string]>([
  ['canada', '182 lbs'],
  ['british', '83 kg'],
])('the first three of a forecast say what they are, in %s units', (units, weight) => {
  draw({ future: [4, 5, 6, 7].map((days) => reading(days, 182)) }, units);
  expect(screen.getAllByText(weight)).toHaveLength(3);
  screen.getByText('on Jun 05');
});

test.each([
  [true, /^More data needed$/],
  [false, /^Track your weight for 5 days/],
])('without a forecast the chart says how to get one (another user’s: %p)', (guest, text) => {
  draw({ guest });
  screen.getByText(text);
  expect(points()).toHaveLength(2);
});

test('nothing can be placed without a lowest and a highest weight', () => {
  draw({ min: undefined });
  expect(points()).toEqual([]);
});
