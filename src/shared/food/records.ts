import type { DateTime } from '@/core/time';

/** One bar of a distribution of meals. */
export interface FoodBucket {
  /** A grade, grams, calories or a level of processing. */
  score?: number;
  count?: number;
  /** 0 to 100. */
  percent?: number;
}

interface Pictured {
  id?: string;
  imageUrl?: string;
}

/** A meal or an item that stands out. Its picture may be its own or one of its items'. */
export interface FoodPhotoEntry extends Pictured {
  item?: Pictured | null;
  items?: readonly Pictured[] | null;
}

/** Food that is eaten again and again. */
export interface RepeatMeal {
  /** The name by which it is grouped. */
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
  /** Visits. */
  count?: number;
  /** Seconds, of all visits. */
  duration?: number;
  lastSeen?: DateTime;
}

/** What was eaten at one meal. */
export interface MealCluster {
  items?: readonly (Pictured & { meal?: string; time?: DateTime })[];
}
