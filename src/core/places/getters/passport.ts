import { parseDay } from '@/core/time';
import { earliestFirst, uniqueBy } from '../order';
import type { PassportCity } from '../records';
import type { PlacesState, UserId } from '../state';
import type { PassportCountry, SeenCity } from '../summaries';

/** Returns an empty string unless both city and country are known. */
export const getCityKey = ({ city, countryCode }: PassportCity): string =>
  city && countryCode ? `${city}-${countryCode}` : '';

/** Always false: the passport is fetched year by year, so there is no moment at which all of it has arrived. */
export const getPassportFetched = (): boolean => false;

/** Whether the passport of this year has arrived since the sign-in, even an empty one. */
export const hasPassportOf = (state: PlacesState, userId: UserId, year: string): boolean =>
  state.users.get(userId ?? '')?.passport.has(year) ?? false;

function stayOf(records: readonly PassportCity[]) {
  const daysSeen = [...new Set(records.flatMap((record) => record.daysSeen ?? []))].sort();
  return { daysSeen, firstSeen: parseDay(daysSeen[0] ?? ''), lastSeen: parseDay(daysSeen.at(-1) ?? '') };
}

function groupBy(records: readonly PassportCity[], keyOf: (record: PassportCity) => string): PassportCity[][] {
  const groups = new Map<string, PassportCity[]>();
  for (const record of records) {
    const group = groups.get(keyOf(record));
    if (group) group.push(record);
    else groups.set(keyOf(record), [record]);
  }
  return [...groups.values()];
}

/** Sorts by `lastSeen`, latest first. If several places have the same day, the last one of the list comes first. */
const latestSeen = <T extends Pick<SeenCity, 'lastSeen'>>(places: readonly T[]): T[] =>
  earliestFirst(places, ({ lastSeen }) => lastSeen).reverse();

/** Returns the cities and countries of one year, or of all years that have been fetched. */
export function getPassportInfo(
  state: PlacesState,
  userId: UserId,
  year?: string,
): { cities: SeenCity[]; countries: PassportCountry[] } {
  const passport = state.users.get(userId ?? '')?.passport;
  const years = year ? [year] : [...state.passportYears];
  const records = years.flatMap((each) => passport?.get(each) ?? []).filter(getCityKey);
  const cities = groupBy(records, getCityKey).map((sameCity) => ({
    ...sameCity[0],
    ...stayOf(sameCity),
    topPlaces: uniqueBy(
      sameCity.flatMap(({ topPlaces }) => topPlaces ?? []),
      ({ name }) => name,
    ),
  }));
  const countries = groupBy(records, ({ countryCode = '' }) => countryCode).map((sameCountry) => ({
    country: sameCountry[0]?.country,
    countryCode: sameCountry[0]?.countryCode ?? '',
    ...stayOf(sameCountry),
  }));
  return { cities: latestSeen(cities), countries: latestSeen(countries) };
}
