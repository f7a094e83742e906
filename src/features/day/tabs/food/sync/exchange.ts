import { ApiClient, createRequestHelpers, type Outcome, withFailureAlert } from '@/core/api';
import { StatActionCreators } from '@/core/stats/StatActionCreators';
import { isMeal } from '@/core/tarrow/meals';
import type { FoodItem, Meal } from '@/core/tarrow/records';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import type { DateTime } from '@/core/time';
import { alert } from '@/platform/alert';
import { healthFood } from '@/platform/health';
import type { HealthFoodEntry } from './healthEntries';
import { toFoodSyncRecord } from './toFoodSyncRecord';

// The pending writes. A write continues when the user leaves the tab, but its button is unmounted and forgets the write. So
// pending writes are kept here, outside the components.
const running = new Map<string, Promise<Outcome>>();

/** Returns the pending write with the same key, if there is one, so that no food is sent twice. */
function once(key: string, send: () => Promise<Outcome>): Promise<Outcome> {
  const sending = running.get(key) ?? send().finally(() => running.delete(key));
  running.set(key, sending);
  return sending;
}

const { write } = createRequestHelpers((error) => console.log('Error saving food to Healthkit:', error));

/** Writes a food item to the health platform, and then reads the platform's data again with `reload`. */
export const exportFoodDataForItem = (item: FoodItem, reload: () => Promise<void>): Promise<Outcome> =>
  once(item.id, () => {
    const saving = write(async () => {
      await healthFood?.saveFood(toFoodSyncRecord(item));
      await reload();
    });
    return withFailureAlert(saving, () =>
      alert('Export failed', 'Please check that Quorvel may write nutrition data in Apple Health, and try again.'),
    );
  });

function mealOf({ meal, time }: HealthFoodEntry): Meal {
  const named = meal?.toLowerCase();
  if (isMeal(named)) return named;
  if (time.hour() < 11) return 'breakfast';
  return time.hour() < 17 ? 'lunch' : 'dinner';
}

/** Many entries have a time without seconds. Random seconds keep the items of one meal from having the same time. */
const uploadTime = ({ time }: HealthFoodEntry): string =>
  time
    .add(Math.random() * 59, 'second')
    .toUtc()
    .format('YYYY-MM-DDTHH:mm:ss[Z]');

/** Resolves to the new item, unless the upload was refused or lost. */
async function upload(entry: HealthFoodEntry, day: string): Promise<Outcome<FoodItem>> {
  const sent = await StatActionCreators.uploadFoodImage(
    '',
    '',
    mealOf(entry),
    day,
    entry.key,
    '',
    uploadTime(entry),
    '',
  );
  if (!sent.ok) return sent;
  const item = sent.value && ApiClient.processResponse<FoodItem>(sent.value);
  return item?.id ? { ok: true, value: item } : { ok: false, reason: 'lost' };
}

function saveNutrients({ calories, carbohydrates, protein, fat }: HealthFoodEntry, item: FoodItem, userId: string) {
  const analysis = { calories, carbohydrates, protein, fat, events: ['Imported from Apple Health'] };
  return withFailureAlert(TarrowActionCreators.updateFoodNutrients(userId, item.id, analysis, item, 10, userId), () =>
    alert('Imported without its nutrients', 'The food was added to your day, but its calories were not saved.'),
  );
}

interface ImportTarget {
  date: DateTime;
  userId: string;
  refetchNutrition: () => Promise<void>;
}

/** Imports an entry of the health platform. */
export const createFoodItemFromHKInfo = (entry: HealthFoodEntry, target: ImportTarget): Promise<Outcome> =>
  once(entry.key, async () => {
    const { date, userId, refetchNutrition } = target;
    const created = await withFailureAlert(upload(entry, date.dayKey()), () =>
      alert('Upload failed', 'Please try again'),
    );
    const outcome = created.ok ? await saveNutrients(entry, created.value, userId) : created;
    // Runs after a failure too: if only the response was lost, the item is stored, and must not be offered again.
    await refetchNutrition();
    return outcome;
  });
