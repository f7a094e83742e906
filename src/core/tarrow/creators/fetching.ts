/*
 * Requests people's data from the back end and passes the responses on as actions, from which the
 * store takes them. The functions give `read` a request, with the number of seconds for which a
 * cached response will do, and a handler that renames fields and dispatches. Callers get only a
 * promise of a boolean and find the data in the store. Handlers also run after a failed request,
 * so they must cope with absent fields. Data are dispatched before any confirmation or callback.
 */
import { ApiClient, isServerError, isSuccessful, path } from '@/core/api';
import { DemoFlag } from '@/settings';
import type { Endpoint } from '../intake/responses';
import type {
  ComputerSummary,
  ComputerUseEntry,
  HeartrateDay,
  MonthCounts,
  ReceivedRecord,
  SportGroup,
  StepRecord,
  WeatherReading,
  Weight,
  WeightForecastPoint,
} from '../records';
import { type SingleKindResponse, TarrowActions, type TarrowData } from '../TarrowActions';
import { read } from './requests';

type Callback = () => void;

/**
 * Each month's numbers of steps, visits, cities and photos are cached for days, because most of the months are long over.
 * If the cached numbers are older than this many seconds, they are shown, and fetched again.
 */
const MONTHS_STALE_AFTER = 18_000;

/** The fields that responses for a day and for a range have in common. */
interface DataResponse extends Omit<TarrowData, 'userId' | 'steps' | 'heartrates'> {
  stepCount?: ReceivedRecord<StepRecord>[];
  runs?: SportGroup['sport'];
  bikes?: SportGroup['sport'];
  workouts?: SportGroup['sport'];
}
interface DayResponse extends DataResponse {
  activity?: ReceivedRecord<ComputerSummary>;
  heartrates?: TarrowData['heartrates'];
}
/**
 * For a range, `activity` is a list instead of a single summary, and `heartrates` is a list of
 * days with their own samples. That is why both are sent on under other names than those for one
 * day.
 */
interface RangeResponse extends DataResponse {
  activity?: ReceivedRecord<ComputerSummary>[];
  heartrates?: ReceivedRecord<HeartrateDay>[];
}

function receiveSports(userId: string, { runs, bikes, workouts }: DataResponse): void {
  TarrowActions.receiveTarrowSports({
    userId,
    sports: [
      { type: 'runs', sport: runs },
      { type: 'bikes', sport: bikes },
      { type: 'workouts', sport: workouts },
    ],
  });
}

export const fetchTarrowDataByDay = (userId: string, date: string, force = false): Promise<boolean> =>
  read(ApiClient.getJson<DayResponse>(path`data/user/${userId}/date/${date}/tarrow`, null, 300, force), (response) => {
    const { activity: computerActivity, stepCount: steps, ...lists } = response;
    // `userId` comes after the spread, so that a field of that name in the response can't replace
    // it.
    TarrowActions.receiveTarrowData({ ...lists, userId, computerActivity, steps });
    receiveSports(userId, response);
    // Sent last, so that the day counts as fetched only once its data are stored. It is sent after
    // a failure too, with `lost` set.
    TarrowActions.receiveConfirmation({ userId, date, lost: !isSuccessful(response) });
  });

/** `fast` leaves out data for which the back end needs long. In the demo, this function fetches nothing. */
export const fetchTarrowDateRangeData = (
  userId: string,
  from: string,
  to: string,
  fast = false,
  force = false,
): Promise<boolean> => {
  // This also skips the confirmation, so the call doesn't mark the days as fetched.
  if (DemoFlag) return Promise.resolve(false);
  // Without `fast`, the query is left out instead of being sent as false.
  return read(
    ApiClient.getJson<RangeResponse>(
      path`data/user/${userId}/days/${from}/${to}/tarrow`,
      fast ? { fast } : null,
      300,
      force,
    ),
    (response) => {
      const { activity: computerActivityRange, heartrates: heartratesRange, stepCount: steps, ...lists } = response;
      TarrowActions.receiveTarrowData({ ...lists, userId, computerActivityRange, heartratesRange, steps });
      receiveSports(userId, response);
      TarrowActions.receiveConfirmationRange({ userId, range: [from, to], lost: !isSuccessful(response) });
    },
  );
};

export const fetchTarrowMonthsData = (userId: string, force = false): Promise<boolean> =>
  read(
    ApiClient.getJson<{ months: MonthCounts[] }>(path`data/user/${userId}/theme/zero/counts/`, null, 1_296_000, force),
    ({ months, cached, age = 0 }) => {
      // At an age of 17,000 seconds, the cached counts are only shown; at 18,100, they are shown
      // while a second request runs, which isn't awaited. It must be forced: the cache would
      // return the same old response, which would start yet another request. A response without an
      // age counts as new.
      if (cached && age > MONTHS_STALE_AFTER) fetchTarrowMonthsData(userId, true);
      TarrowActions.receiveMonths({ userId, months });
    },
  );

export const fetchWeightDateRangeData = (userId: string, from: string, to: string, force = false): Promise<boolean> =>
  read(
    ApiClient.getJson<{ weights: ReceivedRecord<Weight>[] }>(
      path`data/user/${userId}/days/${from}/${to}/weights`,
      null,
      18_000,
      force,
    ),
    ({ weights }) => {
      // No confirmation follows, because the response brings only weights and the days may still
      // lack their other data.
      TarrowActions.receiveTarrowData({ userId, weights });
    },
  );

export const fetchWeightForecast = (userId: string): Promise<boolean> =>
  read(
    ApiClient.getJson<{ weights: ReceivedRecord<WeightForecastPoint>[] }>(
      path`forecast/user/${userId}/weight/`,
      null,
      18_000,
    ),
    (response) => {
      // An empty list passes the store's check of `weights` and replaces the forecast, whereas
      // undefined fails it and changes nothing.
      const { error, weights } = response;
      // If too few weights are left for a forecast, the back end responds with an error, and the previous forecast is
      // removed. After a server error, the previous forecast stays.
      if (error)
        TarrowActions.receiveWeightForecast({ userId, error, weights: isServerError(response) ? undefined : [] });
      else if (weights) TarrowActions.receiveWeightForecast({ userId, weights });
    },
  );

/**
 * A single day is requested as a range that starts and ends on the same date.
 */
export const fetchEndpointByDay = (userId: string, date: string, endpoint: Endpoint, force = false): Promise<boolean> =>
  read(
    ApiClient.getJson<SingleKindResponse>(
      path`data/user/${userId}/days/${date}/${date}/${endpoint}`,
      null,
      1800,
      force,
    ),
    (data) => {
      TarrowActions.receiveExtraEndpointData({ userId, date, data, endpoint });
    },
  );

export const fetchEndpointDateRangeData = (
  userId: string,
  from: string,
  to: string,
  endpoint: Endpoint,
  force = false,
  callback?: Callback,
): Promise<boolean> =>
  read(
    ApiClient.getJson<SingleKindResponse>(path`data/user/${userId}/days/${from}/${to}/${endpoint}`, null, 300, force),
    (data) => {
      TarrowActions.receiveExtraEndpointData({ userId, data, endpoint });
      // The flag must be set before the callback, which may read it from the store. Both steps
      // happen after a failed request too.
      if (endpoint === 'bloodsugar' || endpoint === 'ketones') TarrowActions.receiveFetched(endpoint);
      callback?.();
    },
  );

export const fetchRawComputer = (
  userId: string,
  from: string,
  to: string,
  force = false,
  callback?: Callback,
): Promise<boolean> =>
  read(
    ApiClient.getJson<{ activity: ReceivedRecord<ComputerUseEntry>[] }>(
      path`data/user/${userId}/days/${from}/${to}/computer-activity`,
      null,
      1800,
      force,
    ),
    ({ activity }) => {
      // Dispatched before the callback, so that the callback finds the new entries in the store.
      TarrowActions.receiveComputerData({ userId, activity });
      callback?.();
    },
  );

export const fetchWeather = (userId: string, from: string, to: string): Promise<boolean> =>
  read(
    ApiClient.getJson<{ weather: ReceivedRecord<WeatherReading>[] }>(
      path`data/user/${userId}/days/${from}/${to}/weather/`,
      null,
      800,
    ),
    ({ weather }) => {
      TarrowActions.receiveWeather({ userId, weather });
    },
  );
