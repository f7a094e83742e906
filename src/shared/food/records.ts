import type { DateTime } from '@/core/time';

/** One bar of a histogram of meals, for example of their calories. */
export interface FoodBucket {
  /** The value that the bar's meals have in common: a grade, grams, calories or a level of processing. */
  score?: number;
  count?: number;
  /** The share of all meals, from 0 to 100. */
  percent?: number;
}

interface Pictured {
  id?: string;
  imageUrl?: string;
}

/**
 * A meal or a food item that stands out, such as one with much sugar. If it has no picture, the picture of `item` or of the
 * first of `items` is shown.
 */
export interface FoodPhotoEntry extends Pictured {
  item?: Pictured | null;
  items?: readonly Pictured[] | null;
}

/** Food that the user eats again and again. */
export interface RepeatMeal {
  /** The name under which the food is grouped. */
  key?: string;
  count?: number;
  items?: readonly (Pictured & { caption?: string })[];
}

export interface RestaurantEntry {
  id?: string;
  name?: string;
  categoryName?: string;
  /** A URL to which a size and ".png" are added. */
  categoryIconPrefix?: string;
  /** The number of visits. */
  count?: number;
  /** The duration of all visits, in seconds. */
  duration?: number;
  lastSeen?: DateTime;
}

/** What was eaten at one meal. */
export interface MealCluster {
  items?: readonly (Pictured & { meal?: string; time?: DateTime })[];
}
