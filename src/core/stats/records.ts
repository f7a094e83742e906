import type { DateTime } from '@/core/time';

export interface StatPhoto {
  id?: string;
  uri?: string;
}

/** A stat card that the app drew and uploaded as an image. */
export interface Stat {
  id?: string;
  /** The card's layout. */
  slug?: string;
  renderImageId?: string;
  userId?: string;
  updatedTime?: DateTime;
  /** An attached photo. */
  image?: StatPhoto;
  /** Added by the store: */
  you?: boolean;
  /** The friends' feed item that published it, false once that was deleted. */
  feedItemId?: string | false;
  deleted?: boolean;
  url?: string;
  totalLikes?: number;
}

export interface FeedComment {
  id?: string;
  feedItemId?: string;
  userId?: string;
  comment?: string;
  createdTime?: DateTime;
}

/** A shared card of the public or the friends' feed. */
export interface SocialFeedItem {
  id?: string;
  userId?: string;
  name?: string;
  photoUrl?: string;
  slug?: string;
  renderImageId?: string;
  image?: { uri?: string };
  /** The viewer's own included. */
  likes?: number;
  liked?: boolean;
  comments?: FeedComment[];
  createdTime?: DateTime;
  deleted?: boolean;
  /** The viewer's own. */
  self?: boolean;
}
