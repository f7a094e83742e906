/*
 * Drives the whole picker through its labels, as a user would, and checks what reaches `setDate`
 * and `alert`. The clock is faked, because a choice is only checked a moment after it was pressed,
 * so `press` moves time on past that check. `heard` and the mocked alert are shared by all tests,
 * and the calls recorded on them are cleared before each one.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { alert } from '@/platform/alert';
import { GDatePicker } from '.';

jest.mock('@/platform/alert', () => ({ alert: jest.fn() }));

const heard = jest.fn();
const draw = (start = {}) => render(<GDatePicker yearStart={1920} yearEnd={2004} setDate={heard} {...start} />);
function press(label: string) {
  fireEvent.press(screen.getByLabelText(label));
  // As long as `DRAWN` in useDatePicker. With less, the check would still be pending and no next
  // list would be open.
  act(() => jest.advanceTimersByTime(32));
}
/**
 * Undefined while no list is open.
 */
const openList = () => screen.queryByText(/^What/)?.props.children;

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});

test('month, day and year lead from list to list and end in a date', () => {
  draw();
  expect(heard).not.toHaveBeenCalled();
  press('Month');
  press('March');
  expect(heard).toHaveBeenLastCalledWith({ dateString: '', day: '', month: '', year: '', customString: '' });
  expect(openList()).toBe('What day were you born on?');
  press('5');
  const years = screen.getAllByRole('radio').map(({ props }) => props.accessibilityLabel);
  // The newest year comes first, and `yearEnd` itself is not offered: 2004 gives 2003 at the top.
  expect([years[0], years.at(-1)]).toEqual(['2003', '1920']);
  press('1990');
  for (const chosen of ['Month, March', 'Day, 5', 'Year, 1990']) screen.getByLabelText(chosen);
  expect(heard).toHaveBeenLastCalledWith({
    dateString: '1990-03-05',
    day: 5,
    month: 3,
    year: 1990,
    customString: '03/05/1990',
  });
  expect(openList()).toBeUndefined();
  expect(alert).not.toHaveBeenCalled();
});

test('a day that the year does not have is refused, and its list stays open', () => {
  draw({ month: 2, day: 29 });
  press('Year');
  press('1990');
  expect(alert).toHaveBeenCalledWith('This is not a valid day');
  expect(heard).toHaveBeenLastCalledWith(expect.objectContaining({ dateString: '' }));
  expect(openList()).toBe('What year were you born?');
  press('1992');
  expect(heard).toHaveBeenLastCalledWith(expect.objectContaining({ dateString: '1992-02-29' }));
});

test('an initial date is reported at once, and nothing is reported after closing', () => {
  draw({ month: 4, day: 30, year: 1980 });
  expect(heard).toHaveBeenCalledWith(expect.objectContaining({ dateString: '1980-04-30' }));
  press('Day, 30');
  // Not `press`, as the timer must still be pending at the unmount. If it ran, April 31 would
  // raise the alert.
  fireEvent.press(screen.getByLabelText('31'));
  screen.unmount();
  jest.advanceTimersByTime(100);
  expect(heard).toHaveBeenCalledTimes(1);
  expect(alert).not.toHaveBeenCalled();
});

test('a list closes by its own button and makes room for another', () => {
  draw();
  press('Month');
  press('Year');
  expect(openList()).toBe('What year were you born?');
  press('Year');
  expect(openList()).toBeUndefined();
});
