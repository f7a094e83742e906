import {
  ApiClient,
  type ApiResponse,
  deleted,
  forgetIfGone,
  isCurrent,
  type Outcome,
  path,
  post,
  refusedError,
  unsent,
  withFailureAlert,
} from '@/core/api';
import { alert } from '@/platform/alert';
import { SHARED_AGAIN } from './cardOf';
import type { FeedComment, SocialFeedItem } from './records';
import { read, write } from './requests';
import { StatActions } from './StatActions';

const FEED_SECONDS = 864_000;

const share = (slug: string, imageId: string): Promise<Outcome> =>
  write(async () => {
    const posting = post<{ feedItem: SocialFeedItem }>('data/user/create/feeditem', { slug, image_id: imageId });
    // Another device has removed the card, or saved another picture of it.
    const answer = await forgetIfGone(posting, () => StatActions.receiveImageDeleted(imageId));
    if (!answer.feedItem) throw refusedError(answer);
    const item = { renderImageId: imageId, ...answer.feedItem, self: true };
    StatActions.receiveFriendsFeedItems({ items: [item], yourself: true });
  });

/** A card that was withdrawn meanwhile leaves the feeds. */
const about = <T = object>(address: string, id: string, body?: object): Promise<ApiResponse<T>> =>
  forgetIfGone(post<T>(address, { feed_item_id: id, ...body }), () => StatActions.receiveFeedItemDeleted(id));

/** Writes about one item of a feed. */
function change(address: string, id: string | undefined, file: (id: string) => void): Promise<Outcome> {
  if (!id) return unsent();
  return write(async () => {
    await about(address, id);
    file(id);
  });
}

export const feedCreators = {
  async publishToFeed(slug: string | undefined, imageId: string | undefined): Promise<Outcome> {
    if (!slug || !imageId) return unsent();
    const first = await share(slug, imageId);
    if (first.ok || first.reason !== 'refused') return first;
    // A card that was shared before is refused under its own slug.
    return withFailureAlert(share(slug + SHARED_AGAIN, imageId), () =>
      alert('Error posting this card. It may have already been saved before'),
    );
  },

  likeFeedItem: (id: string | undefined): Promise<Outcome> =>
    change('data/user/create/feeditem/like', id, StatActions.receiveFeedItemLike),
  unlikeFeedItem: (id: string | undefined): Promise<Outcome> =>
    change('data/user/delete/feeditem/like', id, StatActions.receiveFeedItemUnlike),
  deleteFeedItem(id: string | undefined): Promise<Outcome> {
    if (!id) return unsent();
    return write(async () => {
      await deleted(ApiClient.postJson('data/user/delete/feeditem', null, { feed_item_id: id }));
      StatActions.receiveFeedItemDeleted(id);
    });
  },
  commentOnFeedItem(id: string | undefined, comment: string): Promise<Outcome> {
    if (!id) return unsent();
    return write(async () => {
      const answer = await about<{ feedComment: FeedComment }>('data/user/create/feeditem/comment', id, { comment });
      if (!answer.feedComment) throw refusedError(answer);
      StatActions.receiveFeedItemComment({ ...answer.feedComment, feedItemId: id });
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
      (answer) => {
        if (answer.feed) StatActions.receivePublicFeedItems({ items: answer.feed, current: isCurrent(answer) });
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
      (answer) => {
        if (answer.feed) StatActions.receiveFriendsFeedItems({ items: answer.feed, current: isCurrent(answer) });
        StatActions.receiveFriendsFeedFetched();
      },
    ),
  /**
   * The answer's `feedItemId` is the whole item, in spite of its name. A kept one is shown, then replaced: whoever has
   * pressed a notification looks for a comment that it lacks.
   */
  getFeedItem: (id: string, viewerId?: string, force = false): Promise<boolean> =>
    read(
      ApiClient.getJson<{ feedItemId: SocialFeedItem }>(path`account/friends/feeditem/id/${id}/`, null, 86_400, force),
      (answer) => {
        if (answer.cached) feedCreators.getFeedItem(id, viewerId, true);
        const item = answer.feedItemId;
        if (!item) return;
        if (viewerId && item.userId === viewerId) item.self = true;
        StatActions.receiveIndividualFeedItem({ item, current: isCurrent(answer) });
      },
    ),

  setLastSeenTimestamp(unixSeconds: number | string): void {
    StatActions.receiveFeedOpened(Math.trunc(Number(unixSeconds)));
  },
};
