import type { Person } from '../account/person';
import type { Backend } from '../backend';
import { type Day, formatUtc, type Timestamp } from '../life';

/** A card of the automated feed. Each kind of card has further fields. */
export interface Card {
  slug: string;
  date: Day;
  time: string;
  /** Distinguishes several cards of the same kind and day. */
  item_id?: string;
  /** Among cards with the same time, lower values come first. */
  interestingness: number;
  only_show_once?: true;
  title?: string;
  subtitle?: string;
  [content: string]: unknown;
}

/** The owner of the feed, and the origin for its URLs. */
export interface FeedContext {
  backend: Backend;
  owner: Person;
  origin: string;
}

export const card = (slug: string, date: Day, time: Timestamp, content: Partial<Card> = {}): Card => ({
  slug,
  date,
  time: formatUtc(time),
  interestingness: 10,
  ...content,
});

/**
 * Returns noon of a day, for cards that need a time. Noon is on the same day even if the device's UTC offset differs from
 * the one that the back end knows, for example after a flight.
 */
export const noonOf = ({ life }: Person, day: Day): string => formatUtc(life.at(day, 12));

export const dayName = (day: Day, options: Intl.DateTimeFormatOptions): string =>
  new Date(`${day}T00:00:00Z`).toLocaleDateString('en-US', { ...options, timeZone: 'UTC' });
