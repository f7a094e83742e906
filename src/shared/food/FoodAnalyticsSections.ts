export { FoodMethods } from './FoodMethods';
export { AnalyticsFoodRepeat } from './lists/AnalyticsFoodRepeat';
export { AnalyticsRestaurants } from './lists/AnalyticsRestaurants';
export { Meals } from './lists/Meals';
