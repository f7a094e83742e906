import type { FoodItem, ReceivedRecord } from '../records';
import type { TarrowState } from '../state';
import { hasIdAndTime } from './newRecords';

/** Meals are edited often, so a newer copy replaces the old one, even if that was on another day. */
export function storeFood(
  state: TarrowState,
  userId: string,
  items: readonly ReceivedRecord<FoodItem>[] | undefined,
): void {
  const { foodDays, days } = state.user(userId);
  for (const item of items ?? []) {
    if (!hasIdAndTime<FoodItem>(item, ({ time }) => time) || !item.date) continue;
    const before = foodDays.get(item.id);
    if (before !== undefined && before !== item.date) days.get(before)?.list('food').remove(item.id);
    foodDays.set(item.id, item.date);
    state.user(userId).day(item.date).list('food').put(item);
  }
}
