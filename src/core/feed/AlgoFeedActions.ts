import { Flux, payload } from '@/core/flux';
import type { AlgoFeedItem, LatestData } from './records';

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
  receiveAlgoFeedItems: payload<{
    userId: string;
    items?: AlgoFeedItem[];
    loaded?: 'month' | 'year';
    whole?: FeedRange;
  }>(),
  receiveLatest: payload<{ userId: string; latest: LatestData }>(),
  receiveLoaded: payload<'month' | 'year'>(),
  receiveReset: payload(),
  receiveUserLogout: payload(),
  receiveError: payload<unknown>(),
});
