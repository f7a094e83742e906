export { MetabolicCoachBox } from '../tabs/food/coach/MetabolicCoachBox';
export type { MealCluster } from '../tabs/food/coach/Verdict';
export { MealsSummary } from '../tabs/food/meals/MealsSummary';
export { NutrientTables } from '../tabs/food/nutrients/NutrientTables';
