/*
 * Checks the texts and presses of the food timeline against sample meals on one fixed day. The
 * cases cover which food starts the eating time, which meals share a stack, and when the planned
 * hours of eating are shown.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { meal } from '@/core/tarrow/sampleRecords';
import { now, parseDay } from '@/core/time';
import { FoodTimingTimeline } from './FoodTimingTimeline';

const DAY = '2024-03-05';
const date = parseDay(DAY) ?? now();
const eaten = (clock: string, more = {}) => meal(clock, `${DAY} ${clock}`, { caption: `Dish of ${clock}`, ...more });
const coffee = eaten('07:00', { analyzedBy: 'me', calories: 5 });
const attribute = (value: string) => ({ value });

// A row holds a name, the props, the texts that must appear and those that must not. From 9:00 to
// 19:00 is 10 hours of eating, which leaves 14 of the 24 as fasted.
test.each([
  [
    'a coffee does not begin the day of eating',
    { items: [coffee, eaten('09:00'), eaten('12:00'), eaten('19:00')] },
    ['14.0 hours fasted', 'START', '9:00 am', 'END', '7:00 pm', '10.0 hours', 'Eating Time'],
    ['EATING'],
  ],
  ['a single meal', { items: [eaten('12:00')] }, ['22.0 hours fasted', 'EATING', '12:00 pm'], ['START', 'END']],
  ['nothing but coffee', { items: [coffee] }, ['Food Timing', 'Dish of 07:00'], ['EATING', 'START']],
  ['five hours need no end', { items: [eaten('09:00'), eaten('14:00')] }, ['START'], ['END']],
  ['no meal at all', { fastedAllDay: true }, ['Fasted all day'], ['START']],
  ['today before the first meal', { today: true, items: [coffee] }, ['No food eaten today'], []],
])('%s', (_, props, shown, absent) => {
  render(<FoodTimingTimeline date={date} {...props} />);
  for (const text of shown) screen.getByText(text);
  for (const text of absent) expect(screen.queryByText(text)).toBeNull();
});

test('food less than 90 minutes apart is one stack, which opens its meal', () => {
  const open = jest.fn();
  // The gaps are 80, 80 and 90 minutes. An item is compared with the one just before it, so 14:40
  // joins the stack that began at 12:00, while 16:10 is no longer under 90 and begins a new one.
  const items = ['12:00', '13:20', '14:40', '16:10'].map((clock) => eaten(clock, { meal: 'dinner' }));
  render(<FoodTimingTimeline date={date} items={items} handleMealPress={open} />);
  expect(screen.getAllByRole('button')).toHaveLength(2);
  fireEvent.press(screen.getByRole('button', { name: /Dish of 13:20/ }));
  expect(open).toHaveBeenCalledWith(expect.anything(), DAY, 'dinner');
  expect(open.mock.lastCall[0].valueOf()).toBe(date.valueOf());
});

test.each([
  ['36000', '16', 'FOOD SCHEDULE'],
  ['36000', '20', 'FOOD '],
  ['0', '16', undefined],
  ['36000', undefined, undefined],
])('eating from second %s of the day and fasting for %s hours shows the schedule %s', (start, fasting, text) => {
  const attributes = {
    eating_window_start: attribute(start),
    ...(fasting && { coach_fasting_duration: attribute(fasting) }),
  };
  render(<FoodTimingTimeline date={date} today attributes={attributes} />);
  // 36000 seconds are 10 hours, and fasting for 16 leaves 8 for eating; fasting for 20 leaves 4,
  // with a shorter label. The comparison includes the trailing space of 'FOOD '.
  expect(screen.queryByText(/^FOOD/)?.children.join('')).toBe(text);
});
