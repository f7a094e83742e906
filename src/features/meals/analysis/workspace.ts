import type { FoodDetails, SearchResult, ServingOption } from '@/core/food/foodDatabase';
import { ITEM_MACROS, type Nutrient } from '@/core/food/nutrients';
import { convertNutritionixNutrients } from '@/core/food/servings';
import { NUTRIENTS } from '@/core/food/totals';
import type { FoodItem } from '@/core/tarrow/records';
import { TextUtils } from '@/core/text/TextUtils';
import { roundToWhole } from '../items';

export type WorkspaceField = (typeof ITEM_MACROS)[number] | Nutrient;

/**
 * An item's nutrients while they are being edited. An emptied field holds NaN. `events` lists what was added or changed,
 * such as "Repeated item: Soup" or "Adjusted by 10%". While there are no events, the next food that is added replaces the
 * amounts. Later food is added to them.
 */
export type Workspace = Partial<Record<WorkspaceField, number>> & { events?: string[] };

const FIELDS: readonly WorkspaceField[] = [...ITEM_MACROS, ...NUTRIENTS.map(([field]) => field)];

export const CLEARED_WORKSPACE: Workspace = { calories: 0 };

const everyField = (amountOf: (field: WorkspaceField) => number | undefined): Workspace =>
  Object.fromEntries(FIELDS.map((field) => [field, amountOf(field)]));

export function workspaceOf(item: FoodItem): Workspace {
  const amounts: Workspace = {};
  for (const macro of ITEM_MACROS) amounts[macro] = item[macro] || 0;
  for (const [field, key] of NUTRIENTS)
    amounts[field] = Math.max(0, Number(item.nutrients?.[key] ?? item.nutrients?.[field]) || 0);
  // An item without detailed nutrients may still have an amount of water.
  amounts.water ||= item.water || 0;
  return amounts;
}

/**
 * Returns the amounts that the user has edited since `opened`, and the others from `stored`. Saving overwrites all amounts,
 * and another device may have changed some of them meanwhile.
 */
export const mergeEdits = (stored: Workspace, workspace: Workspace, opened: Workspace): Workspace =>
  everyField((field) => (Object.is(workspace[field], opened[field]) ? stored[field] : workspace[field]));

/**
 * Returns `opened` with infinity in place of the amounts that differ in `workspace`. Any value of these amounts then counts
 * as an edit, even 0.
 */
export const withoutEdits = (opened: Workspace, workspace: Workspace): Workspace =>
  everyField((field) => (Object.is(workspace[field], opened[field]) ? opened[field] : Number.POSITIVE_INFINITY));

/**
 * Returns the workspace of a panel that stays open after a save. Amounts that were edited during the save are kept. If food
 * was added during the save, all amounts are.
 */
export function withSavedAmounts(workspace: Workspace, beforeSave: Workspace, saved: Workspace): Workspace {
  const { events } = workspace;
  return events === beforeSave.events ? { ...mergeEdits(saved, workspace, beforeSave), events } : workspace;
}

/** Whether an amount differs. An emptied field counts as 0, as it is shown. */
export const hasEdits = (workspace: Workspace, opened: Workspace): boolean =>
  FIELDS.some((field) => (workspace[field] || 0) !== (opened[field] || 0));

function withSource(workspace: Workspace, source: Workspace): Workspace {
  const before: Workspace = workspace.events?.length ? workspace : {};
  return {
    ...everyField((field) => (before[field] || 0) + (source[field] || 0)),
    events: [...(before.events ?? []), ...(source.events ?? [])],
  };
}

export const withNutrientsOf = (workspace: Workspace, earlier: FoodItem): Workspace =>
  withSource(workspace, {
    ...workspaceOf(earlier),
    events: [`Repeated item: ${TextUtils.foodName(earlier.caption) ?? ''}`],
  });

export const withFastingCalorie = (workspace: Workspace): Workspace => withSource(workspace, { calories: 1 });

const DATABASE_NAMES: Partial<Record<WorkspaceField, string>> = { carbohydrates: 'total_carb', fat: 'total_fat' };

export interface Portion {
  option: ServingOption;
  details: FoodDetails;
  result: SearchResult;
}

export function withPortion(workspace: Workspace, { option, details, result }: Portion): Workspace {
  const grams = option.serving_weight;
  const scale = grams && details.serving_weight_grams ? grams / details.serving_weight_grams : 1;
  const amounts = convertNutritionixNutrients(details.full_nutrients);
  const source = everyField((field) => scale * (amounts[DATABASE_NAMES[field] ?? field] ?? 0));
  const calories = source.calories ? roundToWhole(source.calories) : '0 ';
  return withSource(workspace, {
    ...source,
    events: [`${grams || 'unknown '}g of ${result.food_name ?? 'food'} (${calories} calories)`],
  });
}

export const scaledBy = (workspace: Workspace, percent: number): Workspace => ({
  ...everyField((field) => {
    const amount = workspace[field];
    return amount && amount > 0 ? amount * (1 + percent / 100) : amount;
  }),
  events: [...(workspace.events ?? []), `Adjusted by ${percent}%`],
});

/** Adds a trace of calories to food without calories and water. Otherwise it would look as if it hadn't been analysed. */
export const withNonZeroCalories = (workspace: Workspace): Workspace =>
  workspace.water || (workspace.calories ?? 0) >= 1 ? workspace : { ...workspace, calories: 0.9 };

/** Returns a warning if the macros don't add up to the calories. */
export function macroWarning({
  calories = Number.NaN,
  carbohydrates,
  protein,
  fat,
  alcohol,
}: Workspace): string | undefined {
  const fromMacros = 4 * (carbohydrates || 0) + 4 * (protein || 0) + 9 * (fat || 0) + 7 * (alcohol || 0);
  if (!fromMacros) return undefined;
  const opening = `Macros give about ${roundToWhole(fromMacros)} calories —\u00a0`;
  const excess = Number((fromMacros - calories).toFixed(2));
  if (fromMacros > 1.08 * calories && excess > 10) return `${opening}${excess} cal high, too many of a macro?`;
  if (fromMacros < 0.95 * calories && excess < -10)
    return `${opening}${roundToWhole(-excess)} calories missing, is it ${roundToWhole(-excess / 7)}g alcohol?`;
  return undefined;
}
