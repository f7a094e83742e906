/*
 * Checks the dots and the eating window by calling the functions of `dayMarks` directly, then
 * renders `FoodStreak` to check its markings, its press handler and how many columns it builds.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet, View } from 'react-native';
import type { FoodItem } from '@/core/tarrow/records';
import { DateTime, parseDay } from '@/core/time';
import { eatingWindow, type FoodDay, mealDotOf } from './dayMarks';
import { FoodStreak } from './FoodStreak';

/**
 * The minutes are fixed at 59 to show that only the hour counts: 6:59 has to give 25 percent, not
 * 29. The hour is also the id, so items of one day need different hours.
 */
const item = (hour: number, calories?: number, analyzed = true): FoodItem => ({
  id: String(hour),
  date: '2026-03-05',
  time: DateTime.local(2026, 2, 5, hour, 59),
  calories,
  analyzed,
});

// 14 and 15 calories lie on either side of the limit for the fasting dot. Unknown calories don't
// count as fasting.
test.each([
  [item(6, 14), 'fasting', 25],
  [item(6, 0), 'fasting', 25],
  [item(12, 15), 'identified', 50],
  [item(12), 'identified', 50],
  [item(18, 500, false), 'unidentified', 75],
])('%j is %s, %d percent down the day', (eaten, kind, top) => {
  expect(mealDotOf(eaten)).toEqual({ kind, top });
});

// In the first row the item at 6 is too small for a meal, so the bar starts at 12 (50 - 2 = 48)
// and ends after 18 (100 - 75 - 6 = 19). 12 calories already open the window, although their dot
// is a fasting one. Midnight gives -2, which is below 1 and yields no bar.
test.each([
  ['from the first meal to the last item', [item(6, 5), item(12, 300), item(18, 5)], { top: 48, bottom: 19 }],
  ['from a coffee of 12 calories', [item(6, 12), item(18, 5)], { top: 23, bottom: 19 }],
  ['nowhere when only the last item is a meal', [item(6, 10), item(18, 300)], undefined],
  ['nowhere when the first meal is at midnight', [item(0, 300), item(18, 300)], undefined],
  ['nowhere on an empty day', [], undefined],
])('the eating window reaches %s', (_, items, expected) => {
  expect(eatingWindow(items)).toEqual(expected);
});

test('a day without food and a skipped day are marked differently, and a press opens the day', () => {
  const days: FoodDay[] = [
    { date: '2026-03-04' },
    { date: '2026-03-05', items: [], skipped: true },
    { date: '2026-03-06', items: [item(8, 300)], lunch: 'fasting', dinner: false },
  ];
  const open = jest.fn();
  render(<FoodStreak foodStreaks={days} handleDayPress={open} />);
  // Collects the visible border colours, with 'day' standing for a style without `top`. On the
  // third day only dinner is marked, since the lunch 'fasting' is truthy.
  const borders = screen
    .UNSAFE_getAllByType(View)
    .map(({ props }) => StyleSheet.flatten(props.style) ?? {})
    .flatMap(({ borderColor, top }) =>
      borderColor && borderColor !== 'transparent' ? `${String(borderColor)} ${top ?? 'day'}` : [],
    );
  expect([...new Set(borders)]).toEqual(['#ff2722 day', '#a430c5 day', '#ff2722 75%']);
  fireEvent.press(screen.getByLabelText('Food on March 5'));
  expect(open).toHaveBeenCalledWith('2026-03-05', 'food');
});

test('of a thousand days, only those on the screen are rendered', () => {
  const days = Array.from({ length: 1000 }, (_, day) => ({
    date: parseDay('2024-01-01')?.add(day, 'days').dayKey() ?? '',
  }));
  render(<FoodStreak foodStreaks={days} handleDayPress={jest.fn()} />);
  // The list first renders 60 columns, which lies between the two bounds.
  const built = screen.getAllByRole('button');
  expect(built.length).toBeGreaterThan(40);
  expect(built.length).toBeLessThan(100);
});
