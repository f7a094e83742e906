/*
 * Derives display tags from a meal's nutrient totals. `foodTags` sets missing gram and net carb
 * totals to 0, runs the rules over the same totals and collects what they return, so a meal can
 * have several tags or none.
 */
import type { NutrientWorkspace } from '@/core/food/records';
import type { FoodTag } from './summaries';

type Rule = (
  totals: Required<Pick<NutrientWorkspace, 'totalGrams' | 'netCarbs'>> & NutrientWorkspace,
) => FoodTag | undefined;

/**
 * Each rule returns at most one tag, and the tags have the order of the rules. Amounts are in grams, but caffeine is in
 * milligrams.
 */
const RULES: readonly Rule[] = [
  ({ caffeine }) =>
    caffeine > 15 ? { type: 'caffeine', label: caffeine > 250 ? 'High caffeine' : 'Caffeinated' } : undefined,

  ({ fat, totalGrams, netCarbs }) => {
    // The check avoids a division by zero. 25 g of fat in 60 g is a share of 41.7, which with 10 g
    // of net carbs gives "Slightly keto".
    const share = totalGrams ? (100 * fat) / totalGrams : 0;
    if (fat <= 20 || share <= 30 || netCarbs >= 60) return undefined;
    return { type: 'keto', label: share > 50 && netCarbs < 40 ? 'Ketogenic' : 'Slightly keto' };
  },

  ({ totalGrams, netCarbs }) => {
    if (netCarbs <= 50 || netCarbs <= 0.6 * totalGrams) return undefined;
    // 60 g of net carbs in 80 g exceed the limit of 48 but not 64, so the label is "High carb".
    return { type: 'carbs', label: netCarbs > 0.8 * totalGrams ? 'Unhealthy' : 'High carb' };
  },

  ({ totalGrams, netCarbs }) =>
    totalGrams > 50 && netCarbs < 70 && netCarbs < 0.2 * totalGrams
      ? { type: 'low_carb', label: 'Low carb' }
      : undefined,

  ({ protein, totalGrams }) => {
    if (protein <= 5) return undefined;
    if (protein > 30 && 2 * protein > totalGrams) return { type: 'high_protein', label: 'High protein' };
    // Exactly 30 g of protein gets neither tag.
    return totalGrams > 100 && protein < 30
      ? { type: 'low_protein', label: `Only ${Math.trunc(protein)}g protein` }
      : undefined;
  },

  ({ alcohol }) => (alcohol > 1 ? { type: 'alcohol', label: `${Math.trunc(alcohol)}g alcohol` } : undefined),
];

export function foodTags(totals: NutrientWorkspace): FoodTag[] {
  const { totalGrams = 0, netCarbs = 0 } = totals;
  return RULES.flatMap((rule) => rule({ ...totals, totalGrams, netCarbs }) ?? []);
}
