import type { Person } from '../account/person';
import type { Backend } from '../backend';
import { type City, type Day, daysFrom, type Place } from '../life';

const MOST_PLACES = 5;

interface Stamp {
  city: City;
  days: Set<Day>;
  /** The days on which somebody was at each place that has a name. */
  places: Map<Place, number>;
}

/** The cities that somebody has been to in a year, those with the most days first. */
export function passport({ written }: Backend, owner: Person, year: string) {
  const stamps = new Map<string, Stamp>();
  for (const day of daysFrom(`${year}-01-01`, `${year}-12-31`))
    for (const { id, place, unnamed } of owner.life.planOf(day).stays) {
      if (written.isDeleted(owner, id)) continue;
      const { city } = place;
      const stamp = stamps.get(city.name) ?? { city, days: new Set(), places: new Map() };
      stamps.set(city.name, stamp);
      stamp.days.add(day);
      if (!unnamed) stamp.places.set(place, (stamp.places.get(place) ?? 0) + 1);
    }
  return [...stamps.values()]
    .sort((a, b) => b.days.size - a.days.size)
    .map(({ city, days, places }) => ({
      city: city.name,
      state: city.state,
      country: city.country,
      country_code: city.countryCode,
      days_seen: [...days],
      places_count: places.size,
      top_places: [...places]
        .sort(([, a], [, b]) => b - a)
        .slice(0, MOST_PLACES)
        .map(([{ name, lat: latitude, lon: longitude }]) => ({ name, latitude, longitude })),
    }));
}
