import { radians } from '@/core/places/geography';

export type LngLat = readonly [longitude: number, latitude: number];

export interface Point {
  x: number;
  y: number;
}

/**
 * In degrees: about a kilometre. The map never shows a smaller area. Without this limit, it would zoom in endlessly on a
 * single place.
 */
const SMALLEST_SPAN = 0.01;

/** The Mercator projection of a latitude: degrees are stretched towards the poles, so that shapes stay true. */
const height = (latitude: number): number => {
  const bounded = Math.min(85, Math.max(-85, latitude));
  return (Math.log(Math.tan(Math.PI / 4 + radians(bounded) / 2)) * 180) / Math.PI;
};

/** Returns a function that projects positions into an area, as large as possible and centred. */
export function createProjection(positions: readonly LngLat[], width: number, tall: number, inset: number) {
  // Not `Math.min(...)`: a year has more positions than a call can have arguments.
  let [left, right, south, north] = [Infinity, -Infinity, Infinity, -Infinity];
  for (const [longitude, latitude] of positions) {
    left = Math.min(left, longitude);
    right = Math.max(right, longitude);
    south = Math.min(south, latitude);
    north = Math.max(north, latitude);
  }
  const [bottom, top] = [height(south), height(north)];
  const scale = Math.min(
    (width - 2 * inset) / Math.max(right - left, SMALLEST_SPAN),
    (tall - 2 * inset) / Math.max(top - bottom, SMALLEST_SPAN),
  );
  return ([longitude, latitude]: LngLat): Point => ({
    x: width / 2 + (longitude - (left + right) / 2) * scale,
    y: tall / 2 - (height(latitude) - (bottom + top) / 2) * scale,
  });
}

/** Reduces the positions to about `most` in all, evenly. Each travel keeps both of its ends. */
export function thinOutPositions(ways: readonly (readonly LngLat[])[], most: number): (readonly LngLat[])[] {
  const step = Math.ceil(ways.reduce((sum, way) => sum + way.length, 0) / most);
  if (step <= 1) return [...ways];
  return ways.map((way) => way.filter((_, index) => index % step === 0 || index === way.length - 1));
}
