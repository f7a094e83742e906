import { Flux, payload } from '@/core/flux';
import type { AlgoFeedItem, LatestData } from './records';

export const AlgoFeedActions = Flux.createActions('AlgoFeedActions', {
  receiveAlgoFeedItems: payload<{ userId: string; items?: AlgoFeedItem[]; loaded?: 'month' | 'year' }>(),
  receiveLatest: payload<{ userId: string; latest: LatestData }>(),
  receiveLoaded: payload<'month' | 'year'>(),
  receiveReset: payload(),
  receiveUserLogout: payload(),
  receiveError: payload<unknown>(),
});
