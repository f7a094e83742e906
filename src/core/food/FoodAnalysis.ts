import { getFoodGradeSentence } from './gradeSentence';
import { getFoodQualityAnalysis } from './qualityAnalysis';
import { convertNutritionixNutrients, returnSmallerSize } from './servings';
import { getEmptyWorkspace, getFoodTotals } from './totals';

/** What food is made of and how good it is. */
export const FoodAnalysis = {
  convertNutritionixNutrients,
  returnSmallerSize,
  getEmptyWorkspace,
  getFoodTotals,
  getFoodQualityAnalysis,
  getFoodGradeSentence,
};
