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

/**
 * Projects a travel. Where its longitude jumps by more than 180 degrees, it crosses the 180th meridian. The line is split
 * there: it leaves the map at one edge and returns at the other, instead of running around the rest of the world.
 */
export function projectTravel(
  positions: readonly LngLat[],
  project: (position: LngLat) => Point,
  width: number,
): Point[][] {
  // A map that is wider than the world also shows what is beyond the meridian. Both lines have to reach the map's edges.
  const turn = Math.max(width, project([360, 0]).x - project([0, 0]).x);
  const lines: Point[][] = [[]];
  positions.forEach((position, index) => {
    const previous = positions[index - 1] ?? position;
    const jump = position[0] - previous[0];
    const point = project(position);
    if (Math.abs(jump) > 180) {
      const shift = Math.sign(jump) * turn;
      const { x, y } = project(previous);
      lines.at(-1)?.push({ x: point.x - shift, y: point.y });
      lines.push([{ x: x + shift, y }]);
    }
    lines.at(-1)?.push(point);
  });
  return lines;
}

/** Reduces the positions to about `most` in all, evenly. Each travel keeps both of its ends. */
export function thinOutPositions(ways: readonly (readonly LngLat[])[], most: number): (readonly LngLat[])[] {
  const step = Math.ceil(ways.reduce((sum, way) => sum + way.length, 0) / most);
  if (step <= 1) return [...ways];
  return ways.map((way) => way.filter((_, index) => index % step === 0 || index === way.length - 1));
}
