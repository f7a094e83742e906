import {
  ApiClient,
  type ApiResponse,
  isFreshResponse,
  type Outcome,
  path,
  post,
  refusedError,
  rejectUnlessDeleted,
  unsentFailure,
  updateStoresIfDeleted,
  withFailureAlert,
} from '@/core/api';
import { alert } from '@/platform/alert';
import type { FeedComment, SocialFeedItem } from './records';
import { read, write } from './requests';
import { RESHARE_SUFFIX } from './reshareSuffix';
import { StatActions } from './StatActions';

const FEED_SECONDS = 864_000;

const share = (slug: string, imageId: string): Promise<Outcome> =>
  write(async () => {
    const posting = post<{ feedItem: SocialFeedItem }>('data/user/create/feeditem', { slug, image_id: imageId });
    // If the image is gone, the card was deleted or saved with another image on another device.
    const response = await updateStoresIfDeleted(posting, () => StatActions.receiveImageDeleted(imageId));
    if (!response.feedItem) throw refusedError(response);
    const item = { renderImageId: imageId, ...response.feedItem, self: true };
    StatActions.receiveFriendsFeedItems({ items: [item], yourself: true });
  });

/** Sends a write about a post. If the post has been deleted on the back end, removes it from the feeds. */
const writeAbout = <T = object>(address: string, id: string, body?: object): Promise<ApiResponse<T>> =>
  updateStoresIfDeleted(post<T>(address, { feed_item_id: id, ...body }), () => StatActions.receiveFeedItemDeleted(id));

/** Sends a write about a post, such as a like. After success, calls `store` with the post's id. */
function change(address: string, id: string | undefined, store: (id: string) => void): Promise<Outcome> {
  if (!id) return unsentFailure();
  return write(async () => {
    await writeAbout(address, id);
    store(id);
  });
}

export const feedActionCreators = {
  async publishToFeed(slug: string | undefined, imageId: string | undefined): Promise<Outcome> {
    if (!slug || !imageId) return unsentFailure();
    const first = await share(slug, imageId);
    if (first.ok || first.reason !== 'refused') return first;
    // The back end refuses to share a card again under the same slug.
    return withFailureAlert(share(slug + RESHARE_SUFFIX, imageId), () =>
      alert('Error posting this card. It may have already been saved before'),
    );
  },

  likeFeedItem: (id: string | undefined): Promise<Outcome> =>
    change('data/user/create/feeditem/like', id, StatActions.receiveFeedItemLike),
  unlikeFeedItem: (id: string | undefined): Promise<Outcome> =>
    change('data/user/delete/feeditem/like', id, StatActions.receiveFeedItemUnlike),
  deleteFeedItem(id: string | undefined): Promise<Outcome> {
    if (!id) return unsentFailure();
    return write(async () => {
      await rejectUnlessDeleted(ApiClient.postJson('data/user/delete/feeditem', null, { feed_item_id: id }));
      StatActions.receiveFeedItemDeleted(id);
    });
  },
  commentOnFeedItem(id: string | undefined, comment: string): Promise<Outcome> {
    if (!id) return unsentFailure();
    return write(async () => {
      const response = await writeAbout<{ feedComment: FeedComment }>('data/user/create/feeditem/comment', id, {
        comment,
      });
      if (!response.feedComment) throw refusedError(response);
      StatActions.receiveFeedItemComment({ ...response.feedComment, feedItemId: id });
    });
  },

  getPublicFeed: (username: string, force = false): Promise<boolean> =>
    read(
      ApiClient.getJsonFromWebsite<{ feed: SocialFeedItem[] }>(
        path`${username}/feed/public/`,
        null,
        FEED_SECONDS,
        force,
      ),
      (response) => {
        if (response.feed)
          StatActions.receivePublicFeedItems({ items: response.feed, current: isFreshResponse(response) });
        StatActions.receivePublicFeedFetched();
      },
    ),
  getFriendFeed: (username: string, force = false): Promise<boolean> =>
    read(
      ApiClient.getJsonFromWebsite<{ feed: SocialFeedItem[] }>(
        path`${username}/feed/friends/`,
        null,
        FEED_SECONDS,
        force,
      ),
      (response) => {
        if (response.feed)
          StatActions.receiveFriendsFeedItems({ items: response.feed, current: isFreshResponse(response) });
        StatActions.receiveFriendsFeedFetched();
      },
    ),
  /**
   * In spite of its name, `feedItemId` in the response is the whole item. A cached response is stored at once, and then the
   * item is fetched again. The cached one may lack a new comment, which the user wants to see after a press on its
   * notification.
   */
  getFeedItem: (id: string, viewerId?: string, force = false): Promise<boolean> =>
    read(
      ApiClient.getJson<{ feedItemId: SocialFeedItem }>(path`account/friends/feeditem/id/${id}/`, null, 86_400, force),
      (response) => {
        if (response.cached) feedActionCreators.getFeedItem(id, viewerId, true);
        const item = response.feedItemId;
        if (!item) return;
        if (viewerId && item.userId === viewerId) item.self = true;
        StatActions.receiveIndividualFeedItem({ item, current: isFreshResponse(response) });
      },
    ),

  setLastSeenTimestamp(unixSeconds: number | string): void {
    StatActions.receiveFeedOpened(Math.trunc(Number(unixSeconds)));
  },
};
