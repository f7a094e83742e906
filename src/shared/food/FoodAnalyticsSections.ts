export { AnalyticsFoodRepeat } from './AnalyticsFoodRepeat';
export { FoodMethods } from './FoodMethods';
