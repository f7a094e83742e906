import { Flux, payload } from '@/core/flux';
import type { FeedComment, SocialFeedItem, Stat } from './records';

export const StatActions = Flux.createActions('StatActions', {
  receiveViewerStats: payload<Stat[] | undefined>(),
  receiveViewerStatsFetched: payload(),
  /**
   * The viewer's latest stats, from a response that is neither cached nor stale. `all` means that the viewer has no others.
   */
  receiveLatestStats: payload<{ stats: Stat[]; all: boolean }>(),
  receiveSingleStat: payload<Stat | undefined>(),
  /** `current` means that the response is neither cached nor stale, so the feed contains these items and no others. */
  receiveFriendsFeedItems: payload<{ items?: SocialFeedItem[]; yourself?: boolean; current?: boolean }>(),
  receiveFriendsFeedFetched: payload(),
  receivePublicFeedItems: payload<{ items?: SocialFeedItem[]; current?: boolean }>(),
  receivePublicFeedFetched: payload(),
  receiveIndividualFeedItem: payload<{ item?: SocialFeedItem; current?: boolean }>(),
  receiveFeedItemDeleted: payload<string>(),
  receiveFeedItemLike: payload<string>(),
  receiveFeedItemUnlike: payload<string>(),
  receiveFeedItemComment: payload<FeedComment>(),
  /** Unix seconds. */
  receiveFeedOpened: payload<number>(),
  receiveStatLayout: payload<unknown>(),
  /** The slug of the card. */
  receiveStatImageDeletion: payload<string>(),
  receiveImageDeleted: payload<string>(),
  receiveUserLogout: payload(),
  receiveError: payload<unknown>(),
});
