import type { Units } from '../../src/core/user/records';
import type { Day, Life } from '../life';
import type { TrackableDataType } from '../life/character';
import type { User } from './person';

/** A text, or a function of the person's life, for values that depend on the time. */
export type AttributeValue = string | ((life: Life) => string);

/** Creates the value of an attribute that contains a time: so many days ago, in Unix seconds. */
export const daysAgo =
  (days: number): AttributeValue =>
  (life) =>
    `${Math.round(life.now() / 1000 - days * 86_400)}`;

/**
 * A sample person. Only the name is required. By default, the account is verified and 700 days old, and has 420 days of
 * data.
 */
export interface SampleAccount {
  /** First and last name. */
  name: string;
  gender?: 'female' | 'male' | 'other';
  birthday?: Day;
  /** A portrait is drawn for them unless this is a URL, or false for none. */
  photo?: string | false;
  verified?: boolean;
  tags?: string[];
  units?: Units;
  /** Whole hours east of UTC, by default the time zone of this machine. */
  zone?: number;
  /** Appears on the public step board, and everybody may read their data. */
  public?: boolean;
  /** Any other field of the user: `id`, `email`, `cover` … */
  user?: Partial<User>;

  /** A default set of attributes: a member's plan and answers, or a coach's profile. */
  profile?: 'member' | 'coach';
  /** The main goal: "bodyfat", "mind", "stronger", "healthy" … */
  goal?: string;
  /**
   * Values by slug, which override those of `profile`. A pair also says how many days before the creation of the data file
   * the value was set. A value without this number was set one day before.
   */
  attributes?: Record<string, AttributeValue | [value: AttributeValue, daysAgo: number]>;
  /** Connected services, such as "strava", or "apple:full" with a scope. */
  services?: string[];
  /** Services whose connection has broken. */
  invalid?: string[];

  /** The username or the account id of the chosen coach. With a username, the coach is also a friend of this person. */
  coach?: string;
  /** Usernames of this person's friends. If one person lists the other, both are friends. */
  friends?: string[];
  /** Usernames of those whom this person has asked to become friends. */
  asks?: string[];
  /** Usernames of those who have asked this person to become friends. */
  askedBy?: string[];

  /**
   * How many days have data when the data file is created, that day included; 0 for none. The number grows every day,
   * unless it is below 14: then it stays the same, so that the person always remains a newcomer.
   */
  days?: number;
  /** Days since signing up, by default as many as `days` needs. */
  joined?: number;
  /** How often and how far they move; 1 is a sporty person. */
  active?: number;
  /** The numbers of their home (0 to 5) and office (0 to 2) in life/atlas.ts. */
  lives?: [home: number, office: number];
  /** Has special events: journeys, a cold, days without data, and the two sample days of `fullAndShortDay`. */
  eventful?: boolean;
  /**
   * Has eaten nothing since lunch two days before the data file was created. After the day of its creation, this person
   * eats on every third day only.
   */
  fasting?: boolean;
  /** The data that this person tracks, by default everything. */
  tracks?: TrackableDataType[];
  /** Has had a cold for the last few days, and keeps catching new ones. */
  ill?: boolean;
}
