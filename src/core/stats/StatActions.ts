import { Flux, payloadType } from '@/core/flux';
import type { FeedComment, SocialFeedItem, Stat } from './records';

export const StatActions = Flux.createActions('StatActions', {
  receiveViewerStats: payloadType<Stat[] | undefined>(),
  receiveViewerStatsFetched: payloadType(),
  /**
   * The viewer's latest stats, from a response that is neither cached nor stale. `all` means that the viewer has no others.
   */
  receiveLatestStats: payloadType<{ stats: Stat[]; all: boolean }>(),
  receiveSingleStat: payloadType<Stat | undefined>(),
  /** `current` means that the response is neither cached nor stale, so the feed contains these items and no others. */
  receiveFriendsFeedItems: payloadType<{ items?: SocialFeedItem[]; yourself?: boolean; current?: boolean }>(),
  receiveFriendsFeedFetched: payloadType(),
  receivePublicFeedItems: payloadType<{ items?: SocialFeedItem[]; current?: boolean }>(),
  receivePublicFeedFetched: payloadType(),
  receiveIndividualFeedItem: payloadType<{ item?: SocialFeedItem; current?: boolean }>(),
  receiveFeedItemDeleted: payloadType<string>(),
  receiveFeedItemLike: payloadType<string>(),
  receiveFeedItemUnlike: payloadType<string>(),
  receiveFeedItemComment: payloadType<FeedComment>(),
  /** Unix seconds. */
  receiveFeedOpened: payloadType<number>(),
  receiveStatLayout: payloadType<unknown>(),
  /** The slug of the card. */
  receiveStatImageDeletion: payloadType<string>(),
  receiveImageDeleted: payloadType<string>(),
  receiveUserLogout: payloadType(),
  receiveError: payloadType<unknown>(),
});
