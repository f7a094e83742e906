import { FATS_AND_MINERALS, NUTRIENT_NUMBERS, VITAMINS } from './nutrients';
import type { NutrientEntry, NutritionFact } from './records';

/** Converts the food database's numbered list to the app's own names. */
export function convertNutritionixNutrients(
  entries: readonly NutrientEntry[] | null | undefined,
): Record<string, number> {
  const nutrients: Record<string, number> = {};
  for (const { attr_id, value } of entries ?? []) {
    const key = NUTRIENT_NUMBERS.get(String(attr_id));
    if (key && typeof value === 'number' && !Number.isNaN(value)) nutrients[key] = value;
  }
  return nutrients;
}

/** The names that the recognition of food photos uses, which differ for some macros. */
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

/** Foods with a serving of a hundred grams get one of ten grams, so that users can choose small amounts. */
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
