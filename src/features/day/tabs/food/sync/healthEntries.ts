import { DateTime, parseIsoInstant } from '@/core/time';
import type { HealthSample } from '@/platform/health';

/**
 * "Sync > app > food > time", sometimes followed by an id. It is the key of an entry, and the caption of the item that is
 * imported from it.
 */
export type SyncCaption = string;

/**
 * A food entry of the health platform. The platform stores the calories, protein, carbohydrates and fat of a food as
 * separate samples.
 */
export interface HealthFoodEntry {
  key: SyncCaption;
  sourceName: string;
  /** "?" if the food has no name. */
  name: string;
  meal?: string;
  uuid: string;
  time: DateTime;
  /** Unix seconds. */
  timestamp: string;
  calories?: number;
  protein?: number;
  carbohydrates?: number;
  fat?: number;
}

/** A day's samples in the health platform. Each list is sorted by time. */
export interface HealthFoodSamples {
  hkEnergySamples: readonly HealthSample[];
  hkProteinSamples: readonly HealthSample[];
  hkCarbSamples: readonly HealthSample[];
  hkFatSamples: readonly HealthSample[];
}

export const timeOf = ({ startDate }: HealthSample): DateTime => DateTime.at(parseIsoInstant(startDate));

/** Trimmed, because captions are stored that way, and are later compared with this key. */
function getUniqueKeyForHKItem(sample: HealthSample): SyncCaption {
  const { sourceName = 'Unknown', metadata = {} } = sample;
  const parts = ['Sync', sourceName.replace('>', ''), metadata.HKFoodType || '?', timeOf(sample).unix()];
  if (metadata.HKExternalUUID) parts.push(metadata.HKExternalUUID);
  return parts.join(' > ').trim();
}

function createCustomHKFoodItem(sample: HealthSample, key: SyncCaption): HealthFoodEntry {
  const { sourceName = 'Unknown', metadata = {} } = sample;
  const time = timeOf(sample);
  return {
    key,
    sourceName,
    name: metadata.HKFoodType || '?',
    meal: metadata.HKFoodMeal,
    uuid: metadata.HKExternalUUID ?? '',
    time,
    timestamp: String(time.unix()),
  };
}

/** Merges the samples of each food into one entry, sorted from the earliest to the latest. */
export function getMergedFoodItems(samples: HealthFoodSamples): HealthFoodEntry[] {
  const entries = new Map<SyncCaption, HealthFoodEntry>();
  const add = (kind: 'calories' | 'protein' | 'carbohydrates' | 'fat', list: readonly HealthSample[]): void => {
    for (const sample of list) {
      const key = getUniqueKeyForHKItem(sample);
      const entry = entries.get(key) ?? createCustomHKFoodItem(sample, key);
      entry[kind] = sample.value;
      entries.set(key, entry);
    }
  };
  add('calories', samples.hkEnergySamples);
  add('protein', samples.hkProteinSamples);
  add('carbohydrates', samples.hkCarbSamples);
  add('fat', samples.hkFatSamples);
  return [...entries.values()].sort((a, b) => Number(a.timestamp) - Number(b.timestamp));
}
