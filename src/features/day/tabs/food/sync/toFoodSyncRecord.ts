import type { FoodItem } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import type { FoodAmounts, FoodSyncRecord } from '@/platform/health';

const MILLIGRAMS = 1_000;
const MICROGRAMS = 1_000_000;

/** For each amount in the record: the nutrient's name in a food item, and how many of the nutrient's units make a gram. */
const NUTRIENTS = {
  fatMonounsaturated: ['monounsaturatedFat', 1],
  fatPolyunsaturated: ['polyunsaturatedFat', 1],
  fatSaturated: ['saturatedFat', 1],
  calcium: ['calcium', MILLIGRAMS],
  cholesterol: ['cholesterol', MILLIGRAMS],
  copper: ['copper', MILLIGRAMS],
  iron: ['iron', MILLIGRAMS],
  magnesium: ['magnesium', MILLIGRAMS],
  manganese: ['manganese', MILLIGRAMS],
  niacin: ['niacin', MILLIGRAMS],
  pantothenicAcid: ['pantothenicAcid', MILLIGRAMS],
  phosphorus: ['phosphorus', MILLIGRAMS],
  potassium: ['potassium', MILLIGRAMS],
  riboflavin: ['riboflavin', MILLIGRAMS],
  sodium: ['sodium', MILLIGRAMS],
  thiamin: ['thiamin', MILLIGRAMS],
  vitaminB6: ['vitaminB6', MILLIGRAMS],
  vitaminC: ['vitaminC', MILLIGRAMS],
  vitaminE: ['vitaminE', MILLIGRAMS],
  zinc: ['zinc', MILLIGRAMS],
  folate: ['folate', MICROGRAMS],
  selenium: ['selenium', MICROGRAMS],
  vitaminA: ['vitaminARae', MICROGRAMS],
  vitaminB12: ['vitaminB12', MICROGRAMS],
  vitaminD: ['vitaminD', MICROGRAMS],
  vitaminK: ['vitaminK', MICROGRAMS],
} as const satisfies Partial<Record<keyof FoodAmounts, readonly [key: string, perGram: number]>>;

/** Exact to a millionth of a microgram, and never in a notation such as "5e-7". */
const decimalText = (amount: number): string => amount.toFixed(12).replace(/\.?0+$/, '');

const written = (amount: number | null | undefined, perGram = 1): string | undefined =>
  typeof amount === 'number' ? decimalText(amount / perGram) : undefined;

/** Returns a food item in the format of the health platform. Unknown amounts are left out, because they aren't 0. */
export function toFoodSyncRecord(item: FoodItem): FoodSyncRecord {
  const amounts: FoodAmounts = {
    energy: written(item.calories),
    carbohydrates: written(item.carbohydrates),
    fatTotal: written(item.fat),
    fiber: written(item.fiber),
    protein: written(item.protein),
    sugar: written(item.sugar),
    caffeine: written(item.caffeine, MILLIGRAMS),
  };
  for (const [kind, [key, perGram]] of Object.entries(NUTRIENTS))
    amounts[kind as keyof typeof NUTRIENTS] = written(item.nutrients?.[key], perGram);
  const known = Object.entries(amounts).filter(([, amount]) => amount !== undefined);
  return {
    foodUUID: item.id,
    foodName: item.caption,
    mealType: TextUtils.titleCase(item.meal),
    date: item.time.toISOString(),
    biotin: 0,
    ...Object.fromEntries(known),
  };
}
