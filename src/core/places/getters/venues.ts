import { UserStore } from '@/core/user/UserStore';
import type { NearbyPlace } from '../records';
import { type Coordinate, type PlacesState, pointKey, searchKey } from '../state';

/** Metres: what lies farther away is no candidate. */
const FAR = 3000;
/** Each own visit brings a venue nearer by so many metres, up to ten of them. */
const METERS_PER_VISIT = 15;
const MOST_VISITS = 10;
/** An airport is where somebody is, however far its middle. */
const AIRPORT_SCORE = 5;

const scoreOf = ({ distance = 0, visits = 0, isAirport }: NearbyPlace): number =>
  isAirport ? AIRPORT_SCORE : distance - METERS_PER_VISIT * Math.min(visits, MOST_VISITS);

/** The likeliest first. Ask with the very numbers that the request was made with. */
export function getNearbyPlaces(state: PlacesState, latitude: Coordinate, longitude: Coordinate): NearbyPlace[] {
  const candidates = (state.nearby.get(pointKey(latitude, longitude)) ?? []).filter(
    ({ distance }) => typeof distance === 'number' && distance < FAR,
  );
  // A coach's store also holds the visits of clients.
  const own = state.users.get(UserStore.getViewer()?.id ?? '');
  return candidates
    .map((place) => {
      const visits = own?.visitsPerPlace.get(place.locationId?.id ?? '');
      const isAirport = place.categoryList?.[0]?.shortName === 'Airport';
      return { ...place, ...(visits && { visits }), ...(isAirport && { isAirport }) };
    })
    .sort((a, b) => scoreOf(a) - scoreOf(b));
}

export function getNearbyPlacesFetched(state: PlacesState, latitude: Coordinate, longitude: Coordinate): boolean {
  return state.nearby.has(pointKey(latitude, longitude));
}

export function getSearchFetched(
  state: PlacesState,
  latitude: Coordinate,
  longitude: Coordinate,
  keyword: string,
): boolean {
  return state.searches.has(searchKey(latitude, longitude, keyword));
}

/** Undefined until the search has been answered. */
export function getSearchResults(
  state: PlacesState,
  latitude: Coordinate,
  longitude: Coordinate,
  keyword: string,
): NearbyPlace[] | undefined {
  return state.searches.get(searchKey(latitude, longitude, keyword));
}
