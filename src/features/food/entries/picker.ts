export { MealMediaPicker } from '../picker/MealMediaPicker';
