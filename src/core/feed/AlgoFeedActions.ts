import { Flux, payload } from '@/core/flux';
import type { AlgoFeedItem, LatestData } from './records';

export const AlgoFeedActions = Flux.createActions('AlgoFeedActions', {
  receiveAlgoFeedItems: payload<{
    userId: string;
    items?: AlgoFeedItem[];
    loaded?: 'month' | 'year';
    /** These are the latest cards: of the newest day, none that came so before and is missing now still holds. */
    latest?: boolean;
  }>(),
  receiveLatest: payload<{ userId: string; latest: LatestData }>(),
  receiveLoaded: payload<'month' | 'year'>(),
  receiveReset: payload(),
  receiveUserLogout: payload(),
  receiveError: payload<unknown>(),
});
