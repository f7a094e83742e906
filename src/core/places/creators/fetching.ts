import { ApiClient, isCurrent, path } from '@/core/api';
import type { FetchDays } from '@/core/FetchDays';
import type { Received } from '@/core/tarrow/records';
import { now } from '@/core/time';
import { PlacesActions } from '../PlacesActions';
import type { NearbyPlace, PassportCity, Travel, Visit } from '../records';
import { read } from './requests';

type Travels = Received<Travel>[];

const HOUR = 3600;

/** A year's passport grows until the year is long over: a kept answer older than this is shown, then replaced. */
const PASSPORT_FRESH_FOR = 5 * HOUR;
const LAST_SETTLED_YEAR = 2019;

/** `callback` runs whatever came of it. */
export const fetchSmartVisitsByDays: FetchDays = (userId, username, from, to, force = false, callback) =>
  read(
    ApiClient.getJsonFromWebsite<{ visits: Received<Visit>[] }>(
      path`${username}/ai/days/${from}/${to}/visits/`,
      null,
      to === now().dayKey() ? HOUR : 8 * HOUR,
      force,
    ),
    ({ visits }) => {
      if (visits) PlacesActions.receiveSmartVisits({ userId, visits });
      callback?.();
    },
  );

/** Several services may have recorded the same ways: the one that knows most about them is believed. */
function chooseSource(travels: Travels): Travels {
  const of = (service: string) => travels.filter((travel) => travel?.service === service);
  const [own, imported] = [of('places'), of('movesjson')];
  if (own.length && 1.5 * own.length > imported.length) return own;
  return imported.length ? imported : of('moves');
}

export const fetchTravelsByDays: FetchDays = (userId, _username, from, to, force = false, callback) =>
  read(
    ApiClient.getJson<{ travels: Travels }>(
      path`data/user/${userId}/days/${from}/${to}/travels/`,
      null,
      to === now().dayKey() ? 10 * HOUR : 5 * HOUR,
      force,
    ),
    (answer) => {
      const travels = answer.travels && chooseSource(answer.travels);
      if (travels) PlacesActions.receiveTravels({ userId, travels, current: isCurrent(answer) });
      callback?.();
    },
  );

export const fetchAndroidTravelsByDay = (userId: string, date: string): Promise<boolean> =>
  read(ApiClient.getJson<{ travels: Travels }>(path`data/user/${userId}/day/${date}/gaps/`), (answer) => {
    const { travels } = answer;
    if (travels?.length) PlacesActions.receiveTravels({ userId, travels, current: isCurrent(answer) });
  });

export const getIdentificationsForLatLong = (_userId: string, latitude: number, longitude: number): Promise<boolean> =>
  read(
    ApiClient.getJson<{ location: NearbyPlace[] }>(path`data/places/${latitude}/${longitude}/foursquare/`, null, 300),
    ({ location: places }) => {
      PlacesActions.receiveNearbyPlaces({ latitude, longitude, places });
    },
  );

export const getIdentificationsForLatLongSearch = (
  _userId: string,
  latitude: number,
  longitude: number,
  keyword: string,
): Promise<boolean> =>
  read(
    ApiClient.getJson<{ location: NearbyPlace[] }>(path`data/places/${latitude}/${longitude}/search/`, { keyword }, 60),
    ({ location: places }) => {
      PlacesActions.receiveSearchResults({ latitude, longitude, places, keyword });
    },
  );

export const getPassportInfo = (userId: string, username: string, year: string, force = false): Promise<boolean> =>
  read(
    ApiClient.getJsonFromWebsite<{ cities: PassportCity[] }>(
      path`${username}/reports/passport/${year}/data/`,
      null,
      360 * HOUR,
      force,
    ),
    ({ cities, cached, age = 0 }) => {
      if (cached && !force && Number(year) > LAST_SETTLED_YEAR && age > PASSPORT_FRESH_FOR)
        getPassportInfo(userId, username, year, true);
      PlacesActions.receivePassportFetched({ userId, year, fetchedAt: now() });
      if (cities) PlacesActions.receivePassport({ userId, year, cities });
    },
  );
