/*
 * Renders `NutrientTables` with totals that `FoodAnalysis` calculates from a single item, and
 * compares the texts on the screen. The calculation and the formatting are therefore tested
 * together.
 */
import { render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { FoodAnalysis } from '@/core/food/FoodAnalysis';
import type { FoodItem } from '@/core/tarrow/records';
import { meal } from '@/core/tarrow/sampleRecords';
import { NutrientTables } from './NutrientTables';

const food = (more: Partial<FoodItem>) => meal('1', '2024-03-05 12:00', { caption: 'Salmon', ...more });
const show = (item: FoodItem, more = {}) =>
  render(<NutrientTables items={[item]} totals={FoodAnalysis.getFoodTotals([item])} {...more} />);
/**
 * Lists the texts in the order they are rendered and returns the first one with a digit after the
 * label. An amount comes before its nested unit in that list, so the result includes the unit.
 */
const amountOf = (label: string) => {
  const texts = screen.UNSAFE_getAllByType(Text).map(({ children }) => textOf(children));
  return texts.slice(texts.indexOf(label) + 1).find((text) => /\d/.test(text));
};
/**
 * Joins nested texts into one string, so "1.0" with a nested "g" reads "1.0g".
 */
const textOf = (children: readonly unknown[]): string =>
  children
    .map((child) => (typeof child === 'string' ? child : textOf((child as { children: unknown[] }).children)))
    .join('');

const macros = { calories: 445.656, carbohydrates: 8.5504, protein: 35.1035, fat: 29.8229, fiber: 3.8556 };
const minerals = { sodium: 996.708, iron: 4.6708, selenium: 38.6976, folate: 203.04, lycopene: 539.784 };

test('food with detailed nutrients', () => {
  show(food({ ...macros, nutrients: { ...minerals, monounsaturatedFat: 9.26 } }));
  expect(['CARBS', 'LIPIDS', 'PROTEIN'].map(amountOf)).toEqual(['7%', '60%', '31.5%']);
  // The fiber percentage is a share of the carbohydrates: 3.8556 of 8.5504 g is 45.1%.
  expect(['Percentage', 'Mono', 'Sodium', 'Iron', 'Selenium', 'B9', 'Lycopene'].map(amountOf)).toEqual([
    '45.1%',
    '9.3g',
    '1.0g',
    '4.7mg',
    '38.7mcg',
    '203.0mcg',
    '0.54mg',
  ]);
});

test('imported food shows grams and energy, which are never negative', () => {
  // Fat gives 9 * 20 = 180 calories and protein 4 * 40 = 160. That is 40 more than the 300 of the
  // food, so the carbohydrates are held at 0. The caption makes the columns simple, and `fromHK`
  // hides the micronutrients.
  show(food({ caption: 'Sync > Diary > Eggs > 1', calories: 300, protein: 40, fat: 20 }), { fromHK: true });
  const energies = screen.getAllByText(/ cal$/).map(({ children }) => textOf(children));
  expect(energies).toEqual(['0 cal', '180 cal', '160 cal']);
  expect(amountOf('Net Grams')).toBe('0g');
  expect(screen.queryByText('CHEMICALS')).toBeNull();
  expect(screen.queryByText('Micronutrient Breakdown')).toBeNull();
});
