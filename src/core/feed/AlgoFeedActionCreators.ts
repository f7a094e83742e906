import { ApiClient, type ApiResponse, createRequestHelpers, path } from '@/core/api';
import { dayAgo } from '@/core/text/days';
import { AlgoFeedActions, type WholeFeed } from './AlgoFeedActions';
import type { AlgoFeedItem, LatestData } from './records';

const { read } = createRequestHelpers(AlgoFeedActions.receiveError);

interface FeedAnswer {
  items: AlgoFeedItem[];
  latestData: LatestData;
}

const readFeed = (
  address: string,
  cacheSeconds: number,
  force: boolean,
  take: (answer: ApiResponse<FeedAnswer>) => void,
): Promise<boolean> => read(ApiClient.getJsonFromWebsite<FeedAnswer>(address, null, cacheSeconds, force), take);

/** Files the cards of an answer. `then` gets the answer afterwards, also an empty one. */
const fetchCards = (
  userId: string,
  address: string,
  cacheSeconds: number,
  force: boolean,
  then?: (answer: ApiResponse<FeedAnswer>) => void,
  kind?: { loaded?: 'year'; whole?: WholeFeed },
): Promise<boolean> =>
  readFeed(address, cacheSeconds, force, (answer) => {
    if (answer.items) AlgoFeedActions.receiveAlgoFeedItems({ userId, items: answer.items, ...kind });
    then?.(answer);
  });

const latestFeed = (username: string) => path`${username}/ai/feed/latest/`;
const LATEST_KEPT = 18_000;
/** The days before these are asked for by their dates. */
const latestDays = (): WholeFeed => ({ feed: 'days', from: dayAgo(2) });

const fetchOnly =
  (feed: string, cacheSeconds: number, whole?: WholeFeed) =>
  (userId: string, username: string, force = false): Promise<boolean> =>
    fetchCards(userId, path`${username}/ai/feed/${feed}/`, cacheSeconds, force, undefined, { whole });

/** Requests for the cards about the viewer's days. `FeedStore` keeps them. */
export const AlgoFeedActionCreators = {
  /** `callback` runs whether or not there was an answer. */
  getLatestFeed(userId: string, username: string, force = false, callback?: () => void): Promise<boolean> {
    return readFeed(latestFeed(username), LATEST_KEPT, force, ({ items, latestData }) => {
      const whole = items?.length ? latestDays() : undefined;
      if (items) AlgoFeedActions.receiveAlgoFeedItems({ userId, items, whole });
      if (items && latestData) AlgoFeedActions.receiveLatest({ userId, latest: latestData });
      callback?.();
    });
  },
  /** Forgets all cards, but only once the latest ones have come anew: without a network they stay. */
  restartFeed: (userId: string, username: string): Promise<boolean> =>
    readFeed(latestFeed(username), LATEST_KEPT, true, ({ items, latestData }) => {
      if (!items || !latestData) return;
      AlgoFeedActions.receiveReset();
      AlgoFeedActions.receiveAlgoFeedItems({ userId, items, whole: latestDays() });
      AlgoFeedActions.receiveLatest({ userId, latest: latestData });
    }),
  /** `from` and `to` are day keys. */
  getDaysFeed(userId: string, username: string, from: string, to: string, force = false): Promise<boolean> {
    console.log('Get days feed', from, to);
    const tell = (answer: ApiResponse<FeedAnswer>) => {
      if (!answer.items) console.log('got an empty response for', from, to, answer);
    };
    // Nobody asks for the days before these any more: an app that stays open for weeks lets them go.
    const whole: WholeFeed = { feed: 'days', to };
    return fetchCards(userId, path`${username}/ai/feed/days/${from}/${to}/`, 36_000, force, tell, { whole });
  },
  getSocialFeed: fetchOnly('social', 1800, { feed: 'social' }),
  getStreaksFeed: fetchOnly('streaks', 2400, { feed: 'streaks' }),
  getWeekFeed: fetchOnly('week', 18_000),
  /** Years of cards, the reports of whole months and years among them. */
  getYearFeed(userId: string, username: string, force = false): Promise<boolean> {
    const endWaiting = ({ items }: ApiResponse<FeedAnswer>) => {
      if (!items) AlgoFeedActions.receiveLoaded('year');
    };
    return fetchCards(userId, path`${username}/ai/feed/history/`, 259_200, force, endWaiting, { loaded: 'year' });
  },
  /** The months come with the years. */
  getMonthFeed: (): void => undefined,
  clearFeed: (): void => AlgoFeedActions.receiveReset(),
};
