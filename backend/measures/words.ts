/*
 * Turns stored numbers into short English text in the user's units. Formatting goes by the unit of
 * the measure: durations, distances and weights are handed to three formatters that can also be
 * called on their own, and the rest is worded on the spot.
 */
import type { Units } from '../../src/core/user/records';
import type { Measure } from './measures';

const METERS_A_MILE = 1609.344;
/**
 * British users are in both lists: they get kilos for weight but miles for distance and speed.
 */
const weighsInKilos = (units: Units): boolean => units === 'metric' || units === 'british';
const goesInMiles = (units: Units): boolean => units === 'imperial' || units === 'british';

const grouped = (value: number): string => Math.round(value).toLocaleString('en-US');
/**
 * The size is tested before rounding, so 99.96 still takes the first branch and gives "100"; 7.04
 * gives "7".
 */
const short = (value: number): string =>
  Math.abs(value) < 100 ? value.toFixed(1).replace(/\.0$/, '') : grouped(value);

/** "7h 24m", "38 min" */
export function formatDuration(seconds: number): string {
  // Rounding to whole minutes comes first, so 3599 seconds become 60 minutes and then "1h", not
  // "59 min" or "0h 60m".
  const minutes = Math.round(seconds / 60);
  if (minutes < 60) return `${minutes} min`;
  return minutes % 60 ? `${Math.floor(minutes / 60)}h ${minutes % 60}m` : `${minutes / 60}h`;
}

export const formatDistance = (meters: number, units: Units): string =>
  goesInMiles(units) ? `${short(meters / METERS_A_MILE)} mi` : `${short(meters / 1000)} km`;

export const formatWeight = (pounds: number, units: Units): string =>
  weighsInKilos(units) ? `${(pounds * 0.45359237).toFixed(1)} kg` : `${pounds.toFixed(1)} lbs`;

/** Formats a value for a sentence, in the user's units. */
export function formatMeasure({ unit, noun }: Pick<Measure, 'unit' | 'noun'>, value: number, units: Units): string {
  const named = noun ? ` ${noun}` : '';
  switch (unit) {
    case 'time':
      return formatDuration(value);
    case 'distance':
      return formatDistance(value, units);
    case 'pounds':
      return formatWeight(value, units);
    case 'percent':
      return `${short(value)}%`;
    case 'bpm':
      return `${Math.round(value)} bpm`;
    case 'ms':
      return `${Math.round(value)} ms`;
    case 'grams':
      return `${Math.round(value)} g`;
    case 'hours':
      return `${short(value)} hours`;
    case 'celsius':
      // Only imperial users get Fahrenheit: 37 becomes 98.6 and then "99°F".
      return units === 'imperial' ? `${Math.round(value * 1.8 + 32)}°F` : `${Math.round(value)}°C`;
    case 'speed':
      // Speeds come in metres per second: 2.5 gives "9.0 km/h" or "5.6 mph".
      return goesInMiles(units)
        ? `${((value * 3600) / METERS_A_MILE).toFixed(1)} mph`
        : `${(value * 3.6).toFixed(1)} km/h`;
    case 'count':
      return grouped(value) + named;
    default:
      return short(value) + named;
  }
}
