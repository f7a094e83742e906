/*
 * Tests the day's summary as a user meets it: the text about the totals, the columns with their
 * buttons, the places, and the fiber part of an item's line. All cases render MealsSummary itself,
 * so the helpers behind it are covered only through what they show.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { FoodAnalysis } from '@/core/food/FoodAnalysis';
import type { Visit } from '@/core/places/records';
import type { FoodItem } from '@/core/tarrow/records';
import { meal } from '@/core/tarrow/sampleRecords';
import { MealsSummary } from './MealsSummary';

const open = jest.fn();
/**
 * The id doubles as the caption, so each item can be found by the name it was created with.
 */
const eaten = (id: string, more: Partial<FoodItem>) => meal(id, '2024-03-05 12:00', { caption: id, ...more });
const totals = (amounts: object) => ({ ...FoodAnalysis.getEmptyWorkspace(), needAnalysis: 0, ...amounts });
const visit = (id: string, name: string) => ({ id, name }) as Visit;

// The range runs from 95% to 109%, without decimals and then coarsely rounded: 500 gives 475 and
// 545, shown as 480 and 550. 199 and 200 lie on either side of the limit for showing totals.
test.each([
  [{ calories: 500 }, 'Ate 480–550 calories'],
  [{ calories: 1234 }, 'Ate 1,200–1,300 calories'],
  [{ calories: 200 }, 'Ate 190–220 calories'],
  [{ calories: 199 }, undefined],
  [{ calories: 900, needAnalysis: 3 }, '3 items sent for analysis'],
  [{ calories: 900, needAnalysis: 1 }, 'Analyze remaining meal for total'],
])('a day with %j says "%s"', (amounts, text) => {
  render(<MealsSummary meals={{ totals: totals(amounts) }} handleMealPress={open} />);
  // The title may consist of several children, so they are joined before the comparison. Undefined
  // stands for no text at all.
  expect(screen.queryByText(/Ate|sent|Analyze/)?.children.join('')).toBe(text);
});

test('a day without food offers each of its meals', () => {
  render(<MealsSummary meals={{}} handleMealPress={open} />);
  expect(screen.getAllByText('+')).toHaveLength(3);
  fireEvent.press(screen.getByRole('button', { name: 'Evening' }));
  expect(open).toHaveBeenCalledWith('dinner');
});

test('a column shows all its food, and each place only once', () => {
  // Soup and the snack share a place, the cake is at another, and the tea's place has no id, so it
  // isn't named.
  const lunch = [
    eaten('Soup', { visit: visit('1', 'Office') }),
    eaten('Snack without a meal', { foodItemType: 'lunch', visit: visit('1', 'Office') }),
    eaten('Cake', { visit: visit('2', 'Café') }),
    eaten('Tea', { visit: visit('', 'Park') }),
  ];
  // Same place as at lunch, but a skipped meal shows no place.
  const dinner = [eaten('Skipped', { visit: visit('1', 'Office') })];
  render(<MealsSummary meals={{ lunch, dinner }} handleMealPress={open} />);
  // getByText throws if a text appears more than once, which proves that "Office" is shown a
  // single time.
  for (const text of ['Soup', 'Snack without a meal', 'Office', 'Cake', 'Café', 'Tea', 'No food'])
    screen.getByText(text);
  screen.getByRole('button', { name: 'Day, Soup, Snack without a meal, Cake, Tea' });
  expect(screen.queryByText('Park')).toBeNull();
});

// 3 of 40 g is 7.5%. 2 g is exactly 5%, which isn't above the limit, and 41 g can't be part of 40
// g, so neither gets a section.
test.each([
  [3, '7.5%'],
  [2, undefined],
  [41, undefined],
])('%d g of fiber in 40 g of carbohydrates take up %s of their section', (fiber, width) => {
  // The line is drawn only for an analysed item, and its sections only from 20 kilocalories on,
  // hence these two values.
  const lunch = [eaten('Bread', { analyzedBy: 'me', calories: 300, carbohydrates: 40, fiber })];
  render(<MealsSummary meals={{ lunch }} handleMealPress={open} />);
  expect(screen.queryByTestId('fiber')?.props.style.width).toBe(width);
});
