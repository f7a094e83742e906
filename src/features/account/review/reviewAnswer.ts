import { ApiClient, createRequestHelpers, path } from '@/core/api';
import type { HealthScoreRecord } from '@/core/insights/records';
import type { MealCluster, RepeatMeal } from '@/shared/food';

export type Subscore = 'weight' | 'activity' | 'sleep' | 'mood' | 'food';

/** The figures behind a review. Its words are attributes of the person. */
export interface DataReviewAnswer {
  healthscore?: HealthScoreRecord;
  subscores?: Partial<Record<Subscore | 'foodTracked', number>>;
  bestMeals?: MealCluster[];
  worstMeals?: MealCluster[];
  repeatMeals?: RepeatMeal[];
}

const { read } = createRequestHelpers((error) => console.log('The data review could not be fetched', error));

/** No store keeps the answer: only the open review needs it. One without a health score is passed over. */
export const fetchDataReview = (username: string, receive: (answer: DataReviewAnswer) => void): Promise<boolean> =>
  read(
    ApiClient.getJsonFromWebsite<DataReviewAnswer>(path`${username}/ai/latest/datareview/`, null, 86_400, true),
    (answer) => answer.healthscore && receive(answer),
  );
