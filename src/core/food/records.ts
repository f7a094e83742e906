import type { NutrientField } from './nutrients';

/** The nutrients of one meal or of many, and what follows from them. Requests send it as it is. */
export interface NutrientWorkspace extends Record<NutrientField, number> {
  totalGrams?: number;
  netCarbs?: number;
  otherCarbs?: number;
  /** Shares of the carbohydrates. */
  fiberPercent?: number;
  sugarPercent?: number;
  /** Shares of the calories. */
  carbPercent?: number;
  proteinPercent?: number;
  fatPercent?: number;
}

/** How good a meal or a day was: the totals with scores from 0 to 100, each absent where nothing tells. */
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
  /** Kilocalories above or below what is usual. */
  energyBalance?: number;
  energyPercent?: number;
  /** From -50. */
  alcoholScore?: number;
  /** Not a number without protein to grade by. */
  totalScore?: number;
}

/** An entry of the food database, which numbers nutrients as the USDA's tables do. */
export interface NutrientEntry {
  attr_id?: number | string;
  value?: number | null;
}

/** What the food-photo recognition knows about one size of a food. */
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
