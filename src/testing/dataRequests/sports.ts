/*
 * Pairs requests about runs, bike rides and gym workouts with reads of TarrowStore. Detail
 * requests load the latest list of their kind first, take the id of its first record and pass that
 * on, and their readers derive the same id again.
 */
import { SportActionCreators } from '@/core/steps/SportActionCreators';
import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { type DataRequests, type Person, requestAfterLoading } from './common';

/**
 * Each function gives the id of the first listed record, or an empty string if the list is empty,
 * so the result stays a string for the store look-ups.
 */
const idOf = {
  run: ({ id }: Person) => TarrowStore.getLatestRuns(id)[0]?.id ?? '',
  bike: ({ id }: Person) => TarrowStore.getLatestBikes(id)[0]?.id ?? '',
  gym: ({ id }: Person) => TarrowStore.getLatestGyms(id)[0]?.id ?? '',
};
/**
 * Holds the functions themselves as they are when the module loads, so replacing a method on
 * SportActionCreators later doesn't change this table.
 */
const askFor = {
  run: SportActionCreators.getLatestRuns,
  bike: SportActionCreators.getLatestBikes,
  gym: SportActionCreators.getLatestGyms,
};
/**
 * Comes from the keys of idOf, so a new kind needs an entry in askFor too.
 */
type Kind = keyof typeof idOf;

/**
 * The follow-up receives the id and then the person, also where an action creator such as
 * fetchCityForRun is passed directly.
 */
const aboutLatest = (kind: Kind, next: (id: string, me: Person) => unknown) => (me: Person) =>
  requestAfterLoading(
    askFor[kind](me.id),
    () => idOf[kind](me),
    (id) => next(id, me),
  );
/**
 * The run and bike readers take `points` straight from this result, so it must be an object there.
 */
const latest = (kind: Kind) => (me: Person) => TarrowStore.getSportById(idOf[kind](me), me.id, kind);

export const sports: DataRequests[] = [
  [
    SportActionCreators,
    {
      getLatestRuns: [({ id }) => SportActionCreators.getLatestRuns(id), idOf.run],
      getLatestBikes: [({ id }) => SportActionCreators.getLatestBikes(id), idOf.bike],
      getLatestGyms: [({ id }) => SportActionCreators.getLatestGyms(id), idOf.gym],
      getRunById: [
        aboutLatest('run', (id, me) => SportActionCreators.getRunById(id, me.id, true)),
        (me) => latest('run')(me).points,
      ],
      getBikeById: [
        aboutLatest('bike', (id, me) => SportActionCreators.getBikeById(id, me.id, true)),
        (me) => latest('bike')(me).points,
      ],
      getWorkoutById: [aboutLatest('gym', (id, me) => SportActionCreators.getWorkoutById(id, me.id)), latest('gym')],
      fetchCityForRun: [
        aboutLatest('run', SportActionCreators.fetchCityForRun),
        (me) => TarrowStore.getLocation(idOf.run(me)),
      ],
      fetchCityForBike: [
        aboutLatest('bike', SportActionCreators.fetchCityForBike),
        (me) => TarrowStore.getLocation(idOf.bike(me)),
      ],
      getHrZonesForWorkout: [
        aboutLatest('run', (id, me) => SportActionCreators.getHrZonesForWorkout(me.id, me.username, id, 'run')),
        (me) => TarrowStore.getHeartrateZonesForWorkout(idOf.run(me)),
      ],
    },
  ],
];
