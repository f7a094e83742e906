import { Flux, payloadType } from '@/core/flux';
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
  receiveAlgoFeedItems: payloadType<{
    userId: string;
    items?: AlgoFeedItem[];
    loaded?: 'month' | 'year';
    whole?: FeedRange;
  }>(),
  receiveLatest: payloadType<{ userId: string; latest: LatestStats }>(),
  receiveLoaded: payloadType<'month' | 'year'>(),
  receiveReset: payloadType(),
  receiveUserLogout: payloadType(),
  receiveError: payloadType<unknown>(),
});
