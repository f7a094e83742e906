/*
 * Checks the glucose card, the food strip and the food totals by their texts and by the positions
 * in their flattened styles. The glucose days come from `readings`, whose fixed spacing makes
 * positions predictable. Their tests vary the number of readings, since that decides between
 * marks, level lines and a chart. The meal tests vary the clock instead.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { FoodAnalysis } from '@/core/food/FoodAnalysis';
import type { BloodsugarReading, FoodItem, KetoneReading } from '@/core/tarrow/records';
import type { DayBloodsugar, DayFood, DayKetones } from '@/core/tarrow/summaries';
import { DateTime } from '@/core/time';
import { FoodAcross } from './FoodAcross';
import { FoodTotals } from './FoodTotals';
import { GlucoseStack } from './GlucoseStack';
import { glucoseScale } from './glucoseScale';

// Makes the chart a plain host element, so that a test can find it by name and read its props.
jest.mock('@/shared/chart', () => ({ GradientChart: 'Chart' }));

const date = DateTime.local(2024, 2, 13);

/** One reading every two hours, starting at six o'clock. The latest one comes first. */
function readings(...values: number[]): DayBloodsugar {
  const items = values
    .map((glucose, i) => ({ id: `${i}`, glucose, time: date.add(6 + 2 * i, 'hours') }) satisfies BloodsugarReading)
    .reverse();
  // If a value occurs twice, this finds the later reading, because the list is already reversed.
  const find = (value: number) => items.find(({ glucose }) => glucose === value) ?? {};
  const range = Math.max(...values) - Math.min(...values);
  return {
    items,
    latest: items[0] ?? {},
    min: find(Math.min(...values)),
    max: find(Math.max(...values)),
    range,
    displayRange: Math.max(40, range),
  };
}
const ketone: KetoneReading = { id: 'k', ketone: 0.4, time: date.add(6.5, 'hours') };
const ketones: DayKetones = { items: [ketone], latest: ketone, min: ketone, max: ketone };
/**
 * Climbs from the text to the nearest ancestor whose style has a `top`, since the position is set
 * on a container and not on the text.
 */
const topOf = (text: string): number => {
  let element = screen.getByText(text).parent;
  while (element && StyleSheet.flatten(element.props.style)?.top === undefined) element = element.parent;
  return Number(StyleSheet.flatten(element?.props.style).top);
};

// Three readings show the ketones and no GLUCOSE label, and from six on it is the other way round.
// Eleven readings pass the limit of ten marks, so that case covers the chart.
test.each([
  [3, readings(91, 136, 82), ['136', '82 mg/dL', '0.4 ket'], ['GLUCOSE']],
  [6, readings(91, 136, 82, 99, 101, 95), ['GLUCOSE', '136 mg/dL', '82 mg/dL', '95'], ['0.4 ket']],
  [11, readings(91, 136, 82, 99, 101, 95, 90, 91, 92, 93, 94), ['GLUCOSE', '136 mg/dL', '82 mg/dL'], ['0.4 ket']],
])('%d readings', (_, bloodsugar, shown, hidden) => {
  render(<GlucoseStack bloodsugar={bloodsugar} ketones={ketones} date={date} percent={100} />);
  for (const text of shown) screen.getByText(text);
  for (const text of hidden) expect(screen.queryByText(text)).toBeNull();
});

test('a value above a level is shown above its line', () => {
  for (const day of [readings(70, 150, 90, 100, 110, 120), readings(40, 230, 90, 100, 110, 120)]) {
    const { top, low, high } = glucoseScale(day);
    const heights = [high, 145, 140, 130, 120, 100, low].map(top);
    // A smaller top is higher up, so falling values must give rising tops. The sorted copy is
    // needed because `sort` works in place, and the list would otherwise be compared with itself.
    expect(heights).toEqual([...heights].sort((a, b) => a - b));
    expect([heights[0], heights.at(-1)]).toEqual([2, 178]);
  }
  expect(glucoseScale(readings(70, 150, 90, 100, 110, 120))).toMatchObject({ low: 50, high: 200 });
});

test('the line begins at the first reading, and includes the lowest one', () => {
  // It takes more than ten values to get the chart instead of marks.
  const values = [91, 136, 45, 99, 101, 95, 90, 91, 92, 93, 94];
  render(<GlucoseStack bloodsugar={readings(...values)} date={date} percent={100} />);
  const chart = screen.UNSAFE_getByType('Chart' as never);
  // The card is 734 points wide in tests, and six o'clock is at a quarter of it.
  expect(StyleSheet.flatten(chart.parent?.props.style).left).toBeCloseTo(183.5 - 2, 1);
  expect(chart.props).toMatchObject({ yMinProp: 45, yMaxProp: 200 });
  expect(chart.props.data.map(({ y }: { y: number }) => y)).toEqual(values.reverse());
});

test('the labels of readings in the same hour do not overlap', () => {
  // The ketone reading is half an hour after the first glucose reading. With 734 points for 24
  // hours, the two are only about 15 points apart.
  render(<GlucoseStack bloodsugar={readings(82, 136)} ketones={ketones} date={date} percent={100} />);
  expect(Math.abs(topOf('82') - topOf('0.4 ket'))).toBeGreaterThanOrEqual(18);
});

test('an imported meal without a name shows its caption', () => {
  const dayStart = DateTime.local(2024, 2, 10);
  const item: FoodItem = { id: 'a', caption: 'Sync > App', time: dayStart, date: '', meal: 'lunch' };
  render(<FoodAcross items={[item]} dayStart={dayStart} />);
  screen.getByText('Sync > App');
});

// Where the clocks go forward on March 10, only 17 hours have passed by six in the evening.
// Counting those would give 17 / 24, or about 71%, instead of 75%.
test('meals are shown at their clock time, even on a day when the clocks change', () => {
  const open = jest.fn();
  const dayStart = DateTime.local(2024, 2, 10);
  const items = [
    { id: 'a', caption: 'Skipped', time: dayStart.add(8, 'hours'), date: '', meal: 'breakfast' },
    { id: 'b', caption: 'Soup', time: DateTime.local(2024, 2, 10, 18), date: '', meal: 'dinner' },
  ] satisfies FoodItem[];
  render(<FoodAcross items={items} dayStart={dayStart} handleMealPress={open} />);
  // Also proves that the skipped breakfast has no card, as `getByRole` throws if it finds two
  // buttons.
  const card = screen.getByRole('button');
  expect(StyleSheet.flatten(card.props.style).left).toBe('75%');
  fireEvent.press(card);
  expect(open).toHaveBeenCalledWith('dinner');
});

test.each([
  ['at the hour of its label, on a summer’s day that is opened in winter', '2024-07-10T17:00:00Z', '12:00 pm', '50%'],
  ['at the edge, if it was eaten after midnight', '2024-07-11T05:40:00Z', '12:40 am', '97%'],
])('a meal is shown %s', (_, text, label, left) => {
  // The offset is in minutes, so the clock is five hours behind UTC and 17:00 becomes noon. 05:40
  // becomes 00:40 on the next day, which is 102.8% of the shown day and is limited to 97%.
  const time = DateTime.at(Date.parse(text), -300);
  const item: FoodItem = { id: 'a', caption: 'Rice', time, date: '', meal: 'dinner' };
  render(<FoodAcross items={[item]} dayStart={DateTime.local(2024, 6, 10)} handleMealPress={jest.fn()} />);
  expect(StyleSheet.flatten(screen.getByRole('button', { name: `Rice, ${label}` }).props.style).left).toBe(left);
});

test.each([
  [{ calories: 1850.6, carbohydrates: 120.9, fiber: 6, sugar: 10, fat: 5, protein: 40 }, ['120g', '6g fiber', '40g']],
  [{ calories: 101, carbohydrates: 10, fiber: 6, sugar: 10, fat: 6, protein: 0 }, ['6g']],
])('the day’s food %j', (amounts, grams) => {
  // Starts from the totals of an empty list, which fill in the fields that a case doesn't give.
  const totals = { ...FoodAnalysis.getFoodTotals([]), ...amounts };
  render(<FoodTotals meals={{ totals } as Partial<DayFood>} percent={100} />);
  // An amount can be rendered as several children, such as a number and its unit, so they are
  // joined before the comparison.
  expect(screen.getAllByText(/^\d+g/).map(({ props }) => [props.children].flat().join(''))).toEqual(grams);
  screen.getByText(`Ate ${amounts.calories > 1000 ? '1,850' : '101'} calories`);
});
