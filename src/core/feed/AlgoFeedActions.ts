import { Flux, payload } from '@/core/flux';
import type { AlgoFeedItem, LatestData } from './records';

/** An answer with all cards of a feed, or those from one day on or up to another: what it leaves out is gone. */
export interface WholeFeed {
  feed: 'days' | 'social' | 'streaks';
  from?: string;
  to?: string;
}

export const AlgoFeedActions = Flux.createActions('AlgoFeedActions', {
  receiveAlgoFeedItems: payload<{
    userId: string;
    items?: AlgoFeedItem[];
    loaded?: 'month' | 'year';
    whole?: WholeFeed;
  }>(),
  receiveLatest: payload<{ userId: string; latest: LatestData }>(),
  receiveLoaded: payload<'month' | 'year'>(),
  receiveReset: payload(),
  receiveUserLogout: payload(),
  receiveError: payload<unknown>(),
});
