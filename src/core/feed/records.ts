import type { PlaceCategory } from '@/core/places/records';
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
  title?: string;
  subtitle?: string;
  type?: string;
  /** The period that a tap on a dated card opens. */
  press?: 'daily' | 'weekly' | 'monthly' | 'archives';
  /** The first and the last instant of a week. */
  start?: DateTime;
  end?: DateTime;
  /** The names of a theme and of a height, for kinds that have none of their own. */
  color?: string;
  size?: string;
  [content: string]: unknown;
}

/** The latest figures, for the head of the feed and the life tab. */
export interface LatestData {
  /** Percent. */
  sleep?: number;
  mood?: number;
  /** Seconds. */
  meditation?: number;
  computer?: number;
  workouts?: number;
  steps?: number;
  calories?: number;
  weight?: { pounds?: number };
  currentLocation?: CurrentLocation;
}

/** Where the viewer is. */
export interface CurrentLocation {
  id?: string;
  name?: string;
  /** Seconds. */
  duration?: number;
  categories?: PlaceCategory[];
  /** The address of the category's icon, up to its size. */
  categoryIconPrefix?: string;
}
