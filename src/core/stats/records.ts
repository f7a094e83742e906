import type { DateTime } from '@/core/time';

/** The photo behind a card. */
export interface StatPhoto {
  id?: string;
  uri?: string;
  /** There once the back end has cut the photo to size. */
  processedUri?: string;
  /** Its ten main colours, which come with `processedUri`. */
  colors?: string[];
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
  /** The shared card that was made of it, where the back end sends that along. */
  feedItem?: SocialFeedItem;
  /** Everything from here on is added by the store. The viewer's own: */
  you?: boolean;
  /** The post that shows it. */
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
  /** The back end counts the viewer's own too; the store takes it off. */
  likes?: number;
  liked?: boolean;
  comments?: FeedComment[];
  createdTime?: DateTime;
  deleted?: boolean;
  /** Shared by the viewer. */
  self?: boolean;
  /** Who wrote it: the viewer, or a friend of theirs. */
  you?: boolean;
  friend?: boolean;
  /** An example, to look at only. */
  sample?: boolean;
}

/** A photo as the picker or the camera hands it over. */
export interface PickedImage {
  /** The address of the file, often "file://…". */
  uri: string;
  fileName?: string | null;
  /** Its content type, such as "image/jpeg". */
  type?: string;
  fileSize?: number;
}
