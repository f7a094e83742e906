import { getFoodGradeSentence } from './gradeSentence';
import { getFoodQualityAnalysis } from './qualityAnalysis';
import { convertNutritionixNutrients, returnSmallerSize } from './servings';
import { getEmptyWorkspace, getFoodTotals } from './totals';

/** Sums up the nutrients of food, and grades it. */
export const FoodAnalysis = {
  convertNutritionixNutrients,
  returnSmallerSize,
  getEmptyWorkspace,
  getFoodTotals,
  getFoodQualityAnalysis,
  getFoodGradeSentence,
};
