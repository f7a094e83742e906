import { grocery, gym, homeTown, yoga } from './atlas';
import { type Day, daysUntil, weekdayOf } from './calendar';
import type { Character, DayEvents, Outing } from './character';
import { type SeededRandom, seededRandom } from './seed';
import type { Place, Trip } from './types';

export type Activity = Trip['activity'];

/** A journey from one place to another. Times are hours of the day; 25 is 1 am of the next day. */
export interface PlannedTrip {
  leaves: number;
  arrives: number;
  by: Activity;
  to: Place;
  meters: number;
}

/** Speed in km/h, minutes lost on the way, and how much longer than the straight line the way is. */
const travel: Record<Activity, [speed: number, wait: number, detour: number]> = {
  walking: [4.8, 0, 1.25],
  running: [10.2, 0, 1.2],
  cycling: [16.5, 1, 1.25],
  driving: [27, 3, 1.35],
  bus: [17, 5, 1.35],
  subway: [26, 6, 1.2],
  train: [105, 12, 1.15],
  airplane: [780, 35, 1.02],
};

const RADIANS = Math.PI / 180;

export function metersBetween(a: Place | { lat: number; lon: number }, b: { lat: number; lon: number }): number {
  const x = (b.lon - a.lon) * RADIANS * Math.cos(((a.lat + b.lat) / 2) * RADIANS);
  return Math.hypot(x, (b.lat - a.lat) * RADIANS) * 6371000;
}

/** Builds the list of a day's trips. Each trip starts where the previous one ended, and at least 12 minutes after it. */
class Itinerary {
  readonly plannedTrips: PlannedTrip[] = [];
  /** The hour at which the last trip ends. */
  free = 0;

  constructor(private here: Place) {}

  go(by: Activity, to: Place, leaves: number): this {
    return this.move(by, to, leaves, metersBetween(this.here, to) * travel[by][2]);
  }
  /** Adds a round trip that ends where it began. */
  loop(by: 'running' | 'cycling' | 'walking', meters: number, leaves: number): this {
    return this.move(by, this.here, leaves, meters);
  }
  /** Goes to a place: on foot if it is near, otherwise by the given means of transport. */
  visit(to: Place, leaves: number, by: Activity = 'subway'): this {
    return this.go(metersBetween(this.here, to) < 1600 ? 'walking' : by, to, leaves);
  }

  private move(by: Activity, to: Place, wanted: number, meters: number): this {
    const [usual, wait] = travel[by];
    // Varies the speed of runs. The last three digits of their length are as good as random.
    const speed = by === 'running' ? usual * (0.9 + (meters % 1000) / 4000) : usual;
    const leaves = Math.max(wanted, this.free + 0.2);
    const arrives = leaves + meters / 1000 / speed + wait / 60;
    this.plannedTrips.push({ leaves, arrives, by, to, meters: Math.round(meters) });
    this.here = to;
    this.free = arrives;
    return this;
  }
}

/** Whether it is warm enough for cycling. */
const isBikeSeason = (day: Day): boolean => /-(0[4-9]|10)-/.test(day);

function workday(way: Itinerary, luck: SeededRandom, day: Day, wake: number, bed: number, who: Character): void {
  const weekday = weekdayOf(day);
  const cycles = isBikeSeason(day) && luck.chance(0.65 * who.active);
  if ((weekday === 0 || weekday === 3) && luck.chance(0.85 * who.active))
    way.loop('running', luck.between(5000, 8800), wake + 0.3);
  way.visit(who.office, Math.max(way.free + 0.6, luck.between(8, 8.6)), cycles ? 'cycling' : 'subway');
  if (luck.chance(0.6)) {
    const out = luck.between(12.1, 12.6);
    way.visit(luck.pick(homeTown.lunch), out).visit(who.office, out + luck.between(0.8, 1.1));
  }
  const done = luck.between(17, 18);
  if ((weekday === 1 || weekday === 4) && luck.chance(0.8 * who.active)) way.visit(gym, done);
  else if (luck.chance(weekday === 4 ? 0.75 : 0.22)) way.visit(luck.pick(homeTown.dinner), done + 0.6);
  else if (luck.chance(0.35)) way.visit(grocery, done, cycles ? 'cycling' : 'subway');
  const last = way.plannedTrips.at(-1)?.to;
  const stays = last === gym ? 1.1 : last === grocery ? 0.45 : last === who.office ? 0 : luck.between(1.4, 2.3);
  way.visit(who.home, Math.min(Math.max(done, way.free + stays), bed - 1.2), cycles ? 'cycling' : 'subway');
}

const outingMeters: Record<Outing, number> = { walk: 5200, hike: 12_400, marathon: 42_195 };

function weekend(
  way: Itinerary,
  luck: SeededRandom,
  day: Day,
  wake: number,
  bed: number,
  who: Character,
  outing?: Outing,
): void {
  if (outing) way.loop(outing === 'marathon' ? 'running' : 'walking', outingMeters[outing], wake + 0.6);
  else if (weekdayOf(day) === 5) {
    if (isBikeSeason(day) && luck.chance(0.55 * who.active))
      way.loop('cycling', luck.between(22000, 46000), wake + 0.8);
    else if (luck.chance(0.6 * who.active)) way.visit(yoga, wake + 0.9).visit(who.home, wake + 2.4);
    way.visit(grocery, Math.max(way.free, wake + 0.5) + luck.between(0.5, 1.5)).visit(who.home, way.free + 0.5);
  } else if (luck.chance(0.6 * who.active)) way.loop('running', luck.between(8000, 14500), wake + 0.9);
  else way.visit(luck.pick(homeTown.coffee), wake + 1).visit(who.home, way.free + 0.9);
  const sight = luck.pick(homeTown.sights);
  way.visit(sight, Math.max(way.free + 0.8, luck.between(13, 14.5)));
  const leaves = way.free + luck.between(1.3, 2.8);
  if (luck.chance(0.45)) {
    way.visit(luck.pick(homeTown.dinner), Math.max(leaves, 18.3));
    way.visit(who.home, Math.min(way.free + luck.between(1.5, 2.4), bed - 1.2));
  } else way.visit(who.home, leaves);
}

/** Adds the trips of a day in another town, or on the way to the next one. */
function abroad(way: Itinerary, luck: SeededRandom, day: Day, wake: number, { from, to }: DayEvents, home: Place) {
  const start = from ?? homeTown;
  const end = to ?? homeTown;
  const bed = to?.lodging ?? home;
  if (from !== to) {
    const leaves = wake + 1.3;
    if (start.airport && end.airport)
      way
        .go('driving', start.airport, leaves)
        .go('airplane', end.airport, leaves + 2.6)
        .go('driving', bed, way.free + 0.6);
    else way.go('train', bed, leaves);
    if (to && way.free < 20) way.visit(luck.pick(end.dinner), Math.max(way.free + 1, 19)).visit(bed, way.free + 1.5);
    return;
  }
  // Takes different places every day, as long as the town has enough.
  const since = daysUntil('2020-01-01', day);
  const next = (places: Place[], count = 1, which = 0) => places[(since * count + which) % places.length];
  const [first, second] = [next(end.sights, 2), next(end.sights, 2, 1)];
  const lunch = next(end.lunch);
  const dinner = next(end.dinner);
  way.visit(luck.pick(end.coffee), wake + 0.8, 'bus');
  if (first) way.visit(first, way.free + 0.6, 'bus');
  if (lunch) way.visit(lunch, Math.max(way.free + luck.between(1.2, 2), 12.7), 'bus');
  if (second) way.visit(second, way.free + 1.1, 'bus');
  way.visit(bed, way.free + luck.between(1.3, 2.2), 'bus');
  if (dinner) way.visit(dinner, Math.max(way.free + 0.9, 19.2), 'bus').visit(bed, way.free + luck.between(1.3, 1.9));
}

/**
 * Returns the trips of a day, in order. The `full` sample day (see `fullAndShortDay`) always has the same: a run before
 * work, the bike ride to work, the walk to the gym, and the subway home.
 */
export function plannedTripsOf(day: Day, events: DayEvents, wake: number, bed: number, who: Character): PlannedTrip[] {
  const luck = seededRandom(who.seed, day, 'ways');
  const way = new Itinerary(events.from?.lodging ?? who.home);
  if (events.story === 'work') workday(way, luck, day, wake, bed, who);
  if (events.story === 'weekend') weekend(way, luck, day, wake, bed, who, events.outing);
  if (events.story === 'trip') abroad(way, luck, day, wake, events, who.home);
  if (events.story === 'full')
    way
      .loop('running', 6400, wake + 0.25)
      .go('cycling', who.office, 8.15)
      .go('walking', gym, 17.5)
      .go('subway', who.home, 18.6);
  return way.plannedTrips;
}
