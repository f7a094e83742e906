export { DayFoodTab } from './DayFoodTab';
