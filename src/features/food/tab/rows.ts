import type { FoodInsights } from '@/shared/food/insights';
import type { FoodTabState } from './foodTabState';

export interface RowFacts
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

const hasTimer = ({ lastFood, showFoodTimer }: RowFacts) => Boolean(lastFood) || showFoodTimer;

const timing = (daysAgo: number) =>
  ({
    id: 'food_timing',
    daysAgo,
    when: ({ totalMeals, daysSinceSignup }: RowFacts) => totalMeals > 1 && daysSinceSignup > daysAgo,
  }) as const;

const ROWS = [
  { id: 'nutritionist', when: (f: RowFacts) => f.isNutritionist },
  { id: 'loading', when: (f: RowFacts) => !hasTimer(f) },
  { id: 'fasting', when: hasTimer },
  timing(1),
  timing(2),
  timing(3),
  { id: 'history_button', when: (f: RowFacts) => f.totalMeals > 1 },
  { id: 'guides', when: () => true },
  { id: 'self_analysis', when: (f: RowFacts) => f.totalMeals > 1 && f.fas === 'self' },
  { id: 'onboarding', when: (f: RowFacts) => f.onboardingCount < (f.tw ? 90 : 60) },
  { id: 'history_button', when: (f: RowFacts) => f.totalMeals <= 1 },
  {
    id: 'grades',
    when: (f: RowFacts) =>
      f.totalMeals > 5 && (f.score?.scoreBreakdown?.foodTracked ?? 0) > 15 && f.onboardingCount > 40,
  },
  { id: 'frequent_meals', when: (f: RowFacts) => f.totalMeals > 5 && (f.repeatMeals?.length ?? 0) > 1 },
  { id: 'restaurants', when: (f: RowFacts) => (f.restaurants?.length ?? 0) > 1 },
] as const;

export const rowsOf = (facts: RowFacts): FoodTabRow[] => ROWS.filter(({ when }) => when(facts));

export const keyOfRow = ({ id, daysAgo }: FoodTabRow): string => `${id}${daysAgo ?? ''}`;
