/*
 * Turns the outline of a day into its stays, journeys, workouts and steps. The planned trips are
 * the source: stays fill the time between them, and the journeys long enough to be recorded become
 * trips. Workouts and steps are then derived from those trips and stays, so both lists must be
 * built first. Random choices come from generators named by topic, so a draw for one topic does
 * not shift the results of another.
 */
import { gym, yoga } from './atlas';
import { MINUTE, type Timestamp, weekdayOf } from './calendar';
import { type DayOutline, overlapDuration } from './outline';
import { pointsOf } from './route';
import type { DayPlan, Place, Stay, Trip, Workout } from './types';

/** Phones don't record shorter walks. */
const LEAST_METERS = 250;

/** Returns where the person wakes up. */
const awakening = ({ events, who }: DayOutline): Place => events.from?.lodging ?? who.home;

/** The stays that begin on a day. The last one ends when the person next leaves, which may be days later. */
export function staysBegunOn(outline: DayOutline, known: (offset: number) => DayOutline | undefined): Stay[] {
  const { plannedTrips, time, id, luck, events, who } = outline;
  if (events.story === 'gap') return [];
  // The last stay has no next trip yet, so its end is a placeholder, `time(0)`, that is replaced
  // below.
  const stays: Omit<Stay, 'id' | 'unnamed'>[] = plannedTrips.map((move, i) => ({
    place: move.to,
    start: time(move.arrives),
    end: time(plannedTrips[i + 1]?.leaves ?? 0),
  }));
  // After a known day with data, that day's last stay already runs until today's first departure.
  // A waking stay is added only where there is no such day, as it would otherwise be there twice.
  const before = known(-1);
  if (!before || before.events.story === 'gap')
    stays.unshift({ place: awakening(outline), start: time(outline.wake), end: time(plannedTrips[0]?.leaves ?? 0) });
  const last = stays.at(-1);
  if (last) {
    let later = 1;
    // Skips days spent without leaving, and stops at a gap, at an unknown day or at the next day
    // with a trip. Without a next trip, the stay ends at 23:54 of the last day before the stop:
    // `later` = 1 gives hour 23.9.
    while (known(later)?.events.story !== 'gap' && known(later)?.plannedTrips.length === 0) later++;
    const next = known(later);
    last.end = next?.plannedTrips[0] ? next.time(next.plannedTrips[0].leaves) : time(24 * later - 0.1);
  }
  const chance = luck('names');
  return stays.map((stay, i) => ({
    ...stay,
    id: id('stay', i),
    unnamed:
      events.story === 'full'
        ? stay.place === gym
        : chance.chance(0.06) && ![who.home, who.office].includes(stay.place),
  }));
}

export function tripsOf(outline: DayOutline): Trip[] {
  const { plannedTrips, time, id, luck } = outline;
  return plannedTrips.flatMap(({ leaves, arrives, by, to, meters }, i) => {
    if (meters < LEAST_METERS) return [];
    // Looks in the planned trips, so that a skipped short walk still moves the person. Round trips
    // must keep the same `Place` object at both ends, because `pointsOf` recognises them by
    // identity.
    const from = plannedTrips[i - 1]?.to ?? awakening(outline);
    const span = { start: time(leaves), end: time(arrives) };
    let points: Trip['points'] | undefined;
    return {
      id: id('way', i),
      activity: by,
      meters,
      ...span,
      // Computes the points at the first read and keeps them. Spreading a trip into another object
      // reads them, too. The generator has the trip's own name, so the order of reading does not
      // matter.
      get points() {
        points ??= pointsOf(by, from, to, meters, span, luck(`way ${i}`));
        return points;
      },
    };
  });
}

const partOfDay = (hour: number): string => (hour < 11 ? 'Morning' : hour < 17 ? 'Afternoon' : 'Evening');

const outdoors = {
  run: { sport: 'run', type: 'Running', caloriesPerKm: 62, climbPerKm: 11 },
  ride: { sport: 'ride', type: 'Cycling', caloriesPerKm: 24, climbPerKm: 9 },
  walk: { sport: 'run', type: 'Walking', caloriesPerKm: 42, climbPerKm: 6 },
  hike: { sport: 'run', type: 'Hiking', caloriesPerKm: 74, climbPerKm: 47 },
} as const;

function outside({ time, id, luck, plannedTrips, events }: DayOutline, trips: readonly Trip[]): Workout[] {
  const chance = luck('recorders');
  return trips.flatMap((trip, i): Workout[] => {
    // The weekend plan puts an outing first, so only the first trip can be one. A marathon is left
    // to the check for running below.
    const onFoot = i === 0 && events.outing !== 'marathon' ? events.outing : undefined;
    const kind = onFoot ?? (trip.activity === 'running' ? 'run' : trip.activity === 'cycling' ? 'ride' : undefined);
    if (!kind || trip.meters < 2000) return [];
    const { sport, type, caloriesPerKm, climbPerKm } = outdoors[kind];
    // Finds the hour by start time, since `trips` lacks the short walks and its indexes can differ
    // from those of `plannedTrips`.
    const hour = plannedTrips.find(({ leaves }) => time(leaves) === trip.start)?.leaves ?? 12;
    const usual = chance.pick(['healthkit', 'strava', 'strava', 'runkeeper'] as const);
    const service = events.outing ? 'runkeeper' : events.story === 'full' ? 'strava' : usual;
    const km = trip.meters / 1000;
    return [
      {
        id: id('workout', i),
        sport,
        type,
        name: trip.meters > 42_000 && kind === 'run' ? 'Marathon' : `${partOfDay(hour)} ${kind}`,
        start: trip.start,
        end: trip.end,
        meters: trip.meters,
        calories: Math.round(km * caloriesPerKm),
        service,
        climb: service === 'healthkit' ? undefined : Math.round(km * climbPerKm * chance.between(0.9, 1.2)),
        trip,
      },
    ];
  });
}

/**
 * Calories and metres are per minute: a swim of 40 minutes has 336 calories and 1600 metres.
 */
const indoors = {
  strength: { type: 'Traditional Strength Training', name: 'Strength training', calories: 5.6, meters: 0 },
  yoga: { type: 'Yoga', name: 'Yoga', calories: 3.4, meters: 0 },
  swim: { type: 'Swimming', name: 'Pool swim', calories: 8.4, meters: 40 },
  programme: { type: 'core', name: 'Core Builder', calories: 6.5, meters: 0 },
};

/** Workouts in the gym, its pool and the yoga studio, and on some Wednesday mornings a programme at home. */
function inside({ day, wake, time, id, luck, events, who }: DayOutline, stays: readonly Stay[]): Workout[] {
  const [chance, variety] = [luck('workouts'), luck('variety')];
  // Weekdays count from Monday as 0. `variety` is a generator of its own, so these draws leave the
  // durations from `chance` unchanged.
  const varies = (weekday: number) =>
    who.eventful && events.story === 'work' && weekdayOf(day) === weekday && variety.chance(0.4);
  const workout = (
    number: number,
    kind: keyof typeof indoors,
    start: Timestamp,
    minutes: number,
    stay?: Stay,
  ): Workout => {
    // Takes the rates out, so that only `type` and `name` are spread into the workout. Adding 100
    // to the number keeps its id apart from those of outdoor workouts, which count from 0.
    const { calories, meters, ...names } = indoors[kind];
    return {
      ...names,
      id: id('workout', 100 + number),
      sport: 'gym',
      start,
      end: start + minutes * MINUTE,
      meters: meters * minutes,
      calories: Math.round(calories * minutes),
      service: kind === 'programme' ? 'x' : 'healthkit',
      stay,
    };
  };
  const visited = stays
    .filter(({ place, start }) => (place === gym || place === yoga) && start >= time(0))
    .map((stay, i) => {
      const kind = stay.place === yoga ? 'yoga' : varies(4) ? 'swim' : 'strength';
      // Begins 8 minutes after arrival and ends at most 60 minutes after it, within the 66 minutes
      // that a workday usually plans for the gym.
      return workout(i, kind, stay.start + 8 * MINUTE, events.story === 'full' ? 45 : chance.whole(38, 52), stay);
    });
  return varies(2) ? [workout(50, 'programme', time(wake + 0.35), 20), ...visited] : visited;
}

export const workoutsOf = (outline: DayOutline, trips: readonly Trip[], stays: readonly Stay[]): Workout[] =>
  [...outside(outline, trips), ...inside(outline, stays)].sort((a, b) => a.start - b.start);

/** Steps per hour in places of these categories. */
const STROLL: Record<string, number> = {
  Park: 2900,
  Beach: 2600,
  'Scenic Lookout': 2400,
  Museum: 1900,
  Airport: 1500,
  'Grocery Store': 1900,
  Gym: 900,
};
/**
 * Also decides which journeys count by distance; those missing here get a flat 620 steps.
 */
const METERS_PER_STEP: Record<string, number> = { walking: 0.74, running: 1.04 };
const QUARTER = 15 * 60_000;

export function stepsOf(
  { wake, bed, time, id, luck, who, events }: DayOutline,
  { stays, trips }: Pick<DayPlan, 'stays' | 'trips'>,
) {
  // The `short` sample day (see `fullAndShortDay`) has hardly any data, and no steps.
  if (events.story === 'short') return [];
  const chance = luck('steps');
  const pottering = who.active * (events.story === 'cold' ? 260 : 800);
  // Slots lie on full quarters of an hour: waking at 7.1 gives 28, so the first slot starts at
  // 7:00.
  const first = Math.floor(wake * 4);
  return Array.from({ length: Math.ceil(bed * 4) - first }, (_, i) => {
    const start = time((first + i) / 4);
    const slot = { start, end: start + QUARTER };
    let steps = 0;
    for (const trip of trips) {
      if (!overlapDuration(slot, trip)) continue;
      // Spreads a journey's steps over the slots it touches: a walk of 1480 metres has 2000 steps,
      // and a slot with a quarter of its duration gets 500.
      const part = overlapDuration(slot, trip) / (trip.end - trip.start);
      // Other journeys count some steps, too, such as the walk to the subway.
      steps += part * (METERS_PER_STEP[trip.activity] ? trip.meters / (METERS_PER_STEP[trip.activity] ?? 1) : 620);
    }
    for (const stay of stays) {
      if (!overlapDuration(slot, stay)) continue;
      const strolls = STROLL[stay.place.category.name];
      // Rates are per hour, hence the division by 4: a full quarter in a park adds 290 to 870
      // steps, or none in 5% of cases.
      const moving = chance.chance(strolls ? 0.95 : 0.42);
      if (moving)
        steps += ((overlapDuration(slot, stay) / QUARTER) * (strolls ?? pottering) * chance.between(0.4, 1.2)) / 4;
    }
    // Slots below 12 steps are dropped before numbering, so the ids have no holes, but a dropped
    // slot shifts the ids after it.
    return { ...slot, steps: Math.round(steps) };
  })
    .filter(({ steps }) => steps >= 12)
    .map((slot, i) => ({ id: id('steps', i), ...slot }));
}
