import { durationFormat } from './durations';
import { numberFormat } from './numbers';
import { type Numeric, toNumber } from './numeric';
import { FEET_PER_METRE, MILES_PER_METRE, measuresInKilometres, type UserWithUnits, YARDS_PER_METRE } from './units';

/** In metres. Longer distances are shown without decimals. */
const LONG_WAY = 44_000;

/**
 * Returns "5.2 km" or "3.1 mi". Short distances are in whole metres or feet. `decimals` of 0 also means one decimal: pass
 * `'int'` for none.
 */
export function formattedDistance(
  meters: Numeric,
  long?: boolean,
  viewer?: UserWithUnits,
  decimals?: number | 'int',
  trimZero?: boolean,
): string {
  const distance = toNumber(meters);
  if (Number.isNaN(distance)) return '';
  const places = distance > LONG_WAY || decimals === 'int' ? 0 : decimals || 1;
  const write = (figure: string, unit: string) =>
    `${numberFormat(trimZero && places === 1 ? figure.replace('.0', '') : figure)} ${unit}`;

  if (measuresInKilometres(viewer)) {
    const figure = (distance / 1000).toFixed(places);
    return Number(figure) < 0.25 ? `${Math.trunc(distance)}m` : write(figure, 'km');
  }
  const figure = (distance * MILES_PER_METRE).toFixed(places);
  const written = Number(figure);
  if (written < 0.09) return `${(distance * FEET_PER_METRE).toFixed(0)} ${long ? 'feet' : 'ft'}`;
  if (!long) return write(figure, 'mi');
  return write(figure, written > 0.99 && written < 1.01 ? 'mile' : 'miles');
}

/** Returns the duration if no distance was measured, as on a stationary bike. */
export const formattedDistanceOrDuration = (
  meters: Numeric,
  seconds: Numeric,
  viewer?: UserWithUnits,
  decimals: 1 | 'int' = 1,
): string => (!toNumber(meters) && durationFormat(seconds)) || formattedDistance(meters, true, viewer, decimals, true);

/** Formats the length of a swim in whole yards or metres. */
export function formattedYards(meters: Numeric, noUnit?: boolean, viewer?: UserWithUnits): string {
  const metric = measuresInKilometres(viewer);
  const figure = numberFormat(Math.round(toNumber(meters) * (metric ? 1 : YARDS_PER_METRE)));
  if (noUnit || !figure) return figure;
  return `${figure} ${metric ? 'meters' : 'yards'}`;
}

export function formattedElevation(meters: Numeric, viewer: UserWithUnits): string | undefined {
  if (!viewer) return undefined;
  const height = toNumber(meters);
  // Rounds to one decimal first, so that 999.98 feet become 1,000.
  const whole = measuresInKilometres(viewer) ? height : Number((height * FEET_PER_METRE).toFixed(1));
  return numberFormat(Math.trunc(whole));
}

export function elevationType(viewer: UserWithUnits, long?: boolean): string | undefined {
  if (!viewer) return undefined;
  if (measuresInKilometres(viewer)) return 'm';
  return long ? 'feet' : 'ft';
}

export const distanceType = (viewer?: UserWithUnits): string => (measuresInKilometres(viewer) ? 'km' : 'miles');

type Ways = readonly { meters?: Numeric }[] | null | undefined;

const metersOf = (items: Ways): number[] => (items ?? []).map(({ meters }) => toNumber(meters)).filter(Number.isFinite);

export const getTotalDistance = (items: Ways): number =>
  Math.trunc(metersOf(items).reduce((total, meters) => total + meters, 0));

export const getMinDistance = (items: Ways): number => {
  const ways = metersOf(items);
  return ways.length ? Math.min(...ways) : 0;
};

export const getMaxDistance = (items: Ways): number => Math.max(0, ...metersOf(items));
