import type { Span, Timestamp } from './calendar';
import type { SeededRandom } from './seed';
import type { GeoPoint } from './types';

const METERS_PER_DEGREE = 111195;

/** Streets run along two directions that stand at this angle to the compass. */
const STREETS = 0.45;

/** Returns a way from one point to another along streets: a few turns, with each leg along one of two directions. */
function alongStreets(from: GeoPoint, to: GeoPoint, luck: SeededRandom): GeoPoint[] {
  const narrow = Math.cos(from.lat * (Math.PI / 180));
  const x = (to.lon - from.lon) * narrow;
  const y = to.lat - from.lat;
  const along = x * Math.cos(STREETS) + y * Math.sin(STREETS);
  const across = y * Math.cos(STREETS) - x * Math.sin(STREETS);
  const corners: GeoPoint[] = [from];
  const turns = 3;
  let a = 0;
  let b = 0;
  const corner = () => {
    const east = (a * Math.cos(STREETS) - b * Math.sin(STREETS)) / narrow;
    corners.push({ lat: from.lat + a * Math.sin(STREETS) + b * Math.cos(STREETS), lon: from.lon + east });
  };
  for (let turn = 1; turn <= turns; turn++) {
    a = turn === turns ? along : (along * (turn - luck.between(0.2, 0.8))) / turns;
    corner();
    b = (across * turn) / turns;
    corner();
  }
  return corners;
}

/** Returns a round trip of a length in metres, as uneven as a path along a river. */
function roundTrip(from: GeoPoint, meters: number, luck: SeededRandom): GeoPoint[] {
  const narrow = Math.cos(from.lat * (Math.PI / 180));
  const radius = meters / 6.6 / METERS_PER_DEGREE;
  const heading = luck.between(0, 2 * Math.PI);
  const [p, q, r] = [luck.between(0, 6), luck.between(0, 6), luck.between(0, 6)];
  const reach = (angle: number) =>
    radius * (1 + 0.16 * Math.sin(2 * angle + p) + 0.07 * Math.sin(5 * angle + q) + 0.03 * Math.sin(11 * angle + r));
  const at = (angle: number) => ({ x: Math.cos(angle) * reach(angle) * 0.72, y: Math.sin(angle) * reach(angle) });
  const start = at(heading);
  return Array.from({ length: 73 }, (_, i) => {
    const { x, y } = at(heading + (i / 72) * 2 * Math.PI);
    return { lat: from.lat + y - start.y, lon: from.lon + (x - start.x) / narrow };
  });
}

/**
 * Returns an arc that bends towards the pole, as flights do on a map. Over short distances it is nearly a straight line.
 */
const arc = (from: GeoPoint, to: GeoPoint): GeoPoint[] =>
  Array.from({ length: 41 }, (_, i) => {
    const part = i / 40;
    return {
      lat: from.lat + (to.lat - from.lat) * part + Math.sin(part * Math.PI) * Math.abs(to.lon - from.lon) * 0.08,
      lon: from.lon + (to.lon - from.lon) * part,
    };
  });

/** Returns points at equal distances along a line, each with the time at which it is passed at a constant speed. */
function pace(line: GeoPoint[], { start, end }: Span, count: number): (GeoPoint & { time: Timestamp })[] {
  const lengths = line.slice(1).map((to, i) => {
    const from = line[i] ?? to;
    return Math.hypot(to.lat - from.lat, (to.lon - from.lon) * Math.cos(to.lat * (Math.PI / 180)));
  });
  const whole = lengths.reduce((sum, length) => sum + length, 0);
  let leg = 0;
  let passed = 0;
  return Array.from({ length: count }, (_, i) => {
    const part = i / (count - 1);
    while (leg < lengths.length - 1 && passed + (lengths[leg] ?? 0) < part * whole) passed += lengths[leg++] ?? 0;
    const from = line[leg] ?? { lat: 0, lon: 0 };
    const to = line[leg + 1] ?? from;
    const within = lengths[leg] ? Math.min((part * whole - passed) / (lengths[leg] ?? 1), 1) : 0;
    return {
      lat: round(from.lat + (to.lat - from.lat) * within),
      lon: round(from.lon + (to.lon - from.lon) * within),
      time: Math.round((start + (end - start) * part) / 1000) * 1000,
    };
  });
}

const round = (degrees: number): number => Math.round(degrees * 1e5) / 1e5;

export function pointsOf(by: string, from: GeoPoint, to: GeoPoint, meters: number, span: Span, luck: SeededRandom) {
  const sport = by === 'running' || by === 'cycling';
  const count = Math.round((span.end - span.start) / (sport ? 25_000 : 60_000));
  const line =
    from === to
      ? roundTrip(from, meters, luck)
      : by === 'airplane' || by === 'train'
        ? arc(from, to)
        : alongStreets(from, to, luck);
  return pace(line, span, Math.min(Math.max(count, 8), 400));
}
