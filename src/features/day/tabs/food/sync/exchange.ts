import { ApiClient } from '@/core/api';
import { StatActionCreators } from '@/core/stats/StatActionCreators';
import { isMeal } from '@/core/tarrow/meals';
import type { FoodItem, Meal } from '@/core/tarrow/records';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import type { DateTime } from '@/core/time';
import { alert } from '@/platform/alert';
import { healthFood } from '@/platform/health';
import { foodSyncRecord } from './foodSyncRecord';
import type { HealthFoodEntry } from './healthEntries';

// Requests run on when their day is left: who comes back to it must not send them again.
const running = new Set<string>();

/** Does nothing while what was begun under the same key is still running. */
async function once(key: string, run: () => Promise<void>): Promise<void> {
  if (running.has(key)) return;
  running.add(key);
  try {
    await run();
  } finally {
    running.delete(key);
  }
}

/** Writes a food into the health platform; `reload` then finds it there. */
export const exportFoodDataForItem = (item: FoodItem, reload: () => Promise<void>): Promise<void> =>
  once(item.id, async () => {
    try {
      await healthFood?.saveFood(foodSyncRecord(item));
    } catch (error) {
      console.log('Error saving food to Healthkit:', error);
      return;
    }
    await reload();
  });

function mealOf({ meal, time }: HealthFoodEntry): Meal {
  const named = meal?.toLowerCase();
  if (isMeal(named)) return named;
  if (time.hour() < 11) return 'breakfast';
  return time.hour() < 17 ? 'lunch' : 'dinner';
}

/** Entries are often written at the full minute: a few seconds keep those of one meal apart. */
const uploadTime = ({ time }: HealthFoodEntry): string =>
  time
    .add(Math.random() * 59, 'second')
    .toUtc()
    .format('YYYY-MM-DDTHH:mm:ss[Z]');

/** The new item, unless it was refused or never arrived. */
function upload(entry: HealthFoodEntry, day: string): Promise<FoodItem | undefined> {
  return new Promise((done) => {
    StatActionCreators.uploadFoodImage(
      '',
      '',
      mealOf(entry),
      day,
      entry.key,
      '',
      uploadTime(entry),
      '',
      (received) => done(received && ApiClient.processResponse<FoodItem>(received)),
      () => done(undefined),
    );
  });
}

interface ImportTarget {
  date: DateTime;
  userId: string;
  refetchNutrition: () => Promise<void>;
}

/** Takes an entry of the health platform into the day. */
export const createFoodItemFromHKInfo = (entry: HealthFoodEntry, target: ImportTarget): Promise<void> =>
  once(entry.key, async () => {
    const { date, userId, refetchNutrition } = target;
    const item = await upload(entry, date.dayKey());
    if (item?.id) {
      const { calories, carbohydrates, protein, fat } = entry;
      const analysis = { calories, carbohydrates, protein, fat, events: ['Imported from Apple Health'] };
      await TarrowActionCreators.updateFoodNutrients(userId, item.id, analysis, item, 10, userId);
    } else alert('Upload failed', 'Please try again');
    // Whatever failed, the day as it is stored decides what can still be imported.
    await refetchNutrition();
  });
