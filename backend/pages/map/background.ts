import { type Point, polygon, polyline, roundCoordinate } from '../../drawing/svg';
import { continents, lakes } from './continents';
import type { MapStyle } from './mapStyles';
import { parks, rivers, shores } from './towns';
import { BACKGROUND_HALF_WIDTH, isInsideBackground, type Place, simplifyLine, type Viewport } from './view';

/** Maps that are wider than this, in metres, show countries instead of streets. */
const COUNTRY = 110_000;
/** Streets run in two directions, at this angle to north and east, in radians. */
const TURN = 0.45;

const line = (d: string, color: string, width: number): string =>
  `<path d="${d}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linejoin="round" vector-effect="non-scaling-stroke"/>`;

const shape = (d: string, fill: string): string => `<path d="${d}" fill="${fill}"/>`;

/** A random number from 0 to 1, always the same for the same block. */
function chance(a: number, b: number): number {
  const mixed = Math.sin(a * 127.1 + b * 311.7) * 43758.5453;
  return mixed - Math.floor(mixed);
}

/** Bends the streets, as in an old town. */
const bend = (along: number, across: number): number =>
  60 * Math.sin(across / 900 + 0.6) + 30 * Math.sin(across / 370 + along / 2600) + 420 * Math.sin(across / 11_000);

/** A grid of roads and streets that stays in its place when the map moves. */
function streets(view: Viewport, mapStyle: MapStyle): string {
  let block = 250;
  while (view.span / block > 8) block *= 2;
  const anchor: Place = {
    lat: Math.round(view.center.lat * 4) / 4,
    lon: Math.round(view.center.lon * 4) / 4,
  };
  const [ax, ay] = view.at(anchor);
  const [east, north] = [-ax * view.scale, ay * view.scale];
  const middle = {
    u: east * Math.cos(TURN) + north * Math.sin(TURN),
    v: north * Math.cos(TURN) - east * Math.sin(TURN),
  };
  const at = (u: number, v: number): Point => {
    const [a, b] = [u + bend(u, v), v + bend(v, u + 700)];
    const [x, y] = [a * Math.cos(TURN) - b * Math.sin(TURN), a * Math.sin(TURN) + b * Math.cos(TURN)];
    return [ax + x / view.scale, ay - y / view.scale];
  };
  // The grid is at an angle to the map, so it has to be larger than the map to fill its corners.
  const reach = Math.ceil((BACKGROUND_HALF_WIDTH * 1.45 * view.scale) / block);
  const [u0, v0] = [Math.round(middle.u / block), Math.round(middle.v / block)];
  const range = Array.from({ length: 2 * reach + 1 }, (_, i) => i - reach);

  let [roads, alleys] = ['', ''];
  const patches = new Map<string, string>();
  for (const i of range)
    for (const quarter of [0, 1, 2, 3]) {
      let [going, crossing] = [false, false];
      let [street, cross] = ['', ''];
      for (const j of range) {
        const [u, v] = [u0 + i + quarter / 4, v0 + j];
        const [w, z] = [u0 + j, v0 + i + quarter / 4];
        const draw = (started: boolean, exists: boolean, [x, y]: Point) =>
          exists ? `${started ? 'L' : 'M'}${Math.round(x)} ${Math.round(y)}` : '';
        const [here, there] = [at(u * block, v * block), at(w * block, z * block)];
        // Every fourth line of the grid is a road, which never ends. The lines between them are streets, which may end at a
        // road.
        const [goes, crosses] = [!quarter || chance(u, v) > 0.24, !quarter || chance(z, w + 9) > 0.24];
        street += draw(going, (going || goes) && isInsideBackground(here), here);
        cross += draw(crossing, (crossing || crosses) && isInsideBackground(there), there);
        going = goes && isInsideBackground(here);
        crossing = crosses && isInsideBackground(there);
        if (mapStyle.patches && !quarter && isInsideBackground(here)) {
          const tint = mapStyle.patches[Math.floor(chance(u + 3, v) * mapStyle.patches.length)] ?? mapStyle.background;
          const corners = [
            here,
            at((u + 1) * block, v * block),
            at((u + 1) * block, (v + 1) * block),
            at(u * block, (v + 1) * block),
          ];
          const outline = `M${corners.map(([x, y]) => `${Math.round(x)} ${Math.round(y)}`).join('L')}Z`;
          patches.set(tint, (patches.get(tint) ?? '') + outline);
        }
      }
      if (quarter) alleys += street + cross;
      else roads += street + cross;
    }
  return (
    [...patches].map(([tint, d]) => shape(d, tint)).join('') +
    line(alleys, mapStyle.street, 1) +
    line(roads, mapStyle.road, view.span > 30_000 ? 1 : 1.75)
  );
}

function nature(view: Viewport, mapStyle: MapStyle): string {
  const onSheet = (places: readonly (readonly [number, number])[]) => places.map(([lat, lon]) => view.at({ lat, lon }));
  const green = parks.flatMap(([lat, lon, wide, high, turned]) => {
    const [x, y] = view.at({ lat, lon });
    if (!isInsideBackground([x, y])) return [];
    const [w, h] = [wide / view.scale, high / view.scale];
    return `<rect x="${roundCoordinate(-w / 2)}" y="${roundCoordinate(-h / 2)}" width="${roundCoordinate(w)}" height="${roundCoordinate(h)}" rx="${roundCoordinate(Math.min(w, h) / 4)}" transform="translate(${roundCoordinate(x)} ${roundCoordinate(y)}) rotate(${turned})" fill="${mapStyle.park}"/>`;
  });
  const water = shores.map(onSheet).filter((points) => points.some(isInsideBackground));
  const streams = rivers.flatMap(([width, course]) => {
    const points = onSheet(course);
    if (!points.some(isInsideBackground)) return [];
    return `<path d="${smooth(points)}" fill="none" stroke="${mapStyle.water}" stroke-width="${roundCoordinate(width / view.scale)}" stroke-linejoin="round" stroke-linecap="round"/>`;
  });
  return green.join('') + water.map((points) => shape(polygon(points), mapStyle.water)).join('') + streams.join('');
}

/** A line that rounds its corners. */
function smooth(points: readonly Point[]): string {
  const [first, ...rest] = points;
  if (!first) return '';
  let d = `M${roundCoordinate(first[0])} ${roundCoordinate(first[1])}`;
  rest.forEach(([x, y], i) => {
    const next = rest[i + 1];
    d += next
      ? `Q${roundCoordinate(x)} ${roundCoordinate(y)} ${roundCoordinate((x + next[0]) / 2)} ${roundCoordinate((y + next[1]) / 2)}`
      : `L${roundCoordinate(x)} ${roundCoordinate(y)}`;
  });
  return d;
}

/** Countries with lines of latitude and longitude. */
function world(view: Viewport, mapStyle: MapStyle): string {
  const land = (coasts: readonly (readonly [number, number])[][]) =>
    coasts
      .map((coast) =>
        simplifyLine(
          coast.map(([lon, lat]) => view.at({ lat, lon })),
          2,
        ),
      )
      .filter((points) => points.length > 2)
      .map(polygon)
      .join('');
  const step = view.span > 4e6 ? 10 : view.span > 1e6 ? 5 : 1;
  const grid = Array.from({ length: 180 / step + 1 }, (_, i) => {
    const lat = i * step - 90;
    const [west, east] = [view.at({ lat, lon: -180 }), view.at({ lat, lon: 180 })];
    const lines = Math.abs(west[1]) < BACKGROUND_HALF_WIDTH ? polyline([west, east]) : '';
    return (
      lines +
      [lat * 2, lat * 2 + step]
        .map((lon) => [view.at({ lat: 85, lon }), view.at({ lat: -85, lon })])
        .filter(([top]) => top && Math.abs(top[0]) < BACKGROUND_HALF_WIDTH)
        .map((points) => polyline(points))
        .join('')
    );
  }).join('');
  return (
    shape(land(continents), mapStyle.land) +
    line(land(continents), mapStyle.road, 1) +
    shape(land(lakes), mapStyle.sea) +
    line(grid, mapStyle.street, 1)
  );
}

/** Draws everything that is below the tracks of a map. It is generated, so there is a background for any place on earth. */
export function backgroundOf(view: Viewport, mapStyle: MapStyle, opacity: number): string {
  const isWorld = view.span > COUNTRY;
  const sheet = `<rect x="-9000" y="-9000" width="18000" height="18000" fill="${isWorld ? mapStyle.sea : mapStyle.background}"/>`;
  const background = isWorld ? world(view, mapStyle) : streets(view, mapStyle) + nature(view, mapStyle);
  return `<g opacity="${opacity}">${sheet}${background}</g>`;
}
