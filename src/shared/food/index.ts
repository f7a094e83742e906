/** Sections about food that render only their props and fetch nothing. */
export * as FoodAnalyticsSections from './FoodAnalyticsSections';
export type { FoodBucket, FoodPhotoEntry, MealCluster, RepeatMeal, RestaurantEntry } from './records';
