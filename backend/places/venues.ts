import type { Person } from '../account/person';
import type { Backend } from '../backend';
import { addDays, type City, daysFrom, type GeoPoint, metersBetween, type Place, venues } from '../life';
import { homes } from '../life/atlas';
import { NO_DAY } from '../written';
import { categoryRecord, type Identification, locationId } from './visits';

/** The radius of a search, in metres. */
const NEIGHBORHOOD = 10_000;
/** Visits that are less than this apart, in metres, belong to the same place. */
const SPOT = 150;

/** The places that a user has named, such as a friend's flat or a cabin. Nobody else sees them. */
const ownPlaces = ({ written }: Backend, owner: Person): (Identification & { id: string })[] =>
  written.recordsOn(owner, 'place', NO_DAY, []);

/** Finds a user's own place with the same name nearby, so that naming it again doesn't create another one. */
export const ownPlaceAt = (backend: Backend, owner: Person, name: string, at: GeoPoint): string | undefined =>
  ownPlaces(backend, owner).find(
    (place) => place.name === name && metersBetween(at, { lat: place.latitude, lon: place.longitude }) < SPOT,
  )?.id;

export function saveOwnPlace(backend: Backend, owner: Person, place: Identification): void {
  const id = place.location_id;
  if (!ownPlaces(backend, owner).some((known) => known.id === id))
    backend.written.addDerived(owner, 'place', NO_DAY, { ...place, id });
}

/** No sample journey is longer than this, so each user was at home at least once within this many days. */
const HOME_AGAIN = 14;

/** The user's home, which only the user themselves can find in a search. */
function homeOf({ life }: Person): Place[] {
  const today = life.today();
  const stays = daysFrom(addDays(today, -HOME_AGAIN), today).flatMap((day) => life.planOf(day).stays);
  return homes.filter((home) => stays.some(({ place }) => place === home));
}

/** The city of the nearest known place, if one is near enough. */
export function cityAt(point: GeoPoint): City | undefined {
  const [nearest] = [...homes, ...venues]
    .map((place) => ({ city: place.city, distance: metersBetween(point, place) }))
    .sort((a, b) => a.distance - b.distance);
  return nearest && nearest.distance < NEIGHBORHOOD ? nearest.city : undefined;
}

/** The places around a point, the nearest first. Their name or category contains all words of the keyword. */
export function venuesNear(backend: Backend, owner: Person, point: GeoPoint, origin: string, keyword = '') {
  const words = keyword.toLowerCase().split(/\s+/);
  const known = [...homeOf(owner), ...venues].map((place) => ({
    name: place.name,
    distance: Math.round(metersBetween(point, place)),
    location_id: { id: locationId(place) },
    category_list: [categoryRecord(place.category, origin)],
    country: place.city.country,
    street_address: place.address,
    source: 'foursquare',
  }));
  const own = ownPlaces(backend, owner).map((place) => ({
    name: place.name,
    distance: Math.round(metersBetween(point, { lat: place.latitude, lon: place.longitude })),
    location_id: { id: place.id },
    category_list: place.category_list,
    country: place.country,
    street_address: place.street_address,
    source: place.source,
  }));
  return [...own, ...known]
    .filter(({ name, distance, category_list: [category] }) => {
      const about = `${name} ${category?.name ?? ''}`.toLowerCase();
      return distance < NEIGHBORHOOD && words.every((word) => about.includes(word));
    })
    .sort((a, b) => a.distance - b.distance)
    .slice(0, 50);
}
