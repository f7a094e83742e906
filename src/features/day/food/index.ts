export { MetabolicCoachBox } from './coach/MetabolicCoachBox';
export type { MealCluster } from './coach/renderVerdict';
export { DayFoodTab } from './DayFoodTab';
export { MealsSummary } from './meals/MealsSummary';
export { NutrientTables } from './nutrients/NutrientTables';
export { FoodTimingTimeline } from './timing/FoodTimingTimeline';
