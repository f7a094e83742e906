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
  /** If this is "weekly" or "monthly", a tap on some kinds of cards opens that week or month instead of the card's day. */
  press?: 'daily' | 'weekly' | 'monthly' | 'archives';
  /** The week that the card is about: `start` is a time on its first day, and `end` is a time on its last day. */
  start?: DateTime;
  end?: DateTime;
  /**
   * The names of the card's theme and height in `FeedCardFrame`. Some kinds of cards always have the same theme or height,
   * and ignore these names.
   */
  color?: string;
  size?: string;
  [content: string]: unknown;
}

/** The latest values, for the top of the feed and the life tab. */
export interface LatestStats {
  /** `sleep`, the score of the latest night, and `mood` are in percent. */
  sleep?: number;
  mood?: number;
  /** `meditation`, `computer` and `workouts` are durations in seconds. */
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
