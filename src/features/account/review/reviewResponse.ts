import { ApiClient, createRequestHelpers, path } from '@/core/api';
import type { HealthScoreRecord } from '@/core/insights/records';
import type { MealCluster, RepeatMeal } from '@/shared/food';

export type Subscore = 'weight' | 'activity' | 'sleep' | 'mood' | 'food';

/** The numbers and meals of a review. Its texts are stored as attributes of the user. */
export interface DataReviewResponse {
  healthscore?: HealthScoreRecord;
  subscores?: Partial<Record<Subscore | 'foodTracked', number>>;
  bestMeals?: MealCluster[];
  worstMeals?: MealCluster[];
  repeatMeals?: RepeatMeal[];
}

const { read } = createRequestHelpers((error) => console.log('The data review could not be fetched', error));

/**
 * The response isn't kept in a store, since only the open review needs it. A response without a health score is ignored.
 */
export const fetchDataReview = (username: string, receive: (response: DataReviewResponse) => void): Promise<boolean> =>
  read(
    ApiClient.getJsonFromWebsite<DataReviewResponse>(path`${username}/ai/latest/datareview/`, null, 86_400, true),
    (response) => response.healthscore && receive(response),
  );
