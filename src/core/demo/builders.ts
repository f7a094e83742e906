import type { PlaceCategory } from '@/core/places/records';
import { DateTime } from '@/core/time';
import { settings } from '@/settings';

/** Calls `build` on the first call, and returns the same result ever after. */
export function memoize<T>(build: () => T): () => T {
  let built: T | undefined;
  return () => {
    built ??= build();
    return built;
  };
}

export const parseTime = (iso: string): DateTime => DateTime.at(Date.parse(iso));

/** Returns hexadecimal digits that depend only on the name, so that the tables of demo data need no ids. */
export function hexHash(name: string, length: number): string {
  let [hash, digits] = [2_166_136_261, ''];
  while (digits.length < length) {
    for (const letter of name + digits) hash = Math.imul(hash ^ letter.charCodeAt(0), 16_777_619);
    digits += (hash >>> 0).toString(16).padStart(8, '0');
  }
  return digits.slice(0, length);
}

export const demoId = (...name: (string | number)[]): string =>
  hexHash(name.join(' '), 32).replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-');

/** Some of the demo records belong to another user than the demo account. */
export const OTHER_USER_ID = '7c1d6a52-3f0e-4b8a-9d47-52e0b6a1c9f3';

export const WATCH_NAME = 'Sam’s Apple\u00a0Watch';

export const category = (name: string, icon: string, parent?: string, shortName = name): PlaceCategory => ({
  name,
  shortName,
  iconPrefix: `${settings.venueIconHost}img/categories_v2/${icon}_`,
  foursquareId: hexHash(name, 24),
  ...(parent && { parent }),
});

/** Returns the fields of a visit that describe the visited place. */
export const venue = (name: string, latitude: number, longitude: number, ...categories: PlaceCategory[]) => ({
  type: 'visit' as const,
  service: 'quorvel',
  source: 'foursquare',
  name,
  latitude,
  longitude,
  locationId: hexHash(name, 24),
  categories,
  categoryName: categories[0]?.name,
  categoryIconPrefix: categories[0]?.iconPrefix,
});
