/*
 * Sends a user's edits to the back end and mirrors them in the store afterwards. The savers run
 * inside `write`: they await the post, dispatch the change and then call the callback if there is
 * one, so a rejected post skips both later steps. Food edits share `updateFood` for the request
 * and `storeEdit` for the store.
 */
import { ApiClient, type Outcome, path, rejectIfRefused, updateStoresIfDeleted } from '@/core/api';
import { ITEM_MACROS } from '@/core/food/nutrients';
import type { NutrientWorkspace } from '@/core/food/records';
import { NUTRIENTS } from '@/core/food/totals';
import type { DateTime } from '@/core/time';
import type { BloodLevel, FoodItem } from '../records';
import { TarrowActions } from '../TarrowActions';
import { TarrowStore } from '../TarrowStore';
import { write } from './requests';

type Callback = () => void;

export const saveBloodLevel = (userId: string, body: object, callback?: Callback): Promise<Outcome> =>
  write(async () => {
    const { bloodLevel } = await rejectIfRefused(
      ApiClient.postJson<{ bloodLevel: BloodLevel }>(path`data/user/${userId}/create/bloodlevel/`, null, body),
    );
    // A response without a `bloodLevel` leaves the store as it was, but the callback still runs.
    if (bloodLevel) TarrowActions.receiveTarrowData({ userId, bloodlevels: [bloodLevel] });
    callback?.();
  });

/**
 * Posts one edit in the back end's field names, next to the item's id. The function passed last
 * takes the item out of the store, for an item that turns out to be deleted.
 */
const updateFood = (address: string, foodItemId: string, edit: object): Promise<object> =>
  updateStoresIfDeleted(rejectIfRefused(ApiClient.postJson(address, null, { food_item_id: foodItemId, ...edit })), () =>
    TarrowActions.receiveFoodDelete(foodItemId),
  );

/**
 * Shows an edit after the back end has stored it. Applies it to the item as it is in the store now, because another edit
 * may have been stored meanwhile.
 */
function storeEdit(userId: string, item: FoodItem | null | undefined, edit: Partial<FoodItem>): void {
  // Without an item there is nothing to merge the edit into, so the store stays as it is although
  // the post succeeded.
  if (!item) return;
  // The search covers only the day of the caller's copy. If the item isn't found there, that copy
  // becomes the base.
  const existing = TarrowStore.getFoodByDay(userId, item.date).food?.find(({ id }) => id === item.id);
  // The edit is spread last so that it wins. If the store has rating 4 and the caller's copy still
  // has 3, a new caption is stored together with rating 4.
  TarrowActions.receiveTarrowData({ userId, foodItems: [{ ...(existing ?? item), ...edit }] });
}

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
    storeEdit(userId, item, { time });
  });

export const updateFoodCaption = (
  userId: string,
  foodItemId: string,
  caption: string,
  item?: FoodItem,
  callback?: Callback,
): Promise<Outcome> =>
  write(async () => {
    await updateFood('food-item/update/caption/', foodItemId, { caption });
    storeEdit(userId, item, { caption });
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
    storeEdit(userId, item, { rating });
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
    // The request calls this field `rating_note`, the stored record `ratingNotes`.
    storeEdit(userId, item, { ratingNotes: note });
    callback?.();
  });

/** The result of the meal screen's analysis. `events` are notes on how it was made. */
export type FoodAnalysisResult = Partial<NutrientWorkspace> & { events?: string[] };

export const updateFoodNutrients = (
  userId: string,
  foodItemId: string,
  analysis: FoodAnalysisResult | null | undefined,
  item: FoodItem | null | undefined,
  analysisDuration: number,
  analyzedBy: string,
  callback?: Callback,
): Promise<Outcome> =>
  write(async () => {
    const found = analysis ?? {};
    // `||` turns NaN into 0 as well as a missing amount, so a null analysis yields 0 for each
    // macro.
    const amounts = Object.fromEntries(ITEM_MACROS.map((macro) => [macro, found[macro] || 0]));
    const notes = (found.events ?? []).join(' - ');
    // Nutrients that weren't found stay undefined here, unlike the macros and unlike the stored
    // copy below, where they become 0.
    await updateFood('food-item/update/nutrients/', foodItemId, {
      ...amounts,
      nutrients: Object.fromEntries(NUTRIENTS.map(([field]) => [field, found[field]])),
      analysis_duration: analysisDuration,
      analyzed_by: analyzedBy,
      notes,
    });
    // `NUTRIENTS` pairs the field name of the analysis with the key of the stored record, so the
    // request and the store use different names for the same amount.
    const nutrients = Object.fromEntries(NUTRIENTS.map(([field, key]) => [key, found[field] || 0]));
    storeEdit(userId, item, { ...amounts, water: nutrients.water, nutrients, analysisDuration, analyzedBy, notes });
    callback?.();
  });

const removed = (): void => console.log('removed');
/** These four do nothing any more, because `updateFoodNutrients` sends all amounts together. */
export const updateFoodCalories = removed;
export const updateFoodProtein = removed;
export const updateFoodFat = removed;
export const updateFoodCarbs = removed;
