/** Ready-made sections about food and weight, drawn only from what they are given. */
export * as FoodAnalyticsSections from './FoodAnalyticsSections';
export type { FoodBucket, FoodPhotoEntry, MealCluster, RepeatMeal, RestaurantEntry } from './records';
