import { type Answer, ApiClient, path } from '@/core/api';
import { AlgoFeedActions } from './AlgoFeedActions';
import type { AlgoFeedItem, LatestData } from './records';

interface FeedAnswer {
  items: AlgoFeedItem[];
  latestData: LatestData;
}

function run(work: () => Promise<void>): void {
  work().catch(AlgoFeedActions.receiveError);
}

/** Files the cards of an answer, and gives the answer. */
async function fetchCards(
  userId: string,
  address: string,
  cacheSeconds: number,
  force: boolean,
  loaded?: 'year',
): Promise<Answer<FeedAnswer>> {
  const answer = await ApiClient.getJsonFromWebsite<FeedAnswer>(address, null, cacheSeconds, force);
  if (answer.items) AlgoFeedActions.receiveAlgoFeedItems({ userId, items: answer.items, loaded });
  return answer;
}

const fetchOnly =
  (feed: string, cacheSeconds: number) =>
  (userId: string, username: string, force = false): void =>
    run(async () => {
      await fetchCards(userId, path`${username}/ai/feed/${feed}/`, cacheSeconds, force);
    });

/** Requests for the cards about the viewer's days. `FeedStore` keeps them. */
export const AlgoFeedActionCreators = {
  /** `callback` runs whether or not there was an answer. */
  getLatestFeed(userId: string, username: string, force = false, callback?: () => void): void {
    run(async () => {
      const { items, latestData } = await fetchCards(userId, path`${username}/ai/feed/latest/`, 18_000, force);
      if (items && latestData) AlgoFeedActions.receiveLatest({ userId, latest: latestData });
      callback?.();
    });
  },
  /** `from` and `to` are day keys. */
  getDaysFeed(userId: string, username: string, from: string, to: string, force = false): void {
    console.log('Get days feed', from, to);
    run(async () => {
      const answer = await fetchCards(userId, path`${username}/ai/feed/days/${from}/${to}/`, 36_000, force);
      if (!answer.items) console.log('got an empty response for', from, to, answer);
    });
  },
  getSocialFeed: fetchOnly('social', 1800),
  getStreaksFeed: fetchOnly('streaks', 2400),
  getWeekFeed: fetchOnly('week', 18_000),
  /** Years of cards, the reports of whole months and years among them. */
  getYearFeed(userId: string, username: string, force = false): void {
    run(async () => {
      const { items } = await fetchCards(userId, path`${username}/ai/feed/history/`, 259_200, force, 'year');
      if (!items) AlgoFeedActions.receiveLoaded('year');
    });
  },
  /** The months come with the years. */
  getMonthFeed: (): void => undefined,
  clearFeed: (): void => AlgoFeedActions.receiveReset(),
};
