import { FATS_AND_MINERALS, NUTRIENT_NAMES_BY_ID, VITAMINS } from './nutrients';
import type { NutrientEntry, NutritionFact } from './records';

/** Converts the food database's numbered list to the app's own names. */
export function convertNutritionixNutrients(
  entries: readonly NutrientEntry[] | null | undefined,
): Record<string, number> {
  const nutrients: Record<string, number> = {};
  for (const { attr_id, value } of entries ?? []) {
    const key = NUTRIENT_NAMES_BY_ID.get(String(attr_id));
    if (key && typeof value === 'number' && !Number.isNaN(value)) nutrients[key] = value;
  }
  return nutrients;
}

/**
 * The nutrients that `returnSmallerSize` scales. The names are those of the recognition of food photos: `total_fat`, for
 * example, is `fat` in the app's own records.
 */
const SCALED = [
  'calories',
  'total_carb',
  'protein',
  'total_fat',
  'fiber',
  'caffeine',
  'alcohol',
  'sugar',
  ...FATS_AND_MINERALS,
  ...VITAMINS,
];

const TEN_GRAMS = {
  amount: 10,
  grams: 10,
  unit: { id: '9808c18c-acd2-44ab-a530-5274d6aee08e', plural_name: 'grams', singular_name: 'gram' },
};

/**
 * Replaces a serving of a hundred grams with one of ten grams, so that users can choose small amounts. Every serving with
 * the amount 100 or the unit "gram" counts as a hundred grams.
 */
export function returnSmallerSize<Fact extends NutritionFact | null | undefined>(fact: Fact): Fact | NutritionFact {
  if (!fact?.serving) return fact;
  if (fact.serving.amount !== 100 && fact.serving.unit?.singular_name !== 'gram') return fact;
  return {
    id: `${fact.id}10g`,
    item: fact.item,
    serving: TEN_GRAMS,
    nutrition: Object.fromEntries(SCALED.map((key) => [key, (fact.nutrition?.[key] ?? 0) / 10])),
  };
}
