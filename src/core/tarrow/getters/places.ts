import type { PlaceCategory, Visit } from '@/core/places/records';
import { sum } from '../extremes';
import type { VisitCategory } from '../summaries';

/** Visits moved to the places store; what still asks here takes "none" for an answer. */
function answeredElsewhere(): never[] {
  console.log('Places and visits: ask the places store');
  return [];
}
export const getVisitsByDay = answeredElsewhere;
export const getTopPlaces = answeredElsewhere;
export const getVisitsForDaysByDay = answeredElsewhere;
export const getAllVisitsForDays = answeredElsewhere;
export const getPlacesForVisits = answeredElsewhere;
export const getRestaurantsByDay = (): undefined => undefined;

/** The distinct cities, written so that the first two words of a name stay on one line. */
export function getCitiesForPlaces(_state: unknown, places: readonly { city?: string }[]): string[] {
  const cities = places.flatMap(({ city }) => (city ? [city.replace(' ', '\u00a0')] : []));
  return [...new Set(cities)];
}

const UNINTERESTING = ['', 'Professional', 'Residence'];

const secondsOf = ({ startTime, endTime }: Visit): number =>
  startTime && endTime ? endTime.diff(startTime, 'second') : 0;

/** The last category is the widest, but "Shops" says less than the one below it. */
function parentOf(categories: readonly PlaceCategory[]): PlaceCategory | undefined {
  if (categories.length < 2) return undefined;
  const widest = categories.at(-1);
  return widest?.shortName === 'Shops' ? categories[1] : widest;
}

/** Where the time went: kinds of place, the one most often visited first. */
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
