/*
 * Shows the day's food in two columns, the app's items on the left and the health platform's
 * entries on the right. `useHealthFood` supplies the platform's samples, and `getMergedFoodItems`
 * joins them into entries. Each side is compared with the other to choose between a button and a
 * check mark. An export ends by reloading the samples and an import by refetching the day's food,
 * and the row is then drawn from the new data.
 */
import { Text, View } from 'react-native';
import type { Outcome } from '@/core/api';
import type { FoodItem } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import { Picture } from '@/shared/picture';
import { lazySheet } from '@/shared/styling';
import { cardStyles } from '../cardStyles';
import { createFoodItemFromHKInfo, exportFoodDataForItem } from './exchange';
import { getMergedFoodItems, type HealthFoodEntry } from './healthEntries';
import { SyncButton, SyncedMark, SyncRow } from './SyncRow';
import { useHealthFood } from './useHealthFood';

interface Props {
  date: DateTime;
  userId: string;
  food: readonly FoodItem[];
  refetchNutrition: () => Promise<void>;
}

/**
 * The day's food in the app and in the phone's health platform. What is missing on one side can be copied from the other.
 */
export function FoodSync({ date, userId, food, refetchNutrition }: Props) {
  const [health, reload] = useHealthFood(date);
  // Until the samples are there, `entries` has no value either. The right column then shows
  // neither rows nor "No food found", which would be a premature claim.
  const entries = health && getMergedFoodItems(health);
  return (
    <View style={cardStyles.card}>
      <Text style={cardStyles.title}>Sync with Apple Health</Text>
      <View style={styles.columns}>
        <View style={styles.app}>
          <Picture name="logo.png" accessibilityLabel="Quorvel" style={styles.logo} />
          {food.map((item) =>
            renderFoodItemExportable(item, health?.savedUuids, () => exportFoodDataForItem(item, reload)),
          )}
          {food.length === 0 && <SyncRow title="No food logged" dim lines={[]} />}
        </View>
        <View style={styles.health}>
          <Picture name="logos/apple.png" accessibilityLabel="Apple Health" style={styles.logo} />
          {entries?.length === 0 && <SyncRow title="No food found" dim lines={[]} />}
          {entries?.map((entry) =>
            renderHealthKitFoodItem(entry, food, () =>
              createFoodItemFromHKInfo(entry, { date, userId, refetchNutrition }),
            ),
          )}
        </View>
      </View>
    </View>
  );
}

function linesOf({ calories, analyzedBy, protein, time }: FoodItem): string[] {
  // Zero calories are a valid result once `analyzedBy` is set, and read "0.00 cal". Only an item
  // with neither calories nor `analyzedBy` is called not analyzed.
  const lines = [calories || analyzedBy ? `${(calories ?? 0).toFixed(2)} cal` : 'Not analyzed yet'];
  if (protein) lines.push(`${protein.toFixed(2)} protein`);
  return [...lines, `At ${time.format('h:mm a')}`];
}

/**
 * A food item of the app. `saved` has the ids of the items that the health platform contains already. It is undefined until
 * they have been read.
 */
function renderFoodItemExportable(
  item: FoodItem,
  saved: ReadonlySet<string> | undefined,
  onExport: (item: FoodItem) => Promise<Outcome>,
) {
  const { id, caption, calories = 0 } = item;
  // Imported items return early and never get an export button. Otherwise food that came from the
  // health platform could be written back to it as a second entry.
  if (caption?.startsWith('Sync > '))
    return <SyncRow key={id} title={TextUtils.foodName(caption) ?? caption ?? ''} lines={linesOf(item)} imported />;
  // While `saved` is undefined, the row has neither mark nor button, because an export could then
  // duplicate an entry that is not known yet. Afterwards a saved item gets the mark, and an
  // unsaved one gets the button only if it has calories.
  return (
    <SyncRow key={id} title={caption || 'Unlabeled Item'} dim={!caption} lines={linesOf(item)}>
      {saved?.has(id) && <SyncedMark />}
      {saved && !saved.has(id) && calories > 0 && (
        <SyncButton name="Export" food={caption || 'food'} send={() => onExport(item)} />
      )}
    </SyncRow>
  );
}

/** The source name of entries that this app has written. */
const OWN = 'Quorvel';

function entryLines({ calories = 0, sourceName, meal, time, ...entry }: HealthFoodEntry): string[] {
  const grams = [
    [entry.protein, 'protein'],
    [entry.carbohydrates, 'carbohydrates'],
    [entry.fat, 'fat'],
  ] as const;
  // Small energies keep two decimals and larger ones none: 12.5 reads "12.50", 20 reads "20.00"
  // and 120.4 reads "120". Nutrients that are missing or zero add no line, because `flatMap` drops
  // the empty list.
  return [
    `${calories.toFixed(calories > 20 ? 0 : 2)} cal · from ${sourceName}`,
    ...grams.flatMap(([amount, name]) => (amount ? `${amount.toFixed(1)}g ${name}` : [])),
    `${TextUtils.titleCase(meal) || 'Eaten'} at ${time.format('h:mm a')}`,
  ];
}

/** An entry of the health platform, marked if it is already among the day's food. */
function renderHealthKitFoodItem(
  entry: HealthFoodEntry,
  food: readonly FoodItem[],
  onImport: (entry: HealthFoodEntry) => Promise<Outcome>,
) {
  const { key, name, sourceName, uuid } = entry;
  const unnamed = name === '?';
  // An import stores the entry's key as the caption of the new item, so an equal caption means
  // that the entry was imported. An equal id means that the entry carries the id of one of the
  // app's items.
  const known = food.some(({ id, caption }) => caption === key || id === uuid);
  // Entries under the app's own source name get neither mark nor button, so an exported food
  // cannot come back as an import, even if its item is no longer among the day's food.
  return (
    <SyncRow key={key} title={unnamed ? 'Unlabeled' : name} dim={unnamed} lines={entryLines(entry)}>
      {sourceName !== OWN && known && <SyncedMark />}
      {sourceName !== OWN && !known && (
        <SyncButton name="Import" food={unnamed ? 'food' : name} send={() => onImport(entry)} />
      )}
    </SyncRow>
  );
}

const styles = lazySheet({
  columns: { flexDirection: 'row', gap: 16, marginTop: 14 },
  app: { flex: 1 },
  health: { flex: 0.8 },
  logo: { width: 32, height: 32, marginBottom: 10, borderRadius: 8 },
});
