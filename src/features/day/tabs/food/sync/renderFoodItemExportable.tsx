/*
 * Renders a food item of the app as a row that can send it to the health platform. Food whose
 * caption starts with "Sync > " came from there and gets no button. Other rows show the mark once
 * `saved` holds their id, and until then a button if they have calories.
 */
import type { FoodItem } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import { SyncButton, SyncedMark, SyncRow } from './SyncRow';

function linesOf({ calories, analyzedBy, protein, time }: FoodItem): string[] {
  // With `analyzedBy` set, 0 calories are a result and read "0.00 cal".
  const lines = [calories || analyzedBy ? `${(calories ?? 0).toFixed(2)} cal` : 'Not analyzed yet'];
  if (protein) lines.push(`${protein.toFixed(2)} protein`);
  return [...lines, `At ${time.format('h:mm a')}`];
}

/** A food of the app. `saved` are the ids that the health platform has; undefined while it has not answered. */
export function renderFoodItemExportable(
  item: FoodItem,
  saved: ReadonlySet<string> | undefined,
  onExport: (item: FoodItem) => Promise<void>,
) {
  const { id, caption, calories = 0 } = item;
  if (caption?.startsWith('Sync > '))
    return <SyncRow key={id} title={TextUtils.foodName(caption) ?? caption ?? ''} lines={linesOf(item)} imported />;
  return (
    <SyncRow key={id} title={caption || 'Unlabeled Item'} dim={!caption} lines={linesOf(item)}>
      {saved?.has(id) && <SyncedMark />}
      {saved && !saved.has(id) && calories > 0 && (
        <SyncButton name="Export" food={caption || 'food'} onPress={() => onExport(item)} />
      )}
    </SyncRow>
  );
}
