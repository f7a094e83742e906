/*
 * Requests visits, travels, nearby places and passports from the back end and hands them to the
 * places store. A function passes its request to `read` together with a handler, and the handler
 * sends the data on through `PlacesActions`. Callers therefore get no records back, just a promise
 * of a boolean, and read the data from the store.
 */
import { ApiClient, isFreshResponse, path } from '@/core/api';
import type { FetchDays } from '@/core/FetchDays';
import type { ReceivedRecord } from '@/core/tarrow/records';
import { now } from '@/core/time';
import { PlacesActions } from '../PlacesActions';
import type { NearbyPlace, PassportCity, Travel, Visit } from '../records';
import { read } from './requests';

type Travels = ReceivedRecord<Travel>[];

const HOUR = 3600;

/**
 * Seconds. If a cached passport is older than this, it is shown, but also fetched again. Applies only to recent years,
 * whose passport may still grow.
 */
const PASSPORT_STALE_AFTER = 5 * HOUR;
const LAST_SETTLED_YEAR = 2019;

/** `callback` runs after a failed request, too. */
export const fetchSmartVisitsByDays: FetchDays = (userId, username, from, to, force = false, callback) =>
  read(
    ApiClient.getJsonFromWebsite<{ visits: ReceivedRecord<Visit>[] }>(
      path`${username}/ai/days/${from}/${to}/visits/`,
      null,
      to === now().dayKey() ? HOUR : 8 * HOUR,
      force,
    ),
    ({ visits }) => {
      // An empty list is sent, too, because the store then notes that visits were fetched. A
      // response without `visits` changes nothing in the store.
      if (visits) PlacesActions.receiveSmartVisits({ userId, visits });
      callback?.();
    },
  );

/**
 * Several services may have recorded the same travels. Returns the travels of only one service: the app's own, unless an
 * import has at least 1.5 times as many.
 */
function chooseSource(travels: Travels): Travels {
  const of = (service: string) => travels.filter((travel) => travel?.service === service);
  const [own, imported] = [of('places'), of('movesjson')];
  // With 10 travels of its own, the app's are chosen against 14 imported ones (15 > 14), but not
  // against 15. `moves` is used only if both other lists are empty.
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
    (response) => {
      const travels = response.travels && chooseSource(response.travels);
      // `isFreshResponse` needs the whole response, not just its travels. Its result decides
      // whether the store may replace a travel whose mode differs.
      if (travels) PlacesActions.receiveTravels({ userId, travels, current: isFreshResponse(response) });
      callback?.();
    },
  );

export const fetchAndroidTravelsByDay = (userId: string, date: string): Promise<boolean> =>
  read(ApiClient.getJson<{ travels: Travels }>(path`data/user/${userId}/day/${date}/gaps/`), (response) => {
    const { travels } = response;
    // Unlike the request for several days, this one takes the travels of all services, and an
    // empty list is not sent.
    if (travels?.length) PlacesActions.receiveTravels({ userId, travels, current: isFreshResponse(response) });
  });

export const getIdentificationsForLatLong = (_userId: string, latitude: number, longitude: number): Promise<boolean> =>
  read(
    ApiClient.getJson<{ location: NearbyPlace[] }>(path`data/places/${latitude}/${longitude}/foursquare/`, null, 300),
    ({ location: places }) => {
      // Sent even if `places` is missing; the store then keeps the places that it has for this
      // point.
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
      // The second call is forced, and `!force` keeps it from starting a third. A cached passport
      // for 2023 is fetched again from an age of 18001 seconds, one for 2019 never. Nothing waits
      // for the second call, so the cached cities are stored first.
      if (cached && !force && Number(year) > LAST_SETTLED_YEAR && age > PASSPORT_STALE_AFTER)
        getPassportInfo(userId, username, year, true);
      PlacesActions.receivePassportFetched({ userId, year, fetchedAt: now() });
      if (cities) PlacesActions.receivePassport({ userId, year, cities });
    },
  );
