import type { Person } from '../account/person';
import {
  addDays,
  type Day,
  fullAndShortDay,
  MINUTE,
  metersBetween,
  type Place,
  type Span,
  type Stay,
  seededId,
  seededRandom,
  type Trip,
  venues,
} from '../life';
import { pointsOf } from '../life/route';

/** A travel with an activity that generated days lack, such as "walking-smoothed". */
type OddWay = Omit<Trip, 'activity'> & { activity: string };

/**
 * Records that real tracking sometimes creates, and that generated days lack: a place without a name that was visited
 * twice, a stop of four minutes, a smoothed walk, and a walk that is far too fast. They interrupt a long stay, one or two
 * days before `referenceDay`. That is the day on which the sample data were created.
 */
interface Outing {
  day: Day;
  /** The long stay that the outing interrupts. */
  host: Stay;
  /** The stays that replace `host`: the part before the outing, the stops of the outing, and `rest`. */
  stays: Stay[];
  ways: OddWay[];
  /** The part of `host` after the outing. It is listed as a visit that was merged from several shorter ones. */
  rest: Stay;
}

const MINUTES = 104;

const isSample = (owner: Person): boolean => owner.user.email === 'sample@example.com';

export function sampleOutingOf(owner: Person): Outing | undefined {
  if (!isSample(owner)) return undefined;
  const { life } = owner;
  // The outing is on the day before `referenceDay`. But if that is the sample day with data for every screen, which must
  // not change, the outing is one day earlier.
  const yesterday = addDays(life.referenceDay, -1);
  const day = yesterday === fullAndShortDay(life.referenceDay).full ? addDays(yesterday, -1) : yesterday;
  const awake = ({ start, end }: Span): Span => ({
    start: Math.max(start, life.at(day, 9)),
    end: Math.min(end, life.at(day, 22)),
  });
  const room = (stay: Stay) => awake(stay).end - awake(stay).start;
  const [host] = [...life.planOf(day).stays].sort((a, b) => room(b) - room(a));
  if (!host) return undefined;

  const beyond = (from: Place, meters: number): Place =>
    venues
      .filter((place) => metersBetween(from, place) > meters)
      .sort((a, b) => metersBetween(from, a) - metersBetween(from, b))[0] ?? from;
  const spot = beyond(host.place, 600);
  const stop = beyond(spot, 1200);
  const begins = awake(host).start + (room(host) - MINUTES * MINUTE) / 2;
  const span = (from: number, to: number): Span => ({ start: begins + from * MINUTE, end: begins + to * MINUTE });
  const stay = (place: Place, from: number, to: number): Stay => ({
    id: seededId(day, owner.id, 'outing stay', from),
    place,
    unnamed: true,
    ...span(from, to),
  });
  const way = (activity: string, origin: Place, goal: Place, from: number, to: number): OddWay => {
    const meters = Math.round(1.25 * metersBetween(origin, goal));
    const points = pointsOf(activity, origin, goal, meters, span(from, to), seededRandom(day, 'outing', from));
    return { id: seededId(day, owner.id, 'outing way', from), activity, meters, points, ...span(from, to) };
  };
  const rest = { ...host, id: seededId(day, owner.id, 'outing rest'), start: begins + MINUTES * MINUTE };
  return {
    day,
    host,
    rest,
    stays: [{ ...host, end: begins }, stay(spot, 12, 44), stay(stop, 47, 51), stay(spot, 69, 92), rest],
    ways: [
      way('walking-smoothed', host.place, spot, 0, 12),
      way('walking', spot, stop, 44, 47),
      way('walking', stop, spot, 51, 69),
      way('walking', spot, host.place, 92, MINUTES),
    ],
  };
}

const IMPORTERS = ['moves', 'movesjson', 'foursquare'];

/** Three stays that were imported from other trackers. Maps the id of each stay to the name of the tracker. */
export function importedStays(owner: Person): Map<string, string> {
  if (!isSample(owner)) return new Map();
  const { life } = owner;
  const stays = [-16, -15, -14].flatMap((days) => life.planOf(addDays(life.referenceDay, days)).stays);
  const away = stays.filter(({ place }) => place.name !== 'Home');
  return new Map(IMPORTERS.map((service, index) => [away[index]?.id ?? '', service]));
}
