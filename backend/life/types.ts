import type { Day, Span, Timestamp } from './calendar';

export interface GeoPoint {
  lat: number;
  lon: number;
}

export interface VenueCategory {
  /** The venue service's public id of the category. */
  id: string;
  name: string;
  short: string;
  plural: string;
  /** The path of the icon on the venue icon host, without size and extension: "img/categories_v2/food/coffeeshop_". */
  icon: string;
}

export interface City {
  name: string;
  state?: string;
  country: string;
  countryCode: string;
}

export interface Place extends GeoPoint {
  /** Names the place within the sample data: "home", "office", "corner-cafe". */
  key: string;
  name: string;
  address: string;
  city: City;
  category: VenueCategory;
}

/** A visit to a place. */
export interface Stay extends Span {
  id: string;
  place: Place;
  /** The person has not named the place of this visit yet, so its records have no name. */
  unnamed: boolean;
}

/** A journey between two stays, or a round trip. */
export interface Trip extends Span {
  id: string;
  activity: 'walking' | 'running' | 'cycling' | 'driving' | 'subway' | 'train' | 'bus' | 'airplane';
  meters: number;
  /** About one point a minute. They are computed when first read, since most callers need only the length of the trip. */
  readonly points: readonly (GeoPoint & { time: Timestamp })[];
}

export interface Workout extends Span {
  id: string;
  sport: 'run' | 'ride' | 'gym';
  /** "Running", "Cycling", "Yoga", "Traditional Strength Training" … */
  type: string;
  name: string;
  calories: number;
  /** 0 for workouts in the gym, except for swimming. */
  meters: number;
  /** The app or device that has recorded the workout; "x" for one of the app's own programmes. */
  service: 'healthkit' | 'strava' | 'runkeeper' | 'x';
  /** Metres uphill, which the health platform doesn't record. */
  climb?: number;
  /** The visit during which the workout happened. */
  stay?: Stay;
  /** The route of the workout; undefined in the gym. */
  trip?: Trip;
}

export interface Night extends Span {
  id: string;
  /** Seconds asleep. */
  asleep: number;
  /** Lowest resting heart rate. */
  restingBpm: number;
  /** 0 to 100. */
  score: number;
  /** Detected only: the user has not saved this night yet. */
  missing: boolean;
  /** No watch was worn, so the night is derived from how long the phone lay still. */
  predicted: boolean;
}

export interface TimeInApp {
  activity: string;
  seconds: number;
  /** From -2 (very distracting) to 2 (very productive). */
  productivity: number;
}

export interface HourlyAppUse extends TimeInApp {
  id: string;
  start: Timestamp;
}

export interface HeartRate {
  id: string;
  time: Timestamp;
  bpm: number;
}

export interface Song {
  id: string;
  start: Timestamp;
  title: string;
  artist: string;
  album: string;
}

export interface WeatherReading {
  id: string;
  time: Timestamp;
  celsius: number;
  summary: string;
  icon: string;
}

export interface MoodCard {
  id: string;
  time: Timestamp;
  trait: string;
  yes: boolean;
  /** How long the person took to decide, in milliseconds. */
  decided: number;
  velocity: number;
}

export interface Meditation extends Span {
  /** Whether another app has recorded the meditation. `source` is then the name of that app. */
  otherApp?: boolean;
  id: string;
  /** The slug of the recording, if it is one of the app's own. */
  source: string;
}

/** A dish at a meal. food/dishes.ts has the nutrients. */
export interface Meal {
  id: string;
  time: Timestamp;
  meal: 'breakfast' | 'lunch' | 'dinner';
  /** Key of the dish. */
  dish: string;
  photographed: boolean;
  analyzed: boolean;
  /** The person marked the meal as skipped. */
  skipped?: boolean;
  /** Logged in another app, and imported from the health platform. */
  synced?: boolean;
  /** The stay during which the meal was eaten. */
  stay?: Stay;
}

export interface Measurement {
  id: string;
  time: Timestamp;
  value: number;
}

export type DayType =
  | 'work'
  | 'weekend'
  /** The trip abroad, flights included. */
  | 'trip'
  /** In bed with a cold. */
  | 'cold'
  /** The phone was off, so there are no data. */
  | 'gap'
  /** The two sample days, full and short: see `fullAndShortDay`. */
  | 'full'
  | 'short';

/**
 * What happened on a day, up to now. The back end derives all records of the day from it, so that places, steps, heart rate
 * and food fit together. Fields are computed when they are first read.
 */
export interface DayPlan {
  readonly day: Day;
  readonly story: DayType;
  /** The night that ended this morning. */
  readonly night: Night | undefined;
  /**
   * Every place where the person was on this day, beginning with the one where they slept. The last stay mostly lasts until
   * the next morning.
   */
  readonly stays: readonly Stay[];
  readonly trips: readonly Trip[];
  readonly workouts: readonly Workout[];
  readonly meals: readonly Meal[];
  /** Millilitres. */
  readonly drinks: readonly Measurement[];
  readonly meditations: readonly Meditation[];
  readonly moods: readonly MoodCard[];
  /** Computer use, one entry for each app and hour. */
  readonly apps: readonly HourlyAppUse[];
  /** The steps of each 15 minutes, without periods that have none. */
  readonly steps: readonly (Span & { id: string; steps: number })[];
  readonly stepCount: number;
  readonly heart: readonly HeartRate[];
  readonly hrv: readonly Measurement[];
  readonly restingBpm: Measurement | undefined;
  /** Systolic, mmHg. */
  readonly pressure: Measurement | undefined;
  /** mg/dL. */
  readonly glucose: readonly Measurement[];
  /** mmol/L. */
  readonly ketones: readonly Measurement[];
  /** Pounds. */
  readonly weight: Measurement | undefined;
  /** Percent. */
  readonly bodyfat: Measurement | undefined;
  readonly songs: readonly Song[];
  readonly weather: readonly WeatherReading[];
}

export interface Life {
  /** The day on which the data file was created. Events are placed relative to it, so that they stay on their days. */
  readonly referenceDay: Day;
  /** The first day with data. */
  readonly first: Day;
  /** Today in this person's time zone. */
  today(): Day;
  now(): Timestamp;
  /** Returns the time at which this person's clock shows an hour of the day; 25 is 1 am of the next day. */
  at(day: Day, hours: number): Timestamp;
  /** The day of a time in this person's time zone. */
  dayAt(time: Timestamp): Day;
  /** Days before the first one and in the future have an empty plan. */
  planOf(day: Day): DayPlan;
}
