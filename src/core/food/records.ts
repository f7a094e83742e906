import type { NutrientField } from './nutrients';

/**
 * The nutrients of one or several meals, and values computed from them. Requests use the same names for the nutrients, such
 * as `saturated_fat`, so these are in snake case.
 */
export interface NutrientWorkspace extends Record<NutrientField, number> {
  totalGrams?: number;
  netCarbs?: number;
  otherCarbs?: number;
  /** Percentages of the carbohydrates. */
  fiberPercent?: number;
  sugarPercent?: number;
  /** Percentages of the calories. */
  carbPercent?: number;
  proteinPercent?: number;
  fatPercent?: number;
}

/**
 * The quality of a meal or a day: the totals, and scores from 0 to 100. A score is missing if nothing is known about it.
 */
export interface FoodQualityAnalysis extends Partial<NutrientWorkspace> {
  proteinGrams?: number;
  proteinAmountScore?: number;
  proteinPercentScore?: number;
  proteinScore?: number;
  fiberAmountScore?: number;
  fiberPercentScore?: number;
  fiberScore?: number;
  fatFullnessScore?: number;
  sugarGrams?: number;
  sugarAmountScore?: number;
  carbPercentScore?: number;
  sugarScore?: number;
  satiety?: number;
  bigMineralDensity?: number;
  smallMineralDensity?: number;
  vitaminDensity?: number;
  phytoDensity?: number;
  nutrientDensity?: number;
  processing?: number;
  /** Kilocalories above or below the target. */
  energyBalance?: number;
  energyPercent?: number;
  /** May go down to -50. */
  alcoholScore?: number;
  /** NaN if the protein is unknown. */
  totalScore?: number;
}

/**
 * The amount of one nutrient in a food, as the food database returns it. `attr_id` is the nutrient's number in the USDA's
 * list.
 */
export interface NutrientEntry {
  attr_id?: number | string;
  value?: number | null;
}

/** One serving size of a food, as the recognition of food photos returns it. */
export interface NutritionFact {
  id?: string;
  item?: unknown;
  serving?: {
    amount?: number;
    grams?: number;
    unit?: { id?: string; plural_name?: string; singular_name?: string };
  };
  nutrition?: Record<string, number | undefined>;
}
