import { ApiClient, type Outcome, path, stored } from '@/core/api';
import { FATS_AND_MINERALS, VITAMINS } from '@/core/food/nutrients';
import type { NutrientWorkspace } from '@/core/food/records';
import type { DateTime } from '@/core/time';
import type { BloodLevel, FoodItem } from '../records';
import { TarrowActions } from '../TarrowActions';
import { write } from './requests';

type Callback = () => void;

/** The body is sent as the blood test screen made it. */
export const saveBloodLevel = (userId: string, body: object, callback?: Callback): Promise<Outcome> =>
  write(async () => {
    const { bloodLevel } = await stored(
      ApiClient.postJson<{ bloodLevel: BloodLevel }>(path`data/user/${userId}/create/bloodlevel/`, null, body),
    );
    if (bloodLevel) TarrowActions.receiveTarrowData({ userId, bloodlevels: [bloodLevel] });
    callback?.();
  });

/** Sends an edit of a meal. The caller has changed the item already, or does so before it is given to the store. */
const updateFood = (address: string, foodItemId: string, edit: object): Promise<object> =>
  stored(ApiClient.postJson(address, null, { food_item_id: foodItemId, ...edit }));

/** `timeText` is the same time as `time`, in UTC. */
export const updateFoodTime = (
  userId: string,
  foodItemId: string,
  timeText: string,
  time: DateTime,
  item: FoodItem,
): Promise<Outcome> =>
  write(async () => {
    await updateFood('food-item/update/time/', foodItemId, { time: timeText });
    item.time = time;
    TarrowActions.receiveTarrowData({ userId, foodItems: [item] });
  });

export const updateFoodCaption = (
  _userId: string,
  foodItemId: string,
  caption: string,
  _item?: FoodItem,
  callback?: Callback,
): Promise<Outcome> =>
  write(async () => {
    await updateFood('food-item/update/caption/', foodItemId, { caption });
    callback?.();
  });

export const updateFoodRating = (
  userId: string,
  foodItemId: string,
  rating: number,
  item?: FoodItem,
  callback?: Callback,
): Promise<Outcome> =>
  write(async () => {
    await updateFood('food-item/update/rating/', foodItemId, { rating });
    if (item) TarrowActions.receiveTarrowData({ userId, foodItems: [item] });
    callback?.();
  });

export const updateFoodRatingNote = (
  userId: string,
  foodItemId: string,
  note: string,
  item?: FoodItem,
  callback?: Callback,
): Promise<Outcome> =>
  write(async () => {
    await updateFood('food-item/update/rating-note/', foodItemId, { rating_note: note });
    if (item) TarrowActions.receiveTarrowData({ userId, foodItems: [item] });
    callback?.();
  });

/** An analysis as the meal screen keeps it: `events` are notes on how it came about. */
export type FoodAnalysisResult = Partial<NutrientWorkspace> & { events?: string[] };

/** The item shows the new amounts at once. */
export const updateFoodNutrients = (
  _userId: string,
  foodItemId: string,
  analysis: FoodAnalysisResult | null | undefined,
  item: FoodItem | null | undefined,
  analysisDuration: number,
  analyzedBy: string,
  callback?: Callback,
): Promise<Outcome> =>
  write(async () => {
    const found = analysis ?? {};
    const amounts = {
      calories: found.calories || 0,
      carbohydrates: found.carbohydrates || 0,
      protein: found.protein || 0,
      fat: found.fat || 0,
      sugar: found.sugar || 0,
      fiber: found.fiber || 0,
      caffeine: found.caffeine || 0,
      alcohol: found.alcohol || 0,
    };
    if (item) Object.assign(item, amounts);
    await updateFood('food-item/update/nutrients/', foodItemId, {
      ...amounts,
      nutrients: Object.fromEntries([...FATS_AND_MINERALS, ...VITAMINS].map((name) => [name, found[name]])),
      analysis_duration: analysisDuration,
      analyzed_by: analyzedBy,
      notes: (found.events ?? []).join(' - '),
    });
    callback?.();
  });

const removed = (): void => console.log('removed');
/** Single amounts are edited no more: `updateFoodNutrients` sends all of them together. */
export const updateFoodCalories = removed;
export const updateFoodProtein = removed;
export const updateFoodFat = removed;
export const updateFoodCarbs = removed;
