import { InsightStore } from '@/core/insights/InsightStore';
import { SleepStore } from '@/core/sleep/SleepStore';
import { MEALS } from '@/core/tarrow/meals';
import type { FoodItem, Meal } from '@/core/tarrow/records';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { getLastDays } from '@/core/text/days';
import type { Attribute } from '@/core/user/records';
import { UserStore } from '@/core/user/UserStore';
import { settings } from '@/settings';
import { mealStreak } from '@/shared/meals';

/** How many days before today the tab reads food, sleep and weights. */
export const FOOD_DAYS_BACK = 24;
export const SLEEP_DAYS_BACK = 7;
const WEIGHT_DAYS_BACK = 6;

export type Attributes = Readonly<Record<string, Attribute | undefined>>;

/**
 * The food of an earlier meal that the coach suggests having again. Undefined if the coach has not set the day of such a
 * meal, or if the food of that day is not loaded. Empty if nothing was eaten at that meal.
 */
export type Suggestion = readonly FoodItem[] | undefined;
export type Suggestions = readonly { meal: Meal; options: readonly Suggestion[] }[];

/**
 * The coach can name up to three earlier days whose `meal` the member should have again. Returns three entries, of which
 * those that the coach has not set are undefined.
 */
export const repeatDaysOf = (attributes: Attributes, meal: Meal): (string | undefined)[] =>
  [1, 2, 3].map((n) => attributes[`${meal}_repeat_${n}`]?.value).map((day) => (day?.length === 10 ? day : undefined));

/** The member's coach, and the member's progress. */
export function readCoachAndProgress(userId: string) {
  const attributes: Attributes = UserStore.getAttributesForUser(userId);
  const yourCoach: string | false = attributes.coach_select?.value || false;
  const roadmap = UserStore.getXRoadmap(userId);
  const currentChapter = roadmap.currentChapterNumber || 0;
  const selectedAI = yourCoach === settings.aiCoachAccountId;
  return { attributes, yourCoach, selectedAI, roadmap, currentChapter, onboarding: currentChapter === 0 };
}

function readBaseline(userId: string) {
  // `getWeightsByDay` leaves out deleted entries, and those with body fat alone.
  const week = getLastDays(WEIGHT_DAYS_BACK).map(({ date }) => ({
    date,
    count: TarrowStore.getWeightsByDay(userId, date).length,
  }));
  return {
    weightCount: week.reduce((sum, { count }) => sum + count, 0),
    weightDays: week.map(({ date, count }) => ({ date, hasWeight: count > 0 })),
    nights: SleepStore.getSleepForDays(userId, getLastDays(SLEEP_DAYS_BACK)).averages.days,
  };
}

export function buildCoachTabState(userId: string) {
  const coaching = readCoachAndProgress(userId);
  const yourFoodStreaks = TarrowStore.getFoodInfoByDays(userId, getLastDays(FOOD_DAYS_BACK)).map(
    ({ date, breakfast, lunch, dinner }) => ({ date, breakfast, lunch, dinner }),
  );
  const suggestions: Suggestions = MEALS.map((meal) => ({
    meal,
    options: repeatDaysOf(coaching.attributes, meal).map((day) =>
      day ? TarrowStore.getFoodByDay(userId, day)[meal] : undefined,
    ),
  }));
  return {
    ...coaching,
    attributesLoaded: UserStore.hasAttributesOf(userId),
    insight: InsightStore.getLatestInsight(userId),
    oldInsights: InsightStore.getPreviousInsights(userId),
    score: InsightStore.getHealthScore(userId),
    yourFoodStreaks,
    ...mealStreak(yourFoodStreaks),
    ...(coaching.onboarding && !coaching.selectedAI
      ? readBaseline(userId)
      : { weightCount: 0, weightDays: [], nights: 0 }),
    suggestions,
  };
}

export type CoachTabState = ReturnType<typeof buildCoachTabState>;
