import type { Identification, PlaceCategory, Visit } from '../records';

const sentCategory = (category: PlaceCategory) => ({
  ...category,
  foursquare_id: category.foursquareId,
  short_name: category.shortName,
  icon_prefix: category.iconPrefix,
  plural_name: category.pluralName,
});

/**
 * Returns the body of the request that identifies a visit as a place. Copies the place, because one venue may be chosen for
 * several visits.
 */
export const identificationRequestBody = (visit: Visit, place: Identification) => ({
  ...place,
  gvisit_id: visit.id,
  ...(place.locationId && { location_id: place.locationId }),
  ...(place.streetAddress && { street_address: place.streetAddress }),
  category_list: place.categoryList?.map(sentCategory),
});

/**
 * Returns a copy of the visit with its id, times and position. If it was identified, the copy also describes that place:
 * its name, city, country and categories. The visit's other fields may describe a former place, so they are left out.
 */
export function toSmartVisit(visit: Visit): Visit {
  const { id, startTime, endTime, latitude, longitude, identification } = visit;
  const duration = endTime.diff(startTime) / 1000;
  const stay: Visit = { id, startTime, endTime, latitude, longitude, duration };
  if (!identification) return stay;
  const { name, city, country, categoryList: categories, locationId, source } = identification;
  const main = categories?.[0];
  return {
    ...stay,
    name,
    city,
    country,
    categories,
    ...(main && { categoryIconPrefix: main.iconPrefix, categoryName: main.name }),
    locationId: typeof locationId === 'object' ? locationId?.id : locationId,
    service: 'quorvel',
    source,
  };
}
