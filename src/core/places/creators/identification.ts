import type { Identification, PlaceCategory, Visit } from '../records';

const sentCategory = (category: PlaceCategory) => ({
  ...category,
  foursquare_id: category.foursquareId,
  short_name: category.shortName,
  icon_prefix: category.iconPrefix,
  plural_name: category.pluralName,
});

/** What says that a visit was to a place. A copy: one venue may be chosen for several visits. */
export const identificationBody = (visit: Visit, place: Identification) => ({
  ...place,
  gvisit_id: visit.id,
  ...(place.locationId && { location_id: place.locationId }),
  ...(place.streetAddress && { street_address: place.streetAddress }),
  category_list: place.categoryList?.map(sentCategory),
});

/** The visit anew, with what its identification says of the place and nothing else. */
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
