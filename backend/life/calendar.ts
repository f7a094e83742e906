/** A day as in URLs and responses: "2021-03-04". */
export type Day = string;

/** Milliseconds since 1970. */
export type Timestamp = number;

export interface Span {
  start: Timestamp;
  end: Timestamp;
}

export const MINUTE = 60_000;
export const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
/** Ten years: nobody has older data, and a typing error in a URL must not keep the server busy. */
const MOST_DAYS = 3660;

const startUtc = (day: Day): Timestamp => Date.parse(`${day}T00:00:00Z`);
const dayUtc = (time: Timestamp): Day => new Date(time).toISOString().slice(0, 10);

/**
 * The earliest and the latest time that are accepted. Before the year 0 and after 9999, `toISOString` writes years with six
 * digits, and `dayUtc` and `formatUtc` would cut off the wrong part. These limits keep a safe distance.
 */
const [EARLIEST, LATEST] = [startUtc('1000-01-01'), startUtc('9000-01-01')];
const isTime = (time: Timestamp): boolean => time >= EARLIEST && time < LATEST;

export const isDay = (text: string): boolean =>
  /^\d{4}-\d\d-\d\d$/.test(text) && isTime(startUtc(text)) && dayUtc(startUtc(text)) === text;

export const addDays = (day: Day, days: number): Day => dayUtc(startUtc(day) + days * DAY);

/** Returns the number of days from one day to a later one. */
export const daysUntil = (from: Day, to: Day): number => Math.round((startUtc(to) - startUtc(from)) / DAY);

/** Returns all days from one to another, including both. If there are too many, returns the latest ones. */
export function daysFrom(from: Day, to: Day): Day[] {
  const count = Math.min(daysUntil(from, to) + 1, MOST_DAYS);
  return Array.from({ length: Math.max(count, 0) }, (_, i) => addDays(to, i + 1 - count));
}

/** Returns 0 for Monday, 6 for Sunday. */
export const weekdayOf = (day: Day): number => (new Date(startUtc(day)).getUTCDay() + 6) % 7;

/**
 * Returns the time at which a clock `offset` minutes east of UTC shows an hour of the day, such as 7.5. 25 is 1 am of the
 * next day.
 */
export const timeAt = (day: Day, hours: number, offset: number): Timestamp =>
  startUtc(day) + Math.round(hours * 3600) * 1000 - offset * MINUTE;

/** Returns the day on which a time falls, `offset` minutes east of UTC. */
export const dayAt = (time: Timestamp, offset: number): Day => dayUtc(time + offset * MINUTE);

/** Formats a time as in responses: "2021-03-04T08:00:00Z". */
export const formatUtc = (time: Timestamp): string => `${new Date(time).toISOString().slice(0, 19)}Z`;

/**
 * Formats the midnight at the start of a day with the person's UTC offset: "2021-03-04T00:00:00+03:00". `instant` is the
 * time of that midnight.
 */
export function formatMidnight(day: Day, instant: Timestamp): string {
  const ahead = startUtc(day) - instant;
  return `${day}T00:00:00${ahead < 0 ? '-' : '+'}${new Date(Math.abs(ahead)).toISOString().slice(11, 16)}`;
}

/** Parses a time that the app has sent: a text, or Unix seconds. */
export function parseTime(sent: unknown): Timestamp | undefined {
  const time = typeof sent === 'number' || /^\d+$/.test(String(sent)) ? Number(sent) * 1000 : Date.parse(String(sent));
  return isTime(time) ? time : undefined;
}
