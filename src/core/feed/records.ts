import type { DateTime } from '@/core/time';

/** A card of an automated feed. Its own content differs from kind to kind. */
export interface AlgoFeedItem {
  /** Given by the store. */
  id?: string;
  /** The kind of card. */
  slug?: string;
  /** A day key. */
  date?: string;
  /** Tells apart several cards of one kind and day. */
  itemId?: string;
  time?: DateTime;
  interestingness?: number;
  onlyShowOnce?: boolean;
  [content: string]: unknown;
}

/** The latest figures, for the head of the feed and the life tab. */
export interface LatestData {
  [figure: string]: unknown;
}
