import { extent, type Point } from '../../drawing/svg';

export interface Place {
  lat: number;
  lon: number;
}

const METERS_PER_DEGREE = 111_195;
/** In degrees: from this value of `tighten` on, a map shows everything. */
const LOOSE = 0.02;
/** A map is at least this wide, in metres, even if it shows a single place. */
const LEAST_METERS = 900;
const RADIANS = Math.PI / 180;

/**
 * The section of a map: all places that have to be visible lie on a sheet whose longer side is 1000. The sheet is fitted
 * into its frame in the browser, where the frame's size is known: see `mapPage`.
 */
export class View {
  /** Metres per unit of the sheet. */
  readonly scale: number;
  readonly center: Place;
  readonly width: number;
  readonly height: number;
  private readonly narrow: number;

  /** The smaller `tighten` is, the closer the map. By default everything is visible. */
  constructor(places: readonly Place[], tighten = LOOSE) {
    const [south, north] = extent(places.map(({ lat }) => lat));
    const [west, east] = extent(places.map(({ lon }) => lon));
    this.center = { lat: (south + north) / 2, lon: (west + east) / 2 };
    this.narrow = Math.cos(this.center.lat * RADIANS);
    // Closer maps cut off places at their edges, but keep more than half of the area's width and height.
    const cut = 2 * Math.max(LOOSE - tighten, 0);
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

  /** The place that lies so many metres to the east and north of another. */
  beside({ lat, lon }: Place, east: number, north: number): Place {
    return { lat: lat + north / METERS_PER_DEGREE, lon: lon + east / METERS_PER_DEGREE / this.narrow };
  }
}

/** How far the background reaches from the middle. The widest frames, the headers of screens, show as much. */
export const REACH = 2600;
/** How far it reaches upwards and downwards: no frame is so high in relation to its width that it shows more. */
const HIGHEST = 1500;

export const isNear = ([x, y]: Point): boolean => Math.abs(x) < REACH && Math.abs(y) < HIGHEST;

/** Simplifying a route with very many turns takes long. It is fast if the route is split into parts of so many points. */
const STRETCH = 100;

/** Leaves out points that make no visible difference. */
export function simplified(points: readonly Point[], tolerance: number): Point[] {
  const starts = Array.from({ length: Math.ceil(points.length / STRETCH) }, (_, i) => i * STRETCH);
  return starts.flatMap((start) => {
    const stretch = thinned(points.slice(start, start + STRETCH + 1), tolerance);
    // The next part begins with the same point.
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
