import { ApiClient, isSuccessful, path } from '@/core/api';
import type { FoodItem } from '@/core/tarrow/records';
import type { FoodBucket, FoodPhotoEntry, RestaurantEntry } from './records';

/** Food that the user has logged several times under the same name. */
export interface RepeatedFood {
  key?: string;
  count?: number;
  items?: readonly FoodItem[];
}

type Spread = `${'scores' | 'protein' | 'sugar' | 'fiber' | 'calories' | 'processing'}Bucketed`;
type Extremes =
  `${'best' | 'worst' | 'processed' | 'whole'}Meals` | `${'low' | 'high'}${'Protein' | 'Sugar' | 'Fiber'}Items`;

/** The website's analysis of a user's meals of the last months. */
export interface FoodInsights
  extends Partial<Record<Spread, readonly FoodBucket[]> & Record<Extremes, readonly FoodPhotoEntry[]>> {
  repeatMeals?: readonly RepeatedFood[];
  restaurants?: readonly RestaurantEntry[];
}

const CACHE_SECONDS = 72_000;

/** Resolves to undefined if the request fails. The response is not put into a store, so the caller has to keep it. */
export async function fetchFoodInsights(
  username: string | undefined,
  force = false,
): Promise<FoodInsights | undefined> {
  const query = { json: 'true', tab: 'insights' };
  const response = await ApiClient.getJsonFromWebsite<FoodInsights>(
    path`${username}/analytics/food/`,
    query,
    CACHE_SECONDS,
    force,
  );
  return isSuccessful(response) ? response : undefined;
}
