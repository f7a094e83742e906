/*
 * Adds up a user's visits into one entry per city for a yearly report. The visits pass through a
 * map of stamps, which gathers the local days and the named places of each city; the map is then
 * sorted and reduced to the fields of the response.
 */
import { getCountryCodes } from '../../src/core/places/countries';
import type { Person } from '../account/person';
import type { Backend } from '../backend';
import { type Day, daysFrom } from '../life';
import { type Visit, visitsOf } from './visits';

const MOST_PLACES = 5;
const countryCodes = getCountryCodes();

interface Stamp {
  city: string;
  state?: string;
  country?: string;
  days: Set<Day>;
  /** The visits to each place with a name, by the place's id. */
  places: Map<string, Visit[]>;
}

/** The cities that a user visited in a year, those with the most days first. */
export function passport(backend: Backend, owner: Person, year: string) {
  const stamps = new Map<string, Stamp>();
  for (const visit of visitsOf(backend, owner, daysFrom(`${year}-01-01`, `${year}-12-31`), '')) {
    const { city, state, country, start_time, end_time, location_id } = visit;
    if (!city) continue;
    const stamp = stamps.get(city) ?? { city, state, country, days: new Set(), places: new Map() };
    stamps.set(city, stamp);
    const [from, to] = [start_time, end_time].map((time) => owner.life.dayAt(Date.parse(time))) as [Day, Day];
    // A visit may cross New Year: one from 2025-12-31 to 2026-01-01 counts in 2026 for January 1
    // only. The set counts a day once, however many visits fall on it.
    for (const day of daysFrom(from, to)) if (day.startsWith(year)) stamp.days.add(day);
    // A visit without a known place still counts for the days, but not for places_count.
    if (location_id) stamp.places.set(location_id, [...(stamp.places.get(location_id) ?? []), visit]);
  }
  return [...stamps.values()]
    .sort((a, b) => b.days.size - a.days.size)
    .map(({ city, state, country = '', days, places }) => ({
      city,
      state,
      country,
      country_code: countryCodes.get(country),
      days_seen: [...days],
      places_count: places.size,
      top_places: [...places.values()]
        .sort((a, b) => b.length - a.length)
        .slice(0, MOST_PLACES)
        .flatMap(([visit]) =>
          visit ? [{ name: visit.name, latitude: visit.latitude, longitude: visit.longitude }] : [],
        ),
    }));
}
