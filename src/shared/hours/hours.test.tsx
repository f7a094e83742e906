/*
 * Renders `TimeText` for a table of hours and options and checks its text under both clock
 * conventions, with a spy in place of the device's setting.
 */
import { render, screen } from '@testing-library/react-native';
import { HourFormat } from '@/core/text/HourFormat';
import { TimeText } from '.';

const clock = jest.spyOn(HourFormat, 'is24HourFormat');

// Midnight and noon both give 0 for `hour % 12`, so `|| 12` turns them into 12. `long` changes the
// 12-hour text only at noon, where "Noon" replaces the suffix as well.
test.each([
  [0, {}, '0', '12'],
  [0, { addSuffix: true, long: true }, '0:00', '12am'],
  [4, { addSpace: true, uppercase: true }, '4', '4 '],
  [11, { addSuffix: true, addSpace: true, uppercase: true }, '11', '11 AM'],
  [12, {}, '12', '12'],
  [12, { addSuffix: true }, '12', '12pm'],
  [12, { addSuffix: true, long: true }, '12:00', 'Noon'],
  [14, { addSuffix: true }, '14', '2pm'],
  [22, { addSuffix: true, addSpace: true, uppercase: true }, '22', '10 PM'],
])('hour %d with %j reads %j or %j', (hour, options, by24, by12) => {
  clock.mockReturnValue(true);
  render(<TimeText hour={hour} {...options} />);
  expect(screen.root.props.children).toBe(by24);
  // `TimeText` asks for the format on each render, so a rerender with equal props is enough to
  // switch it.
  clock.mockReturnValue(false);
  screen.rerender(<TimeText hour={hour} {...options} />);
  expect(screen.root.props.children).toBe(by12);
});
