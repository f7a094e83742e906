/*
 * Asks the back end for a user's workouts, their cities and their heart rate zones, and passes
 * what comes back to `TarrowActions`. A read hands its request and a callback to `read`, and the
 * callback dispatches the result; a creation goes through `create`, which posts a single item and
 * dispatches nothing itself. Callers never get records from these methods: a read resolves to a
 * boolean and a creation to an `Outcome`. Workouts travel in groups, and the `type` of a group
 * decides under which kind they are stored.
 */
import { ApiClient, type Outcome, path, rejectIfRefused } from '@/core/api';
import { read, write } from '@/core/tarrow/creators/requests';
import type { HeartrateZones, ReceivedRecord, Sport, SportGroup, SportLocation } from '@/core/tarrow/records';
import { TarrowActions } from '@/core/tarrow/TarrowActions';

type Sports = ReceivedRecord<Sport>[];
type City = Omit<SportLocation, 'id'>;

const receiveSports = (userId: string, ...sports: SportGroup[]): void =>
  TarrowActions.receiveTarrowSports({ userId, sports });

/**
 * Whether the response contains a place. A failed response has none, and must not be stored: the first place that is stored
 * for a workout is final.
 */
const hasPlace = ({ city, state, country }: City): boolean => Boolean(city || state || country);

/** `item` is sent as it is, so its keys must be in snake case. */
const create = (address: string, userId: string, item: object): Promise<Outcome> =>
  write(async () => {
    // Without this `await`, the callback would end before the answer is checked, and a refusal
    // could not reach `write` as a rejection.
    await rejectIfRefused(ApiClient.postJson(address, null, { items: [item], user_id: userId }));
  });

/** Requests for runs, rides and gym workouts. Results arrive in `TarrowStore`. */
export const SportActionCreators = {
  // `num` and `points` are sent in the query as text, so the defaults arrive as "5" and "true".
  // The request for gyms leaves `points` out.
  getLatestRuns: (userId: string, num = 5): Promise<boolean> =>
    read(
      ApiClient.getJson<{ runs: Sports; workouts: Sports }>(path`data/user/${userId}/latest/runs/`, {
        num,
        points: true,
      }),
      ({ runs, workouts }) => {
        // Both lists get the type "runs", so running workouts are listed among the runs. If the
        // response lacks one of them, its group has no `sport`, which the store accepts.
        receiveSports(userId, { type: 'runs', sport: runs }, { type: 'runs', sport: workouts });
      },
    ),
  getLatestBikes: (userId: string, num = 5): Promise<boolean> =>
    read(
      ApiClient.getJson<{ bikes: Sports; workouts: Sports }>(path`data/user/${userId}/latest/bikes/`, {
        num,
        points: true,
      }),
      ({ bikes, workouts }) => {
        receiveSports(userId, { type: 'bikes', sport: bikes }, { type: 'bikes', sport: workouts });
      },
    ),
  getLatestGyms: (userId: string, num = 5): Promise<boolean> =>
    read(
      ApiClient.getJson<{ gymWorkouts: Sports; gyms: Sports }>(path`data/user/${userId}/latest/gyms/`, { num }),
      ({ gymWorkouts, gyms }) => {
        // These two stay separate groups, yet `getLatestGyms` of the store returns records from
        // both.
        receiveSports(userId, { type: 'workouts', sport: gymWorkouts }, { type: 'visits', sport: gyms });
      },
    ),

  getRunById: (id: string, userId: string, force = false): Promise<boolean> =>
    read(ApiClient.getJson<{ run: Sport }>(path`data/run/${id}/`, { points: true }, 3600, force), ({ run = null }) => {
      // A response without a run makes this `[null]`, and the store skips null entries. The
      // address contains only the run's id, so `userId` matters only here: it must be the owner's,
      // or the run is stored under the wrong user.
      receiveSports(userId, { type: 'runs', sport: [run] });
    }),
  getBikeById: (id: string, userId: string, force = false): Promise<boolean> =>
    read(
      ApiClient.getJson<{ bike: Sport }>(path`data/bike/${id}/`, { points: true }, 3600, force),
      ({ bike = null }) => {
        receiveSports(userId, { type: 'bikes', sport: [bike] });
      },
    ),
  getWorkoutById: (id: string, userId: string): Promise<boolean> =>
    read(ApiClient.getJson<{ workout: Sport }>(path`data/workout/${id}/`), ({ workout = null }) => {
      receiveSports(userId, { type: 'workouts', sport: [workout] });
    }),

  fetchCityForRun: (id: string): Promise<boolean> =>
    read(ApiClient.getJson<City>(path`city/runId/${id}`), (response) => {
      const { city, state, country } = response;
      // The id comes from the argument, because the response is not expected to have one. Other
      // fields of the response, such as a `status`, are not passed on.
      if (hasPlace(response)) TarrowActions.receiveRunLocation({ id, city, state, country });
    }),
  fetchCityForBike: (id: string): Promise<boolean> =>
    read(ApiClient.getJson<City>(path`city/bikeId/${id}`), (response) => {
      const { city, state, country } = response;
      if (hasPlace(response)) TarrowActions.receiveBikeLocation({ id, city, state, country });
    }),

  /** `type` is "run", "bike" or "gym". */
  getHrZonesForWorkout: (_userId: string, username: string, id: string, type: string): Promise<boolean> =>
    read(
      ApiClient.getJsonFromWebsite<{ zones: HeartrateZones }>(path`${username}/ai/heartratezones/${id}/?type=${type}`),
      (zones) => {
        TarrowActions.receiveWorkoutZones({ id, zones });
      },
    ),

  createRun: (userId: string, item: object): Promise<Outcome> => create('ingest/run', userId, item),
  createBike: (userId: string, item: object): Promise<Outcome> => create('ingest/bike', userId, item),
  createWorkout: (userId: string, item: object): Promise<Outcome> => create('ingest/workout', userId, item),
};
