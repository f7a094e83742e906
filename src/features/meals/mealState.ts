/*
 * Gathers what the meal page shows about one meal of one day. buildMealState reads the stores and
 * returns a plain object, in which the food is both totalled as a whole and split by
 * mealClustersOf into groups eaten together, with the glucose readings around each. The food has
 * to be looked up after the visits, which are passed to that lookup, and before the readings,
 * whose time span depends on it. The other exports help to choose a place or a meal.
 */
import { FoodAnalysis } from '@/core/food/FoodAnalysis';
import type { FoodQualityAnalysis, NutrientWorkspace } from '@/core/food/records';
import { InsightStore } from '@/core/insights/InsightStore';
import { getCategoryIsFood } from '@/core/places/categories';
import { PlacesStore } from '@/core/places/PlacesStore';
import type { Visit } from '@/core/places/records';
import { isMeal, isSkipped } from '@/core/tarrow/meals';
import type { BloodsugarReading, FoodItem } from '@/core/tarrow/records';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { TextUtils } from '@/core/text/TextUtils';
import { type DateTime, now, parseDay } from '@/core/time';
import { UserHelpers } from '@/core/user/UserHelpers';
import { UserStore } from '@/core/user/UserStore';

/**
 * The stores that buildMealState and its helpers read.
 */
export const MEAL_STORES = [TarrowStore, PlacesStore, InsightStore, UserStore];

export interface MealParams {
  userId: string;
  date: DateTime;
  dateString: string;
  meal: string;
  /**
   * Takes precedence over the stored subject, unless it is empty.
   */
  subject?: string;
}

/** Items that were eaten together. */
export interface MealCluster {
  items: FoodItem[];
  startTime: DateTime;
  /**
   * The time of the last item, not the end of the glucose window.
   */
  endTime: DateTime;
  totals: NutrientWorkspace;
  quality: FoodQualityAnalysis;
  /** Newest first. */
  glucose?: BloodsugarReading[];
}

/** A visit during which the meal may have been eaten, or the entry for photos from anywhere. */
export type MealPlace = Pick<Visit, 'id'> & Partial<Visit> & { isFood: boolean };

/**
 * Comes first in every list of places, and is the fallback when no visit fits the meal.
 */
export const ANY_PLACE: MealPlace = { id: 'all', name: 'All photos', isFood: false };

/**
 * In seconds: a glucose reading belongs to a cluster if it was taken at most this long before or after the cluster's first
 * item.
 */
export const GLUCOSE_WINDOW = { before: 1800, after: 7200 };

/**
 * Both limits are in seconds. The pause is measured from the previous item and the length from the
 * first.
 */
const LONGEST_PAUSE = 3600;
const LONGEST_CLUSTER = 9000;

/**
 * Compares whole hours. A visit from 9:30 to 12:10 fits lunch through its end, and breakfast
 * through its start. Any visit fits a meal with another name.
 */
function fitsMeal({ startTime, endTime }: Visit, meal: string): boolean {
  const [start, end] = [startTime.hour(), endTime.hour()];
  if (meal === 'breakfast') return start < 14;
  if (meal === 'lunch') return (start >= 10 && start <= 17) || (end >= 12 && end <= 17);
  return meal !== 'dinner' || start >= 16 || end >= 16;
}

function placesOf(latestFirst: readonly Visit[], meal: string): MealPlace[] {
  // Turns the order into earliest first, which likeliestPlace relies on to find the latest place.
  // `filter` has already made a new array, so reversing it leaves the caller's list alone.
  const visits = latestFirst.filter((visit) => visit.service !== 'foursquare' && fitsMeal(visit, meal)).reverse();
  return [ANY_PLACE, ...visits.map((visit) => ({ ...visit, isFood: getCategoryIsFood(visit.categories?.[0]) }))];
}

/** The latest place that serves food, or else the latest place. */
export const likeliestPlace = (places: readonly MealPlace[]): string =>
  (places.findLast(({ isFood }) => isFood) ?? places.at(-1) ?? ANY_PLACE).id;

/** Whether the user may be about to eat this meal. From three to four o'clock, that is true of both lunch and dinner. */
export function isTimeForMeal({ dateString, meal }: Pick<MealParams, 'dateString' | 'meal'>, time = now()): boolean {
  if (dateString !== time.dayKey()) return false;
  const hour = time.hour();
  if (meal === 'breakfast') return hour < 12;
  return meal === 'lunch' ? hour >= 12 && hour <= 15 : meal === 'dinner' && hour >= 15;
}

function nutritionOf(items: readonly FoodItem[] | undefined) {
  const totals = FoodAnalysis.getFoodTotals(items);
  return { totals, quality: FoodAnalysis.getFoodQualityAnalysis(items, totals, 'meal') };
}

/**
 * Expects items in ascending order of time and doesn't sort them. With food at 12:00, 12:50,
 * 13:40, 14:30 and 15:10, the first four form one cluster, as 14:30 is exactly 9000 seconds after
 * the start. The last begins another, although its pause is just 40 minutes. Skipped markers are
 * left out.
 */
export function mealClustersOf(items: readonly FoodItem[], readings: readonly BloodsugarReading[] = []): MealCluster[] {
  const groups: Pick<MealCluster, 'items' | 'startTime' | 'endTime'>[] = [];
  for (const item of items.filter((one) => !isSkipped(one))) {
    const { time } = item;
    const open = groups.at(-1);
    if (
      open &&
      time.diff(open.endTime, 'seconds') <= LONGEST_PAUSE &&
      time.diff(open.startTime, 'seconds') <= LONGEST_CLUSTER
    ) {
      open.items.push(item);
      open.endTime = time;
    } else groups.push({ items: [item], startTime: time, endTime: time });
  }
  return groups.map((group) => {
    const from = group.startTime.subtract(GLUCOSE_WINDOW.before, 'seconds');
    const to = group.startTime.add(GLUCOSE_WINDOW.after, 'seconds');
    // Readings exactly on either edge are excluded, as are those without a level. With none left,
    // the field is undefined instead of an empty list, and the card then draws no curve.
    const glucose = readings.filter((one) => one.glucose && one.time.isAfter(from) && one.time.isBefore(to));
    return { ...group, ...nutritionOf(group.items), glucose: glucose.length ? glucose : undefined };
  });
}

function glucoseWindowOf(items: readonly FoodItem[]): { bloodStart?: DateTime; bloodEnd?: DateTime } {
  const [first, last] = [items[0], items.at(-1)];
  if (!first || !last) return {};
  const bloodStart = first.time.subtract(20, 'minutes');
  const end = last.time.add(2, 'hours');
  // Food at 12:00 alone starts the span at 11:40. Four hours from there is 15:40, later than
  // 14:00, so the span is extended to 18:00. With more food at 14:00 it ends at 16:00, without an
  // extension.
  return { bloodStart, bloodEnd: bloodStart.add(4, 'hours').isAfter(end) ? end.add(4, 'hours') : end };
}

function rolesOf(userId: string) {
  const viewer = UserStore.getViewer();
  const coach = UserHelpers.isCoach(viewer);
  const isNutritionist = UserHelpers.isNutritionist(viewer);
  // Without a viewer, `self` is false and the id is an empty string.
  return {
    viewerId: viewer?.id ?? '',
    self: userId === viewer?.id,
    coach,
    isNutritionist,
    staff: UserHelpers.isAdmin(viewer) || isNutritionist,
    showAnalyzeButtonBright: coach || isNutritionist,
  };
}

/** The viewer's relation to the meal's owner. */
export type ViewerRoles = ReturnType<typeof rolesOf>;

function attributesOf(userId: string) {
  const attributes = UserStore.getAttributesForUser(userId);
  const { food_tracking_strategy, food_notes, x_start } = attributes;
  const start = parseDay(x_start?.value ?? '');
  // A missing or unreadable start day counts as 0 days.
  return {
    fts: food_tracking_strategy?.value,
    notes: food_notes?.value,
    tl: UserHelpers.hasStrictGrades(attributes),
    daysOnX: start ? now().diff(start, 'days') : 0,
  };
}

/**
 * An item analysed as having 0 calories isn't waiting, since `analyzedBy` is set.
 */
const isWaiting = ({ calories, analyzedBy }: FoodItem): boolean => !calories && !analyzedBy;

export function buildMealState({ userId, date, dateString, meal, subject: givenSubject }: MealParams) {
  const owner = UserStore.getUserById(userId);
  const allVisits = PlacesStore.getVisitsByDay(userId, dateString, date, true);
  // A name that isn't a meal gives an empty list, as does a meal without food.
  const foodItems = (isMeal(meal) && TarrowStore.getFoodByDay(userId, dateString, allVisits)[meal]) || [];
  // True just for a lone marker of a skipped meal. Next to food, the marker no longer makes the
  // meal a fast.
  const isFast = foodItems.length === 1 && foodItems.every(isSkipped);
  // The meal's total is hidden while items still have to be analysed. A marker for a skipped meal is never analysed, so it
  // isn't counted next to food. Otherwise the total would never appear.
  const mealsMissing = foodItems.filter((item) => isWaiting(item) && (isFast || !isSkipped(item)));
  const { bloodStart, bloodEnd } = glucoseWindowOf(foodItems);
  const bloodsugar = TarrowStore.getBloodsugarByDay(userId, dateString, bloodStart, bloodEnd);
  const recentDays = TextUtils.getDayRange(now().subtract(45, 'days'), now().add(1, 'day'));
  // Covers the last 45 days up to tomorrow, since the estimated wait depends on everything the
  // user has waiting.
  const waiting = TarrowStore.getAllFoodItemsByDays(userId, recentDays, true).filter(isWaiting);
  const subject = givenSubject || InsightStore.getMealSubject(userId, dateString, meal);
  // An older meal can lie outside the recent days, so unidentifiedCount takes the larger of the
  // two counts and never falls below what this meal lacks.
  return {
    owner,
    roles: rolesOf(userId),
    ...attributesOf(userId),
    visits: placesOf(allVisits, meal),
    foodItems,
    isDayComplete: TarrowStore.hasCompleteDays(userId, [{ date: dateString }]),
    isFast,
    mealsMissing,
    ...nutritionOf(foodItems),
    clusters: mealClustersOf(foodItems, bloodsugar.items),
    bloodsugar,
    unidentifiedCount: Math.max(waiting.length, mealsMissing.length),
    oldFoodItems: TarrowStore.getAllFoodItemsByDays(userId, recentDays),
    subject,
    responses: subject ? InsightStore.getSubjectResponses(userId, subject) : [],
  };
}

export type MealDayState = ReturnType<typeof buildMealState>;
