import { type DateTime, humanizeDuration } from '@/core/time';
import { leftPad, numberFormat } from './numbers';
import { type Numeric, toNumber } from './numeric';

/**
 * Formats the time of a running clock as "1:05". Below ten seconds, returns the number itself, which each caller formats in
 * its own way.
 */
export function clockFormat(seconds: Numeric): string | number {
  const total = toNumber(seconds);
  if (Number.isNaN(total)) return '';
  return total < 10 ? total : `${Math.floor(total / 60)}:${leftPad(Math.floor(total % 60), 2)}`;
}

export function secondsToMinutesAndSeconds(seconds: Numeric): string {
  const total = toNumber(seconds);
  if (Number.isNaN(total)) return '';
  return total < 60 ? `${total} seconds` : `${Math.floor(total / 60)}:${leftPad(Math.floor(total % 60), 2)}`;
}

/** Returns a single rounded number: "58 seconds", "12 min", "1.1 hours". */
export function durationFormat(seconds: Numeric, short?: boolean, noDecimals?: boolean): string {
  const total = toNumber(seconds);
  if (!total) return '';
  if (total < 0) return 'Unknown time';
  if (total < 59) return `${Math.trunc(total)}${short ? ' secs' : ' seconds'}`;
  if (total < 3900) {
    const minutes = Math.round(total / 60);
    if (short) return `${minutes} min`;
    return minutes === 1 ? '1 minute' : `${minutes} minutes`;
  }
  const hours = total / 3600;
  let figure = hours > 999 ? numberFormat(Math.floor(hours)) : hours.toFixed(noDecimals ? 0 : 1);
  if (short) figure = figure.replace('.0', '');
  const unit = short ? 'hr' : 'hour';
  return `${figure} ${unit}${figure === '1' ? '' : 's'}`;
}

const UNITS = [
  { minutes: 1440, short: 'd', long: 'days' },
  { minutes: 60, short: 'hr', long: 'hours' },
  { minutes: 1, short: 'min', long: 'minutes' },
] as const;

/**
 * Returns all parts that aren't zero, such as "3 hr 5 min". With `single`, returns only the largest part, such as "3.0
 * hours".
 */
export function formattedDuration(seconds: Numeric, long?: boolean, single?: unknown): string {
  let rest = Math.trunc(toNumber(seconds) / 60);
  const parts: string[] = [];
  for (const unit of UNITS) {
    const count = Math.trunc(rest / unit.minutes);
    if (!count) continue;
    if (single) return `${count.toFixed(1)} ${unit.long}`;
    rest -= count * unit.minutes;
    parts.push(`${count} ${long ? unit.long : unit.short}`);
  }
  return parts.join(' ');
}

export interface TimeSpan {
  startTime?: DateTime | null;
  endTime?: DateTime | null;
}

/** Seconds from start to end. */
export function getDuration(item: TimeSpan | null | undefined): number | undefined {
  if (!item?.startTime || !item.endTime) return undefined;
  return (item.endTime.valueOf() - item.startTime.valueOf()) / 1000;
}

export function getHumanDuration(item: TimeSpan | null | undefined): string {
  const seconds = getDuration(item);
  return seconds ? humanizeDuration(seconds).replace('minutes', 'min') : '';
}
