import { DateTime } from './DateTime';

/**
 * The device's offset in minutes east of UTC, read once at the start. All times of responses are read at this offset, so
 * that a day's records stay on that day even if the clocks change while the app is open.
 */
export const deviceOffset = -new Date().getTimezoneOffset();

const DIGIT = 48;
const digits = (text: string, from: number, count: number): number => {
  let value = 0;
  for (let i = from; i < from + count; i++) {
    const digit = text.charCodeAt(i) - DIGIT;
    if (!(digit >= 0 && digit <= 9)) return Number.NaN;
    value = value * 10 + digit;
  }
  return value;
};
const DAYS = [31, 29, 31, 30, 31, 30, 31, 31, 30, 31, 30, 31];

// Records arrive sorted by day, so most times are of the same day as the previous one.
let latestDay = Number.NaN;
let latestInstant = Number.NaN;

/** Parses the date at the start of a string. Returns NaN if there is no such day. */
function dayOf(text: string): number {
  if (text.charCodeAt(4) !== 45 || text.charCodeAt(7) !== 45) return Number.NaN;
  const year = digits(text, 0, 4);
  const month = digits(text, 5, 2);
  const day = digits(text, 8, 2);
  const key = year * 10_000 + month * 100 + day;
  if (key !== latestDay) {
    latestInstant = instantOfDay(year, month, day);
    latestDay = key;
  }
  return latestInstant;
}

function instantOfDay(year: number, month: number, day: number): number {
  if (!(month >= 1 && month <= 12 && day >= 1 && day <= (DAYS[month - 1] ?? 0))) return Number.NaN;
  if (month === 2 && day === 29 && !(year % 4 === 0 && (year % 100 !== 0 || year % 400 === 0))) return Number.NaN;
  if (year < 100) return new Date(0).setUTCFullYear(year, month - 1, day);
  return Date.UTC(year, month - 1, day);
}

/** Parses what follows the time of day: nothing, "Z" or an offset. Returns minutes, or NaN. */
function offsetOf(text: string, from: number): number {
  if (from === text.length) return 0;
  const sign = text.charCodeAt(from);
  if ((sign === 90 || sign === 122) && from + 1 === text.length) return 0;
  if (sign !== 43 && sign !== 45) return Number.NaN;
  const hours = digits(text, from + 1, 2);
  const rest = text.length - from - 3;
  const minutes =
    rest === 0
      ? 0
      : rest === 2
        ? digits(text, from + 3, 2)
        : rest === 3 && text[from + 3] === ':'
          ? digits(text, from + 4, 2)
          : Number.NaN;
  return hours <= 18 && minutes < 60 ? (hours * 60 + minutes) * (sign === 45 ? -1 : 1) : Number.NaN;
}

/** Returns the instant of an ISO date-time, or NaN if the whole string isn't one. Without an offset, it is UTC. */
export function parseIsoInstant(text: string): number {
  const { length } = text;
  if (length < 16 || length > 40 || text.charCodeAt(10) !== 84 || text.charCodeAt(13) !== 58) return Number.NaN;
  const day = dayOf(text);
  const hour = digits(text, 11, 2);
  const minute = digits(text, 14, 2);
  if (!(hour <= 23 && minute <= 59)) return Number.NaN;
  let end = 16;
  let ms = 0;
  if (text.charCodeAt(16) === 58) {
    const second = digits(text, 17, 2);
    if (!(second <= 59)) return Number.NaN;
    ms = second * 1000;
    end = 19;
    if (text.charCodeAt(19) === 46) {
      const from = ++end;
      while (text.charCodeAt(end) - DIGIT >= 0 && text.charCodeAt(end) - DIGIT <= 9) end++;
      if (end === from) return Number.NaN;
      ms += Math.floor(Number(`0.${text.slice(from, end)}`) * 1000 + 1e-6);
    }
  }
  return day + hour * 3_600_000 + minute * 60_000 + ms - offsetOf(text, end) * 60_000;
}

/** Parses a date-time of a response. Returns undefined for any other string. */
export function parseDateTime(text: string): DateTime | undefined {
  const instant = parseIsoInstant(text);
  return Number.isNaN(instant) ? undefined : DateTime.at(instant, deviceOffset, text);
}

/** Returns local midnight of a string that begins with "YYYY-MM-DD", or undefined if there is no such day. */
export function parseDay(text: string): DateTime | undefined {
  const day = new Date(dayOf(text));
  return Number.isNaN(day.getTime())
    ? undefined
    : DateTime.local(day.getUTCFullYear(), day.getUTCMonth(), day.getUTCDate());
}
