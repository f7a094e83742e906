import type { FoodItem } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';

export interface RepeatableItems {
  similar: FoodItem[];
  /** Items whose name starts the same way: most likely the same dish. */
  sameStart: FoodItem[];
  recent: FoodItem[];
  /** The first characters of the item's name. The names of all similar items contain them, but not always at the start. */
  prefix: string;
}

const tidy = (text: string): string => text.toLowerCase().trim();
const nameOf = ({ caption }: FoodItem): string => TextUtils.foodName(caption) ?? '';

/** Returns earlier items whose nutrients could be copied to this one. They keep the order of `earlier`. */
export function findRepeatableItems(item: FoodItem, earlier: readonly FoodItem[]): RepeatableItems {
  const name = nameOf(item);
  const [prefix, start] = [tidy(name.slice(0, 5)), tidy(name.slice(0, 15))];
  const others = earlier.filter(({ id }) => id !== item.id);
  const whose = (fits: (text: string) => boolean) => (name ? others.filter((other) => fits(tidy(nameOf(other)))) : []);
  const similar = whose((text) => prefix.length >= 2 && text.includes(prefix));
  const sameStart = whose((text) => text.slice(0, 15) === start);
  const recent = sameStart.length < 2 || similar.length < 5 ? others.slice(0, 30) : [];
  return { similar, sameStart, recent, prefix };
}
