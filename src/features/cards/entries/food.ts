export { FoodVisual } from '../event/FoodVisual';
export type { FoodKind } from '../event/foodCounts';
