/*
 * Pairs each request about visits, travels and nearby places with a read of PlacesStore. The two
 * look-ups by coordinates need a visit first, so aboutVisit loads the week's visits, picks one
 * with visitOf and passes its position on. Their readers call visitOf again to ask the store about
 * the same position.
 */
import { PlacesActionCreators } from '@/core/places/PlacesActionCreators';
import { PlacesStore } from '@/core/places/PlacesStore';
import {
  type DataRequests,
  dayKeyWithAllData,
  dayWithAllData,
  type Person,
  requestAfterLoading,
  week,
  weekStart,
} from './common';

/**
 * Takes the first visit of the week that has a name, skipping those where it is absent or empty,
 * and gives undefined if none is left.
 */
const visitOf = ({ id }: Person) => PlacesStore.getAllVisitsForDays(id, week).find(({ name }) => name);
/**
 * Covers weekStart to dayKeyWithAllData, so that visitOf has visits to find.
 */
const fetchVisits = ({ id, username }: Person) =>
  PlacesActionCreators.fetchSmartVisitsByDays(id, username, weekStart, dayKeyWithAllData, true);
/**
 * Builds the request function of an entry: the outer call fixes what to do with the position, the
 * inner one takes the person. A coordinate that is undefined becomes 0, while null would pass
 * through.
 */
const aboutVisit = (next: (latitude: number, longitude: number, me: Person) => unknown) => (me: Person) =>
  requestAfterLoading(
    fetchVisits(me),
    () => visitOf(me),
    ({ latitude = 0, longitude = 0 }) => next(latitude, longitude, me),
  );

/**
 * The passport request and its reader both need the year as text, hence the template strings.
 */
export const places: DataRequests[] = [
  [
    PlacesActionCreators,
    {
      fetchSmartVisitsByDays: [fetchVisits, ({ id }) => PlacesStore.getVisitsByDay(id, dayKeyWithAllData)],
      fetchTravelsByDays: [
        ({ id, username }) => PlacesActionCreators.fetchTravelsByDays(id, username, weekStart, dayKeyWithAllData, true),
        ({ id }) => PlacesStore.getTravelsByDay(id, dayKeyWithAllData),
      ],
      fetchAndroidTravelsByDay: [
        ({ id }) => PlacesActionCreators.fetchAndroidTravelsByDay(id, dayKeyWithAllData),
        ({ id }) => PlacesStore.getTravelsByDay(id, dayKeyWithAllData),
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
        ({ id, username }) => PlacesActionCreators.getPassportInfo(id, username, `${dayWithAllData.year()}`, true),
        ({ id }) => PlacesStore.getPassportInfo(id, `${dayWithAllData.year()}`),
      ],
    },
  ],
];
