import { ApiClient, type Outcome, unsent } from '@/core/api';
import { NUTRIENTS } from '@/core/food/totals';
import { StatActionCreators } from '@/core/stats/StatActionCreators';
import type { FoodItem } from '@/core/tarrow/records';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { TarrowActions } from '@/core/tarrow/TarrowActions';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { type DateTime, now } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { images } from '@/platform/images';
import { isTryingAgain } from '@/shared/hooks/useWrite';
import { fetchFood } from './fetchFood';

export interface FoodEntry {
  meal: string;
  /** Any time of the day that the meal belongs to. */
  date: DateTime;
  caption?: string;
  photo?: string;
  /** The photo is sent so many pixels wide. */
  width?: number;
  /** When it was eaten; else now. */
  time?: DateTime;
  visitId?: string;
  /** Latitude and longitude with a comma between them. */
  location?: string;
}

/** The seconds of analysing that a repeated meal is said to have taken. */
const REPEAT_DURATION = 5;

/** Food without an answer yet, or whose sending failed: when it was eaten, and when it was last sent. */
const unanswered = new Map<string, { eaten: DateTime; sent: DateTime }>();

/** In minutes. Afterwards the back end is asked whether it was stored, so this can be short. */
const TRYING_AGAIN = 15;

/**
 * Food that is sent again was still eaten at its first time, by which the back end knows it. But long after a failure,
 * food that was stored all the same has been eaten once more. A photo never shows another meal.
 */
async function timeOf(
  food: string,
  userId: string,
  { date, caption, photo, time = now() }: FoodEntry,
): Promise<DateTime> {
  const before = unanswered.get(food);
  if (!before) return time;
  if (photo || isTryingAgain(before.sent, TRYING_AGAIN)) return before.eaten;
  await fetchFood(userId, date, date, true);
  const { food: stored = [] } = TarrowStore.getFoodByDay(userId, date.dayKey());
  const isStored = stored.some((item) => item.caption === caption && item.time.unix() === before.eaten.unix());
  return isStored ? time : before.eaten;
}

/**
 * Stores one of the viewer's meals, with its photo made smaller first, and files the new item. The caller tells of
 * every failure, also of one for which the upload has given its own reason.
 */
export async function storeFood(entry: FoodEntry): Promise<Outcome<FoodItem>> {
  const { meal, date, caption = '', photo, width = 900, visitId = '', location = '' } = entry;
  const userId = UserStore.getViewer()?.id ?? '';
  const food = [userId, date.dayKey(), meal, photo ?? caption].join(' ');
  const time = await timeOf(food, userId, entry);
  unanswered.set(food, { eaten: time, sent: now() });
  const stillSignedIn = () => UserStore.getViewer()?.id === userId;
  const file = photo && (await images.resize(photo, { width, quality: 0.8 }).catch(() => undefined));
  if ((photo && !file) || !stillSignedIn()) return unsent();

  const outcome = await StatActionCreators.uploadFoodImage(
    file,
    file ? 'food.jpg' : 'text',
    meal,
    date.dayKey(),
    caption,
    visitId,
    time.toUtcText(),
    location,
    undefined,
    undefined,
    time.toISOString(),
  );
  if (!outcome.ok) return { ...outcome, told: false };
  if (!outcome.value?.id) return { ok: false, reason: 'lost' };
  unanswered.delete(food);
  const item = ApiClient.processResponse<FoodItem>(outcome.value);
  if (stillSignedIn()) TarrowActions.receiveTarrowData({ userId, foodItems: [item] });
  return { ok: true, value: item };
}

/**
 * Gives a new item the nutrients of the one that it repeats. One that was never analysed has none to give: its zeros
 * would count as an analysis, and nobody would look at the new item again.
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
