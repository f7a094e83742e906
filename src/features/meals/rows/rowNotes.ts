import type { FoodItem } from '@/core/tarrow/records';
import { toDecimals } from '@/core/text/rounding';
import { LOW_CALORIE_LIMIT, roundToWhole } from '../items';

export const MINIMAL_CALORIES_NOTE = 'Minimal calories';

export const isLowCalorie = ({ calories }: FoodItem): boolean =>
  Boolean(calories && calories > 0 && calories < LOW_CALORIE_LIMIT);

/** Small amounts have one decimal. */
const grams = (amount: number, wholeAbove: number): string => toDecimals(amount, amount > wholeAbove ? 0 : 1);

/** The column is narrow: the line may break between two amounts, but not inside one. */
function drinkNote({ caffeine, water, alcohol }: FoodItem): string | false {
  if ((water ?? 0) <= 5 && (caffeine ?? 0) <= 1 && (alcohol ?? 0) <= 1) return false;
  return [
    caffeine ? `${roundToWhole(caffeine)}mg\u00a0caffeine ` : '',
    water && water > 1 ? `${roundToWhole(water)}g\u00a0water ` : '',
    alcohol && alcohol > 1 ? `${roundToWhole(alcohol)}g\u00a0alcohol ` : '',
  ].join('');
}

const NOTES: readonly ((item: FoodItem) => string | false)[] = [
  ({ sugar = 0 }) => sugar >= 5 && `${grams(sugar, 9)}g sugar`,
  ({ fiber = 0 }) => fiber >= 3 && `${grams(fiber, 5)}g fiber`,
  ({ protein = 0, sugar = 0 }) =>
    (protein >= 10 || (protein > 5 && protein > sugar)) && `${grams(protein, 9)}g protein`,
  (item) => isLowCalorie(item) && MINIMAL_CALORIES_NOTE,
  // If the item has its own amount of water, `drinkNote` shows that one instead.
  ({ calories = 0, water, nutrients }) =>
    !water && calories < 10 && (nutrients?.water ?? 0) > 10 && `${roundToWhole(nutrients?.water)}g water`,
  drinkNote,
];

/** Returns the notable facts about an item, one per line. */
export const notesOf = (item: FoodItem): string[] => NOTES.flatMap((note) => note(item) || []);

export function ratingText({ rating, ratingNotes }: FoodItem): string {
  const stars = '\u2B50\uFE0F'.repeat([1, 2, 3, 4, 5].filter((star) => (rating ?? 0) >= star).length);
  return ratingNotes ? `${stars} · ${ratingNotes}` : stars;
}
