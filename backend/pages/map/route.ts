import type { Context } from 'hono';
import type { Person } from '../../account/person';
import type { Backend } from '../../backend';
import { visitsOf } from '../../places/visits';
import { findRecord } from '../../written';
import { messagePage } from '../page';
import { mapStyleOf } from './mapStyles';
import { colorInQuery, drawTrack, type MapMark, mapPage, numberInQuery, svgPathOf } from './page';
import { type Place, simplifyLine, Viewport } from './view';

const START = '#46dd8d';
const END = '#ff5a5f';

/** Reads the points of a workout. Clients may have sent anything, so invalid points are left out. */
export const validPlaces = (points: unknown): Place[] =>
  (Array.isArray(points) ? points : []).flatMap((point: Partial<Place> | null) => {
    const [lat, lon] = [Number(point?.lat), Number(point?.lon)];
    return Number.isFinite(lat) && Number.isFinite(lon) && Math.abs(lat) < 85 && Math.abs(lon) <= 180
      ? [{ lat, lon }]
      : [];
  });

/** A single route, with an outline that separates it from the background. */
export function routeMapPage(c: Context, places: readonly Place[]): Response {
  const [first, last] = [places[0], places.at(-1)];
  const isBare = !mapStyleOf(c);
  if (!first || !last || places.length < 2) return messagePage(c, isBare ? '' : 'No route');
  const view = new Viewport(places);
  const d = svgPathOf(
    simplifyLine(
      places.map((place) => view.at(place)),
      0.8,
    ),
  );
  const color = colorInQuery(c, '#29befc');
  const width = numberInQuery(c, 'stroke', 4, 1, 20);
  const marks: MapMark[] = isBare
    ? []
    : [
        { place: last, size: width + 9, color: END, kind: 'end' },
        { place: first, size: width + 9, color: START, kind: 'end' },
      ];
  return mapPage(c, view, {
    tracks: (isBare ? '' : drawTrack(d, '#04101a', width + 4, 'opacity=".35"')) + drawTrack(d, color, width),
    marks,
    leastPadding: isBare ? width / 2 : width + 9,
    // The portrait picture of a workout shows only the middle two thirds of its map. This padding moves the route away from
    // the edges that are cut off.
    uprightRoom: 0.22,
  });
}

/** Parses the points of a query: "[[lat,lon],[lat,lon],]". */
export const parsePoints = (text: string): Place[] =>
  validPlaces([...text.matchAll(/\[(-?[\d.]+),(-?[\d.]+)\]/g)].map(([, lat, lon]) => ({ lat, lon })));

/** The place of a visit, with the streets around it. */
export function visitMapPage(c: Context, backend: Backend, readers: readonly Person[], id: string): Response {
  const visit = findRecord(id, (day) => readers.flatMap((owner) => visitsOf(backend, owner, [day], '')));
  if (!visit) return messagePage(c, 'There is no such visit');
  const place = { lat: visit.latitude, lon: visit.longitude };
  const marks: MapMark[] = [
    { place, size: 74, color: '#29befc', kind: 'ring' },
    { place, size: 16, color: '#29befc', kind: 'dot' },
  ];
  return mapPage(c, new Viewport([place]), { tracks: '', marks });
}
