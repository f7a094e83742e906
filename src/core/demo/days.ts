/*
 * Builds the two demo days, today up to the present and the whole of yesterday, in the same shape.
 * Small helpers turn decimal hours after midnight into records, and one function for each day
 * combines them with the visits. Today depends on a single number, its progress: the totals of
 * steps and computer use are multiplied by it, while step chunks, visits, the night and the
 * meditation appear once it passes a threshold. Yesterday has no thresholds, and it alone has
 * music and weather.
 */
import type { Song } from '@/core/music/records';
import type { Visit } from '@/core/places/records';
import type { Night, SleepItem } from '@/core/sleep/records';
import type { StepChunk } from '@/core/steps/records';
import type { AppUse, HrvSample, MindfulnessEntry, Sport } from '@/core/tarrow/records';
import type { ComputerDay, DayHeartrates, DayMindfulness, DayWeather } from '@/core/tarrow/summaries';
import type { DateTime } from '@/core/time';
import { settings } from '@/settings';
import { demoId, parseTime, WATCH_NAME } from './builders';
import { buildMusic } from './daySongs';
import { buildVisits, TODAYS_STAYS, YESTERDAYS_STAYS } from './dayVisits';

/**
 * A day of the demo. In the current day, records that don't exist yet are placeholders: null for a visit or the night, and
 * an empty object for a chunk of steps.
 */
export interface DemoDay {
  /**
   * True only for the current day, and only before 03:00.
   */
  early: boolean;
  computer: ComputerDay;
  heart: DayHeartrates;
  hrv: HrvSample[];
  steps: { count: number };
  stepChunks: Partial<StepChunk>[];
  runs: Sport[];
  runDistance?: number;
  bikes?: Sport[];
  bikeDistance?: number;
  gyms: Sport[];
  workoutsCount: number;
  /**
   * Today always sets `longest`, to an empty object, whereas yesterday leaves it out.
   */
  mindfulness: Partial<DayMindfulness>;
  sleep: Night | null;
  /**
   * Filled even while `sleep` is still null, so it doesn't tell whether the night is shown.
   */
  sleepForGraph: SleepItem[];
  visits: (Visit | null)[];
  places?: [];
  songs?: Song[];
  artists?: Song[];
  albumArt?: Song[];
  weather?: DayWeather;
}

const service = 'healthkit';
/**
 * Converts decimal hours to whole seconds, because a product such as 4.2 * 3600 need not be exact
 * in floating point. 4.2 gives 15,120 seconds, which is 04:12.
 */
const after = (day: DateTime, hours: number) => day.add(Math.round(hours * 3600), 'seconds');

/**
 * The steps in the 15 minutes from `hour` on, for today and for yesterday. Today's steps are shown once the day's progress,
 * as `buildToday` computes it, is greater than `progress`.
 */
// biome-ignore format: a table
const QUARTERS: readonly (readonly [hour: number, today: number, yesterday: number, progress: number])[] = [
  [8.5, 88, 93, 0.3], [8.75, 105, 7, 0.31], [9, 88, 23, 0.32], [9.25, 150, 16, 0.33], [9.5, 465, 465, 0.34],
  [9.75, 30, 19, 0.35], [10, 76, 76, 0.36], [10.5, 60, 21, 0.37], [10.75, 90, 37, 0.38], [11, 120, 50, 0.39],
  [11.25, 104, 104, 0.4], [11.5, 88, 88, 0.41], [11.75, 64, 240, 0.42], [12, 96, 394, 0.43], [12.5, 140, 88, 0.44],
  [12.75, 155, 352, 0.45], [13.25, 240, 563, 0.46], [13.5, 380, 545, 0.47], [13.75, 486, 486, 0.48],
  [14, 360, 360, 0.49], [14.25, 180, 54, 0.5], [14.5, 240, 300, 0.55], [14.75, 70, 20, 0.56], [15, 40, 12, 0.58],
  [15.25, 20, 17, 0.59], [15.5, 35, 20, 0.6], [15.75, 15, 33, 0.71], [16, 40, 13, 0.72], [16.25, 24, 24, 0.73],
  [16.5, 40, 40, 0.74], [16.75, 90, 90, 0.75], [17, 80, 80, 0.75], [17.25, 105, 90, 0.76], [17.5, 240, 240, 0.77],
  [17.75, 360, 360, 0.78], [18, 420, 420, 0.79], [18.25, 480, 480, 0.81], [18.5, 120, 120, 0.82],
  [18.75, 101, 101, 0.83], [19, 88, 88, 0.84], [19.25, 104, 104, 0.85], [19.5, 735, 735, 0.86], [20.25, 279, 279, 0.87],
];

/**
 * The id depends on the hour and the steps but not on the day. The row for 9.5 has 465 steps on
 * both days, so its two chunks have the same id.
 */
const chunk = (day: DateTime, hour: number, steps: number): StepChunk => ({
  id: demoId('steps', hour, steps),
  startTime: after(day, hour),
  endTime: after(day, hour + 0.25),
  steps,
});

/**
 * `share` scales the seconds of a full day. With a progress of 0.5, an app with 7920 seconds gets
 * 3960. Yesterday uses the default of 1.
 */
const apps = (productivity: number, used: Record<string, number>, share = 1): AppUse[] =>
  Object.entries(used).map(([activity, seconds]) => ({ activity, seconds: seconds * share, productivity }));

const beat = (time: DateTime, bpm: number) => ({ id: 'hr1', time, bpm });

/**
 * Pairs hours and values by index, so both lists need the same length: an hour without a value
 * gets 0, and a surplus value is dropped.
 */
const variability = (day: DateTime, hours: number[], values: number[]): HrvSample[] =>
  hours.map((hour, index) => ({
    id: demoId('hrv', hour, index),
    source: WATCH_NAME,
    time: after(day, hour),
    calculationMethod: 'SDNN',
    hrv: values[index] ?? 0,
  }));

/**
 * Takes minutes but returns `duration` in seconds, so 10 minutes become 600.
 */
function meditation(day: DateTime, hour: number, minutes: number): Pick<DayMindfulness, 'duration' | 'items'> {
  const startTime = after(day, hour);
  const endTime = startTime.add(minutes, 'minutes');
  const entry: MindfulnessEntry = { id: demoId('meditation', hour), service, source: 'Quorvel', startTime, endTime };
  return { duration: minutes * 60, items: [entry] };
}

const VERDICT =
  'Perfect sleep! You are well recovered and ready to push yourself with a tough workout or mental challenge today';

/**
 * `startHour` moves only the start of the night. Sleep itself begins at 00:48 in either case, and
 * `duration` counts from there: today's 24,840 seconds end at 07:42, although the night starts at
 * 00:18.
 */
function night(day: DateTime, startHour: number, duration: number, total: number) {
  const fellAsleep = after(day, 0.8);
  const endTime = fellAsleep.add(duration, 'seconds');
  const sleep: Night = {
    ...{ service, rhr: false, hrv: false, date: day.dayKey(), key: day.dayKey() },
    duration,
    startTime: after(day, startHour),
    endTime,
    score: {
      ...{ total, label: VERDICT, durationScore: 99, interruptions: 6 },
      ...{ rhrValue: 47, rhrScore: 100, hrvMaxValue: 125, hrvScore: 85, hrvMaxScore: 100 },
    },
  };
  const period = { id: demoId('sleep', duration), service, source: 'Sleep++', sleepType: 'Asleep', duration };
  return { sleep, sleepForGraph: [{ ...period, startTime: fellAsleep, endTime }] };
}

/** Builds the current day up to `now`. Its progress goes from 0 at six in the morning to 1 at midnight. */
function buildToday(now: DateTime): DemoDay {
  const day = now.startOf('day');
  // At 15:00 this is (15 - 6) / 18 = 0.5. Without the lower bound, the hours before six would give
  // negative totals.
  const progress = Math.max(0, (now.hour() - 6 + now.minute() / 60) / 18);
  // The night is built at any hour, but `sleep` stays null until the progress exceeds 0.4, which
  // is after 13:12.
  const { sleep, sleepForGraph } = night(day, 0.3, 24_840, 73);
  // One threshold for each of today's stays, in their order. Progress is never below 0, so -1
  // shows a stay from midnight on. The third appears after 13:12 and the fourth after 18:36.
  const visitsAfter = [-1, -1, 0.4, 0.7];
  return {
    early: now.hour() < 3,
    computer: {
      date: day.dayKey(),
      total: 17_280 * progress,
      productivity: 11_520 * progress,
      unproductive: 5400 * progress,
      ratio: '0.80',
      productiveApps: apps(2, { 'sublime text': 7920, Slack: 4320, Gmail: 2880 }, progress),
      unproductiveApps: apps(-2, { 'facebook.com': 3600, 'twitter.com': 1440 }, progress),
      latestTime: now,
    },
    heart: {
      latest: beat(now.subtract(5, 'minutes'), 72),
      min: beat(after(day, 4.2), 48),
      max: beat(now.subtract(25, 'minutes'), 92),
    },
    hrv: variability(day, [1.5, 3, 4.5, 6, 7, 8], [93, 108, 96, 39, 55, 42]),
    steps: { count: Math.trunc(11_000 * progress) },
    stepChunks: QUARTERS.map(([hour, steps, , due]) => (progress > due ? chunk(day, hour, steps) : {})),
    ...{ runs: [], runDistance: 2500, bikes: [], bikeDistance: 0, gyms: [], workoutsCount: 0 },
    mindfulness: { ...(progress > 0.7 ? meditation(day, 16.1, 10) : { duration: 0, items: [] }), longest: {} },
    sleep: progress > 0.4 ? sleep : null,
    sleepForGraph,
    visits: buildVisits(day, TODAYS_STAYS).map((visit, index) => (progress > (visitsAfter[index] ?? 1) ? visit : null)),
  };
}

function buildWeather(): DayWeather {
  // The measured times lie on a fixed day, so unlike the other records of yesterday they don't
  // move with the current time.
  const reading = (time: string, temperatureCelsius: number, summary: string, icon: string) => ({
    ...{ id: demoId('weather', time), measuredTime: parseTime(`2018-12-10T${time}:00.000Z`) },
    ...{ temperatureCelsius, summary, icon },
  });
  const min = reading('16:10', 10.08, 'Mostly Cloudy', 'partly-cloudy-day');
  const max = reading('21:40', 16.39, 'Overcast', 'cloudy');
  // The latest reading is the warmest one with a lower temperature, so both have the same id and
  // time. The override must come after the spread to take effect.
  return { min, max, latest: { ...max, temperatureCelsius: 11.39 }, icon: 'cloudy', count: 2 };
}

function buildYesterday(now: DateTime): DemoDay {
  const day = now.startOf('day').subtract(1, 'day');
  // 16:54 plus 32 minutes is 17:26, which lies within the yoga session. The session and the day
  // use this same time for their highest heart rate, and both state 169 bpm, so change them
  // together.
  const peak = after(day, 16.9).add(32, 'minutes');
  const yoga: Sport = {
    id: demoId('yoga'),
    userId: settings.demo.userId,
    ...{ service, workoutType: 'Yoga', name: 'Yoga', caloriesBurned: 210.95, calories: 210.95, meters: 0 },
    startTime: after(day, 16.8),
    endTime: after(day, 16.8).add(65, 'minutes'),
    duration: 3300,
    heartrates: {
      minHeartrate: { id: demoId('yoga', 'min'), service, time: after(day, 16.91), bpm: 102 },
      maxHeartrate: { id: demoId('yoga', 'max'), service, time: peak, bpm: 169 },
      count: 278,
    },
  };
  // The chunk at 08:15 has no row in `QUARTERS`, so yesterday has one more than today. The spread
  // of `night` supplies both `sleep` and `sleepForGraph`, and that of `buildMusic` the three lists
  // of songs.
  return {
    early: false,
    computer: {
      date: day.dayKey(),
      total: 18_720,
      productivity: 11_520,
      unproductive: 9000,
      ratio: '0.58',
      productiveApps: apps(2, { 'sublime text': 6480, Gmail: 3960 }),
      unproductiveApps: apps(-2, { 'facebook.com': 4320, 'twitter.com': 3240 }),
      latestTime: now,
    },
    heart: { latest: beat(after(day, 12), 47), min: beat(after(day, 4.2), 47), max: beat(peak, 169) },
    hrv: variability(day, [0.5, 2, 4, 5.5, 7.5, 9, 10.5, 12, 14], [93, 70, 98, 92, 81, 80, 40, 55, 73]),
    steps: { count: 18_392 },
    stepChunks: [chunk(day, 8.25, 22), ...QUARTERS.map(([hour, , steps]) => chunk(day, hour, steps))],
    ...{ runs: [], gyms: [yoga], workoutsCount: 1 },
    mindfulness: meditation(day, 18.1, 25),
    ...night(day, 0.8, 30_240, 96),
    visits: buildVisits(day, YESTERDAYS_STAYS),
    places: [],
    ...buildMusic(day),
    weather: buildWeather(),
  };
}

/** The working day of a person in a city, up to `now`, and the whole day before. */
export const buildDemoDays = (now: DateTime) => ({ today: buildToday(now), yesterday: buildYesterday(now) });
