import { declareAction, Flux } from '@/core/flux';
import type { AlgoFeedItem, LatestStats } from './records';

/**
 * The range of days for which a response contains all cards of a feed. Stored cards of that feed and range that the
 * response lacks are removed.
 */
export interface FeedRange {
  feed: 'days' | 'social' | 'streaks';
  from?: string;
  to?: string;
}

export const AlgoFeedActions = Flux.createActions('AlgoFeedActions', {
  receiveAlgoFeedItems: declareAction<{
    userId: string;
    items?: AlgoFeedItem[];
    loaded?: 'month' | 'year';
    whole?: FeedRange;
  }>(),
  receiveLatest: declareAction<{ userId: string; latest: LatestStats }>(),
  receiveLoaded: declareAction<'month' | 'year'>(),
  receiveReset: declareAction(),
  receiveUserLogout: declareAction(),
  receiveError: declareAction<unknown>(),
});
