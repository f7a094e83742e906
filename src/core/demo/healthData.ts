/*
 * Builds four days of health data for the demo account from small tables. Samples keep the fixed
 * times at which they were recorded, while the `date` of a day is counted back from `now`, so the
 * days look current although most of their samples are old. The result holds one list for each
 * kind of data, and `DemoApi` hands these lists to the app's actions.
 */
import type {
  AppUse,
  ComputerSummary,
  FoodItem,
  HeartrateSample,
  HrvSample,
  Meal,
  MindfulnessEntry,
  RestingHeartrate,
  Sport,
  StepRecord,
  Weight,
} from '@/core/tarrow/records';
import type { DateTime } from '@/core/time';
import { settings } from '@/settings';
import { demoId, parseTime, WATCH_NAME } from './builders';

const { userId } = settings.demo;
const service = 'healthkit';

/** Parses a time such as "25T00:28:09": in UTC, on 25 September 2019. */
const september = (time: string) => parseTime(`2019-09-${time}Z`);

/**
 * The id comes from the time in its numeric form and the bpm, so the same measurement gets the
 * same id wherever it is built.
 */
const beat = (time: DateTime, bpm: number): HeartrateSample => ({ id: demoId('beat', +time, bpm), service, time, bpm });

/**
 * `share` is the app's fraction of the day's productive or unproductive seconds. The shares of a
 * table add up to less than 1, so the listed apps don't account for the whole total.
 */
type App = readonly [activity: string, productivity: number, share: number];

const WORK: readonly App[] = [
  ['sublime text', 2, 0.38],
  ['Slack', 1, 0.24],
  ['Terminal', 2, 0.129],
  ['Gmail', 1, 0.1],
  ['calendar', 0, 0.06],
];
const PASTIMES: readonly App[] = [
  ['twitter.com', -2, 0.36],
  ['facebook.com', -2, 0.25],
  [settings.demo.streamingApp, -2, 0.18],
  ['Messages', -1, 0.11],
  ['News', -1, 0.07],
];

/**
 * Rounds each app by itself: of 2490 productive seconds, a share of 0.38 is 946.2 and becomes 946.
 */
const shareOut = (apps: readonly App[], seconds: number): AppUse[] =>
  apps.map(([activity, productivity, share]) => ({ activity, productivity, seconds: Math.round(share * seconds) }));

/** The newest day comes first. `recorded` is the day in September 2019 on which its samples were recorded. */
const DAYS = [
  { productive: 2490, unproductive: 1305, steps: 8418, bpm: [50, 90, 70], resting: 51, recorded: 25 },
  { productive: 24_308, unproductive: 2943, steps: 11_276, bpm: [47, 194, 69], resting: 47, recorded: 24 },
  { productive: 21_866, unproductive: 3397, steps: 7701, bpm: [49, 110, 73], resting: 51, recorded: 23 },
  { productive: 4517, unproductive: 495, steps: 15_556, bpm: [48, 103, 63], resting: 49, recorded: 22 },
] as const;

/** Newest first. */
const VARIABILITY = [58, 73, 41, 36, 66, 52, 24, 47, 69, 38, 55, 31, 62, 49];

/**
 * Each row has the start, the length in seconds, the lowest and the highest bpm, and the count of
 * heart rates.
 */
const MEDITATIONS = [
  ['25T03:10:00', 3599, 62, 119, 677],
  ['25T00:55:00', 300, 97, 124, 27],
  ['24T14:20:00', 600, 62, 78, 118],
  ['23T14:05:00', 600, 59, 78, 119],
  ['22T15:30:00', 1211, 54, 81, 238],
] as const;

type Dish = [
  daysAgo: number,
  time: string,
  Meal,
  caption: string,
  kcal: number,
  carbs: number,
  protein: number,
  fat: number,
];

/**
 * The optional last element replaces fields that `buildFood` would otherwise derive or set to 0,
 * such as the caffeine of the latte.
 */
const FOOD: [...Dish, Partial<FoodItem>?][] = [
  [2, '23T19:40:00', 'lunch', 'Latte, banana bread', 267.76, 38, 9, 9, { caffeine: 162.18 }],
  [2, '23T16:45:00', 'lunch', 'Chicken salad', 420, 14, 41, 22],
  [2, '23T12:30:00', 'breakfast', 'Oatmeal with blueberries', 365, 58, 14, 9],
  [3, '23T01:50:00', 'dinner', 'Cookies ', 212, 28, 2, 10, { imageUrl: '' }],
  [3, '23T00:20:00', 'dinner', 'Salmon with vegetables', 590, 42, 40, 28],
  [3, '22T23:55:00', 'dinner', 'Lentil soup', 310, 44, 17, 7],
  [3, '22T17:15:00', 'lunch', 'Turkey sandwich', 505, 49, 33, 19],
  [3, '22T13:40:00', 'breakfast', 'Greek yogurt', 190, 16, 18, 6],
  [3, '22T13:25:00', 'breakfast', 'Avocado toast with egg', 440, 42, 16, 24],
  [3, '22T13:10:00', 'breakfast', 'Banana', 105, 27, 1, 0],
  [3, '22T12:50:00', 'breakfast', 'Lemon water', 2, 0.5, 0, 0, { nutrients: { vitaminAIu: 1, vitaminC: 3 } }],
];

/**
 * Fiber, sugar and most nutrients are estimated from the row: 27 g of carbohydrates give 3 g of
 * fiber and 7 g of sugar. `own` is spread last so that it wins, and it replaces `nutrients` as a
 * whole instead of merging it. Dishes of the same meal on the same day share a `gvisitId`.
 */
const buildFood = (now: DateTime): FoodItem[] =>
  FOOD.map(([daysAgo, time, meal, caption, calories, carbohydrates, protein, fat, own]) => ({
    id: demoId('food', time),
    userId,
    time: september(time),
    createdTime: september(time),
    date: now.subtract(daysAgo, 'days').dayKey(),
    meal,
    foodItemType: meal,
    caption,
    gvisitId: demoId('visit', daysAgo, meal),
    // The local back end draws the food that the file name mentions.
    imageUrl: `${settings.mediaHost}image/meals/orig/${userId}/${caption.toLowerCase().replace(/\W+/g, '-')}.jpg`,
    ...{ calories, carbohydrates, protein, fat, alcohol: 0, caffeine: 0 },
    ...{ fiber: Math.round(carbohydrates / 8), sugar: Math.round(carbohydrates / 4) },
    nutrients: { saturatedFat: Math.round(fat / 4), sodium: Math.round(calories), potassium: 20 * protein },
    ...own,
  }));

function buildVariability(now: DateTime): HrvSample[] {
  const [newest, oldest] = [september('25T11:43:44'), september('22T07:22:09')];
  // Negative, because it leads from the newest reading back to the oldest. The 14 values have 13
  // gaps of about 5 hours and 52 minutes, so the first value falls on `newest` and the last on
  // `oldest`.
  const between = oldest.diff(newest) / (VARIABILITY.length - 1);
  const readings = VARIABILITY.map((hrv, index) => ({
    hrv,
    time: newest.add(Math.round(index * between), 'millisecond'),
  }));
  // One reading from two hours ago is put in front, which keeps the list newest first and gives it
  // a current value.
  return [{ hrv: 93, time: now.subtract(2, 'hours') }, ...readings].map((reading, index) => ({
    ...reading,
    id: demoId('hrv', index),
    service,
    source: WATCH_NAME,
    calculationMethod: 'SDNN',
  }));
}

/** Four days of the demo account, in the format of the back end's response for a range of days. */
export function buildHealthData(now: DateTime) {
  const days = DAYS.map((day, ago) => ({
    ...day,
    date: now.subtract(ago, 'days').dayKey(),
    // Places a clock time on the day of the recording, not on the day in `date`.
    on: (clock: string) => september(`${day.recorded}T${clock}`),
  }));
  // Read by the index of the day, so it needs one entry for each row of `DAYS`.
  const lastUsed = [now, now, now.subtract(1, 'day'), september('23T19:29:05.257')];
  // The workout and the day whose highest bpm is 194 share this sample. If only one of the two
  // numbers changed, that day would get a separate sample at 13:35 instead.
  const peak = beat(september('25T00:47:30'), 194);

  const workout: Sport = {
    id: demoId('workout'),
    userId,
    service,
    ...{ workoutType: 'Peloton', name: 'Peloton', caloriesBurned: 210.95, calories: 210.95, distance: 0, meters: 0 },
    startTime: september('25T00:28:09'),
    endTime: september('25T00:52:00'),
    heartrates: { minHeartrate: beat(september('25T00:28:40'), 118), maxHeartrate: peak, count: 278 },
  };
  // The base of two records: `weights` adds the pounds, and `bodyfat` overrides the id, the time
  // and the percentage.
  const weight: Weight = { id: demoId('weight'), service: 'quorvel', time: september('25T00:23:53'), fatPercent: 0 };

  // The names of the lists matter. `DemoApi` renames or regroups some of them and passes the
  // others on as they are, so a renamed list would no longer arrive under the expected key. The
  // newest day differs from the others: it leaves out the last pastime, and its lowest heart rate
  // is from an hour ago.
  return {
    activity: days.map(
      ({ date, productive, unproductive }, ago): ComputerSummary => ({
        date,
        latest: lastUsed[ago],
        productive,
        unproductive,
        topPositive: shareOut(WORK, productive),
        topNegative: shareOut(PASTIMES.slice(0, ago ? 5 : 4), unproductive),
      }),
    ),
    heartrates: days.map(({ date, on, bpm: [lowest, highest, last] }, ago) => ({
      date,
      heartrates: [
        beat(ago ? on('09:10:00') : now.subtract(1, 'hour'), lowest),
        highest === peak.bpm ? peak : beat(on('13:35:00'), highest),
        beat(on(ago ? '23:50:00' : '14:40:00'), last),
      ],
    })),
    hrv: buildVariability(now),
    restingHeartrates: days.map(
      ({ recorded, on, resting }): RestingHeartrate => ({
        id: demoId('resting', recorded),
        service,
        time: on('07:05:00'),
        restingBpm: resting,
      }),
    ),
    stepCount: days.map(({ date, on, steps }): StepRecord => ({ date, endTime: on('14:30:00'), steps, service })),
    weights: [{ ...weight, pounds: 142.5 }],
    bodyfat: [{ ...weight, id: demoId('bodyfat'), time: september('25T00:24:12'), fatPercent: 16 }],
    workouts: [workout],
    mindfulness: MEDITATIONS.map(([start, seconds, lowest, highest, count]): MindfulnessEntry => {
      const startTime = september(start);
      const endTime = startTime.add(seconds, 'seconds');
      // The highest heart rate is placed at the start and the lowest at the end, so the pulse
      // falls during the meditation.
      const heartrates = { minHeartrate: beat(endTime, lowest), maxHeartrate: beat(startTime, highest), count };
      return { id: demoId('meditation', start), service, source: 'Quorvel', startTime, endTime, heartrates };
    }),
    foodItems: buildFood(now),
    ...{ runs: [], runningWorkouts: [], bikes: [], bikingWorkouts: [], visits: [], bloodsugar: [] },
    ...{ energy: [], fat: [], carbohydrate: [], protein: [], caffeine: [], water: [] },
  };
}
