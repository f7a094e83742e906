/*
 * Builds a fixed table of place categories once, when the module loads, and hands out that same
 * table on each call. Callers share its objects, so a change made by one would show up for the
 * others.
 */
import { settings } from '@/settings';
import type { PlaceCategory } from './records';

/**
 * `foursquareId` stays optional because `other` has none.
 */
type CustomCategory = Required<Pick<PlaceCategory, 'name' | 'pluralName' | 'shortName' | 'color' | 'iconPrefix'>> &
  Pick<PlaceCategory, 'foursquareId'>;

/**
 * With `building/home`, `iconPrefix` becomes the host followed by
 * `img/categories_v2/building/home_`. Without an icon it is an empty string, so test it before
 * building an image address.
 */
const custom = (
  name: string,
  pluralName: string,
  color: string,
  foursquareId?: string,
  icon?: string,
): CustomCategory => ({
  name,
  pluralName,
  shortName: name,
  color,
  foursquareId,
  iconPrefix: icon ? `${settings.venueIconHost}img/categories_v2/${icon}_` : '',
});

const CATEGORIES = {
  home: custom('Home', 'Homes', '#2879be', '4bf58dd8d48988d103941735', 'building/home'),
  office: custom('Office', 'Offices', '#2879be', '4bf58dd8d48988d124941735', 'building/default'),
  gym: custom('Gym', 'Gyms', '#3ba139', '4bf58dd8d48988d176941735', 'building/gym'),
  food: custom('Restaurant', 'Restaurants', '#df9b0a', '4bf58dd8d48988d1c4941735', 'food/default'),
  coffee: custom('Coffee Shop', 'Coffee Shops', '#ef660b', '4bf58dd8d48988d1e0931735', 'food/coffeeshop'),
  hotel: custom('Hotel', 'Hotels', '#2879be', '4bf58dd8d48988d1fa931735', 'travel/hotel'),
  school: custom('School', 'Schools', '#8d20ac', '4bf58dd8d48988d13b941735', 'building/school'),
  other: custom('Other', 'Other', '#687883'),
};

/** Categories for places that aren't in the venue data, such as the user's home. */
export const getCustomCategories = (): Record<keyof typeof CATEGORIES, CustomCategory> => CATEGORIES;
