import { render, screen } from '@testing-library/react-native';
import { FoodAnalysis } from './FoodAnalysis';
import type { FoodQualityAnalysis, NutrientWorkspace } from './records';

const { getFoodTotals, getEmptyWorkspace, getFoodQualityAnalysis } = FoodAnalysis;

const LUNCH = {
  calories: 600,
  carbohydrates: 60,
  protein: 45,
  fat: 20,
  sugar: 12,
  fiber: 15,
  nutrients: {
    sodium: 800,
    potassium: 900,
    calcium: 300,
    phosphorus: 500,
    iron: 250,
    vitaminC: 60,
    vitaminARae: 9000,
    monounsaturatedFat: 8,
    saturatedFat: 4,
  },
};

test('totals sum up the food, with percentages', () => {
  const totals = getFoodTotals([LUNCH, { calories: 200, addedSugar: 5, nutrients: null }]);
  expect(totals).toMatchObject({
    calories: 800,
    added_sugar: 5,
    vitamin_a_rae: 9000,
    bigMinerals: 2500,
    smallMinerals: 100,
    vitamins: 59,
    totalGrams: 125,
    netCarbs: 45,
    fiberPercent: 25,
    carbPercent: 30,
    sugarPercent: 20,
    otherCarbs: 33,
    proteinPercent: 22.5,
    fatPercent: 22.5,
  });
});

test('tiny amounts have no percentages', () => {
  expect(getFoodTotals([])).toEqual(getEmptyWorkspace());
  const sip = getFoodTotals([{ calories: 5, carbohydrates: 1, fiber: 0.5 }]);
  expect(sip).toMatchObject({ fiberPercent: 50, totalGrams: 1 });
  expect(sip).not.toHaveProperty('carbPercent');
});

const totals = (amounts: Partial<NutrientWorkspace>) => ({ ...getEmptyWorkspace(), ...amounts });

test.each<[string, string, Partial<NutrientWorkspace>, FoodQualityAnalysis]>([
  [
    'a lunch',
    'meal',
    getFoodTotals([LUNCH]),
    {
      proteinScore: 100,
      fiberScore: 94.44,
      fatFullnessScore: 80,
      sugarScore: 89.44,
      satiety: 100,
      nutrientDensity: 76.3,
      processing: 74.86,
      energyPercent: 20,
      totalScore: 91.61,
    },
  ],
  ['a good snack', 'meal', { calories: 300, protein: 10, proteinPercent: 40 / 3 }, { totalScore: 75.4 }],
  [
    'bread alone',
    'meal',
    { calories: 300, carbohydrates: 60, carbPercent: 80 },
    { satiety: 40, sugarAmountScore: 100, processing: 54.44, proteinScore: undefined, totalScore: Number.NaN },
  ],
  ['a little sugar', 'day', { calories: 1800, sugar: 10 }, { sugarAmountScore: 98.33, energyPercent: 50 }],
  [
    'a drink',
    'meal',
    { calories: 300, alcohol: 12 },
    { alcoholScore: 40, sugarAmountScore: 80, sugarScore: 99.33, processing: 20 },
  ],
  ['a sip', 'meal', { calories: 9 }, { calories: 9, totalScore: undefined }],
])('%s, as a %s', (_, period, amounts, expected) => {
  const analysis = getFoodQualityAnalysis([], totals(amounts), period);
  const rounded = Object.keys(expected).map((score) => {
    const value = analysis[score as keyof FoodQualityAnalysis];
    return [score, value && Math.round(value * 100) / 100];
  });
  expect(Object.fromEntries(rounded)).toEqual(expected);
});

test.each<[string, FoodQualityAnalysis, string[]]>([
  [
    'well balanced',
    { totalScore: 92, energyPercent: 50, proteinScore: 90, proteinPercent: 31.25, nutrientDensity: 55 },
    [
      'This meal seems well balanced! ',
      'This meal is 31.3% protein, which helps maintain muscle mass & satiety. ',
      'This meal is great to repeat daily. ',
    ],
  ],
  [
    'sweet, without protein to grade by',
    { totalScore: Number.NaN, proteinGrams: 0, sugarGrams: 30.5, sugarScore: 45 },
    [
      'This meal has more sugar than protein, so should be eaten only rarely. ',
      'Be mindful of your sugar intake for the day, since this meal had 31 grams. ',
    ],
  ],
  [
    'a cocktail',
    { totalScore: 40, alcohol: 12.4, energyBalance: 0, nutrientDensity: 60, proteinScore: 5, proteinGrams: 1 },
    [
      '12 grams of alcohol detected, which can reduce nutrient density and your sleep quality after the meal. This meal is also low in protein, which can result in feeling hungry or low energy soon after, and loss of muscle mass over time. ',
    ],
  ],
  [
    'two sweet cocktails',
    { totalScore: 50, alcohol: 14.1 + 14.2, sugarGrams: 32, sugarScore: 50, proteinGrams: 60 },
    ['This meal had 32 grams of sugar & 28.3 grams of alcohol. '],
  ],
  [
    'filling but poor',
    { totalScore: 65, nutrientDensity: 35, proteinGrams: 18 },
    [
      'This meal could be improved if eaten frequently. ',
      'The ratio of vitamins and minerals in this meal is low, which can impact your health if eaten often. ',
      '\n\nTry increasing the amount of protein and vegetables if you repeat this meal, to ensure you get enough\u00a0nutrients. ',
    ],
  ],
])('the sentence about a meal that is %s', (_, analysis, pieces) => {
  render(FoodAnalysis.getFoodGradeSentence(analysis));
  expect(screen.toJSON()).toHaveProperty('children', pieces);
});

test('a serving of a hundred grams, or counted in grams, becomes one of ten', () => {
  const fact = {
    id: 'a',
    serving: { amount: 150, unit: { singular_name: 'gram' } },
    nutrition: { iron: 5, starch: 3 },
  };
  const smaller = FoodAnalysis.returnSmallerSize(fact);
  expect(smaller).toMatchObject({ id: 'a10g', serving: { grams: 10 }, nutrition: { iron: 0.5, zinc: 0 } });
  expect(Object.keys(smaller.nutrition ?? {})).toHaveLength(45);
  const cup = { id: 'b', serving: { amount: 1, unit: { singular_name: 'cup' } } };
  expect(FoodAnalysis.returnSmallerSize(cup)).toBe(cup);
});

test('the nutrient numbers of the food database are converted to names', () => {
  const entries = [
    { attr_id: 203, value: 4 },
    { attr_id: '291', value: 0 },
    { attr_id: 204 },
    { attr_id: 999, value: 1 },
  ];
  expect(FoodAnalysis.convertNutritionixNutrients(entries)).toEqual({ protein: 4, fiber: 0 });
});
