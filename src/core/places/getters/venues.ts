import { UserStore } from '@/core/user/UserStore';
import type { NearbyPlace } from '../records';
import { type Coordinate, getPointKey, getSearchResultsKey, type PlacesState, type UserPlaces } from '../state';

/** In metres. Venues that are farther away are left out. */
const MAX_DISTANCE = 3000;
/** Venues are ranked by distance. Each visit of the user to a venue makes it rank as if it were this many metres closer. */
const METERS_PER_VISIT = 15;
const MOST_VISITS = 10;
/** Airports rank as if they were five metres away, because they are so large that their centre may be far off. */
const AIRPORT_SCORE = 5;

const scoreOf = ({ distance = 0, visits = 0, isAirport }: NearbyPlace): number =>
  isAirport ? AIRPORT_SCORE : distance - METERS_PER_VISIT * Math.min(visits, MOST_VISITS);

/** Returns how often a user has been to each venue. A visit that is listed on several days counts once. */
function countVisits(user: UserPlaces | undefined): Map<string, number> {
  const counts = new Map<string, number>();
  const visits = new Set([...(user?.days.values() ?? [])].flatMap((day) => day.visits));
  for (const { locationId } of visits) if (locationId) counts.set(locationId, (counts.get(locationId) ?? 0) + 1);
  return counts;
}

/**
 * Most likely first. `latitude` and `longitude` must be exactly those of the request, because responses are stored under
 * them.
 */
export function getNearbyPlaces(state: PlacesState, latitude: Coordinate, longitude: Coordinate): NearbyPlace[] {
  const candidates = (state.nearby.get(getPointKey(latitude, longitude)) ?? []).filter(
    ({ distance }) => typeof distance === 'number' && distance < MAX_DISTANCE,
  );
  // Counts only the viewer's own visits, because a coach's store also contains those of clients.
  const own = countVisits(state.users.get(UserStore.getViewer()?.id ?? ''));
  return candidates
    .map((place) => {
      const visits = own.get(place.locationId?.id ?? '');
      const isAirport = place.categoryList?.[0]?.shortName === 'Airport';
      return { ...place, ...(visits && { visits }), ...(isAirport && { isAirport }) };
    })
    .sort((a, b) => scoreOf(a) - scoreOf(b));
}

export function getNearbyPlacesFetched(state: PlacesState, latitude: Coordinate, longitude: Coordinate): boolean {
  return state.nearby.has(getPointKey(latitude, longitude));
}

export function getSearchFetched(
  state: PlacesState,
  latitude: Coordinate,
  longitude: Coordinate,
  keyword: string,
): boolean {
  return state.searches.has(getSearchResultsKey(latitude, longitude, keyword));
}

/** Returns undefined until the response has arrived. */
export function getSearchResults(
  state: PlacesState,
  latitude: Coordinate,
  longitude: Coordinate,
  keyword: string,
): NearbyPlace[] | undefined {
  return state.searches.get(getSearchResultsKey(latitude, longitude, keyword));
}
