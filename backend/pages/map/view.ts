import { extent, type Point } from '../../drawing/svg';

export interface Place {
  lat: number;
  lon: number;
}

const METERS_PER_DEGREE = 111_195;
/** Of `tighten`, in degrees: from here on a map shows everything. */
const LOOSE = 0.02;
/** A single place is shown with this much around it. */
const LEAST_METERS = 900;
const RADIANS = Math.PI / 180;

/**
 * What a map shows: the places that have to be seen lie within a sheet whose longer side is 1000. How the
 * sheet lies in its frame is decided where the frame's size is known, see `mapPage`.
 */
export class View {
  /** Metres of one unit of the sheet. */
  readonly scale: number;
  readonly center: Place;
  readonly width: number;
  readonly height: number;
  private readonly narrow: number;

  /** The smaller `tighten` is, the closer the map. Without it everything shows. */
  constructor(places: readonly Place[], tighten = LOOSE) {
    const [south, north] = extent(places.map(({ lat }) => lat));
    const [west, east] = extent(places.map(({ lon }) => lon));
    this.center = { lat: (south + north) / 2, lon: (west + east) / 2 };
    this.narrow = Math.cos(this.center.lat * RADIANS);
    // Tighter maps cut off what lies at their edges, but never most of what there is.
    const cut = 2 * Math.max(LOOSE - tighten, 0);
    const tight = (degrees: number) => Math.max(degrees - cut, degrees * 0.55) * METERS_PER_DEGREE;
    const wide = Math.max(tight(east - west) * this.narrow, LEAST_METERS);
    const high = Math.max(tight(north - south), LEAST_METERS);
    this.scale = Math.max(wide, high) / 1000;
    this.width = wide / this.scale;
    this.height = high / this.scale;
  }

  /** Metres along the longer side. */
  get span(): number {
    return this.scale * 1000;
  }

  at({ lat, lon }: Place): Point {
    return [
      ((lon - this.center.lon) * METERS_PER_DEGREE * this.narrow) / this.scale,
      ((this.center.lat - lat) * METERS_PER_DEGREE) / this.scale,
    ];
  }

  /** The place at a distance in metres to the east and north of another. */
  beside({ lat, lon }: Place, east: number, north: number): Place {
    return { lat: lat + north / METERS_PER_DEGREE, lon: lon + east / METERS_PER_DEGREE / this.narrow };
  }
}

/** The ground reaches as far from the middle as the widest frames can show, which are the heads of screens. */
export const REACH = 2600;
/** No frame is that much higher than it is wide. */
const HIGHEST = 1500;

export const isNear = ([x, y]: Point): boolean => Math.abs(x) < REACH && Math.abs(y) < HIGHEST;

/** A route that turns everywhere is thinned a point at a time. In stretches of this many that is quick, too. */
const STRETCH = 100;

/** Leaves out points that nobody would miss on the sheet. */
export function simplified(points: readonly Point[], tolerance: number): Point[] {
  const starts = Array.from({ length: Math.ceil(points.length / STRETCH) }, (_, i) => i * STRETCH);
  return starts.flatMap((start) => {
    const stretch = thinned(points.slice(start, start + STRETCH + 1), tolerance);
    // The next one begins where this one ends.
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
