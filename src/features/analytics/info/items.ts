import { SleepActionCreators } from '@/core/sleep/SleepActionCreators';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { table } from '@/core/text/tables/table';
import { isIos } from '@/platform/os';
import { EXAMPLES } from './examples';
import { FAQS } from './faqs';
import type { InfoItem } from './item';
import * as latestValues from './latestValues';
import { LISTS } from './lists';
import type { Range } from './range';

const back = ({ dataEnd }: Range, days: number) => [dataEnd.subtract(days, 'days').dayKey(), dataEnd.dayKey()] as const;

const HEART_RED = '#c53563';

const body: InfoItem = {
  fetch: (range) => TarrowActionCreators.fetchWeightDateRangeData(range.userId, ...back(range, 900)),
  sources: ['fitbit', 'withings', 'healthkit'],
  faqs: FAQS.body,
};
const outdoors: InfoItem = { sources: ['quorvel', 'strava', 'healthkit'], faqs: FAQS.outdoors };
const withoutGraphs: InfoItem = { trends: 'none' };

/**
 * Every kind of data that the info screen explains. For any other name, the screen has only the website's graphs of that
 * name.
 */
export const ITEMS = table<InfoItem>({
  steps: {
    color: '#32a43d',
    fetch: (range) => TarrowActionCreators.fetchTarrowDateRangeData(range.userId, ...back(range, 31), true),
    latestValue: latestValues.steps,
    list: LISTS.steps,
    sources: ['healthkit', ...(isIos ? [] : ['google']), 'fitbit', 'garmin'],
    examples: EXAMPLES.steps,
    faqs: FAQS.steps,
  },
  computer: {
    latestValue: latestValues.computer,
    sources: ['rescuetime'],
    examples: EXAMPLES.computer,
    faqs: FAQS.computer,
  },
  weight: { ...body, latestValue: latestValues.weight, list: LISTS.weight, examples: EXAMPLES.weight },
  bodyfat: { ...body, latestValue: latestValues.bodyfat, list: LISTS.bodyfat, examples: EXAMPLES.bodyfat },
  locations: {
    latestValue: latestValues.locations,
    trends: 'hidden',
    sources: ['places'],
    examples: EXAMPLES.locations,
    faqs: FAQS.locations,
  },
  heart: {
    color: HEART_RED,
    latestValue: latestValues.heart,
    trends: 'heart',
    sources: ['healthkit', 'fitbit', 'garmin'],
    examples: EXAMPLES.heart,
  },
  rhr: { color: HEART_RED, latestValue: latestValues.rhr, trends: 'withoutWeek', sources: ['healthkit'] },
  hrv: { color: HEART_RED, latestValue: latestValues.hrv, sources: ['healthkit'] },
  run: { ...outdoors, latestValue: latestValues.run, graph: 'runs', examples: EXAMPLES.run },
  bike: { ...outdoors, latestValue: latestValues.bike, graph: 'bikes', examples: EXAMPLES.bike },
  gym: { latestValue: latestValues.gym, graph: 'workouts', sources: ['quorvel', 'healthkit'], examples: EXAMPLES.gym },
  music: {
    latestValue: latestValues.music,
    trends: 'hidden',
    sources: ['lastfm'],
    examples: EXAMPLES.music,
    faqs: FAQS.music,
    faqsFirst: true,
  },
  meditation: {
    fetch: (range) =>
      TarrowActionCreators.fetchEndpointDateRangeData(range.userId, ...back(range, 90), 'mindfulness', true),
    latestValue: latestValues.meditation,
    list: LISTS.meditation,
    sources: ['quorvel', 'healthkit'],
    examples: EXAMPLES.meditation,
    faqs: FAQS.meditation,
  },
  sleep: {
    color: '#6a3bb1',
    fetch: (range) =>
      SleepActionCreators.fetchSmartSleepForDays(range.userId, range.viewer.username ?? '', ...back(range, 60)),
    latestValue: latestValues.sleep,
    list: LISTS.sleep,
    sources: ['healthkit', 'ai'],
    examples: EXAMPLES.sleep,
    faqs: FAQS.sleep,
  },
  weather: {
    fetch: (range) => TarrowActionCreators.fetchWeather(range.userId, ...back(range, 1)),
    latestValue: latestValues.weather,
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
