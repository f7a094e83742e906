import { ApiClient, createRequestHelpers, path } from '@/core/api';
import type { HealthScoreRecord } from '@/core/insights/records';
import type { MealCluster, RepeatMeal } from '@/shared/food';

export type Subscore = 'weight' | 'activity' | 'sleep' | 'mood' | 'food';

/** The figures of a review. Its texts are attributes of the user. */
export interface DataReviewAnswer {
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
export const fetchDataReview = (username: string, receive: (answer: DataReviewAnswer) => void): Promise<boolean> =>
  read(
    ApiClient.getJsonFromWebsite<DataReviewAnswer>(path`${username}/ai/latest/datareview/`, null, 86_400, true),
    (answer) => answer.healthscore && receive(answer),
  );
