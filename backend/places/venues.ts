import { metersBetween, type Point, venues } from '../life';
import { categoryRecord, locationId } from './visits';

/** Places around a point, the nearest first, with all words of the keyword in their name or kind. */
export function venuesNear(point: Point, origin: string, keyword = '') {
  const words = keyword.toLowerCase().split(/\s+/);
  return venues
    .filter(({ name, category }) => {
      const about = `${name} ${category.name}`.toLowerCase();
      return words.every((word) => about.includes(word));
    })
    .map((place) => ({
      name: place.name,
      distance: Math.round(metersBetween(point, place)),
      location_id: { id: locationId(place) },
      category_list: [categoryRecord(place.category, origin)],
      country: place.city.country,
      street_address: place.address,
      source: 'foursquare',
    }))
    .sort((a, b) => a.distance - b.distance)
    .slice(0, 50);
}
