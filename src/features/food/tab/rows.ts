/*
 * Decides which rows the food tab lists, and in which order. A table pairs a row id with a
 * condition, and filtering it against the current facts leaves the rows to show. The conditions
 * are pure functions of those facts, so the same facts give the same list.
 */
import type { FoodInsights } from '@/shared/food/insights';
import type { FoodTabState } from './foodTabState';

export interface RowConditions
  extends Pick<FoodTabState, 'isNutritionist' | 'lastFood' | 'totalMeals' | 'fas' | 'onboardingCount' | 'score'>,
    FoodInsights {
  showFoodTimer: boolean;
  daysSinceSignup: number;
  tw: boolean;
}

export interface FoodTabRow {
  id: (typeof ROWS)[number]['id'];
  daysAgo?: number;
}

/**
 * Either a known last food or the elapsed delay is enough. The loading row uses the negation, so
 * exactly one of the two rows shows.
 */
const hasTimer = ({ lastFood, showFoodTimer }: RowConditions) => Boolean(lastFood) || showFoodTimer;

const timing = (daysAgo: number) =>
  ({
    id: 'food_timing',
    daysAgo,
    // The account must be older than the row's day: after 2 days, the row for 1 day ago shows and
    // the one for 2 days ago doesn't.
    when: ({ totalMeals, daysSinceSignup }: RowConditions) => totalMeals > 1 && daysSinceSignup > daysAgo,
  }) as const;

/**
 * The array's order is the order on screen. The history button is listed twice with opposite
 * conditions, so it appears once, lower down for users with at most one meal.
 */
const ROWS = [
  { id: 'nutritionist', when: (f: RowConditions) => f.isNutritionist },
  { id: 'loading', when: (f: RowConditions) => !hasTimer(f) },
  { id: 'fasting', when: hasTimer },
  timing(1),
  timing(2),
  timing(3),
  { id: 'history_button', when: (f: RowConditions) => f.totalMeals > 1 },
  { id: 'guides', when: () => true },
  { id: 'self_analysis', when: (f: RowConditions) => f.totalMeals > 1 && f.fas === 'self' },
  { id: 'onboarding', when: (f: RowConditions) => f.onboardingCount < (f.tw ? 90 : 60) },
  { id: 'history_button', when: (f: RowConditions) => f.totalMeals <= 1 },
  {
    id: 'grades',
    when: (f: RowConditions) =>
      f.totalMeals > 5 && (f.score?.scoreBreakdown?.foodTracked ?? 0) > 15 && f.onboardingCount > 40,
  },
  { id: 'frequent_meals', when: (f: RowConditions) => f.totalMeals > 5 && (f.repeatMeals?.length ?? 0) > 1 },
  { id: 'restaurants', when: (f: RowConditions) => (f.restaurants?.length ?? 0) > 1 },
] as const;

export const rowsOf = (facts: RowConditions): FoodTabRow[] => ROWS.filter(({ when }) => when(facts));

/**
 * The number keeps the timing rows apart, as in "food_timing1" and "food_timing2".
 */
export const keyOfRow = ({ id, daysAgo }: FoodTabRow): string => `${id}${daysAgo ?? ''}`;
