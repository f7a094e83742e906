import { SleepActionCreators } from '@/core/sleep/SleepActionCreators';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { table } from '@/core/text/tables/table';
import { isIos } from '@/platform/os';
import { EXAMPLES } from './examples';
import { FAQS } from './faqs';
import type { DataKindInfo } from './item';
import * as values from './latestValues';
import { LISTS_BY_DATA_KIND } from './lists';
import type { ViewerMonth } from './range';

const back = ({ dataEnd }: ViewerMonth, days: number) =>
  [dataEnd.subtract(days, 'days').dayKey(), dataEnd.dayKey()] as const;

const HEART_RED = '#c53563';

const body: DataKindInfo = {
  fetch: (range) => TarrowActionCreators.fetchWeightDateRangeData(range.userId, ...back(range, 900)),
  sources: ['fitbit', 'withings', 'healthkit'],
  faqs: FAQS.body,
};
const outdoors: DataKindInfo = { sources: ['quorvel', 'strava', 'healthkit'], faqs: FAQS.outdoors };
const withoutGraphs: DataKindInfo = { trends: 'none' };

/**
 * Every kind of data that the info screen explains. For any other name, the screen has only the website's graphs of that
 * name.
 */
export const INFO_BY_DATA_KIND = table<DataKindInfo>({
  steps: {
    color: '#32a43d',
    fetch: (range) => TarrowActionCreators.fetchTarrowDateRangeData(range.userId, ...back(range, 31), true),
    latestValue: values.latestSteps,
    list: LISTS_BY_DATA_KIND.steps,
    sources: ['healthkit', ...(isIos ? [] : ['google']), 'fitbit', 'garmin'],
    examples: EXAMPLES.steps,
    faqs: FAQS.steps,
  },
  computer: {
    latestValue: values.latestComputerTime,
    sources: ['rescuetime'],
    examples: EXAMPLES.computer,
    faqs: FAQS.computer,
  },
  weight: { ...body, latestValue: values.latestWeight, list: LISTS_BY_DATA_KIND.weight, examples: EXAMPLES.weight },
  bodyfat: { ...body, latestValue: values.latestBodyfat, list: LISTS_BY_DATA_KIND.bodyfat, examples: EXAMPLES.bodyfat },
  locations: {
    latestValue: values.latestLocation,
    trends: 'hidden',
    sources: ['places'],
    examples: EXAMPLES.locations,
    faqs: FAQS.locations,
  },
  heart: {
    color: HEART_RED,
    latestValue: values.latestHeartrate,
    trends: 'heart',
    sources: ['healthkit', 'fitbit', 'garmin'],
    examples: EXAMPLES.heart,
  },
  rhr: { color: HEART_RED, latestValue: values.latestRestingHeartrate, trends: 'withoutWeek', sources: ['healthkit'] },
  hrv: { color: HEART_RED, latestValue: values.latestHrv, sources: ['healthkit'] },
  run: { ...outdoors, latestValue: values.latestRun, graph: 'runs', examples: EXAMPLES.run },
  bike: { ...outdoors, latestValue: values.latestRide, graph: 'bikes', examples: EXAMPLES.bike },
  gym: {
    latestValue: values.latestGymWorkout,
    graph: 'workouts',
    sources: ['quorvel', 'healthkit'],
    examples: EXAMPLES.gym,
  },
  music: {
    latestValue: values.latestSong,
    trends: 'hidden',
    sources: ['lastfm'],
    examples: EXAMPLES.music,
    faqs: FAQS.music,
    faqsFirst: true,
  },
  meditation: {
    fetch: (range) =>
      TarrowActionCreators.fetchEndpointDateRangeData(range.userId, ...back(range, 90), 'mindfulness', true),
    latestValue: values.latestMeditation,
    list: LISTS_BY_DATA_KIND.meditation,
    sources: ['quorvel', 'healthkit'],
    examples: EXAMPLES.meditation,
    faqs: FAQS.meditation,
  },
  sleep: {
    color: '#6a3bb1',
    fetch: (range) =>
      SleepActionCreators.fetchSmartSleepForDays(range.userId, range.viewer.username ?? '', ...back(range, 60)),
    latestValue: values.latestNight,
    list: LISTS_BY_DATA_KIND.sleep,
    sources: ['healthkit', 'ai'],
    examples: EXAMPLES.sleep,
    faqs: FAQS.sleep,
  },
  weather: {
    fetch: (range) => TarrowActionCreators.fetchWeather(range.userId, ...back(range, 1)),
    latestValue: values.latestWeather,
    sources: ['places'],
    faqs: FAQS.weather,
  },
  calories: {
    ...withoutGraphs,
    latestValue: () => ({ missing: 'No recent calories tracked!' }),
    sources: ['healthkit'],
    examples: EXAMPLES.calories,
    faqs: FAQS.calories,
  },
  dna: { ...withoutGraphs, sources: ['23andme'], examples: EXAMPLES.dna, faqs: FAQS.dna },
  glucose: withoutGraphs,
  ketones: withoutGraphs,
  fat: withoutGraphs,
  carbs: withoutGraphs,
  protein: withoutGraphs,
});
