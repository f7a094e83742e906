/*
 * Turns visits into ranked groups in stages: visits become places, places are summed up by
 * category or by city, and cities are listed under their country. Counts, times and the first and
 * last dates seen are added up on the way. The sums are kept on new group objects, so the visits
 * passed in stay unchanged.
 */
import { getCountryCodes } from '../countries';
import { getLocationKey } from '../geography';
import { getMapColorsForPlace, getMapOpacitiesForPlace, getMapScalesForPlace, type MarkedPlace } from '../mapMarkers';
import { earlierOf, laterOf } from '../order';
import type { Visit } from '../records';
import type {
  MarkerAppearance,
  ParsedColor,
  Place,
  PlaceCategoryGroup,
  PlaceCityGroup,
  PlaceCountryGroup,
} from '../summaries';

const COUNTRY_CODES = getCountryCodes();
const MOST_PLACES = 30;

const byCount = <T extends { count: number }>(groups: Iterable<T>): T[] =>
  [...groups].sort((a, b) => b.count - a.count);

/**
 * Both times must exist, because the grouping calls `diff` on them and compares them.
 */
const isPlaced = (visit: Partial<Visit>): visit is Visit => Boolean(visit.latitude && visit.startTime && visit.endTime);

/** Groups visits by name, or by position if they have none. The most visited place comes first. */
export function filterPlaces(visits: readonly Partial<Visit>[]): Place[] {
  const places = new Map<string, Place>();
  for (const visit of visits.filter(isPlaced)) {
    const { startTime, endTime } = visit;
    const time = endTime.diff(startTime, 'second');
    // The name alone decides, so visits with the same name form one place wherever they are.
    const key = visit.name || getLocationKey(visit);
    // A place starts as a copy of its first visit, so its city and categories come from that one.
    // Later visits change only the totals and the dates.
    const place = places.get(key);
    if (place) {
      place.count += 1;
      place.time += time;
      place.firstSeen = earlierOf(place.firstSeen, startTime);
      place.lastSeen = laterOf(place.lastSeen, endTime);
    } else places.set(key, { ...visit, count: 1, time, firstSeen: startTime, lastSeen: endTime });
  }
  return [...places.values()].sort((a, b) => b.count - a.count || b.time - a.time);
}

/**
 * Expects `#` and six hex digits: `#2879be` gives red 40, green 121, blue 190.
 */
function parseColor(color: string): ParsedColor {
  const value = Number.parseInt(color.slice(1), 16);
  return { red: value >> 16, green: (value >> 8) & 255, blue: value & 255, alpha: 1 };
}

export const addExtrasToPlaces = <T extends MarkedPlace>(places: readonly T[]): (T & MarkerAppearance)[] =>
  places.map((place) => {
    const colors = getMapColorsForPlace(place);
    return {
      ...place,
      colors,
      opacities: getMapOpacitiesForPlace(place),
      scales: getMapScalesForPlace(place),
      bgColor: parseColor(colors.background),
      fgColor: parseColor(colors.foreground),
    };
  });

/**
 * Only a literal `true` gives the type with marker appearance. A plain boolean gives `Place[]`.
 */
export function getPlacesFromVisits(visits: readonly Partial<Visit>[], withExtras: true): (Place & MarkerAppearance)[];
export function getPlacesFromVisits(visits: readonly Partial<Visit>[], withExtras?: boolean): Place[];
export function getPlacesFromVisits(visits: readonly Partial<Visit>[], withExtras = false): Place[] {
  const places = filterPlaces(visits);
  return withExtras ? addExtrasToPlaces(places) : places;
}

/** Groups places by their main category. */
export function getCategoriesForPlaces(places: readonly Place[]): PlaceCategoryGroup[] {
  const groups = new Map<string | undefined, PlaceCategoryGroup>();
  for (const place of places) {
    // Only the first category counts, so a place never adds to two groups. Places without one are
    // left out.
    const { id, shortName, name, iconPrefix: icon } = place.categories?.[0] ?? {};
    if (!name) continue;
    const group = groups.get(shortName) ?? { id, shortName, name, icon, time: 0, count: 0, places: [] };
    group.time += place.time;
    group.count += place.count;
    group.places.push(place);
    groups.set(shortName, group);
  }
  return byCount(groups.values());
}

export const getCountryCodeForCountry = (name: string | undefined): string | undefined => COUNTRY_CODES.get(name ?? '');

function groupByCity(places: readonly Place[]): PlaceCityGroup[] {
  const cities = new Map<string, PlaceCityGroup>();
  for (const place of places) {
    const { city, state, country, time, count, firstSeen, lastSeen } = place;
    if (!city) continue;
    // Found before the key, because the key depends on it. A group takes its `city` from its first
    // place, in Japan too.
    const countryCode = getCountryCodeForCountry(country);
    // In Japan, the `city` of a venue is only a ward. People think of the prefecture, which is the `state`.
    const key = (countryCode === 'JP' && state) || city;
    const group = cities.get(key);
    if (group) {
      group.time += time;
      group.count += count;
      group.places.push(place);
      group.firstSeen = earlierOf(group.firstSeen, firstSeen);
      group.lastSeen = laterOf(group.lastSeen, lastSeen);
    } else cities.set(key, { city, state, country, countryCode, time, count, places: [place], firstSeen, lastSeen });
  }
  // Cut only after summing, so `count` and `time` still cover the places dropped here. The first
  // 30 in input order stay, which are the most visited if the list comes from `filterPlaces`.
  return [...cities.values()].map((city) => ({ ...city, places: city.places.slice(0, MOST_PLACES) }));
}

export function getCitiesForPlaces(places: readonly Place[]): {
  cities: PlaceCityGroup[];
  countries: PlaceCountryGroup[];
} {
  const cities = groupByCity(places);
  const countries = new Map<string, PlaceCountryGroup>();
  for (const city of cities) {
    const { countryCode, country: name } = city;
    // Such a city still appears in `cities`, but under no country.
    if (!countryCode) continue;
    const country = countries.get(countryCode) ?? { name, countryCode, places: [], count: 0 };
    country.places.push(city);
    // Counts cities, not visits: a country with two cities visited ten times each has a count of
    // 2.
    country.count += 1;
    countries.set(countryCode, country);
  }
  return { cities: byCount(cities), countries: byCount(countries.values()) };
}
