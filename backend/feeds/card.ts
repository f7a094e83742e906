import type { Person } from '../account/person';
import type { Backend } from '../backend';
import { type Day, type Time, utc } from '../life';

/** A card of the automated feed; besides these it carries the content of its kind. */
export interface Card {
  slug: string;
  date: Day;
  time: string;
  /** Tells apart several cards of one kind and day. */
  item_id?: string;
  /** Among cards of one time the lower ones come first. */
  interestingness: number;
  only_show_once?: true;
  title?: string;
  subtitle?: string;
  [content: string]: unknown;
}

/** Whose feed it is, and where the caller reached this back end. */
export interface Feed {
  backend: Backend;
  owner: Person;
  origin: string;
}

export const card = (slug: string, date: Day, time: Time, content: Partial<Card> = {}): Card => ({
  slug,
  date,
  time: utc(time),
  interestingness: 10,
  ...content,
});

/**
 * A day where its card needs a time. At noon it is the same day also for a device whose clock this back end knows only
 * to the hour, or not yet after a flight.
 */
export const noonOf = ({ life }: Person, day: Day): string => utc(life.at(day, 12));

export const dayName = (day: Day, options: Intl.DateTimeFormatOptions): string =>
  new Date(`${day}T00:00:00Z`).toLocaleDateString('en-US', { ...options, timeZone: 'UTC' });
