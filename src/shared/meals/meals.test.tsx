/*
 * Checks the streak rules with days written as short strings, and the widths of the bar's segments
 * from their rendered styles.
 */
import { render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { MacroBar, mealStreak } from '.';

/** A day is three signs: x for food, f for a skipped meal, - for nothing. */
const days = (text: string) =>
  text.split(' ').map((day) => {
    const [breakfast, lunch, dinner] = [...day].map((sign) => sign !== '-' && (sign === 'x' ? 'food' : 'fasting'));
    return { breakfast, lunch, dinner } as const;
  });

// In the second row, the empty day brings the gap to 3, above the default of 2, so the streak
// restarts and only the last meal counts. In the third, the gap also reaches 3, but dinner closes
// it before the day ends.
test.each([
  ['xfx xxx', {}, 6, 6],
  ['xxx --- x--', {}, 1, 4],
  ['xx- --x', {}, 3, 3],
  ['xx- ---', {}, 0, 2],
  ['xx- ---', { allowedGap: 1, spareToday: true }, 2, 2],
  ['x-- xxx', { allowedGap: 1, spareToday: true }, 3, 4],
  ['x-- xxx', {}, 4, 4],
])('the meals "%s" under %j are a streak of %d out of %d', (text, rule, currentMealStreak, totalMeals) => {
  expect(mealStreak(days(text), rule)).toEqual({ currentMealStreak, totalMeals });
});

test('a nutrient without grams has a segment only with `leastGrams`', () => {
  const food = { carbohydrates: 40, fat: null, protein: 20 };
  render(<MacroBar food={food} fiberPercent={250} />);
  expect(screen.queryByTestId('fat')).toBeNull();
  expect(screen.getByTestId('fiber').props.style.width).toBe('100%');
  // Without grams, fat now counts as 0.1.
  screen.rerender(<MacroBar food={food} leastGrams={0.1} />);
  expect(StyleSheet.flatten(screen.getByTestId('fat').props.style).flexGrow).toBe(0.1);
});
