import { useEffect, useState } from 'react';
import type { DateTime } from '@/core/time';
import { DIETARY_KINDS, type DietaryKind, type HealthSample, healthFood } from '@/platform/health';
import { type HealthFoodSamples, timeOf } from './healthEntries';

export interface DayHealthFood extends HealthFoodSamples {
  /** The ids that apps have stored with the day's food in the health platform. This app stores the id of the food item. */
  savedUuids: ReadonlySet<string>;
}

type Change = (change: (before: DayHealthFood | undefined) => DayHealthFood) => void;

const NOTHING: DayHealthFood = {
  hkEnergySamples: [],
  hkProteinSamples: [],
  hkCarbSamples: [],
  hkFatSamples: [],
  savedUuids: new Set(),
};

const RIGHTS = {
  read: ['energy', 'carbohydrates', 'fatTotal', 'fiber', 'protein', 'sugar', 'water'],
  write: DIETARY_KINDS,
} as const;

const EXTRA_DETAILS = [
  ['protein', 'hkProteinSamples'],
  ['carbohydrates', 'hkCarbSamples'],
  ['fatTotal', 'hkFatSamples'],
] as const;

/** Resolves to the day's samples, sorted by time, or to undefined if they can't be read. */
async function readDay(kind: DietaryKind, date: DateTime): Promise<HealthSample[] | undefined> {
  try {
    const range = { startDate: date.toISOString(), endDate: date.endOf('day').toISOString() };
    const samples = await healthFood?.readSamples(kind, range);
    return samples && [...samples].sort((a, b) => timeOf(a).valueOf() - timeOf(b).valueOf());
  } catch (error) {
    console.log('Error reading food from Healthkit:', error);
    return undefined;
  }
}

function loadHKFoodExtraDetailsIntoState(date: DateTime, change: Change): void {
  for (const [kind, field] of EXTRA_DETAILS)
    readDay(kind, date).then((samples) => {
      if (samples?.length) change((before = NOTHING) => ({ ...before, [field]: samples }));
    });
}

async function loadHKFoodIntoState(date: DateTime, change: Change): Promise<void> {
  const hkEnergySamples = await readDay('energy', date);
  if (!hkEnergySamples) return change((before = NOTHING) => before);
  const savedUuids = new Set(hkEnergySamples.flatMap(({ metadata }) => metadata?.HKExternalUUID ?? []));
  change((before = NOTHING) => ({ ...before, savedUuids, hkEnergySamples }));
  if (hkEnergySamples.length) loadHKFoodExtraDetailsIntoState(date, change);
}

async function startHealthKit(date: DateTime, change: Change): Promise<void> {
  try {
    await healthFood?.requestAccess(RIGHTS);
  } catch {
    console.log('[ERROR] Cannot grant permissions!');
  }
  await loadHKFoodIntoState(date, change);
}

/**
 * Returns a day's food in the phone's health platform, and a function that reads it again. The food is undefined until it
 * has been read.
 */
export function useHealthFood(date: DateTime): [food: DayHealthFood | undefined, reload: () => Promise<void>] {
  const [food, change] = useState<DayHealthFood>();
  useEffect(() => {
    startHealthKit(date, change);
  }, [date]);
  return [food, () => loadHKFoodIntoState(date, change)];
}
