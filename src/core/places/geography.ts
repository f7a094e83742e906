interface Position {
  latitude: number;
  longitude: number;
}

/**
 * Returns the key of the grid cell, about a kilometre wide, in which a position lies. Near its edge, close positions have
 * different keys.
 */
export const getLocationKey = ({ latitude, longitude }: Position): string =>
  `${latitude.toFixed(2)},${longitude.toFixed(2)}`;

const EARTH_RADIUS = 6_371_000;
export const radians = (degrees: number) => (degrees * Math.PI) / 180;

/** Great-circle distance in metres. */
export function getDistanceBetween(lat1: number, lon1: number, lat2: number, lon2: number): number {
  const a =
    Math.sin(radians(lat2 - lat1) / 2) ** 2 +
    Math.sin(radians(lon2 - lon1) / 2) ** 2 * Math.cos(radians(lat1)) * Math.cos(radians(lat2));
  return 2 * Math.atan2(Math.sqrt(a), Math.sqrt(1 - a)) * EARTH_RADIUS;
}

function degreesText(degrees: number, hemisphere: string): string {
  // Rounding errors may leave whole minutes a fraction below their value.
  const seconds = Math.floor(Math.abs(degrees) * 3600 + 1e-6);
  return `${Math.floor(seconds / 3600)}°\u00a0${Math.floor(seconds / 60) % 60}′ ${seconds % 60}″\u00a0${hemisphere}`;
}

export const latFormat = (degrees: number): string => degreesText(degrees, degrees >= 0 ? 'N' : 'S');
export const longFormat = (degrees: number): string => degreesText(degrees, degrees >= 0 ? 'E' : 'W');

function stepFor(count: number): number {
  if (count > 1000) return Math.floor(count / 40);
  if (count > 600) return Math.floor(count / 15);
  return count > 300 ? 3 : 2;
}

/** Leaves out points of a travel's path, so that it is faster to draw. Keeps both ends. */
export function samplePoints<Point>(points: Point[]): Point[] {
  if (!points || points.length <= 100) return points;
  const step = stepFor(points.length);
  const last = points.length - 1;
  const kept = points.filter((_, index) => index === 0 || index % step === 1 || index === last);
  return kept.length > 5 ? kept : points;
}
