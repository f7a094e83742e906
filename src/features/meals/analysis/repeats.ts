import type { FoodItem } from '@/core/tarrow/records';

export interface Repeats {
  similar: FoodItem[];
  /** Those whose caption begins as the item's does: most likely the same dish. */
  sameStart: FoodItem[];
  recent: FoodItem[];
  /** What similar captions have in them. */
  prefix: string;
}

const tidy = (text: string): string => text.toLowerCase().trim();

/** Earlier items whose nutrients the item may take over, in the order in which they are given. */
export function repeatsOf(item: FoodItem, earlier: readonly FoodItem[]): Repeats {
  const caption = item.caption ?? '';
  const [prefix, start] = [tidy(caption.slice(0, 5)), tidy(caption.slice(0, 15))];
  const others = earlier.filter(({ id }) => id !== item.id);
  const whose = (fits: (text: string) => boolean) =>
    caption ? others.filter((other) => fits(tidy(other.caption ?? ''))) : [];
  const similar = whose((text) => prefix.length >= 2 && text.includes(prefix));
  const sameStart = whose((text) => text.slice(0, 15) === start);
  const recent = sameStart.length < 2 || similar.length < 5 ? others.slice(0, 30) : [];
  return { similar, sameStart, recent, prefix };
}
