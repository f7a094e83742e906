/*
 * Turns a table of stays into the state of the visits list and its map. Each stay becomes a visit,
 * and each pair of neighbouring visits gets a travel between them. The visits are also grouped
 * into places, and visits and travels together are cut into days. The table is written earliest
 * first, but `buildVisitsList` reverses it at once, and the later steps rely on the newest coming
 * first.
 */
import { getDistanceBetween, samplePoints } from '@/core/places/geography';
import { getPlacesFromVisits } from '@/core/places/getters/grouping';
import { clipToPeriod, makeTravelsMappable } from '@/core/places/getters/merging';
import { latestFirst, startOf } from '@/core/places/order';
import type { TravelPoint, Visit } from '@/core/places/records';
import type {
  PlacesFeedItem,
  TravelActivity,
  VisitActivity,
  VisitOrTravel,
  VisitsListState,
} from '@/core/places/summaries';
import { DateTime } from '@/core/time';
import { category, demoId, OTHER_USER_ID, parseTime, venue } from './builders';

const OUTDOORS = 'Outdoors & Recreation';
const coffee = category('Coffee Shop', 'food/coffeeshop', 'Food');
const hotel = category('Hotel', 'travel/hotel', 'Travel');
const metro = category('Metro Station', 'travel/subway', 'Travel', 'Metro');
/**
 * For example, `restaurant('Tapas', 'tapas')` passes on the name "Tapas Restaurant", the icon
 * "food/tapas" and the short name "Tapas".
 */
const restaurant = (kind: string, icon = 'default') => category(`${kind} Restaurant`, `food/${icon}`, 'Food', kind);

const inTown: (...given: Parameters<typeof venue>) => Venue = (...given) => ({
  ...venue(...given),
  city: 'New York',
  state: 'NY',
  country: 'United States',
});
/**
 * A place that carries a person's own label. The second spread comes last, so that its fields win
 * over those of `venue`.
 */
const labelled = (name: string, latitude: number, longitude: number): Venue => ({
  ...venue(name, latitude, longitude, category('Home', 'building/home')),
  ...{ source: 'user', locationId: demoId(name), city: '', state: '', country: '' },
});
/**
 * Lacks the fields that differ from stay to stay, so that one venue can serve several stays.
 * `visitOf` adds them.
 */
type Venue = Omit<VisitActivity, 'id' | 'startTime' | 'endTime' | 'duration'>;

/**
 * The travel before a visit: start, end, mode, metres and number of points. If a visit has none here, its travel is
 * computed.
 */
type Way = [from: string, to: string, activity: string, distance: number, points: number];
type Stay = [start: string, seconds: number, Venue, Way?];

/** Earliest first. "06T17:30:18" is that time in UTC, on 6 October 2019. */
// biome-ignore format: a table, one stay to a line
function stays(): Stay[] {
  // These venues are visited more than once. Sharing one object keeps name and coordinates the
  // same for each stay, and the stays at home are counted as one place.
  const home = inTown('Home', 40.7146, -73.9572, category('Residential Building (Apartment / Condo)', 'building/apartment', undefined, 'Residential'));
  const diner = inTown('Marlow Diner', 40.7108, -73.9651, restaurant('American'));
  const park = inTown('Riverside Green', 40.7203, -73.9545, category('Park', 'parks_outdoors/park', OUTDOORS));
  const play = [category('Indoor Play Area', 'arts_entertainment/default', OUTDOORS), category('Kids Store', 'shops/apparel_kids'), category('Ice Cream Shop', 'food/icecream', undefined, 'Ice Cream')];
  // A stay must end before the next one, or the travel to it, begins. Hotel Meridian: 09:44:25
  // plus 19,831 seconds is 15:14:56, the moment at which the drive home starts.
  return [
    ['04T01:53:40', 15_091, diner],
    ['04T06:15:00', 37_012, home],
    ['04T16:39:00', 621, inTown('Little Owl Coffee', 40.7181, -73.9589, coffee)],
    ['04T16:56:00', 231, park],
    ['04T17:07:00', 3740, inTown('Kumo', 40.7177, -73.951, restaurant('Japanese', 'japanese'))],
    ['04T18:19:00', 18_698, home],
    ['04T23:37:00', 482, inTown('Bedford Avenue Station', 40.7172, -73.9567, metro)],
    ['04T23:57:00', 6772, inTown('Casa Oliva', 40.7318, -73.9869, restaurant('Tapas', 'tapas'))],
    ['05T01:59:00', 13_895, labelled('Robin’s Place', 40.7276, -73.9838)],
    ['05T06:03:00', 38_877, home],
    ['05T16:59:00', 4884, inTown('Paper Crane Tea', 40.7179, -73.9538, category('Tea Room', 'food/tearoom', 'Food'))],
    ['05T18:27:00', 317, park],
    ['05T18:39:00', 4744, inTown('Treehouse Playroom', 40.7166, -73.9611, ...play)],
    ['05T20:06:00', 899, diner],
    ['05T20:29:00', 2806, inTown('South Side', 40.7102, -73.9597, category('Neighborhood', 'parks_outdoors/neighborhood', OUTDOORS))],
    ['05T21:25:00', 5497, home],
    ['05T23:03:00', 579, inTown('Lorimer Street Station', 40.714, -73.9521, metro)],
    ['05T23:27:00', 13_570, inTown('The Alder Hotel', 40.7402, -74.0058, hotel)],
    ['06T03:24:00', 221, labelled('Alex’s Apartment', 40.7449, -74.0019)],
    ['06T03:48:00', 14_409, inTown('Halcyon', 40.7511, -74.0043, category('Nightclub', 'nightlife/nightclub'))],
    ['06T08:02:00', 2667, inTown('The Loft', 40.7562, -73.9968, category('Event Space', 'building/eventspace'))],
    ['06T08:56:20', 2533, inTown('La Esquinita', 40.7608, -73.9917, restaurant('Latin American')), ['06T08:47:33', '06T08:54:32', 'walking', 768, 34]],
    ['06T09:44:25', 19_831, inTown('Hotel Meridian', 40.7634, -73.9873, hotel), ['06T09:38:33', '06T09:44:25', 'walking', 523, 28]],
    ['06T15:31:33', 6517, home, ['06T15:14:56', '06T15:30:19', 'driving', 8553, 187]],
    ['06T17:30:18', 4604, inTown('Northside Roasters', 40.7164, -73.9607, coffee), ['06T17:27:20', '06T17:30:08', 'walking', 427, 13]],
  ];
}

const october = (time: string) => parseTime(`2019-10-${time}Z`);

/**
 * The end is computed from the duration, so the two cannot disagree. The id comes from the start,
 * so no two stays may start at the same time.
 */
function visitOf([start, duration, place]: Stay): VisitActivity {
  const startTime = october(start);
  const endTime = startTime.add(duration, 'seconds');
  return {
    ...place,
    id: demoId('visit', start),
    startTime,
    endTime,
    duration,
    createdTime: startTime.add(3, 'minutes'),
  };
}

/** Returns a path that bends away from the straight line and back, as streets do. */
function track(from: Visit, to: Visit, start: DateTime, end: DateTime, count: number): TravelPoint[] {
  const [north, east] = [to.latitude - from.latitude, to.longitude - from.longitude];
  return Array.from({ length: count }, (_, index) => {
    // `count` must be at least 2, since a single point would divide zero by zero. The times are
    // rounded to 100 seconds, so neighbouring points can share one: the walk with 13 points has
    // one about every 14 seconds.
    const along = index / (count - 1);
    // The share of the distance by which the path leaves the straight line, at a right angle to
    // it. Both sines are zero at the ends, so the path starts and ends exactly at the two visits.
    // Halfway it is 0.12 + 0.04 = 0.16.
    const aside = 0.12 * Math.sin(along * Math.PI) + 0.04 * Math.sin(along * 5 * Math.PI);
    return {
      lat: from.latitude + north * along - east * aside,
      lon: from.longitude + east * along + north * aside,
      time: Math.round((start.unix() + along * end.diff(start, 'seconds')) / 100) * 100,
    };
  });
}

/**
 * Streets are longer than the straight line. 1000 metres as the crow flies count as 1200, which is
 * still a walk; anything longer is a drive.
 */
const DETOUR = 1.2;
const FARTHEST_WALK = 1200;

function travelOf(from: Visit, to: Visit, way?: Way): TravelActivity {
  // Without a way from the table, the travel fills the whole gap between the visits. The diner is
  // left at 06:05:11 and home is reached at 06:15:00, so the first travel takes 9 minutes and 49
  // seconds.
  const [startTime, endTime] = way ? [october(way[0]), october(way[1])] : [from.endTime, to.startTime];
  const distance =
    way?.[3] ?? Math.round(DETOUR * getDistanceBetween(from.latitude, from.longitude, to.latitude, to.longitude));
  // `points` keeps the full path, 24 points if the table gives no number, and `sampled` is derived
  // from it.
  const points = track(from, to, startTime, endTime, way?.[4] ?? 24);
  return {
    id: demoId('travel', to.id),
    userId: OTHER_USER_ID,
    type: 'travel',
    service: 'places',
    activity: way?.[2] ?? (distance > FARTHEST_WALK ? 'driving' : 'walking'),
    startTime,
    endTime,
    distance,
    points,
    sampled: samplePoints(points),
  };
}

/**
 * Returns the header and the activities of a day. The day begins at midnight in the time zone where the activities were
 * recorded. The header shows the same date in every time zone.
 */
function rowsOf(day: number, activities: readonly VisitOrTravel[]): PlacesFeedItem[] {
  // Months count from 0, so 9 is October. This local date only supplies the header and the day
  // key; the bounds of the day are set separately, with a fixed offset.
  const moment = DateTime.local(2019, 9, day);
  const date = moment.dayKey();
  const startTime = parseTime(`${date}T00:00:00-04:00`);
  const endTime = startTime.add(24, 'hours');
  // An activity that crosses midnight is listed under both days, cut at 04:00 UTC. Halcyon, from
  // 03:48 to 07:48:09, has 12 minutes on 5 October and the rest on the 6th. The date in the key
  // keeps the two rows apart. The strict comparisons leave out an activity that merely touches
  // midnight.
  const rows: PlacesFeedItem[] = activities
    .filter((one) => one.startTime.isBefore(endTime) && one.endTime.isAfter(startTime))
    .map((one) => ({ ...clipToPeriod(one, startTime, endTime), key: date + one.id }));
  const id = `empty-${date}`;
  // A day without activities, such as 1 or 2 October, still gets one row below its header.
  if (!rows.length) rows.push({ type: 'empty', key: id, id, date, moment, startTime, endTime, duration: 86_400 });
  return [{ type: 'timestamp', key: `timestamp-${date}`, date, moment }, ...rows];
}

/** In the two newest rows, the list shows other places than the map. */
function asRow(visit: VisitActivity, index: number): VisitActivity {
  // Only the venue is replaced. The coordinates are passed on, and the times of the visit stay as
  // they are.
  const store = category('Electronics Store', 'shops/technology', undefined, 'Electronics');
  const { latitude, longitude } = visit;
  if (index === 0) return { ...visit, ...venue('Circuit & Co.', latitude, longitude, store) };
  return index === 1 ? { ...visit, ...venue('Coffee Shop', latitude, longitude, coffee) } : visit;
}

/** A long weekend in one city, up to the early afternoon of Sunday 6 October 2019. */
export function buildVisitsList(): VisitsListState & { visits: Visit[] } {
  // `reverse` changes the array in place, which is harmless here because `stays` returns a new one
  // on each call. `table` and `plain` must keep the same order, since the travels look up both by
  // the same index.
  const table = stays().reverse();
  const plain = table.map(visitOf);
  const travels = plain.flatMap((to, index) => {
    // With the newest first, the next element is the visit before. The earliest visit has none and
    // yields no travel, so 25 visits give 24 travels.
    const from = plain[index + 1];
    return from ? travelOf(from, to, table[index]?.[3]) : [];
  });
  const places = latestFirst(getPlacesFromVisits(plain, true), ({ lastSeen }) => lastSeen);
  // Where a place has the id of a visit, it takes that visit's position, so `places` and `visits`
  // share the object. The other visits stay single.
  const visits = plain.map((visit) => places.find(({ id }) => id === visit.id) ?? visit);
  const [currentLocation] = visits;
  // `asRow` runs only on the way into the list, after places and travels were built from the real
  // venues. Sorting by start puts each travel between its two visits.
  const activities = latestFirst([...plain.map(asRow), ...travels], startOf);
  return {
    fetched: true,
    currentLocation,
    unidentified: 0,
    items: [6, 5, 4, 3, 2, 1].flatMap((day) => rowsOf(day, activities)),
    homeHours: (currentLocation?.duration ?? 0) / 3600,
    places,
    travels: makeTravelsMappable(travels),
    visits,
  };
}
