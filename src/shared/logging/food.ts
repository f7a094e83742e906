import { ApiClient, type Outcome, unsentFailure } from '@/core/api';
import { NUTRIENTS } from '@/core/food/totals';
import { StatActionCreators } from '@/core/stats/StatActionCreators';
import type { FoodItem } from '@/core/tarrow/records';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { TarrowActions } from '@/core/tarrow/TarrowActions';
import { type DateTime, now } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { images } from '@/platform/images';
import { rejectIfStalled } from './stalledPhotos';

export interface FoodEntry {
  meal: string;
  /** The day that the meal belongs to. The time of day is ignored. */
  date: DateTime;
  caption?: string;
  photo?: string;
  /** The width in pixels to which the photo is resized. */
  width?: number;
  /** When the food was eaten. Defaults to now. */
  time?: DateTime;
  visitId?: string;
  /** Latitude and longitude with a comma between them. */
  location?: string;
}

/**
 * The number of seconds that is stored as the duration of a repeated meal's analysis. The meal is not analysed again: its
 * nutrients are copied.
 */
const REPEAT_DURATION = 5;

/**
 * Resizes the photo, uploads one of the viewer's meals, and adds the new item to the store. After a failure, `isHandled` is
 * false even if the upload has already shown an alert, so that `useWriteRequest` shows the caller's alert, too.
 */
export async function storeFood(entry: FoodEntry): Promise<Outcome<FoodItem>> {
  const { meal, date, caption = '', photo, width = 900, time = now(), visitId = '', location = '' } = entry;
  const userId = UserStore.getViewer()?.id ?? '';
  const stillSignedIn = () => UserStore.getViewer()?.id === userId;
  const file = photo && (await rejectIfStalled(images.resize(photo, { width, quality: 0.8 })).catch(() => undefined));
  if ((photo && !file) || !stillSignedIn()) return unsentFailure();

  const outcome = await StatActionCreators.uploadFoodImage(
    file,
    file ? 'food.jpg' : 'text',
    meal,
    date.dayKey(),
    caption,
    visitId,
    time.toUtcText(),
    location,
  );
  if (!outcome.ok) return { ...outcome, isHandled: false };
  if (!outcome.value?.id) return { ok: false, reason: 'lost' };
  const item = ApiClient.processResponse<FoodItem>(outcome.value);
  if (stillSignedIn()) TarrowActions.receiveTarrowData({ userId, foodItems: [item] });
  return { ok: true, value: item };
}

/**
 * Copies the nutrients of a repeated item to the new one. Skips an item that was never analysed: its zeros would count as
 * an analysis, and the new item would never get a real one.
 */
export async function copyNutrients(from: Partial<FoodItem>, to: FoodItem, viewerId: string): Promise<Outcome> {
  if (!from.analyzedBy && !from.calories) return { ok: true, value: undefined };
  const { calories, carbohydrates, protein, fat, fiber, caffeine, alcohol, sugar, nutrients } = from;
  const analysis = {
    ...Object.fromEntries(NUTRIENTS.map(([field, key]) => [field, nutrients?.[key] ?? 0])),
    ...{ calories, carbohydrates, protein, fat, fiber, caffeine, alcohol, sugar },
    water: nutrients?.water,
  };
  return TarrowActionCreators.updateFoodNutrients(viewerId, to.id, analysis, undefined, REPEAT_DURATION, viewerId);
}
