/*
 * Tests which parts of the food tab appear for a given day of meals. Sample meals go through the
 * real store and the real quality analysis before the tab is rendered, so the conditions are
 * tested with totals computed as in the app. The cases cover grading, fasting, and days that
 * belong to someone else.
 */
import { act, render, screen } from '@testing-library/react-native';
import { FoodAnalysis } from '@/core/food/FoodAnalysis';
import type { FoodItem } from '@/core/tarrow/records';
import { meal } from '@/core/tarrow/sampleRecords';
import { TarrowActions } from '@/core/tarrow/TarrowActions';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { DateTime } from '@/core/time';
import { loadDrawing } from '@/pictures';
import { type HealthFood, healthFood } from '@/platform/health';
import { settled } from '@/testing/backend';
import { DayFoodTab, type DayFoodTabProps } from './DayFoodTab';

/**
 * The same day as DateTime.local(2024, 2, 5) below, where months count from zero. The meals are
 * stored under this key.
 */
const DAY = '2024-03-05';
const handlers = {
  handleRefresh: jest.fn(),
  handleMealPress: jest.fn(),
  handleMealPressFull: jest.fn(),
  handleFoodBatchPress: jest.fn(),
  refetchNutrition: jest.fn(),
};

/**
 * Each call of show gets a new owner, so meals left in the store by an earlier case can't add to
 * the totals.
 */
let owner = 0;
/**
 * Props in more are applied last, so they override the defaults of an owner looking at a past day.
 */
async function show(items: readonly FoodItem[], more: Partial<DayFoodTabProps> = {}) {
  const viewer = { id: `owner ${++owner}` };
  TarrowActions.receiveTarrowData({ userId: viewer.id, foodItems: [...items] });
  const meals = TarrowStore.getFoodByDay(viewer.id, DAY);
  const quality = FoodAnalysis.getFoodQualityAnalysis(meals.food, meals.totals, 'day');
  const day = {
    date: DateTime.local(2024, 2, 5),
    isToday: false,
    isError: false,
    isComplete: true,
    meals,
    quality,
    attributes: {},
    viewer,
  };
  render(<DayFoodTab self coach={false} {...day} {...handlers} {...more} />);
  // Lets the deferred parts of the tab render before the test looks for them.
  await act(settled);
}

const eaten = (slot: string, calories: number, more = {}) =>
  meal(slot, `${DAY} 12:00`, { meal: slot, caption: slot, analyzedBy: 'me', calories, protein: 9, ...more });
/**
 * Fills its slot, so the day counts as complete, but isn't counted as food eaten.
 */
const skipped = (slot: string) => eaten(slot, 0, { caption: 'Skipped', protein: 0 });
const noProtein = { protein: 0 };

// Loads pictures in advance, so that they don't cause a re-render in the middle of a test.
beforeAll(() => Promise.all([loadDrawing('meals/energy.png'), loadDrawing('logos/apple.png')]));

// The last two values say whether the coach box and the nutrient tables are expected. Two meals of
// 100 reach the limit of 200 kcal exactly, while 199.9 falls short. Without protein, the tables
// remain but the box is left out, as there is no total score.
test.each([
  ['of 200 kcal', [eaten('breakfast', 100), eaten('lunch', 100), skipped('dinner')], true, true],
  ['of less', [eaten('breakfast', 100), eaten('lunch', 99.9), skipped('dinner')], false, false],
  ['without a dinner', [eaten('breakfast', 300), eaten('lunch', 300)], false, false],
  [
    'not yet analysed',
    [eaten('breakfast', 500), eaten('lunch', 0, { analyzedBy: '' }), skipped('dinner')],
    false,
    false,
  ],
  ['without protein', [eaten('breakfast', 300, noProtein), skipped('lunch'), skipped('dinner')], false, true],
])('a day %s is graded or not', async (_, items, graded, listed) => {
  await show(items);
  expect(!!screen.queryByText('Metabolic Coach')).toBe(graded);
  expect(!!screen.queryByText('Macronutrient Profile')).toBe(listed);
});

// The same three skipped meals count as a fast only once the day is over. Today, no title is
// expected.
test.each([
  [{}, 'Fasted all day'],
  [{ isToday: true }, undefined],
])('a day %j of skipped meals says "%s"', async (more, title) => {
  await show(['breakfast', 'lunch', 'dinner'].map(skipped), more);
  expect(screen.queryByText(/fasted/i)?.props.children).toBe(title);
});

test.each([
  ['a friend', false],
  ['a coach', true],
])('for %s, another user’s day is read-only', async (_, coach) => {
  // Watches for a request to access health data, which must not happen on another user's day, even
  // for a coach.
  const asked = jest.spyOn(healthFood as HealthFood, 'requestAccess');
  await show([eaten('lunch', 300)], { self: false, coach });
  expect(!!screen.queryByText('Morning')).toBe(coach);
  screen.getByText('22.0 hours fasted');
  expect(screen.queryByText(/Upload|Export|Apple Health/)).toBeNull();
  expect(asked).not.toHaveBeenCalled();
});
