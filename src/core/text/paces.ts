import { leftPad } from './numbers';
import { type Numeric, toNumber } from './numeric';
import { MILES_PER_METRE, measuresInKilometres, type UserWithUnits, YARDS_PER_METRE } from './units';

/**
 * Returns whole minutes and seconds. Because of rounding errors, a pace of 5:07 may be slightly less than 307 seconds. A
 * tiny amount is added, so that it doesn't become 5:06.
 */
function clock(seconds: number): [minutes: number, seconds: string] {
  const total = Math.floor(seconds + 1e-6);
  return [Math.floor(total / 60), leftPad(total % 60, 2)];
}

/** The time for a kilometre or a mile: 5'07" with "quotes", 5:07 with ":", otherwise decimal minutes. */
export function formattedPace(
  meters: Numeric,
  seconds: Numeric,
  style?: 'quotes' | ':' | null | false,
  viewer?: UserWithUnits,
  hideUnit = true,
): string {
  const distance = toNumber(meters);
  const time = toNumber(seconds);
  if (!distance || !time) return '';
  const pace = time / (measuresInKilometres(viewer) ? distance / 1000 : distance * MILES_PER_METRE);
  const [whole, rest] = clock(pace);
  if (style === 'quotes') return `${whole}'${rest}"`;
  const figure = style === ':' ? `${whole}:${rest}` : (pace / 60).toFixed(2);
  return hideUnit ? figure : `${figure} ${runPaceUnits(viewer)}`;
}

export const runPaceUnits = (viewer?: UserWithUnits): string => (measuresInKilometres(viewer) ? 'min/km' : 'min/mi');

/** Returns an empty string for impossible speeds, which come from faulty recordings. */
export function formattedSpeed(meters: Numeric, seconds: Numeric, withUnit?: boolean, viewer?: UserWithUnits): string {
  const distance = toNumber(meters);
  const hours = toNumber(seconds) / 3600;
  if (!distance || !hours) return '';
  const metric = measuresInKilometres(viewer);
  const speed = (metric ? distance / 1000 : distance * MILES_PER_METRE) / hours;
  if (speed > (metric ? 2000 : 1000)) return '';
  return speed.toFixed(0) + (withUnit ? ` ${bikePaceUnits(viewer)}` : '');
}

export const bikePaceUnits = (viewer?: UserWithUnits): string => (measuresInKilometres(viewer) ? 'km/h' : 'mph');

/** The time for a hundred metres or yards: "1:45/100m". */
export function formattedSwimPace(meters: Numeric, seconds: Numeric, hideUnit = true, viewer?: UserWithUnits): string {
  const distance = toNumber(meters) * (measuresInKilometres(viewer) ? 1 : YARDS_PER_METRE);
  const time = toNumber(seconds);
  if (!distance || !time) return '';
  const [whole, rest] = clock((time * 100) / distance);
  return `${whole}:${rest}${hideUnit ? '' : swimPaceUnit(viewer)}`;
}

export const swimPaceUnit = (viewer?: UserWithUnits): string => (measuresInKilometres(viewer) ? '/100m' : '/100yd');
