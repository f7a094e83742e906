import type { Person } from '../account/person';
import type { Backend } from '../backend';
import { type DataTopic, maySee } from '../gate';
import { RefusedError, type Routes, requireSignIn, type SignedInRequest } from '../http';
import { addDays, type Day, type DayPlan, daysFrom, formatUtc, type Workout } from '../life';
import { possibleDaysOfRecord } from '../written';
import { heartRatesDuring } from './records';
import { heartZones } from './zones';

export type SportKind = 'run' | 'bike' | 'workout';

export interface Sport {
  id: string;
  start_time: string;
  end_time: string;
  duration: number;
  meters: number;
  calories: number;
  workout_type: string;
  name?: string;
  service: string;
  created_time?: string;
  climb?: number;
  /** The category of the place. Present only if `name` is the name of the place. */
  category_name?: string;
  visit?: { id: string; name: string; category_name: string };
  heartrates?: { min_heartrate: object; max_heartrate: object; count: number };
  points?: { lat: number; lon: number }[];
}

const kinds: Record<Workout['sport'], SportKind> = { run: 'run', ride: 'bike', gym: 'workout' };

function sportOf(plan: DayPlan, workout: Workout, withPoints: boolean): Sport {
  const { id, start, end, meters, calories, type, name, trip, service, climb, stay } = workout;
  const venue = stay && !stay.unnamed && { name: stay.place.name, category_name: stay.place.category.name };
  return {
    id,
    start_time: formatUtc(start),
    end_time: formatUtc(end),
    created_time: formatUtc(end),
    duration: Math.round((end - start) / 1000),
    meters,
    climb,
    calories,
    workout_type: type,
    name,
    // A yoga class has the name of its studio. Any other workout at a known place only contains the visit during which it
    // happened.
    ...(venue && (type === 'Yoga' ? venue : { visit: { id: stay.id, ...venue } })),
    service,
    heartrates: heartRatesDuring(plan, workout),
    points: withPoints && trip ? trip.points.map(({ lat, lon }) => ({ lat, lon })) : undefined,
  };
}

/** A day's workouts of a kind in the order of their start. */
export function sportsOn({ written }: Backend, owner: Person, day: Day, kind: SportKind, withPoints = false): Sport[] {
  const plan = owner.life.planOf(day);
  const lived = plan.workouts.filter(({ sport }) => kinds[sport] === kind);
  return written
    .recordsOn(
      owner,
      kind,
      day,
      lived.map((workout) => sportOf(plan, workout, withPoints)),
    )
    .sort((a, b) => Date.parse(a.start_time) - Date.parse(b.start_time));
}

/** Returns the latest workouts of a kind, newest first. Searches only the last half year. */
function latest(backend: Backend, request: SignedInRequest, kind: SportKind): Sport[] {
  const { owner, query } = request;
  let found: Sport[] = [];
  const wanted = Math.min(Number(query('num')) || 10, 200);
  const today = owner.life.today();
  for (let ago = 0; ago < 182 && found.length < wanted; ago++)
    found = found.concat(sportsOn(backend, owner, addDays(today, -ago), kind, query('points') === 'true').reverse());
  return found.slice(0, wanted).map(withoutHiddenFields(request, owner));
}

/**
 * Removes the fields that reveal where a workout happened. If there is a `category_name`, `name` is the name of the place,
 * so both are removed. The climb is removed because it is derived from the route.
 */
const withoutPlaces = ({ points, climb, visit, name, category_name, ...sport }: Sport): Sport =>
  category_name ? sport : { ...sport, name };

const withoutHeart = ({ heartrates, ...sport }: Sport): Sport => sport;

/**
 * Removes the fields of a workout that the viewer may not see. A viewer may be allowed to see the heart rate, but not the
 * places, or the other way round.
 */
export const withoutHiddenFields =
  ({ sees }: SignedInRequest, owner: Person) =>
  (sport: Sport): Sport => {
    const shown = sees('places', owner) ? sport : withoutPlaces(sport);
    return sees('activity', owner) ? shown : withoutHeart(shown);
  };

/**
 * Returns the workouts of some days. A workout over midnight belongs to both of its days, so one that began on the evening
 * before the first day is included.
 */
export function sportsOfDays(backend: Backend, request: SignedInRequest, kind: SportKind): Sport[] {
  const { owner, days } = request;
  const [first] = days;
  if (!first) return [];
  const midnight = owner.life.at(first, 0);
  const eveningBefore = sportsOn(backend, owner, addDays(first, -1), kind);
  return [
    ...eveningBefore.filter(({ end_time }) => Date.parse(end_time) >= midnight),
    ...days.flatMap((day) => sportsOn(backend, owner, day, kind)),
  ].map(withoutHiddenFields(request, owner));
}

/**
 * Finds a workout by its id, with the day that lists it. Searches only the people whose `topic` the viewer may see.
 */
export function findSport(backend: Backend, viewer: Person, id: string, topic: DataTopic) {
  const owners = backend.people.all().filter((person) => maySee(backend, viewer, person, topic));
  for (const day of possibleDaysOfRecord(id))
    for (const owner of owners)
      for (const kind of ['run', 'bike', 'workout'] as const) {
        const sport = sportsOn(backend, owner, day, kind, true).find((one) => one.id === id);
        if (sport) return { sport, owner, kind, day };
      }
  throw new RefusedError('There is no such workout');
}

export const addSportRoutes: Routes = (app, backend) => {
  const get = (path: string, topic: DataTopic, handle: (request: SignedInRequest) => object) =>
    app.get(path, requireSignIn(backend, topic, handle));
  const among = (request: SignedInRequest, kind: SportKind) => sportsOfDays(backend, request, kind);

  get('/v1/data/user/:user/days/:from/:to/runs', 'movement', (request) => ({
    runs: among(request, 'run'),
    running_workouts: [],
  }));
  get('/v1/data/user/:user/days/:from/:to/bikes', 'movement', (request) => ({
    bikes: among(request, 'bike'),
    biking_workouts: [],
  }));
  get('/v1/data/user/:user/days/:from/:to/gyms', 'movement', (request) => ({
    gym_workouts: among(request, 'workout'),
  }));
  get('/v1/data/user/:user/latest/runs', 'movement', (request) => ({
    runs: latest(backend, request, 'run'),
    workouts: [],
  }));
  get('/v1/data/user/:user/latest/bikes', 'movement', (request) => ({
    bikes: latest(backend, request, 'bike'),
    workouts: [],
  }));
  get('/v1/data/user/:user/latest/gyms', 'movement', (request) => ({
    gym_workouts: latest(backend, request, 'workout'),
    gyms: [],
  }));

  for (const kind of ['run', 'bike', 'workout'] as const)
    get(`/v1/data/${kind}/:id`, 'movement', (request) => {
      const { sport, owner } = findSport(backend, request.viewer, request.param('id'), 'movement');
      return { [kind]: withoutHiddenFields(request, owner)(sport) };
    });

  const place = ({ viewer, param }: SignedInRequest) => {
    const { sport, owner, day } = findSport(backend, viewer, param('id'), 'places');
    const time = Date.parse(sport.start_time);
    const { stays } = owner.life.planOf(day);
    const near = stays.findLast(({ start }) => start <= time) ?? stays[0];
    if (!near) return {};
    const { name, state, country } = near.place.city;
    return { city: name, state, country };
  };
  get('/v1/city/runId/:id', 'places', place);
  get('/v1/city/bikeId/:id', 'places', place);

  get('/:username/ai/heartratezones/:id', 'profile', ({ viewer, param }) => {
    const { sport, owner, day } = findSport(backend, viewer, param('id'), 'activity');
    const [start, end] = [Date.parse(sport.start_time), Date.parse(sport.end_time)];
    const beats = daysFrom(day, addDays(day, 1)).flatMap((one) => owner.life.planOf(one).heart);
    return { zones: heartZones(beats, start, end) };
  });
};
