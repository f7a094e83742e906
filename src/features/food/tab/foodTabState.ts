import { InsightStore } from '@/core/insights/InsightStore';
import { breaksFast, MEALS } from '@/core/tarrow/meals';
import type { FoodItem } from '@/core/tarrow/records';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { TextUtils } from '@/core/text/TextUtils';
import { type DateTime, now } from '@/core/time';
import type { Attribute, Viewer } from '@/core/user/records';
import { UserHelpers } from '@/core/user/UserHelpers';
import { UserStore } from '@/core/user/UserStore';
import type { SeenContent } from '@/shared/guides';
import { mealStreak } from '@/shared/meals';
import type { FoodDay } from '../foodDays';

export type Attributes = Record<string, Attribute>;

/** After this many hours without food, the body is fasting. The user can then end the fast only by logging food. */
export const FASTING_AFTER_HOURS = 5;
const COUNTED_GUIDES = ['tdee', 'processing', 'protein', 'fiber', 'hunger', 'nutrients'];
const TARGETS = ['tdee', 'coach_calories', 'coach_carbs', 'coach_protein', 'coach_fat'];

export const firstShownDay = (): DateTime => now().subtract(14, 'days').startOf('day');

export const hasReadGuide = (guidesRead: SeenContent, slug: string): DateTime | undefined =>
  guidesRead[TextUtils.getGuideInfo(slug) ?? ''];

/**
 * Returns whether the user is fasting or eating. If they have switched the timer by hand (`chosen`), that mode applies
 * until they eat again. `food` is sorted from newest to oldest.
 */
export function fastingOf(food: readonly FoodItem[], chosen: Attribute | undefined) {
  const lastFood = food.find(breaksFast);
  const fastingHours = lastFood?.time ? now().diff(lastFood.time, 'second') / 3600 : 0;
  const byClock = fastingHours > FASTING_AFTER_HOURS ? 'fasting' : 'eating';
  const overrides = chosen?.createdTime && (!lastFood?.time || chosen.createdTime.isAfter(lastFood.time));
  const fastingMode = overrides ? (chosen.value ?? '') : lastFood ? byClock : '';
  return { lastFood, fastingHours, fastingMode, manualMode: Boolean(chosen?.value) };
}

/** The meals that aren't analysed yet, from oldest to newest. */
export const unidentifiedMeals = (days: readonly FoodDay[]) =>
  days.flatMap((day) => MEALS.filter((meal) => day[`${meal}Unidentified`]).map((meal) => ({ date: day.moment, meal })));

/** Returns the progress of the onboarding, from 0 to 100. */
function onboardingCountOf(totalMeals: number, guidesRead: SeenContent, attributes: Attributes): number {
  const read = COUNTED_GUIDES.filter((slug) => hasReadGuide(guidesRead, slug)).length;
  const targets = TARGETS.filter((slug) => attributes[slug]?.value).length;
  return 5 * Math.min(10, totalMeals) + 6 * Math.min(5, read) + 4 * targets;
}

export function buildFoodTabState(viewer: Viewer, guidesRead: SeenContent) {
  const attributes = UserStore.getAttributesForUser(viewer.id);
  const days = TextUtils.getDayRange(firstShownDay(), now().endOf('day'));
  const food = TarrowStore.getAllFoodItemsByDays(viewer.id, days, true);
  const foodStreaks = TarrowStore.getFoodInfoByDays(viewer.id, days);
  const { currentMealStreak, totalMeals } = mealStreak(foodStreaks, { spareToday: true });
  return {
    isNutritionist: UserHelpers.isNutritionist(viewer),
    attributes,
    score: InsightStore.getHealthScore(viewer.id),
    food,
    foodStreaks,
    foodToday: TarrowStore.getFoodByDay(viewer.id, now().dayKey()).food,
    ...fastingOf(food, attributes.fasting),
    currentMealStreak,
    totalMeals,
    onboardingCount: onboardingCountOf(totalMeals, guidesRead, attributes),
    fts: attributes.food_tracking_strategy?.value || 'camera',
    fas: attributes.food_analysis_strategy?.value || 'self',
  };
}

export type FoodTabState = ReturnType<typeof buildFoodTabState>;
