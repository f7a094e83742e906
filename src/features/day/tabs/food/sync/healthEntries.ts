import { DateTime, isoInstant } from '@/core/time';
import type { HealthSample } from '@/platform/health';

/** "Sync > app > food > time", for some with an id at the end: names an entry, and captions what is imported from it. */
export type SyncCaption = string;

/** One food of the health platform, which keeps each of its amounts as a sample of its own. */
export interface HealthFoodEntry {
  key: SyncCaption;
  sourceName: string;
  /** "?" when nobody said what it was. */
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

/** What the health platform holds of a day, each list by time. */
export interface HealthFoodSamples {
  hkEnergySamples: readonly HealthSample[];
  hkProteinSamples: readonly HealthSample[];
  hkCarbSamples: readonly HealthSample[];
  hkFatSamples: readonly HealthSample[];
}

export const timeOf = ({ startDate }: HealthSample): DateTime => DateTime.at(isoInstant(startDate));

/** Captions are stored without blanks around them, and are found again by comparing. */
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

/** One entry for all samples of the same food, the earliest first. */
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
