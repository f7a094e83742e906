/*
 * Turns feed items from the stores into the flat cards that the feed draws, together with the
 * viewer and their highlights.
 */
import type { SocialFeedItem } from '@/core/stats/records';
import { StatStore } from '@/core/stats/StatStore';
import type { User } from '@/core/user/records';
import { UserStore } from '@/core/user/UserStore';
import { isIos } from '@/platform/os';

export const FEED_STORES = [StatStore, UserStore];

/** How many cards are shown. Fewer on Android, which has less memory for images. */
const SHOWN = isIos ? { friends: 40, public: 40 } : { friends: 10, public: 8 };
const HIGHLIGHTS = 9;

export type FeedAudience = keyof typeof SHOWN;

/**
 * Returns an empty array for an item without id, user or image, which `flatMap` then drops. Likes
 * and comments come from the item stored under the id, if there is one, and otherwise from the
 * feed's own copy.
 */
function cardsOf(item: SocialFeedItem, viewer: User) {
  const { id, userId, image, self, friend, sample, createdTime } = item;
  if (!id || !userId || !image) return [];
  const { likes, liked, comments } = StatStore.getFeedItemById(id) ?? item;
  const author = item.you || self ? viewer : UserStore.getUserById(userId);
  return {
    id,
    userId,
    uri: image.uri,
    name: (self ? viewer.name : (item.name ?? author.name)) ?? 'Someone',
    photoUrl: author.photoUrl || item.photoUrl,
    likes,
    liked: Boolean(liked),
    comments: comments?.length ?? 0,
    createdTime,
    self,
    friend,
    sample,
  };
}

/**
 * The limit is applied before unusable items are dropped: of 40 items with 3 lacking an image, 37
 * cards remain.
 */
export function buildFeedState(side: FeedAudience) {
  const viewer: User = UserStore.getViewer() ?? {};
  return {
    viewer,
    cards: StatStore.getFeed(side === 'public')
      .slice(0, SHOWN[side])
      .flatMap((item) => cardsOf(item, viewer)),
    highlights: StatStore.getYourHighlights(true).slice(0, HIGHLIGHTS),
  };
}
export type FeedState = ReturnType<typeof buildFeedState>;
export type FeedCard = FeedState['cards'][number];
