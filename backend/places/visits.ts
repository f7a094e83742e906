import type { Person } from '../account/person';
import type { Backend } from '../backend';
import { addDays, type Day, formatUtc, type Place, type Stay, seededId, type VenueCategory } from '../life';
import { importedStays, sampleOutingOf } from './outing';

export interface CategoryRecord {
  id?: string;
  foursquare_id?: string;
  name: string;
  short_name?: string;
  plural_name?: string;
  /** The URL of the icon, to which the app adds a size and ".png". */
  icon_prefix?: string;
  color?: string;
}

export interface Identification {
  name: string;
  city?: string;
  country?: string;
  category_list: CategoryRecord[];
  location_id: string;
  street_address?: string;
  latitude: number;
  longitude: number;
  /** "user" for a place that the user has named. */
  source: string;
}

export interface VisitRecord {
  id: string;
  start_time: string;
  end_time: string;
  /** Seconds. */
  duration: number;
  latitude: number;
  longitude: number;
  city?: string;
  state?: string;
  country?: string;
  service: string;
  created_time: string;
  /** Shorter stays that were merged into this one. */
  merged?: { start_time: string; end_time: string }[];
  /** The place of the visit; undefined until it is known. */
  identification?: Identification;
}

/** The visit as it is sent in responses: the app reads some fields of the identification from the visit itself. */
export interface Visit extends VisitRecord {
  name?: string;
  categories?: CategoryRecord[];
  category_icon_prefix?: string;
  category_name?: string;
  location_id?: string;
  source?: string;
}

export const locationId = ({ name, address }: Place): string => seededId('2020-01-01', 'location', name, address);

export const categoryRecord = (category: VenueCategory, origin: string): CategoryRecord => ({
  id: category.id,
  foursquare_id: category.id,
  name: category.name,
  short_name: category.short,
  plural_name: category.plural,
  icon_prefix: `${origin}venues/${category.icon}`,
});

const identificationOf = (place: Place, origin: string): Identification => ({
  name: place.name,
  city: place.city.name,
  country: place.city.country,
  category_list: [categoryRecord(place.category, origin)],
  location_id: locationId(place),
  street_address: place.address,
  latitude: place.lat,
  longitude: place.lon,
  source: 'foursquare',
});

const visitOf = ({ id, start, end, place, unnamed }: Stay, origin: string, service = 'quorvel'): VisitRecord => ({
  id,
  start_time: formatUtc(start),
  end_time: formatUtc(end),
  duration: Math.round((end - start) / 1000),
  latitude: place.lat,
  longitude: place.lon,
  city: place.city.name,
  state: place.city.state,
  country: place.city.country,
  service,
  created_time: formatUtc(end),
  identification: unnamed ? undefined : identificationOf(place, origin),
});

function withName(visit: VisitRecord): Visit {
  const { identification } = visit;
  if (!identification) return visit;
  const { name, category_list: categories, location_id, source } = identification;
  const [main] = categories;
  return {
    ...visit,
    name,
    categories,
    category_icon_prefix: main?.icon_prefix,
    category_name: main?.name,
    location_id,
    source,
  };
}

function thirdsOf({ start, end }: Stay): VisitRecord['merged'] {
  const third = (end - start) / 3;
  return [1, 2].map((part) => ({
    start_time: formatUtc(start + part * third),
    end_time: formatUtc(start + (part + 1) * third),
  }));
}

function livedOn(owner: Person, days: readonly Day[], origin: string): VisitRecord[] {
  const { life } = owner;
  const [outing, imported] = [sampleOutingOf(owner), importedStays(owner)];
  const staysOn = (day: Day) =>
    life.planOf(day).stays.flatMap((stay) => {
      if (stay.id !== outing?.host.id) return stay;
      return outing.stays.filter(({ start, end }) => start < life.at(day, 24) && end > life.at(day, 0));
    });
  const stays = new Map(days.flatMap(staysOn).map((stay) => [stay.id, stay]));
  return [...stays.values()].map((stay) => ({
    ...visitOf(stay, origin, imported.get(stay.id)),
    ...(stay === outing?.rest && { merged: thirdsOf(stay) }),
  }));
}

/** The visits that overlap some days, in order and without duplicates. */
export function visitsOf({ written }: Backend, owner: Person, days: readonly Day[], origin: string): Visit[] {
  const [first] = days;
  if (!first) return [];
  const lived = livedOn(owner, days, origin).flatMap((visit) => written.withEdits(owner, visit) ?? []);
  // Visits are stored under the day on which they began. The day before is searched as well, because a visit may have ended
  // after midnight.
  const midnight = formatUtc(owner.life.at(first, 0));
  const added = [addDays(first, -1), ...days]
    .flatMap((day) => written.recordsOn<VisitRecord>(owner, 'visit', day, []))
    .filter(({ end_time }) => end_time > midnight);
  return [...lived, ...added]
    .sort((a, b) => (a.start_time < b.start_time ? -1 : 1))
    .map(({ identification, ...visit }) => {
      const forgotten = identification && written.isDeleted(owner, identification.location_id);
      return withName(forgotten ? visit : { ...visit, identification });
    });
}
