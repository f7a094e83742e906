/*
 * Writes a `DateTime` as text by a pattern, in two passes. The first replaces the long forms, such
 * as "LT" or "LL", with plain patterns; the second replaces each remaining token with a field of
 * the time. The fields are read through the methods of `DateTime`, so they follow its own zone.
 * The clock formats are shared state that applies to all times formatted after a change.
 */
import type { DateTime } from './DateTime';

export const MONTHS = [
  'January',
  'February',
  'March',
  'April',
  'May',
  'June',
  'July',
  'August',
  'September',
  'October',
  'November',
  'December',
];
const DAYS = ['Sunday', 'Monday', 'Tuesday', 'Wednesday', 'Thursday', 'Friday', 'Saturday'];

let clock = () => ({ LT: 'h:mm A', LTS: 'h:mm:ss A' });

/**
 * Sets the function that returns the formats for "LT" and "LTS", with 12 or 24 hours as on the device. Called once, when
 * the app starts. The function itself is called whenever such a time is formatted.
 */
export function setClockFormats(formats: typeof clock): void {
  clock = formats;
}

const LONG: Record<string, string> = {
  L: 'MM/DD/YYYY',
  LL: 'MMMM D, YYYY',
  ll: 'MMM D, YYYY',
};

const two = (n: number) => (n < 10 ? `0${n}` : String(n));

export function ordinal(n: number): string {
  const tens = n % 100;
  // 112 leaves 12 and gets "th", while 22 picks "nd". Digits from 4 lie beyond the list and fall
  // back to "th".
  const suffix = tens >= 11 && tens <= 13 ? 'th' : (['th', 'st', 'nd', 'rd'][n % 10] ?? 'th');
  return `${n}${suffix}`;
}

function offsetText(minutes: number, colon: string): string {
  // The sign is split off first, because rounding down a negative number would change the hour:
  // -210 gives "-03:30".
  const size = Math.abs(minutes);
  return `${minutes < 0 ? '-' : '+'}${two(Math.floor(size / 60))}${colon}${two(size % 60)}`;
}

function isoWeek(t: DateTime): number {
  // A week belongs to the year of its Thursday. For Friday, January 1, 2027, that is day 365 of
  // 2026, so the week is 364 / 7 + 1 = 53.
  const thursday = t.startOf('isoWeek').add(3, 'day');
  return Math.floor((thursday.dayOfYear() - 1) / 7) + 1;
}

const FIELDS: Record<string, (t: DateTime) => string | number> = {
  YYYY: (t) => String(t.year()).padStart(4, '0'),
  YY: (t) => two(t.year() % 100),
  Q: (t) => Math.floor(t.month() / 3) + 1,
  MMMM: (t) => MONTHS[t.month()] ?? '',
  MMM: (t) => (MONTHS[t.month()] ?? '').slice(0, 3),
  MM: (t) => two(t.month() + 1),
  M: (t) => t.month() + 1,
  DDDD: (t) => String(t.dayOfYear()).padStart(3, '0'),
  DDD: (t) => t.dayOfYear(),
  DD: (t) => two(t.date()),
  Do: (t) => ordinal(t.date()),
  D: (t) => t.date(),
  dddd: (t) => DAYS[t.day()] ?? '',
  ddd: (t) => (DAYS[t.day()] ?? '').slice(0, 3),
  dd: (t) => (DAYS[t.day()] ?? '').slice(0, 2),
  d: (t) => t.day(),
  E: (t) => t.day() || 7,
  WW: (t) => two(isoWeek(t)),
  W: isoWeek,
  HH: (t) => two(t.hour()),
  H: (t) => t.hour(),
  // Hours 0 and 12 both leave 0, which is shown as 12.
  hh: (t) => two(t.hour() % 12 || 12),
  h: (t) => t.hour() % 12 || 12,
  mm: (t) => two(t.minute()),
  m: (t) => t.minute(),
  ss: (t) => two(t.second()),
  s: (t) => t.second(),
  SSS: (t) => String(t.millisecond()).padStart(3, '0'),
  A: (t) => (t.hour() < 12 ? 'AM' : 'PM'),
  a: (t) => (t.hour() < 12 ? 'am' : 'pm'),
  ZZ: (t) => offsetText(t.utcOffset(), ''),
  Z: (t) => offsetText(t.utcOffset(), ':'),
  X: (t) => t.unix(),
  x: (t) => t.valueOf(),
};

/**
 * Bracketed text is matched first and put back unchanged, so an "L" inside it survives. Longer
 * tokens precede their beginnings, or "LTS" would be read as "LT".
 */
const LONG_TOKENS = /\[[^\]]*\]|LTS|LT|LL|L|ll/g;
const TOKENS =
  /\[([^\]]*)\]|YYYY|YY|Q|MMMM|MMM|MM|M|DDDD|DDD|DD|Do|D|dddd|ddd|dd|d|E|WW|W|HH|H|hh|h|mm|m|ss|s|SSS|A|a|ZZ|Z|X|x/g;

export function formatWith(time: DateTime, pattern: string): string {
  const expanded =
    pattern.includes('L') || pattern.includes('ll')
      ? pattern.replace(LONG_TOKENS, (token) =>
          token === 'LT' || token === 'LTS' ? clock()[token] : (LONG[token] ?? token),
        )
      : pattern;
  // `literal` is set only for bracketed text, and `??` keeps it even if empty.
  return expanded.replace(TOKENS, (token, literal?: string) => literal ?? String(FIELDS[token]?.(time) ?? token));
}
