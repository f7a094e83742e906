import { TextUtils } from '@/core/text/TextUtils';
import type { UserWithUnits } from '@/core/text/units';
import type { DateTime } from '@/core/time';
import type { CardProps } from '../CardProps';

export const NBSP = '\u00A0';

const oneDecimal = (value: number): string => value.toFixed(1).replace('.0', '');

/** "7.5", "10". */
export const hoursText = (seconds = 0): string => oneDecimal(seconds / 3600);

export const glassesOfWater = (millilitres: number): string => oneDecimal((1.01 * millilitres) / 240);

/** Formats a number with thousands separators. Unlike `numberFormat`, it returns "0" for zero. */
export const formatCount = (value?: number): string => TextUtils.numberFormat(value) || '0';

/** "150 hours", "45 minutes". */
export const roundedDuration = (seconds?: number): string => TextUtils.durationFormat(seconds, false, true);

/** Returns "5.2 miles" instead of "5.2 mi", and "5 km" instead of "5.0 km". */
export const distanceWithLongUnit = (meters: number | undefined, viewer: UserWithUnits): string =>
  TextUtils.formattedDistance(meters, true, viewer, 1, true);

/** Returns "1,234 miles". Without a distance, returns the duration, if it is given. */
export const roundedDistance = (meters: number | undefined, viewer: UserWithUnits, seconds?: number): string =>
  TextUtils.formattedDistanceOrDuration(meters ?? 0, seconds, viewer, 'int');

/** The productive share of the time at the computer, from 0 to 100. */
export const focusPercent = (computer: CardProps['computer']): number => Math.round(100 * Number(computer?.ratio ?? 0));

/**
 * How many decimals a running counter of days has. Pictures have only one: with all decimals, every picture of a card would
 * be different, and the app would not recognise it as posted.
 */
export const getTickingTimePrecision = ({ sharing }: Pick<CardProps, 'sharing'>): number => (sharing ? 1 : 8);

/** Keeps the first two words on one line. */
export const keepFirstWordsTogether = (text: string): string => text.replace(' ', NBSP);

/** "Monday, March 4". */
export const formatWeekdayAndDate = (day: DateTime): string => day.format(`dddd, MMMM${NBSP}D`);

export const inCapitals = (time: DateTime, pattern: string): string => time.format(pattern).toUpperCase();

/** "MAR 4–10", or "MAR 28–APR 3" across the end of a month. */
export function dateRange({ date, end = date }: Pick<CardProps, 'date' | 'end'>): string {
  return `${inCapitals(date, 'MMM D')}–${inCapitals(end, end.month() === date.month() ? 'D' : 'MMM D')}`;
}

export const monthTitle = ({ date }: Pick<CardProps, 'date'>): string => inCapitals(date, 'MMMM YYYY');

export const annualReportLabel = ({ date }: Pick<CardProps, 'date'>): string => `${date.format('YYYY')} ANNUAL REPORT`;

/** Returns a text such as "49 HOURS TOTAL", or an empty one without a time. */
export const totalDurationText = (seconds?: number): string =>
  seconds ? `${roundedDuration(seconds).toUpperCase()} TOTAL` : '';

/** Returns a place's name. For an unidentified place, whose name is missing or blank, it returns an empty text. */
export const placeNameOf = (place?: { name?: string }): string => place?.name?.trim() ?? '';
