/*
 * Renders a food entry of the health platform as a row with its amounts, source and time. An entry
 * that the day lacks gets an import button, a known one the mark, and one that this app wrote
 * neither.
 */
import type { FoodItem } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import type { HealthFoodEntry } from './healthEntries';
import { SyncButton, SyncedMark, SyncRow } from './SyncRow';

/** What this app itself has written. */
const OWN = 'Quorvel';

function linesOf({ calories = 0, sourceName, meal, time, ...entry }: HealthFoodEntry): string[] {
  const grams = [
    [entry.protein, 'protein'],
    [entry.carbohydrates, 'carbohydrates'],
    [entry.fat, 'fat'],
  ] as const;
  // Small amounts keep their decimals: 105 reads "105 cal", but 20 reads "20.00 cal".
  return [
    `${calories.toFixed(calories > 20 ? 0 : 2)} cal · from ${sourceName}`,
    ...grams.flatMap(([amount, name]) => (amount ? `${amount.toFixed(1)}g ${name}` : [])),
    `${TextUtils.titleCase(meal) || 'Eaten'} at ${time.format('h:mm a')}`,
  ];
}

/** A food of the health platform, and whether it is among the day's food already. */
export function renderHealthKitFoodItem(
  entry: HealthFoodEntry,
  food: readonly FoodItem[],
  onImport: (entry: HealthFoodEntry) => Promise<void>,
) {
  const { key, name, sourceName, uuid } = entry;
  const unnamed = name === '?';
  // An imported food has the entry's key as its caption; an exported one shares its id with the
  // entry.
  const known = food.some(({ id, caption }) => caption === key || id === uuid);
  return (
    <SyncRow key={key} title={unnamed ? 'Unlabeled' : name} dim={unnamed} lines={linesOf(entry)}>
      {sourceName !== OWN && known && <SyncedMark />}
      {sourceName !== OWN && !known && (
        <SyncButton name="Import" food={unnamed ? 'food' : name} onPress={() => onImport(entry)} />
      )}
    </SyncRow>
  );
}
