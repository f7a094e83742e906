/*
 * Renders the day header for several distances in days and checks its badge and date text.
 */
import { render, screen } from '@testing-library/react-native';
import { now } from '@/core/time';
import { DayHeader } from './DayHeader';

test.each([
  [0, 'TODAY', 'MMM D'],
  [1, 'YESTERDAY', 'MMM D'],
  [59.6, '60 DAYS AGO', 'MMM D'],
  [92, '3 MONTHS AGO', 'MMM D, YYYY'],
  [0.5, undefined, 'MMM D'],
  [-1, undefined, 'MMM D'],
])('a day %d days ago', (daysAgo, badge, format) => {
  // Whole days are subtracted, so 59.6 gives a date 59 days back, though its badge rounds to 60.
  const date = now().startOf('day').subtract(Math.floor(daysAgo), 'days');
  render(<DayHeader date={date} daysAgo={daysAgo} viewer={null} handleBackPress={() => {}} />);
  expect(screen.queryAllByText(/^(TODAY|YESTERDAY|.* AGO)$/).map(({ props }) => props.children)).toEqual(
    badge ? [badge] : [],
  );
  screen.getByText(`\u00a0${date.format(format)}`);
});
