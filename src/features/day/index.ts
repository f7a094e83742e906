export { type DayData, type Guest, useDayState } from './data';
export { DayCards } from './designs/cards/DayCards';
export { ProductivityHelpers, type Tint } from './designs/productivity';
export { DayReport } from './designs/report/DayReport';
export { Reports } from './designs/reports/Reports';
export { DaySimple } from './designs/simple/DaySimple';
export {
  FoodTimingTimeline,
  type MealCluster,
  MealsSummary,
  MetabolicCoachBox,
  NutrientTables,
} from './food';
