import { PlacesStore } from '@/core/places/PlacesStore';
import type { NearbyPlace, Visit } from '@/core/places/records';
import { normalizeForSearch } from '@/core/text/words';
import { getRecordDayKey } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';

const MOST_ROWS = 55;
/** In metres. Visits that are nearer to each other than this were to the same place. */
const SAME_SPOT = 180;

/** The store returns an empty record for a visit that it does not hold. */
const isHeld = (visit: Partial<Visit>): visit is Visit => visit.id !== undefined;

export const visitNameOf = (visit: Partial<Visit> | undefined): string | undefined =>
  visit?.name?.trim() ? visit.name : undefined;

/**
 * Returns the places that match a search text. Without one, returns nearby places, airports, and places that the user has
 * visited before. In a busy area, fewer places count as nearby.
 */
export function filterNearbyPlaces(places: readonly NearbyPlace[], text: string): NearbyPlace[] {
  const wanted = normalizeForSearch(text);
  if (wanted.length < 2) {
    const reach = places.length < 30 ? 2000 : 750;
    return places.filter(({ distance = 0, isAirport, visits }) => distance < reach || isAirport || visits);
  }
  return places.filter(({ name, categoryList }) =>
    [name, categoryList?.[0]?.name].some((each) => normalizeForSearch(each).includes(wanted)),
  );
}

/** `searched` tells whether the neighbourhood was searched for exactly this text. */
export function buildVisitScreenState(visitId: string, text: string, searched: boolean) {
  const visit = PlacesStore.getVisitById(visitId);
  const { latitude, longitude } = visit;
  const nearby = PlacesStore.getNearbyPlaces(latitude, longitude);
  const found = searched ? PlacesStore.getSearchResults(latitude, longitude, text) : undefined;
  const rows = found?.length ? found : filterNearbyPlaces(nearby, text);
  return {
    viewer: UserStore.getViewer(),
    visit: isHeld(visit) ? visit : undefined,
    nearbyPlacesFetched: PlacesStore.getNearbyPlacesFetched(latitude, longitude),
    countryCode: PlacesStore.getCountryCodeForCountry(nearby[0]?.country),
    searchFetched: found !== undefined,
    filteredPlaces: text ? rows : rows.slice(0, MOST_ROWS),
  };
}

/**
 * Returns the user's other visits to the same spot that have no name either. If `visit` has a name, returns none. Friends'
 * visits are left out: the store also holds those, if the user has opened a friend's day.
 */
export function findOtherVisits(userId: string, visit: Visit): Visit[] {
  if (visitNameOf(visit)) return [];
  const isOwn = ({ id, startTime }: Visit) =>
    PlacesStore.getVisitsByDay(userId, getRecordDayKey(startTime)).some((own) => own.id === id);
  return PlacesStore.getVisitsByLocation(visit, SAME_SPOT).filter((other) => !visitNameOf(other) && isOwn(other));
}
