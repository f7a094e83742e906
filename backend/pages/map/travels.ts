import type { Person } from '../../account/person';
import type { Backend } from '../../backend';
import { sportsOn } from '../../days/sports';
import { type Day, metersBetween } from '../../life';
import { travelsOn } from '../../places/travels';
import { type Visit, visitsOf } from '../../places/visits';
import { validPlaces } from './route';
import type { Place } from './view';

export interface Travel {
  activity: string;
  points: readonly Place[];
}

const activities = new Map([
  ['Running', 'running'],
  ['Cycling', 'cycling'],
]);

/** The routes of a day's workouts. Contains workouts that the user has entered, and leaves out deleted ones. */
const sportsWays = (backend: Backend, owner: Person, day: Day): Travel[] =>
  (['run', 'bike'] as const)
    .flatMap((kind) => sportsOn(backend, owner, day, kind, true))
    .map(({ workout_type, points }) => ({
      activity: activities.get(workout_type) ?? 'walking',
      points: validPlaces(points),
    }))
    .filter(({ points }) => points.length > 1);

/** Places that are further apart than this, in metres, belong to different towns. */
const TOWN = 45_000;

export interface Town {
  name: string;
  visits: Visit[];
  /** The total duration of the visits, in seconds. */
  time: number;
  lat: number;
  lon: number;
}

const pointOf = ({ latitude, longitude }: Visit) => ({ lat: latitude, lon: longitude });

/** The visits and travels of some days, and the towns that were visited. The town with the most visits comes first. */
export class Journey {
  readonly visits: Visit[];
  readonly travels: Travel[];
  readonly towns: Town[] = [];

  constructor(backend: Backend, owner: Person, days: readonly Day[], ofSports: boolean) {
    this.visits = visitsOf(backend, owner, days, '');
    this.travels = days.flatMap((day) => (ofSports ? sportsWays : travelsOn)(backend, owner, day));
    for (const visit of this.visits) {
      const near = this.towns.find((town) => metersBetween(town, pointOf(visit)) < TOWN);
      if (near) {
        near.visits.push(visit);
        near.time += visit.duration;
      } else this.towns.push({ name: visit.city ?? '', visits: [visit], time: visit.duration, ...pointOf(visit) });
    }
    this.towns.sort((a, b) => b.visits.length - a.visits.length);
  }

  /** Returns what the map shows for the query's `cluster`: everything, or only one of the towns. */
  within(cluster: string, city: string): { visits: Visit[]; travels: Travel[] } {
    const wanted = city.trim().toLowerCase();
    const town =
      cluster === 'city'
        ? (this.towns.find(({ visits }) => visits.some((visit) => visit.city?.toLowerCase() === wanted)) ??
          this.towns[0])
        : /^\d+$/.test(cluster)
          ? this.towns[Number(cluster) % (this.towns.length || 1)]
          : ['smart', 'motion'].includes(cluster)
            ? this.towns[0]
            : undefined;
    if (!town) return this;
    // Neighbouring cities such as Boston and Cambridge count as one town, which has the name of the first one visited. If
    // the query names another one of them, the map shows only that city.
    const ofCity = town.visits.filter((visit) => visit.city?.toLowerCase() === wanted);
    const apart = cluster === 'city' && ofCity.length > 0 && town.name.toLowerCase() !== wanted;
    const spots = [
      ...new Map(ofCity.map((visit) => [visit.name, { lat: visit.latitude, lon: visit.longitude }])).values(),
    ];
    const isHere = (point: { lat: number; lon: number } | undefined) =>
      point !== undefined &&
      (apart ? spots.some((spot) => metersBetween(spot, point) < 300) : metersBetween(town, point) < TOWN);
    return {
      visits: apart ? ofCity : town.visits,
      travels: this.travels.filter(({ points }) => isHere(points[0]) && isHere(points.at(-1))),
    };
  }
}
