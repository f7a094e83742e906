import { minAndMax, type Point } from '../../drawing/svg';

export interface Place {
  lat: number;
  lon: number;
}

const METERS_PER_DEGREE = 111_195;
/**
 * The default of `tighten`, in degrees, with which the map shows all places. A smaller value cuts off the difference at
 * each edge of the map: 0.015 cuts off 0.005 degrees.
 */
const LOOSE = 0.02;
/** A map is at least this wide, in metres, even if it shows a single place. */
const LEAST_METERS = 900;
const RADIANS = Math.PI / 180;

/**
 * The section of the world that a map shows. It is drawn on a sheet whose longer side is 1000, and which contains all
 * places that have to be visible. The browser fits the sheet into the frame, whose size only the browser knows: see
 * `mapPage`.
 */
export class Viewport {
  /** Metres per unit of the sheet. */
  readonly scale: number;
  readonly center: Place;
  readonly width: number;
  readonly height: number;
  private readonly narrow: number;

  /** A `tighten` below the default zooms in, and cuts off places near the edges. */
  constructor(places: readonly Place[], tighten = LOOSE) {
    const [south, north] = minAndMax(places.map(({ lat }) => lat));
    const [west, east] = minAndMax(places.map(({ lon }) => lon));
    this.center = { lat: (south + north) / 2, lon: (west + east) / 2 };
    this.narrow = Math.cos(this.center.lat * RADIANS);
    const cut = 2 * Math.max(LOOSE - tighten, 0);
    // At least 55% of the width and height over which the places are spread remain visible.
    const tight = (degrees: number) => Math.max(degrees - cut, degrees * 0.55) * METERS_PER_DEGREE;
    const wide = Math.max(tight(east - west) * this.narrow, LEAST_METERS);
    const high = Math.max(tight(north - south), LEAST_METERS);
    this.scale = Math.max(wide, high) / 1000;
    this.width = wide / this.scale;
    this.height = high / this.scale;
  }

  /** The length of the longer side, in metres. */
  get span(): number {
    return this.scale * 1000;
  }

  at({ lat, lon }: Place): Point {
    return [
      ((lon - this.center.lon) * METERS_PER_DEGREE * this.narrow) / this.scale,
      ((this.center.lat - lat) * METERS_PER_DEGREE) / this.scale,
    ];
  }

  /** Returns the place that lies `east` and `north` metres from another one. */
  beside({ lat, lon }: Place, east: number, north: number): Place {
    return { lat: lat + north / METERS_PER_DEGREE, lon: lon + east / METERS_PER_DEGREE / this.narrow };
  }
}

/**
 * How far the background is drawn to the left and right of the centre, in the units of the SVG. The widest maps, in the
 * headers of screens, show that much.
 */
export const BACKGROUND_HALF_WIDTH = 2600;
/**
 * How far the background is drawn above and below the centre. In a tall frame, the background also fills the space above
 * and below the map, but no frame is tall enough to show more than this.
 */
const BACKGROUND_HALF_HEIGHT = 1500;

export const isInsideBackground = ([x, y]: Point): boolean =>
  Math.abs(x) < BACKGROUND_HALF_WIDTH && Math.abs(y) < BACKGROUND_HALF_HEIGHT;

/**
 * Simplifying a route with very many turns takes long. To make it fast, the route is split into parts of this many points.
 */
const STRETCH = 100;

/** Leaves out points that make no visible difference. */
export function simplifyLine(points: readonly Point[], tolerance: number): Point[] {
  const starts = Array.from({ length: Math.ceil(points.length / STRETCH) }, (_, i) => i * STRETCH);
  return starts.flatMap((start) => {
    const stretch = thinned(points.slice(start, start + STRETCH + 1), tolerance);
    // The last point is left out, because the next part begins with it.
    return start + STRETCH < points.length ? stretch.slice(0, -1) : stretch;
  });
}

function thinned(points: readonly Point[], tolerance: number): Point[] {
  const [first, last] = [points[0], points.at(-1)];
  if (!first || !last || points.length < 3) return [...points];
  let farthest = 0;
  let index = 0;
  const [dx, dy] = [last[0] - first[0], last[1] - first[1]];
  const length = Math.hypot(dx, dy);
  points.forEach(([x, y], i) => {
    const [a, b] = [x - first[0], y - first[1]];
    const away = length ? Math.abs(a * dy - b * dx) / length : Math.hypot(a, b);
    if (away > farthest) [farthest, index] = [away, i];
  });
  if (farthest <= tolerance) return [first, last];
  return [...thinned(points.slice(0, index + 1), tolerance).slice(0, -1), ...thinned(points.slice(index), tolerance)];
}
