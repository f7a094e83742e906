/*
 * Maps each kind of data to what its info screen needs: how to fetch it, how to word its latest
 * value, which graphs, list and sources it has, and its examples and questions. The texts and
 * functions come from the neighbouring modules and are put together here. `fetch` and
 * `latestValue` receive the range only when they are called, so building the table requests
 * nothing.
 */
import { SleepActionCreators } from '@/core/sleep/SleepActionCreators';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { createLookupTable } from '@/core/text/tables/lookupTable';
import { isIos } from '@/platform/os';
import { EXAMPLE_SCREENSHOTS } from './exampleScreenshots';
import { FAQS } from './faqs';
import type { DataKindInfo } from './item';
import * as values from './latestValues';
import { DATA_LIST_CONFIGS } from './lists';
import type { ViewerAndDateRange } from './range';

/**
 * First and last day key of a period that ends at `dataEnd`: with 31 days and an end on March 31,
 * 2023, it runs from February 28 to March 31. The tuple type from `as const` is what lets callers
 * spread the result into two separate arguments.
 */
const back = ({ dataEnd }: ViewerAndDateRange, days: number) =>
  [dataEnd.subtract(days, 'days').dayKey(), dataEnd.dayKey()] as const;

const HEART_RED = '#c53563';

/**
 * Shared base of `weight` and `bodyfat`. Both spread it first, so whatever they set themselves
 * takes precedence.
 */
const body: DataKindInfo = {
  // Reaches far back, so that a reading from two years ago (730 days) is still within the 900
  // days.
  fetch: (range) => TarrowActionCreators.fetchWeightDateRangeData(range.userId, ...back(range, 900)),
  sources: ['fitbit', 'withings', 'healthkit'],
  faqs: FAQS.body,
};
const outdoors: DataKindInfo = { sources: ['quorvel', 'strava', 'healthkit'], faqs: FAQS.outdoors };
/**
 * Spread into `calories` and `dna`, but used directly by the last five entries, which are
 * therefore one and the same object. Give such an entry an object of its own before adding to it.
 */
const withoutGraphs: DataKindInfo = { trends: 'none' };

/**
 * Every kind of data that the info screen explains. For any other name, the screen has only the website's graphs of that
 * name.
 */
export const INFO_BY_DATA_KIND = createLookupTable<DataKindInfo>({
  steps: {
    color: '#32a43d',
    fetch: (range) => TarrowActionCreators.fetchTarrowDateRangeData(range.userId, ...back(range, 31), true),
    latestValue: values.latestSteps,
    list: DATA_LIST_CONFIGS.steps,
    sources: ['healthkit', ...(isIos ? [] : ['google']), 'fitbit', 'garmin'],
    examples: EXAMPLE_SCREENSHOTS.steps,
    faqs: FAQS.steps,
  },
  computer: {
    latestValue: values.latestComputerTime,
    sources: ['rescuetime'],
    examples: EXAMPLE_SCREENSHOTS.computer,
    faqs: FAQS.computer,
  },
  weight: {
    ...body,
    latestValue: values.latestWeight,
    list: DATA_LIST_CONFIGS.weight,
    examples: EXAMPLE_SCREENSHOTS.weight,
  },
  bodyfat: {
    ...body,
    latestValue: values.latestBodyfat,
    list: DATA_LIST_CONFIGS.bodyfat,
    examples: EXAMPLE_SCREENSHOTS.bodyfat,
  },
  locations: {
    latestValue: values.latestLocation,
    trends: 'hidden',
    sources: ['places'],
    examples: EXAMPLE_SCREENSHOTS.locations,
    faqs: FAQS.locations,
  },
  heart: {
    color: HEART_RED,
    latestValue: values.latestHeartrate,
    trends: 'heart',
    sources: ['healthkit', 'fitbit', 'garmin'],
    examples: EXAMPLE_SCREENSHOTS.heart,
  },
  rhr: { color: HEART_RED, latestValue: values.latestRestingHeartrate, trends: 'withoutWeek', sources: ['healthkit'] },
  hrv: { color: HEART_RED, latestValue: values.latestHrv, sources: ['healthkit'] },
  run: { ...outdoors, latestValue: values.latestRun, graph: 'runs', examples: EXAMPLE_SCREENSHOTS.run },
  bike: { ...outdoors, latestValue: values.latestRide, graph: 'bikes', examples: EXAMPLE_SCREENSHOTS.bike },
  gym: {
    latestValue: values.latestGymWorkout,
    graph: 'workouts',
    sources: ['quorvel', 'healthkit'],
    examples: EXAMPLE_SCREENSHOTS.gym,
  },
  music: {
    latestValue: values.latestSong,
    trends: 'hidden',
    sources: ['lastfm'],
    examples: EXAMPLE_SCREENSHOTS.music,
    faqs: FAQS.music,
    faqsFirst: true,
  },
  meditation: {
    fetch: (range) =>
      TarrowActionCreators.fetchEndpointDateRangeData(range.userId, ...back(range, 90), 'mindfulness', true),
    latestValue: values.latestMeditation,
    list: DATA_LIST_CONFIGS.meditation,
    sources: ['quorvel', 'healthkit'],
    examples: EXAMPLE_SCREENSHOTS.meditation,
    faqs: FAQS.meditation,
  },
  sleep: {
    color: '#6a3bb1',
    // The request takes the username besides the id; as the viewer may have none, a string is put
    // in its place.
    fetch: (range) =>
      SleepActionCreators.fetchSmartSleepForDays(range.userId, range.viewer.username ?? '', ...back(range, 60)),
    latestValue: values.latestNight,
    list: DATA_LIST_CONFIGS.sleep,
    sources: ['healthkit', 'ai'],
    examples: EXAMPLE_SCREENSHOTS.sleep,
    faqs: FAQS.sleep,
  },
  weather: {
    // Covers `dataEnd` and the day before, in line with `latestWeather`, which looks at today and
    // yesterday.
    fetch: (range) => TarrowActionCreators.fetchWeather(range.userId, ...back(range, 1)),
    latestValue: values.latestWeather,
    sources: ['places'],
    faqs: FAQS.weather,
  },
  calories: {
    ...withoutGraphs,
    // Never gives a value, whatever the range holds.
    latestValue: () => ({ missing: 'No recent calories tracked!' }),
    sources: ['healthkit'],
    examples: EXAMPLE_SCREENSHOTS.calories,
    faqs: FAQS.calories,
  },
  dna: { ...withoutGraphs, sources: ['23andme'], examples: EXAMPLE_SCREENSHOTS.dna, faqs: FAQS.dna },
  glucose: withoutGraphs,
  ketones: withoutGraphs,
  fat: withoutGraphs,
  carbs: withoutGraphs,
  protein: withoutGraphs,
});
