import type { DateTime } from '@/core/time';

/** The photo behind a card. */
export interface StatPhoto {
  id?: string;
  uri?: string;
  /** Missing until the back end has scaled the photo. */
  processedUri?: string;
  /** Its ten main colours, which are sent together with `processedUri`. */
  colors?: string[];
}

/** A stat card that the app rendered and uploaded as an image. */
export interface Stat {
  id?: string;
  /** Identifies the card by its owner, period and layout. */
  slug?: string;
  renderImageId?: string;
  userId?: string;
  updatedTime?: DateTime;
  /** An attached photo. */
  image?: StatPhoto;
  /** The post that shares this card, if the response contains it. */
  feedItem?: SocialFeedItem;
  /** Whether the card is the viewer's own. The store adds this field and those below. */
  you?: boolean;
  /** The id of the post that shares the card. */
  feedItemId?: string;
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
  /** In responses, this includes the viewer's own like. The store subtracts it. */
  likes?: number;
  liked?: boolean;
  comments?: FeedComment[];
  createdTime?: DateTime;
  deleted?: boolean;
  /** Whether the card is the viewer's own. */
  self?: boolean;
  /** Means the same as `self`. */
  you?: boolean;
  /** Whether the author is a friend of the viewer. */
  friend?: boolean;
  /** An example, which can't be liked or commented on. */
  sample?: boolean;
}

/** A photo as the image picker or the camera returns it. */
export interface PickedImage {
  /** The URI of the file, often "file://…". */
  uri: string;
  fileName?: string | null;
  /** Its content type, such as "image/jpeg". */
  type?: string;
  fileSize?: number;
}
