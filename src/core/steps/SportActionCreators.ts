import { ApiClient, path, stored } from '@/core/api';
import { attempt } from '@/core/tarrow/creators/attempt';
import type { HeartrateZones, Received, Sport, SportGroup, SportLocation } from '@/core/tarrow/records';
import { TarrowActions } from '@/core/tarrow/TarrowActions';

type Sports = Received<Sport>[];
type City = Omit<SportLocation, 'id'>;

const receiveSports = (userId: string, ...sports: SportGroup[]): void =>
  TarrowActions.receiveTarrowSports({ userId, sports });

/** A failed request says nothing about the place, and the first answer that is filed stays. */
const hasPlace = ({ city, state, country }: City): boolean => Boolean(city || state || country);

/** In the back end's own form, with snake_case keys. */
const create = (address: string, userId: string, item: object): Promise<void> =>
  attempt(async () => {
    await stored(ApiClient.postJson(address, null, { items: [item], user_id: userId }));
  });

/** Requests for runs, rides and gym workouts. `TarrowStore` keeps what they bring. */
export const SportActionCreators = {
  getLatestRuns: (userId: string, num = 5): Promise<void> =>
    attempt(async () => {
      const { runs, workouts } = await ApiClient.getJson<{ runs: Sports; workouts: Sports }>(
        path`data/user/${userId}/latest/runs/`,
        { num, points: true },
      );
      receiveSports(userId, { type: 'runs', sport: runs }, { type: 'runs', sport: workouts });
    }),
  getLatestBikes: (userId: string, num = 5): Promise<void> =>
    attempt(async () => {
      const { bikes, workouts } = await ApiClient.getJson<{ bikes: Sports; workouts: Sports }>(
        path`data/user/${userId}/latest/bikes/`,
        { num, points: true },
      );
      receiveSports(userId, { type: 'bikes', sport: bikes }, { type: 'bikes', sport: workouts });
    }),
  getLatestGyms: (userId: string, num = 5): Promise<void> =>
    attempt(async () => {
      const { gymWorkouts, gyms } = await ApiClient.getJson<{ gymWorkouts: Sports; gyms: Sports }>(
        path`data/user/${userId}/latest/gyms/`,
        { num },
      );
      receiveSports(userId, { type: 'workouts', sport: gymWorkouts }, { type: 'visits', sport: gyms });
    }),

  getRunById: (id: string, userId: string, force = false): Promise<void> =>
    attempt(async () => {
      const { run = null } = await ApiClient.getJson<{ run: Sport }>(
        path`data/run/${id}/`,
        { points: true },
        3600,
        force,
      );
      receiveSports(userId, { type: 'runs', sport: [run] });
    }),
  getBikeById: (id: string, userId: string, force = false): Promise<void> =>
    attempt(async () => {
      const { bike = null } = await ApiClient.getJson<{ bike: Sport }>(
        path`data/bike/${id}/`,
        { points: true },
        3600,
        force,
      );
      receiveSports(userId, { type: 'bikes', sport: [bike] });
    }),
  getWorkoutById: (id: string, userId: string): Promise<void> =>
    attempt(async () => {
      const { workout = null } = await ApiClient.getJson<{ workout: Sport }>(path`data/workout/${id}/`);
      receiveSports(userId, { type: 'workouts', sport: [workout] });
    }),

  fetchCityForRun: (id: string): Promise<void> =>
    attempt(async () => {
      const answer = await ApiClient.getJson<City>(path`city/runId/${id}`);
      const { city, state, country } = answer;
      if (hasPlace(answer)) TarrowActions.receiveRunLocation({ id, city, state, country });
    }),
  fetchCityForBike: (id: string): Promise<void> =>
    attempt(async () => {
      const answer = await ApiClient.getJson<City>(path`city/bikeId/${id}`);
      const { city, state, country } = answer;
      if (hasPlace(answer)) TarrowActions.receiveBikeLocation({ id, city, state, country });
    }),

  /** `type` is the sport as screens name it: "run", "bike" or "gym". */
  getHrZonesForWorkout: (_userId: string, username: string, id: string, type: string): Promise<void> =>
    attempt(async () => {
      const zones = await ApiClient.getJsonFromWebsite<{ zones: HeartrateZones }>(
        path`${username}/ai/heartratezones/${id}/?type=${type}`,
      );
      TarrowActions.receiveWorkoutZones({ id, zones });
    }),

  createRun: (userId: string, item: object): Promise<void> => create('ingest/run', userId, item),
  createBike: (userId: string, item: object): Promise<void> => create('ingest/bike', userId, item),
  createWorkout: (userId: string, item: object): Promise<void> => create('ingest/workout', userId, item),
};
