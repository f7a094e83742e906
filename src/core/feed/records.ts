import type { PlaceCategory } from '@/core/places/records';
import type { DateTime } from '@/core/time';

/** A card of the generated feed. Its other fields depend on its kind. */
export interface AlgoFeedItem {
  /** Set by the store. */
  id?: string;
  /** The kind of card. */
  slug?: string;
  /** A day key. */
  date?: string;
  /** Distinguishes several cards of the same kind and day. */
  itemId?: string;
  time?: DateTime;
  interestingness?: number;
  onlyShowOnce?: boolean;
  title?: string;
  subtitle?: string;
  type?: string;
  /** The period that opens when the user taps a card with a date. */
  press?: 'daily' | 'weekly' | 'monthly' | 'archives';
  /** Times on the first and on the last day of a week. */
  start?: DateTime;
  end?: DateTime;
  /** The names of the card's theme and height. Kinds of cards that have their own ignore these. */
  color?: string;
  size?: string;
  [content: string]: unknown;
}

/** The latest values, for the top of the feed and the life tab. */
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
  /** The URL of the category's icon, without its size. */
  categoryIconPrefix?: string;
}
