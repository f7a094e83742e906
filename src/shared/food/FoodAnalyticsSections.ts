export { FoodStreak } from './days/FoodStreak';
export { AnalyticsFoodRepeat } from './lists/AnalyticsFoodRepeat';
export { AnalyticsRestaurants } from './lists/AnalyticsRestaurants';
export { Meals } from './lists/Meals';
export {
  AnalyticsFoodEnergy,
  AnalyticsFoodFiber,
  AnalyticsFoodProcessing,
  AnalyticsFoodProtein,
  AnalyticsFoodScore,
  AnalyticsFoodSugar,
} from './nutrients/sections';
export { DuzerConfirmation } from './settings/DuzerConfirmation';
export { FoodMethods } from './settings/FoodMethods';
export { FoodSettings } from './settings/FoodSettings';
export { FoodGuides, WeightGuides } from './settings/guides';
