export { ProductivityHelpers, type Tint } from './designs/productivity';
export {
  FoodTimingTimeline,
  type MealCluster,
  MealsSummary,
  MetabolicCoachBox,
  NutrientTables,
} from './food';
