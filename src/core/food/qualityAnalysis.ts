import type { FoodQualityAnalysis, NutrientWorkspace } from './records';

interface Targets {
  protein: number;
  fiber: number;
  fullingFat: number;
  sugar: number;
  /** Grams above the allowance that result in the lowest score. */
  sugarScale: number;
  energy: number;
  energyRange: number;
}

const DAY: Targets = {
  protein: 100,
  fiber: 30,
  fullingFat: 40,
  sugar: 25,
  sugarScale: 60,
  energy: 1800,
  energyRange: 1000,
};

const mealOf = (calories: number): Targets => ({
  protein: 40,
  fiber: 15,
  fullingFat: 15,
  sugar: 30,
  // The larger the meal, the less sugar it takes for the lowest score.
  sugarScale: (60 * 900) / calories,
  energy: 900,
  energyRange: 500,
});

/** Percent of a target, at most 100. */
const share = (value: number, target: number) => Math.min(100, (100 * value) / target);
const grams = (value: unknown) => Number.parseFloat(String(value)) || 0;

function gradeProtein({ protein, proteinPercent }: NutrientWorkspace, targets: Targets) {
  const proteinGrams = grams(protein);
  if (!proteinGrams || !proteinPercent) return { proteinGrams };
  const proteinAmountScore = share(proteinGrams, targets.protein);
  const proteinPercentScore = share(proteinPercent, 30);
  const proteinScore = (proteinAmountScore + proteinPercentScore) / 2;
  return { proteinGrams, proteinAmountScore, proteinPercentScore, proteinScore };
}

function gradeFiber({ fiber, fiberPercent }: NutrientWorkspace, targets: Targets) {
  if (!fiber || !fiberPercent) return { fiberAmountScore: 1, fiberPercentScore: 1, fiberScore: 60 };
  const fiberAmountScore = share(fiber, targets.fiber);
  const fiberPercentScore = share(fiberPercent, 30);
  return { fiberAmountScore, fiberPercentScore, fiberScore: (2 * fiberAmountScore + fiberPercentScore) / 3 };
}

function gradeSugar({ sugar, carbPercent = 0 }: NutrientWorkspace, targets: Targets) {
  const sugarGrams = grams(sugar);
  const excess = Math.max(1, sugarGrams - targets.sugar);
  const sugarAmountScore = sugarGrams ? Math.max(1, 100 - share(excess, targets.sugarScale)) : 100;
  const carbPercentScore = 100 - share(Math.max(1, carbPercent - 25), 75);
  return { sugarGrams, sugarAmountScore, carbPercentScore, sugarScore: (sugarAmountScore + carbPercentScore) / 2 };
}

/** How long the food satisfies hunger: from its protein, and from fat and fibre as far as they are known. */
function gradeSatiety(protein: number | undefined, fat: number, fiber: number): number {
  if (protein && fat && fiber) return Math.min(100, (1.5 * protein + 1.1 * fat + fiber) / 3);
  if (protein && fat) return Math.min(100, (1.2 * protein + fat) / 2);
  return protein && fiber ? (protein + fiber) / 2 : 40;
}

/**
 * Grades the nutrients per thousand calories. Food without minerals wasn't analyzed in that much detail, and gets a fixed
 * score.
 */
function gradeDensity(totals: NutrientWorkspace, satiety: number) {
  if (!totals.bigMinerals) return { nutrientDensity: 75 };
  const scale = 1000 / Math.max(100, totals.calories);
  const bigMineralDensity = share(scale * totals.bigMinerals, 5000);
  const smallMineralDensity = share(scale * totals.smallMinerals, 200);
  const vitaminDensity = share(scale * totals.vitamins, 300);
  const phytoDensity = share(scale * totals.phytos, 2000);
  const density = (0.5 * bigMineralDensity + smallMineralDensity + vitaminDensity + 0.5 * phytoDensity) / 3;
  const nutrientDensity = density < satiety ? (density + satiety) / 2 : density;
  return { bigMineralDensity, smallMineralDensity, vitaminDensity, phytoDensity, nutrientDensity };
}

/** Estimates how little the food was processed, from the nutrients that processing removes. */
function gradeProcessing(scores: FoodQualityAnalysis): number {
  const { proteinScore, proteinPercentScore = 0, fiberScore, fiberPercentScore, sugarScore } = scores;
  const { vitaminDensity, smallMineralDensity } = scores;
  if (!proteinScore) return 50;
  if (vitaminDensity && smallMineralDensity) {
    if (fiberPercentScore) return (proteinScore + vitaminDensity + smallMineralDensity + fiberPercentScore) / 4;
    return (smallMineralDensity + proteinPercentScore) / 2;
  }
  return fiberScore && sugarScore ? (proteinScore + fiberScore + sugarScore) / 3 : 50;
}

/**
 * Grades a meal if `period` is "meal", otherwise a whole day. Uses only the totals. Callers also pass the items and the
 * user's settings, in case the rules need them later.
 */
export function getFoodQualityAnalysis(
  _items: unknown,
  totals: NutrientWorkspace | null | undefined,
  period?: string,
  _options?: unknown,
  _female?: boolean,
): FoodQualityAnalysis {
  if (!totals || totals.calories < 10) return { ...totals };
  const { calories, alcohol } = totals;
  const targets = period === 'meal' ? mealOf(calories) : DAY;

  const protein = gradeProtein(totals, targets);
  const fiber = gradeFiber(totals, targets);
  const sugar = gradeSugar(totals, targets);
  const fatFullnessScore = share(totals.monounsaturated_fat + totals.saturated_fat, targets.fullingFat);
  const satiety = gradeSatiety(protein.proteinAmountScore, fatFullnessScore, fiber.fiberScore);
  const density = gradeDensity(totals, satiety);
  const scores: FoodQualityAnalysis = {
    ...totals,
    ...protein,
    ...fiber,
    fatFullnessScore,
    ...sugar,
    satiety,
    ...density,
  };

  let processing = gradeProcessing(scores);
  if (sugar.sugarScore && sugar.sugarScore < 80) processing = (2 * processing + sugar.sugarScore) / 3;
  let alcoholScore = 100;
  if (alcohol > 5) {
    alcoholScore = Math.max(-50, 100 - 5 * alcohol);
    processing *= Math.max(1, alcoholScore) / 100;
    // Only `sugarAmountScore` is lowered, not `sugarScore`. The total score contains both `sugarScore` and `alcoholScore`,
    // so the alcohol would otherwise count twice.
    scores.sugarAmountScore = sugar.sugarAmountScore - 20;
  }

  const energyBalance = calories - targets.energy;
  const energyPercent = Math.min(100, Math.max(0, 50 + (50 * energyBalance) / targets.energyRange));
  const total =
    (3 * (protein.proteinScore ?? Number.NaN) +
      2 * sugar.sugarScore +
      processing +
      density.nutrientDensity +
      fiber.fiberScore +
      alcoholScore) /
    9;
  const totalScore = liftSnack(Math.min(100, total), calories, density.nutrientDensity, sugar.sugarScore);
  return { ...scores, processing, energyBalance, energyPercent, alcoholScore, totalScore };
}

/** Raises the score of a small snack that is good otherwise, because it can't contain as much protein as a meal. */
function liftSnack(total: number, calories: number, density: number, sugarScore: number): number {
  if (!(calories < 400 && total < 75 && density > total && sugarScore > total)) return total;
  return Math.min(80, (density + total + sugarScore) / 3.2);
}
