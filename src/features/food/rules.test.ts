/*
 * Checks the rules behind the food tab as plain functions, without rendering anything: which meal
 * and day a moment belongs to, when the timer counts as fasting, which rows the tab lists in which
 * order, and how scores turn into words and colors. The cases are tables of input and expected
 * output, and most of them sit on a limit or just beside it. They share one held moment, the
 * evening of June 10, 2021.
 */
import type { FoodItem } from '@/core/tarrow/records';
import { DateTime, now } from '@/core/time';
import { LABEL_COLORS } from '@/shared/gauges';
import { holdTime } from '@/testing/backend';
import { calculateMeal } from './mealSlots';
import {
  carbSentence,
  energyBalanceOf,
  GRADE_LABELS,
  GRADE_SENTENCES,
  proteinSentence,
  textOrColorForScore,
} from './tab/boxes/grades';
import { fastingOf } from './tab/foodTabState';
import { keyOfRow, type RowConditions, rowsOf } from './tab/rows';

// The tables below are evaluated while the file loads, before a `beforeEach` could run. The time
// must already be held then, because `eaten(5)` is meant to lie exactly on a limit.
holdTime(new Date(2021, 5, 10, 20));

// The way of logging shifts the limits. At 3:59 a camera photo already counts as breakfast of the
// 10th, while a typed food still goes to dinner of the 9th; at 16:59 the camera gives lunch and
// the library dinner.
test.each([
  ['camera', 2, 'dinner', 9],
  ['camera', 3, 'breakfast', 10],
  ['camera', 11, 'breakfast', 10],
  ['camera', 16, 'lunch', 10],
  ['camera', 17, 'dinner', 10],
  ['typed', 3, 'dinner', 9],
  ['typed', 4, 'breakfast', 10],
  ['library', 0, 'breakfast', 10],
  ['library', 12, 'lunch', 10],
  ['library', 16, 'dinner', 10],
] as const)('by %s, %i:59 is %s of the %ith', (way, hour, meal, day) => {
  const slot = calculateMeal(way, DateTime.at(new Date(2021, 5, 10, hour, 59).valueOf()));
  expect([slot.meal, slot.date.date()]).toEqual([meal, day]);
});

describe('the fasting timer', () => {
  const ago = (hours: number) => now().subtract(hours * 3600, 'seconds');
  const eaten = (hours: number, more?: Partial<FoodItem>): FoodItem => ({
    id: '',
    date: '',
    time: ago(hours),
    ...more,
  });
  const set = (value: string, hours: number) => ({ slug: 'fasting', title: '', value, createdTime: ago(hours) });

  // An analysed item of 15 calories is passed over, so the meal of nine hours ago decides; at 16
  // calories it counts and ends the fast. A mode that the user chose holds only if it is newer
  // than the last food.
  test.each([
    ['no food', [], undefined, ''],
    ['five hours', [eaten(5)], undefined, 'eating'],
    ['a little more', [eaten(5.01)], undefined, 'fasting'],
    ['black coffee', [eaten(1, { analyzedBy: 'ann', calories: 15 }), eaten(9)], undefined, 'fasting'],
    ['a bite', [eaten(1, { analyzedBy: 'ann', calories: 16 }), eaten(9)], undefined, 'eating'],
    ['a switch before the meal', [eaten(1)], set('fasting', 2), 'eating'],
    ['a switch after it', [eaten(2)], set('fasting', 1), 'fasting'],
  ])('after %s', (_, food, chosen, mode) => expect(fastingOf(food, chosen).fastingMode).toBe(mode));
});

// The `1` in `food_timing1` is added by `keyOfRow`; the row's id is `food_timing`. The table
// compares order as well as presence.
test.each<[string, Partial<RowConditions>, string]>([
  ['a newcomer', {}, 'loading guides onboarding history_button'],
  [
    'a second day',
    { showFoodTimer: true, totalMeals: 2, daysSinceSignup: 1.2 },
    'fasting food_timing1 history_button guides self_analysis onboarding',
  ],
  [
    'a nutritionist with a history, without hints',
    {
      isNutritionist: true,
      totalMeals: 6,
      onboardingCount: 60,
      fas: 'team',
      score: { scoreBreakdown: { foodTracked: 16 } },
      repeatMeals: [{}, {}],
      restaurants: [{}, {}],
    },
    'nutritionist loading history_button guides grades frequent_meals restaurants',
  ],
  ['hints', { onboardingCount: 89, tw: true }, 'loading guides onboarding history_button'],
])('the rows for %s', (_, facts, rows) => {
  const nothing = { isNutritionist: false, lastFood: undefined, score: undefined, showFoodTimer: false, tw: false };
  // `facts` is spread last, so that a case can override each default.
  const all = { ...nothing, totalMeals: 1, onboardingCount: 5, daysSinceSignup: 0.5, fas: 'self', ...facts };
  expect(rowsOf(all).map(keyOfRow).join(' ')).toBe(rows);
});

describe('grades', () => {
  const delta = (value: string, title: string) => energyBalanceOf({ slug: 'weight_delta', value, title });

  // 1.5 pounds times 3,500 calories is 5,250, and over 30 days that is 175 a day. The marker's
  // 39.0625 percent is where -175 lies on a scale from -800 to 800. Likewise, 3 pounds in a week
  // give 10,500 / 7 = 1,500.
  test('a change of weight becomes calories a day', () => {
    expect(delta('-1.5', '30 days')).toMatchObject({
      word: '-175 cal/day',
      marker: { percent: 39.0625, color: LABEL_COLORS.green },
      deficitColor: LABEL_COLORS.orange,
      sentence: 'Lost 1.50 pounds in last 30 days, with about 5,250 calories deficit',
    });
    expect(delta('3', '1 week')).toMatchObject({ word: '+1500 cal/day', marker: { color: LABEL_COLORS.red } });
  });

  test('a score on a limit lies in the lower band', () => {
    expect(Object.values(GRADE_LABELS).map((bands) => textOrColorForScore(bands, 80))).toEqual([
      'Mostly Whole',
      'Medium',
      'Mostly Full',
      'Elevated',
    ]);
    expect(textOrColorForScore(GRADE_SENTENCES.processing, 0)).toMatch('ultra-processed');
    expect(textOrColorForScore(GRADE_SENTENCES.satiety, 0)).toBeUndefined();
  });

  test('a sentence without its number is left out', () => {
    const missing = [
      delta('0', '30 days'),
      delta('2', 'lately'),
      carbSentence(200, null),
      textOrColorForScore(GRADE_SENTENCES.processing, null),
    ];
    // The left-out sentences may be undefined or another falsy value; the callers only need to
    // skip them. A missing target for protein merely shortens the sentence.
    expect(missing.filter(Boolean)).toEqual([]);
    expect(proteinSentence(90, undefined)).toBe('Eating around 90g daily.');
  });
});
