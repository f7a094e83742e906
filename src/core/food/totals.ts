/*
 * Adds up the nutrients of a list of eaten foods into one workspace of numbers. Each item's macros
 * and detailed nutrients are summed field by field, and the item's own amounts also feed the
 * grouped sums for minerals, vitamins and phytos. Percentages and net carbohydrates come last,
 * because they need the finished totals. The workspace is created anew for each call and changed
 * in place by the helpers.
 */
import type { FoodItem } from '@/core/tarrow/records';
import { FATS_AND_MINERALS, MACROS, NUTRIENT_GROUPS, type Nutrient, type NutrientField, VITAMINS } from './nutrients';
import type { NutrientWorkspace } from './records';

export type EatenFood = Partial<
  Pick<
    FoodItem,
    'calories' | 'carbohydrates' | 'protein' | 'fat' | 'sugar' | 'addedSugar' | 'fiber' | 'caffeine' | 'alcohol'
  >
> & { nutrients?: Partial<Record<string, number>> | null };

const FIELDS: readonly NutrientField[] = [...MACROS, ...FATS_AND_MINERALS, ...NUTRIENT_GROUPS, ...VITAMINS];

/** Pairs each nutrient with its key in a record of food. These keys are in camel case, like all keys of responses. */
export const NUTRIENTS: readonly (readonly [field: Nutrient, key: string])[] = [...FATS_AND_MINERALS, ...VITAMINS].map(
  (field) => [field, field.replace(/_(.)/g, (_, letter: string) => letter.toUpperCase())],
);

export const getEmptyWorkspace = (): NutrientWorkspace =>
  Object.fromEntries(FIELDS.map((field) => [field, 0])) as Record<NutrientField, number>;

/**
 * Missing, null and non-numeric values count as 0, so one bad entry can't turn a whole total into
 * NaN.
 */
const amount = (value: unknown): number => Number(value) || 0;

type Amounts = Record<Nutrient, number>;

/** Adds amounts of very different sizes, each limited to `cap`, so that none dominates. */
const capped = (cap: number, ...amounts: number[]): number =>
  amounts.reduce((sum, value) => sum + Math.min(cap, value), 0);

/**
 * Runs once per item, so the caps apply to each food and not to the meal: two foods with 80 of
 * iron add 160, while one food with 160 adds 100.
 */
function addNutrientGroups(totals: NutrientWorkspace, n: Amounts): void {
  totals.bigMinerals += n.sodium + n.potassium + n.calcium + n.phosphorus;
  totals.smallMinerals += capped(100, n.iron, n.magnesium, n.zinc, n.copper, n.manganese, n.selenium);
  totals.vitamins += capped(
    50,
    n.vitamin_a_rae / 1000,
    n.thiamin,
    n.riboflavin,
    n.niacin,
    n.pantothenic_acid,
    n.vitamin_b6,
    n.vitamin_b12,
    n.folate,
    n.folic_acid,
    n.vitamin_c,
    n.vitamin_d,
    n.vitamin_e,
    n.vitamin_k,
  );
  totals.phytos += capped(
    1000,
    n.lycopene / 1000,
    n.alpha_carotene,
    n.beta_carotene,
    n.beta_cryptoxanthin,
    n.lutein_zeaxanthin,
  );
}

export function getFoodTotals(items: readonly EatenFood[] | null | undefined): NutrientWorkspace {
  const totals = getEmptyWorkspace();
  if (!items?.length) return totals;
  for (const item of items) {
    for (const macro of MACROS) totals[macro] += amount(item[macro === 'added_sugar' ? 'addedSugar' : macro]);
    const eaten = {} as Amounts;
    for (const [field, key] of NUTRIENTS) {
      eaten[field] = amount(item.nutrients?.[key]);
      totals[field] += eaten[field];
    }
    addNutrientGroups(totals, eaten);
  }
  addShares(totals);
  return totals;
}

const percent = (part: number, whole: number) => Math.min(100, (100 * part) / whole);

function addShares(totals: NutrientWorkspace): void {
  const { calories, carbohydrates, protein, fat, fiber, sugar } = totals;
  totals.totalGrams = Math.max(0, carbohydrates + fat + protein);
  totals.netCarbs = Math.max(0, carbohydrates - fiber);
  // With 20 grams of carbohydrates and 5 of fiber this is 25. More fiber than carbohydrates is
  // inconsistent, and leaves the percentage undefined.
  if (fiber && carbohydrates > 0 && fiber <= carbohydrates) totals.fiberPercent = percent(fiber, carbohydrates);
  // Dividing by almost no calories would give meaningless or infinite percentages, so they stay
  // undefined.
  if (calories <= 10) return;
  if (carbohydrates) {
    totals.carbPercent = percent(4 * carbohydrates, calories);
    totals.sugarPercent = percent(sugar, carbohydrates);
    totals.otherCarbs = Math.max(0, carbohydrates - fiber - sugar);
  }
  // Without proteinPercent, `gradeProtein` returns no proteinScore, and the totalScore becomes
  // NaN.
  if (protein) totals.proteinPercent = percent(4 * protein, calories);
  if (fat) totals.fatPercent = percent(9 * fat, calories);
}
