import type { PlaceCategory, Visit } from '@/core/places/records';
import { sum } from '../extremes';
import type { VisitCategory } from '../summaries';

/** Visits have moved to the places store. Old callers here get an empty list. */
function movedToPlacesStore(): never[] {
  console.log('Places and visits: ask the places store');
  return [];
}
export const getVisitsByDay = movedToPlacesStore;
export const getTopPlaces = movedToPlacesStore;
export const getVisitsForDaysByDay = movedToPlacesStore;
export const getAllVisitsForDays = movedToPlacesStore;
export const getPlacesForVisits = movedToPlacesStore;
export const getRestaurantsByDay = (): undefined => undefined;

/** Returns each city once. A non-breaking space keeps the first two words of a name on one line. */
export function getCitiesForPlaces(_state: unknown, places: readonly { city?: string }[]): string[] {
  const cities = places.flatMap(({ city }) => (city ? [city.replace(' ', '\u00a0')] : []));
  return [...new Set(cities)];
}

const UNINTERESTING = ['', 'Professional', 'Residence'];

const secondsOf = ({ startTime, endTime }: Visit): number =>
  startTime && endTime ? endTime.diff(startTime, 'second') : 0;

/** Returns the widest category, which is the last one. For shops, returns the second one, because "Shops" says less. */
function parentOf(categories: readonly PlaceCategory[]): PlaceCategory | undefined {
  if (categories.length < 2) return undefined;
  const widest = categories.at(-1);
  return widest?.shortName === 'Shops' ? categories[1] : widest;
}

/** Time and visits by category, the most visited first. */
export function getCategoriesForVisits(_state: unknown, visits?: readonly Visit[]): VisitCategory[] {
  const places = new Map<string, Visit[]>();
  for (const visit of visits ?? []) {
    if (!visit.name || visit.name === ' ' || !visit.categories?.length) continue;
    places.set(visit.name, [...(places.get(visit.name) ?? []), visit]);
  }
  const byCategory = new Map<string | undefined, VisitCategory>();
  for (const stays of places.values()) {
    const categories = stays[0]?.categories ?? [];
    const { shortName, name, iconPrefix } = categories[0] ?? {};
    const parent = parentOf(categories);
    const entry = byCategory.get(shortName) ?? {
      shortName,
      name,
      icon: iconPrefix ?? parent?.iconPrefix,
      time: 0,
      count: 0,
      places: 0,
      parent: parent?.shortName ?? '',
      parentIcon: parent?.iconPrefix ?? '',
    };
    entry.time += sum(stays.map(secondsOf));
    entry.count += stays.length;
    entry.places += 1;
    byCategory.set(shortName, entry);
  }
  return [...byCategory.values()]
    .filter(({ parent }) => !UNINTERESTING.includes(parent))
    .sort((a, b) => b.count - a.count);
}
