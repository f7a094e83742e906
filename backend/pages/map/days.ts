/*
 * Turns the visits and travels of some days into a map page, steered by the query. A `Journey`
 * gathers the data and narrows it to a town if `cluster` asks for one; the remaining travels are
 * then filtered by activity. The places left decide the `Viewport`, which has to exist before
 * tracks can be drawn, since it converts degrees to sheet units. Marks and labels keep their
 * coordinates until `mapPage` places them.
 */
import type { Context } from 'hono';
import type { Person } from '../../account/person';
import type { Backend } from '../../backend';
import { minAndMax } from '../../drawing/svg';
import type { Day } from '../../life';
import type { Visit } from '../../places/visits';
import { messagePage } from '../page';
import { colorInQuery, drawTrack, type MapLabel, type MapMark, mapPage, svgPathOf } from './page';
import { Journey, type Travel } from './travels';
import { simplifyLine, Viewport } from './view';

/** The colour of each means of travel, the same as in the app's list of a day's places. */
const colors: Record<string, string> = {
  walking: '#36e5ff',
  running: '#26ff5e',
  cycling: '#ffa133',
  subway: '#e0ad32',
  bus: '#e0ad32',
  tram: '#e0ad32',
  train: '#e0ad32',
  airplane: '#f84fc2',
};
const OTHER = '#8fb0c6';

/** Whether the map shows a travel with this activity, by the value of `travel` in the query. */
const kinds: Record<string, (activity: string) => boolean> = {
  walk: (activity) => ['walking', 'running'].includes(activity),
  run: (activity) => activity === 'running',
  bike: (activity) => activity === 'cycling',
  sport: (activity) => ['running', 'cycling'].includes(activity),
  focus: (activity) => !['airplane', 'train'].includes(activity),
  none: () => false,
  skip: () => false,
};

/** The colours of places, by the folder of their icon. */
const places: readonly [folder: RegExp, color: string][] = [
  [/building\/home/, '#29befc'],
  [/building/, '#8f9cff'],
  [/food/, '#ff9f43'],
  [/parks/, '#46dd8d'],
  [/nightlife/, '#ff6f9c'],
  [/arts/, '#c78bff'],
  [/shops/, '#f7d447'],
  [/travel/, '#63d6e5'],
];
/**
 * The first matching folder wins, so `building/home` has to stay ahead of `building` in the list.
 */
const colorOfVisit = ({ category_icon_prefix = '' }: Visit): string =>
  places.find(([folder]) => folder.test(category_icon_prefix))?.[1] ?? OTHER;

const placeOf = ({ latitude: lat, longitude: lon }: Visit) => ({ lat, lon });

/** One mark for each place, however often it was visited. */
function marksOf(visits: readonly Visit[], label: string): MapMark[] {
  const seen = new Map<string, { visit: Visit; time: number; number: number }>();
  for (const visit of visits) {
    // Four decimals are about 11 metres of latitude, so visits that round to the same values share
    // a mark. The first of them provides its position, colour and name.
    const key = `${visit.latitude.toFixed(4)} ${visit.longitude.toFixed(4)}`;
    const known = seen.get(key) ?? { visit, time: 0, number: seen.size + 1 };
    seen.set(key, { ...known, time: known.time + visit.duration });
  }
  // The leading 1 keeps the divisor below above zero, even if all durations are 0.
  const [, most] = minAndMax([1, ...[...seen.values()].map(({ time }) => time)]);
  return [...seen.values()].map(({ visit, time, number }): MapMark => {
    const base = { place: placeOf(visit), color: colorOfVisit(visit) };
    // The square root makes the area, not the width, grow with time: a quarter of the longest time
    // gives 12 + 30 * 0.5 = 27.
    if (/^circle/.test(label)) return { ...base, kind: 'ring', size: 12 + 30 * Math.sqrt(time / most) };
    if (label === 'number' && seen.size < 25) return { ...base, kind: 'number', size: 20, text: `${number}` };
    return visit.name ? { ...base, kind: 'dot', size: 8 } : { ...base, kind: 'end', size: 11 };
  });
}

/** Draws all travels with the same activity as one path. */
function tracksOf(view: Viewport, travels: readonly Travel[], color: string | undefined, wide: number): string {
  const ways = new Map<string, string>();
  for (const { activity, points } of travels) {
    const kind = activity.replace('-smoothed', '');
    // The tolerance is in sheet units. On a map that spans 10 km a unit is 10 metres, so 2.5
    // ignores bends of up to 25 metres.
    const line = simplifyLine(
      points.map((point) => view.at(point)),
      travels.length > 60 ? 2.5 : 1,
    );
    // Each part begins with its own "M", so separate travels are not joined by a line.
    ways.set(kind, (ways.get(kind) ?? '') + svgPathOf(line));
  }
  return [...ways]
    .map(([kind, d]) => {
      // `||` is needed because a missing colour arrives as an empty string, which `??` would keep.
      const tint = color || (colors[kind] ?? OTHER);
      return drawTrack(d, tint, wide * 3, 'opacity=".18"') + drawTrack(d, tint, wide, 'opacity=".92"');
    })
    .join('');
}

/** A map of the visits and travels of some days. */
export function daysMapPage(c: Context, backend: Backend, owner: Person, days: Day[]): Response {
  const query = (name: string) => (c.req.query(name) ?? '').replace(/\/$/, '');
  const journey = new Journey(backend, owner, days, ['run', 'bike', 'sport'].includes(query('travel')));
  const cluster = query('cluster');
  const { visits, travels } = journey.within(cluster, query('cityname'));
  const isWanted = kinds[query('travel')] ?? (() => true);
  const moving = travels.filter(({ activity }) => isWanted(activity.replace('-smoothed', '')));
  const stays = query('places') === 'skip' ? [] : visits;
  // Taken from `visits`, not `stays`, so zooming also works with `places=skip`.
  const latest = query('zoom') ? visits.slice(-1) : [];
  // With `motion`, the travels alone set the frame, and places count only if no travel is left.
  const framed = latest.length
    ? latest.map(placeOf)
    : [...(cluster === 'motion' && moving.length ? [] : stays.map(placeOf)), ...moving.flatMap(({ points }) => points)];
  if (!framed.length) return messagePage(c, days.length > 1 ? 'No places on these days' : 'No places on this day');

  // A missing, unreadable or zero `tighten` becomes undefined, which selects the default of
  // `Viewport`.
  const view = new Viewport(framed, Number.parseFloat(query('tighten')) || undefined);
  const color = query('accent') === 'orange' ? '#ff9f43' : colorInQuery(c, '');
  // `includes` compares by identity, which works because `within` returns the same visit objects
  // that the towns hold. Labels are shifted north by 4.5% of the longer side, 450 metres on a 10
  // km map.
  const labels: MapLabel[] =
    query('info') === 'city'
      ? journey.towns
          .filter(({ visits: seen }) => seen.some((visit) => visits.includes(visit)))
          .map(({ name, lat, lon }) => ({ text: name, place: { lat: lat + (view.span / 111_195) * 0.045, lon } }))
      : [];
  const wide = moving.length > 60 ? 1.5 : moving.length > 15 ? 2 : 3;
  const label = query('label');
  return mapPage(c, view, {
    tracks: tracksOf(view, moving, color, wide),
    marks: label === 'none' ? [] : marksOf(stays, label),
    labels,
  });
}
