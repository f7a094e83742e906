import { ApiClient, isSuccessful, path } from '@/core/api';
import type { FoodItem } from '@/core/tarrow/records';
import type { FoodBucket, FoodPhotoEntry, RestaurantEntry } from './records';

/** Food that was eaten under the same name again and again. */
export interface RepeatGroup {
  key?: string;
  count?: number;
  items?: readonly FoodItem[];
}

type Spread = `${'scores' | 'protein' | 'sugar' | 'fiber' | 'calories' | 'processing'}Bucketed`;
type Extremes =
  `${'best' | 'worst' | 'processed' | 'whole'}Meals` | `${'low' | 'high'}${'Protein' | 'Sugar' | 'Fiber'}Items`;

/** What the website makes of somebody's meals of the last months. */
export interface FoodInsights
  extends Partial<Record<Spread, readonly FoodBucket[]> & Record<Extremes, readonly FoodPhotoEntry[]>> {
  repeatMeals?: readonly RepeatGroup[];
  restaurants?: readonly RestaurantEntry[];
}

const KEPT_SECONDS = 72_000;

/** No store keeps the answer, so the caller has to. Undefined when the request fails. */
export async function fetchFoodInsights(
  username: string | undefined,
  force = false,
): Promise<FoodInsights | undefined> {
  const query = { json: 'true', tab: 'insights' };
  const answer = await ApiClient.getJsonFromWebsite<FoodInsights>(
    path`${username}/analytics/food/`,
    query,
    KEPT_SECONDS,
    force,
  );
  return isSuccessful(answer) ? answer : undefined;
}
