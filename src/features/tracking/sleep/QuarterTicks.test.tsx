/*
 * Checks the number, the labels and the widths of the ticks for several periods.
 */
import { render, screen } from '@testing-library/react-native';
import { DateTime } from '@/core/time';
import { QuarterTicks } from './QuarterTicks';

const at = (hour: number, minute = 0) => DateTime.local(2021, 2, 4, hour, minute);

// In the second row the ticks are at 7:00, 7:15, 7:30, 7:45 and 8:00. Index 4 as the first without
// width proves that the four before it have one.
test.each([
  [at(7), at(8), ['7', '8'], 5, 4],
  [at(7), at(7, 50), ['7', '8'], 5, 4],
  [at(7, 10), at(8), [], 5, 4],
  [at(7), at(7), ['7'], 1, 0],
])('ticks every 15 minutes from %s to %s', (start, end, labels, count, firstLast) => {
  render(<QuarterTicks start={start} end={end} />);
  const ticks = screen.getAllByTestId('quarter');
  expect(ticks).toHaveLength(count);
  expect(ticks.findIndex(({ props }) => props.style.width === 0)).toBe(firstLast);
  expect(screen.queryAllByText(/\d/).map(({ props }) => props.children)).toEqual(labels);
});
