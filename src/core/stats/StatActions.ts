import { declareAction, Flux } from '@/core/flux';
import type { FeedComment, SocialFeedItem, Stat } from './records';

export const StatActions = Flux.createActions('StatActions', {
  receiveViewerStats: declareAction<Stat[] | undefined>(),
  receiveViewerStatsFetched: declareAction(),
  /**
   * The viewer's latest stats, from a response that is neither cached nor stale. `all` means that the viewer has no others.
   */
  receiveLatestStats: declareAction<{ stats: Stat[]; all: boolean }>(),
  receiveSingleStat: declareAction<Stat | undefined>(),
  /** `current` means that the response is neither cached nor stale, so the feed contains these items and no others. */
  receiveFriendsFeedItems: declareAction<{ items?: SocialFeedItem[]; yourself?: boolean; current?: boolean }>(),
  receiveFriendsFeedFetched: declareAction(),
  receivePublicFeedItems: declareAction<{ items?: SocialFeedItem[]; current?: boolean }>(),
  receivePublicFeedFetched: declareAction(),
  receiveIndividualFeedItem: declareAction<{ item?: SocialFeedItem; current?: boolean }>(),
  receiveFeedItemDeleted: declareAction<string>(),
  receiveFeedItemLike: declareAction<string>(),
  receiveFeedItemUnlike: declareAction<string>(),
  receiveFeedItemComment: declareAction<FeedComment>(),
  /** Unix seconds. */
  receiveFeedOpened: declareAction<number>(),
  receiveStatLayout: declareAction<unknown>(),
  /** The slug of the card. */
  receiveStatImageDeletion: declareAction<string>(),
  receiveImageDeleted: declareAction<string>(),
  receiveUserLogout: declareAction(),
  receiveError: declareAction<unknown>(),
});
