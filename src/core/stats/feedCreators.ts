import { ApiClient, path, stored } from '@/core/api';
import { alert } from '@/platform/alert';
import { responseCache } from '@/platform/responseCache';
import { attempt } from './attempt';
import { SHARED_AGAIN } from './cardOf';
import type { SocialFeedItem } from './records';
import { StatActions } from './StatActions';

const FEED_SECONDS = 864_000;

async function share(slug: string, imageId: string): Promise<boolean> {
  const { feedItem } = await ApiClient.postJson<{ feedItem: SocialFeedItem }>('data/user/create/feeditem', null, {
    slug,
    image_id: imageId,
  });
  if (!feedItem) return false;
  await responseCache?.clearAll();
  feedItem.self = true;
  StatActions.receiveFriendsFeedItems({ items: [feedItem], yourself: true });
  return true;
}

/** Writes about one item of a feed. */
const change = (address: string, id: string) => stored(ApiClient.postJson(address, null, { feed_item_id: id }));

export const feedCreators = {
  publishToFeed: (slug: string | undefined, imageId: string | undefined): Promise<void> =>
    attempt(async () => {
      if (!slug || !imageId) return;
      // A card that was shared before is refused under its own slug.
      if ((await share(slug, imageId)) || (await share(slug + SHARED_AGAIN, imageId))) return;
      alert('Error posting this card. It may have already been saved before');
    }),

  likeFeedItem: (id: string | undefined): Promise<void> =>
    attempt(async () => {
      if (!id) return;
      await change('data/user/create/feeditem/like', id);
      StatActions.receiveFeedItemLike(id);
    }),
  unlikeFeedItem: (id: string | undefined): Promise<void> =>
    attempt(async () => {
      if (!id) return;
      await change('data/user/delete/feeditem/like', id);
      StatActions.receiveFeedItemUnlike(id);
    }),
  deleteFeedItem: (id: string | undefined): Promise<void> =>
    attempt(async () => {
      if (!id) return;
      await change('data/user/delete/feeditem', id);
      StatActions.receiveFeedItemDeleted(id);
    }),

  getPublicFeed: (username: string, force = false): Promise<void> =>
    attempt(async () => {
      const { feed } = await ApiClient.getJsonFromWebsite<{ feed: SocialFeedItem[] }>(
        path`${username}/feed/public/`,
        null,
        FEED_SECONDS,
        force,
      );
      if (feed) StatActions.receivePublicFeedItems({ items: feed });
      StatActions.receivePublicFeedFetched();
    }),
  getFriendFeed: (username: string, force = false): Promise<void> =>
    attempt(async () => {
      const { feed } = await ApiClient.getJsonFromWebsite<{ feed: SocialFeedItem[] }>(
        path`${username}/feed/friends/`,
        null,
        FEED_SECONDS,
        force,
      );
      if (feed) StatActions.receiveFriendsFeedItems({ items: feed });
      StatActions.receiveFriendsFeedFetched();
    }),
  getFeedItem: (id: string, viewerId?: string): Promise<void> =>
    attempt(async () => {
      // The whole item, in spite of its name.
      const { feedItemId: item } = await ApiClient.getJson<{ feedItemId: SocialFeedItem }>(
        path`account/friends/feeditem/id/${id}/`,
        null,
        86_400,
      );
      if (!item) return;
      if (viewerId && item.userId === viewerId) item.self = true;
      StatActions.receiveIndividualFeedItem({ item });
    }),

  setLastSeenTimestamp(unixSeconds: number | string): void {
    StatActions.receiveFeedOpened(Math.trunc(Number(unixSeconds)));
  },
};
