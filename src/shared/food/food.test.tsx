/*
 * Renders the food sections with plain props and checks what a user would read or press. The clock
 * is faked and both navigation and the alert are mocks, so each press can be checked by the
 * arguments it passes on.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { DateTime } from '@/core/time';
import { loadDrawing } from '@/pictures';
import { alert } from '@/platform/alert';
import { FoodAnalyticsSections as Sections } from '.';

jest.mock('@/platform/alert', () => ({ alert: jest.fn() }));

/**
 * Shared by the tests of this file, so its calls have to be cleared before each one.
 */
const navigate = jest.fn();
const photo = (name: string) => ({ id: name, imageUrl: `https://pictures.test/${name}` });

// Loaded beforehand, so that nothing re-renders in the middle of a test.
beforeAll(() => loadDrawing('meals/duzer.png'));
beforeEach(() => {
  jest.clearAllMocks();
  // Months count from zero here: 2 is March, which is why the day key below reads 2026-03-07.
  jest.useFakeTimers({ now: DateTime.local(2026, 2, 7, 12).valueOf() });
});

// A caption wins over the key and loses its outer spaces. Without one, the ten-letter key gains
// dots and the nine-character key does not.
test.each([
  ['chickensal', [photo('a')], 'Chickensal...'],
  ['oat flake', [photo('a')], 'Oat flake'],
  ['oatmeal with', [{ ...photo('a'), caption: ' Oatmeal with nuts and honey ' }], 'Oatmeal with nuts and honey'],
])('the frequent meal %p is called by its caption or its key', (key, items, title) => {
  render(<Sections.AnalyticsFoodRepeat unwrapped meals={[{ key, count: 3, items }]} />);
  screen.getByText(title);
  expect(screen.queryByText('Frequent Meals')).toBeNull();
});

test('the box opens the day that it shows, and a batch upload only if Places is on', () => {
  render(<Sections.FoodMethods navigate={navigate} viewer={{ tags: [] }} light />);
  screen.getByText('7');
  // The clock passes midnight without a new render, so the press must still open the 7th that the
  // box shows.
  jest.setSystemTime(DateTime.local(2026, 2, 8, 1).valueOf());
  fireEvent.press(screen.getByLabelText('Today'));
  const [route, params] = navigate.mock.lastCall;
  expect([route, params.date.dayKey()]).toEqual(['Day', '2026-03-07']);
  expect(params).toMatchObject({ title: 'day', from: 'food', light: true, tab: 'food' });

  fireEvent.press(screen.getByLabelText('Batch'));
  expect(alert).toHaveBeenCalledWith('Batch upload requires having Places on', expect.any(String));
  screen.rerender(<Sections.FoodMethods navigate={navigate} viewer={{ tags: ['places'] }} />);
  fireEvent.press(screen.getByLabelText('Batch'));
  expect(navigate).toHaveBeenLastCalledWith('FoodBatch', { end: expect.anything() });
  expect(navigate.mock.lastCall[1].end.format('D HH:mm')).toBe('8 23:59');
});
