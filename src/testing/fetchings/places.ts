/*
 * Pairs requests for visits, travels, nearby places and passport data with their store reads.
 * Requests about a location first load the week's visits and take their coordinates from one of
 * them.
 */
import { PlacesActionCreators } from '@/core/places/PlacesActionCreators';
import { PlacesStore } from '@/core/places/PlacesStore';
import { after, day, type Fetchings, full, type Person, week, weekStart } from './asking';

/**
 * Takes the first visit with a non-empty name, or undefined if the week has none.
 */
const visitOf = ({ id }: Person) => PlacesStore.getAllVisitsForDays(id, week).find(({ name }) => name);
const fetchVisits = ({ id, username }: Person) =>
  PlacesActionCreators.fetchSmartVisitsByDays(id, username, weekStart, full, true);
/**
 * Builds an `ask` that calls `next` only once the visits have settled in the store. Without a
 * named visit, `next` is never called and no location request is sent.
 */
const aboutVisit = (next: (latitude: number, longitude: number, me: Person) => unknown) => (me: Person) =>
  after(
    fetchVisits(me),
    () => visitOf(me),
    ({ latitude = 0, longitude = 0 }) => next(latitude, longitude, me),
  );

/**
 * The location reads call `visitOf` again, so they look up the coordinates that were requested as
 * long as the stored visits stay the same.
 */
export const places: Fetchings[] = [
  [
    PlacesActionCreators,
    {
      fetchSmartVisitsByDays: [fetchVisits, ({ id }) => PlacesStore.getVisitsByDay(id, full)],
      fetchTravelsByDays: [
        ({ id, username }) => PlacesActionCreators.fetchTravelsByDays(id, username, weekStart, full, true),
        ({ id }) => PlacesStore.getTravelsByDay(id, full),
      ],
      fetchAndroidTravelsByDay: [
        ({ id }) => PlacesActionCreators.fetchAndroidTravelsByDay(id, full),
        ({ id }) => PlacesStore.getTravelsByDay(id, full),
      ],
      getIdentificationsForLatLong: [
        aboutVisit((latitude, longitude, me) =>
          PlacesActionCreators.getIdentificationsForLatLong(me.id, latitude, longitude),
        ),
        (me) => PlacesStore.getNearbyPlaces(visitOf(me)?.latitude, visitOf(me)?.longitude),
      ],
      getIdentificationsForLatLongSearch: [
        aboutVisit((latitude, longitude, me) =>
          PlacesActionCreators.getIdentificationsForLatLongSearch(me.id, latitude, longitude, 'a'),
        ),
        (me) => PlacesStore.getSearchResults(visitOf(me)?.latitude, visitOf(me)?.longitude, 'a'),
      ],
      getPassportInfo: [
        ({ id, username }) => PlacesActionCreators.getPassportInfo(id, username, `${day.year()}`, true),
        ({ id }) => PlacesStore.getPassportInfo(id, `${day.year()}`),
      ],
    },
  ],
];
