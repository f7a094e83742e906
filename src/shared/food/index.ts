/** Ready-made sections about food, drawn only from what they are given. */
export * as FoodAnalyticsSections from './FoodAnalyticsSections';
export type { FoodBucket, FoodPhotoEntry, MealCluster, RepeatMeal, RestaurantEntry } from './records';
