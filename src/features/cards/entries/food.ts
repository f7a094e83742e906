export { FoodVisual } from '../event/FoodVisual';
