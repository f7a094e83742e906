import { SleepActionCreators } from '@/core/sleep/SleepActionCreators';
import { TarrowActionCreators } from '@/core/tarrow/TarrowActionCreators';
import { table } from '@/core/text/tables/table';
import { isIos } from '@/platform/os';
import { EXAMPLES } from './examples';
import { FAQS } from './faqs';
import type { InfoItem } from './item';
import { LISTS } from './lists';
import type { Range } from './range';
import * as readings from './readings';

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
    reading: readings.steps,
    list: LISTS.steps,
    sources: ['healthkit', ...(isIos ? [] : ['google']), 'fitbit', 'garmin'],
    examples: EXAMPLES.steps,
    faqs: FAQS.steps,
  },
  computer: { reading: readings.computer, sources: ['rescuetime'], examples: EXAMPLES.computer, faqs: FAQS.computer },
  weight: { ...body, reading: readings.weight, list: LISTS.weight, examples: EXAMPLES.weight },
  bodyfat: { ...body, reading: readings.bodyfat, list: LISTS.bodyfat, examples: EXAMPLES.bodyfat },
  locations: {
    reading: readings.locations,
    trends: 'hidden',
    sources: ['places'],
    examples: EXAMPLES.locations,
    faqs: FAQS.locations,
  },
  heart: {
    color: HEART_RED,
    reading: readings.heart,
    trends: 'heart',
    sources: ['healthkit', 'fitbit', 'garmin'],
    examples: EXAMPLES.heart,
  },
  rhr: { color: HEART_RED, reading: readings.rhr, trends: 'withoutWeek', sources: ['healthkit'] },
  hrv: { color: HEART_RED, reading: readings.hrv, sources: ['healthkit'] },
  run: { ...outdoors, reading: readings.run, graph: 'runs', examples: EXAMPLES.run },
  bike: { ...outdoors, reading: readings.bike, graph: 'bikes', examples: EXAMPLES.bike },
  gym: { reading: readings.gym, graph: 'workouts', sources: ['quorvel', 'healthkit'], examples: EXAMPLES.gym },
  music: {
    reading: readings.music,
    trends: 'hidden',
    sources: ['lastfm'],
    examples: EXAMPLES.music,
    faqs: FAQS.music,
    faqsFirst: true,
  },
  meditation: {
    fetch: (range) =>
      TarrowActionCreators.fetchEndpointDateRangeData(range.userId, ...back(range, 90), 'mindfulness', true),
    reading: readings.meditation,
    list: LISTS.meditation,
    sources: ['quorvel', 'healthkit'],
    examples: EXAMPLES.meditation,
    faqs: FAQS.meditation,
  },
  sleep: {
    color: '#6a3bb1',
    fetch: (range) =>
      SleepActionCreators.fetchSmartSleepForDays(range.userId, range.viewer.username ?? '', ...back(range, 60)),
    reading: readings.sleep,
    list: LISTS.sleep,
    sources: ['healthkit', 'ai'],
    examples: EXAMPLES.sleep,
    faqs: FAQS.sleep,
  },
  weather: {
    fetch: (range) => TarrowActionCreators.fetchWeather(range.userId, ...back(range, 1)),
    reading: readings.weather,
    sources: ['places'],
    faqs: FAQS.weather,
  },
  calories: {
    ...withoutGraphs,
    reading: () => ({ missing: 'No recent calories tracked!' }),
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
