import { ApiClient, type ApiResponse, createRequestHelpers, path } from '@/core/api';
import { dayKeyDaysAgo } from '@/core/text/days';
import { AlgoFeedActions, type FeedRange } from './AlgoFeedActions';
import type { AlgoFeedItem, LatestStats } from './records';

const { read } = createRequestHelpers(AlgoFeedActions.receiveError);

interface FeedResponse {
  items: AlgoFeedItem[];
  latestData: LatestStats;
}

const readFeed = (
  address: string,
  cacheSeconds: number,
  force: boolean,
  receive: (response: ApiResponse<FeedResponse>) => void,
): Promise<boolean> => read(ApiClient.getJsonFromWebsite<FeedResponse>(address, null, cacheSeconds, force), receive);

/** Stores the cards of a response. Calls `then` afterwards, even if the response is empty. */
const fetchCards = (
  userId: string,
  address: string,
  cacheSeconds: number,
  force: boolean,
  then?: (response: ApiResponse<FeedResponse>) => void,
  kind?: { loaded?: 'year'; whole?: FeedRange },
): Promise<boolean> =>
  readFeed(address, cacheSeconds, force, (response) => {
    if (response.items) AlgoFeedActions.receiveAlgoFeedItems({ userId, items: response.items, ...kind });
    then?.(response);
  });

const latestFeed = (username: string) => path`${username}/ai/feed/latest/`;
const LATEST_CACHE_SECONDS = 18_000;
/** The latest feed contains all cards from this day on. Earlier days are fetched by date. */
const latestDays = (): FeedRange => ({ feed: 'days', from: dayKeyDaysAgo(2) });

const fetchOnly =
  (feed: string, cacheSeconds: number, whole?: FeedRange) =>
  (userId: string, username: string, force = false): Promise<boolean> =>
    fetchCards(userId, path`${username}/ai/feed/${feed}/`, cacheSeconds, force, undefined, { whole });

/** Requests for the cards about the viewer's days. Results arrive in `FeedStore`. */
export const AlgoFeedActionCreators = {
  /** `callback` runs after a failed request, too. */
  getLatestFeed(userId: string, username: string, force = false, callback?: () => void): Promise<boolean> {
    return readFeed(latestFeed(username), LATEST_CACHE_SECONDS, force, ({ items, latestData }) => {
      const whole = items?.length ? latestDays() : undefined;
      if (items) AlgoFeedActions.receiveAlgoFeedItems({ userId, items, whole });
      if (items && latestData) AlgoFeedActions.receiveLatest({ userId, latest: latestData });
      callback?.();
    });
  },
  /** Removes all cards, but only once the latest ones have arrived again: without a network they stay. */
  restartFeed: (userId: string, username: string): Promise<boolean> =>
    readFeed(latestFeed(username), LATEST_CACHE_SECONDS, true, ({ items, latestData }) => {
      if (!items || !latestData) return;
      AlgoFeedActions.receiveReset();
      AlgoFeedActions.receiveAlgoFeedItems({ userId, items, whole: latestDays() });
      AlgoFeedActions.receiveLatest({ userId, latest: latestData });
    }),
  /** `from` and `to` are day keys. */
  getDaysFeed(userId: string, username: string, from: string, to: string, force = false): Promise<boolean> {
    console.log('Get days feed', from, to);
    const logIfEmpty = (response: ApiResponse<FeedResponse>) => {
      if (!response.items) console.log('got an empty response for', from, to, response);
    };
    // The range has no `from`, so the store also removes the cards that were fetched for earlier days. Otherwise, these
    // cards would pile up in an app that stays open for weeks.
    const whole: FeedRange = { feed: 'days', to };
    return fetchCards(userId, path`${username}/ai/feed/days/${from}/${to}/`, 36_000, force, logIfEmpty, { whole });
  },
  getSocialFeed: fetchOnly('social', 1800, { feed: 'social' }),
  getStreaksFeed: fetchOnly('streaks', 2400, { feed: 'streaks' }),
  getWeekFeed: fetchOnly('week', 18_000),
  /** Fetches the cards of several years, including the reports of whole months and years. */
  getYearFeed(userId: string, username: string, force = false): Promise<boolean> {
    const endWaiting = ({ items }: ApiResponse<FeedResponse>) => {
      if (!items) AlgoFeedActions.receiveLoaded('year');
    };
    return fetchCards(userId, path`${username}/ai/feed/history/`, 259_200, force, endWaiting, { loaded: 'year' });
  },
  /** Does nothing, because `getYearFeed` fetches the months, too. */
  getMonthFeed: (): void => undefined,
  clearFeed: (): void => AlgoFeedActions.receiveReset(),
};
