import type { Visit } from '@/core/places/records';
import type { DateTime } from '@/core/time';

/**
 * A record as the back end sent it, in which any field may be missing. The store ignores records without an id or a time,
 * so those that its getters return always have both.
 */
export type ReceivedRecord<T> = Partial<T> | null;

/** A weight, a body fat reading, or both in one. */
export interface Weight {
  id: string;
  time: DateTime;
  pounds?: number;
  fatPercent?: number;
  service?: string;
}

export interface WeightForecastPoint extends Omit<Weight, 'id'> {
  id?: string;
  forecasted?: boolean;
}

export interface HeartrateSample {
  id: string;
  time: DateTime;
  bpm: number;
  service?: string;
}

/** The samples of one day, as responses group them. */
export interface HeartrateDay {
  date: string;
  heartrates: ReceivedRecord<HeartrateSample>[];
}

export interface HrvSample {
  id: string;
  time: DateTime;
  /** Milliseconds. */
  hrv: number;
  service?: string;
  source?: string;
  calculationMethod?: string;
}

export interface RestingHeartrate {
  id: string;
  time: DateTime;
  restingBpm: number;
  service?: string;
  source?: string;
}

/** A day's steps, as the back end sends them. */
export interface StepRecord {
  date: string;
  steps: number;
  service?: string;
  startTime?: DateTime;
  endTime?: DateTime;
}

export interface Water {
  id: string;
  time: DateTime;
  milliliter?: number;
}

/**
 * A record of energy, fat, carbohydrate, protein or caffeine. Its amount is not declared, because the store ignores these
 * records.
 */
export interface NutrientRecord {
  time: DateTime;
}

export type Meal = 'breakfast' | 'lunch' | 'dinner';

export interface FoodItem {
  id: string;
  time: DateTime;
  /** "YYYY-MM-DD": the day to which the meal belongs, which may differ from the day of `time`. */
  date: string;
  userId?: string;
  createdTime?: DateTime;
  meal?: string;
  foodItemType?: string;
  /** "Skipped" marks a skipped meal, "Sync > …" one that was imported from the phone. */
  caption?: string;
  imageUrl?: string;
  calories?: number;
  carbohydrates?: number;
  protein?: number;
  fat?: number;
  sugar?: number;
  addedSugar?: number;
  fiber?: number;
  caffeine?: number;
  alcohol?: number;
  water?: number;
  /** Further nutrients, such as `saturatedFat`. */
  nutrients?: Record<string, number>;
  /** The id of the user who analyzed the meal. */
  analyzedBy?: string;
  analysisDuration?: number;
  notes?: string;
  gvisitId?: string;
  rating?: number;
  ratingNotes?: string;

  /** Added by `getFoodByDay`: where the meal was eaten. */
  visit?: Visit;
  /** Added by `getFoodInfoByDays`. */
  analyzed?: boolean;
}

/** The lowest and the highest heart rate within a workout or a meditation. */
export interface HeartrateExtremes {
  minHeartrate?: ReceivedRecord<HeartrateSample>;
  maxHeartrate?: ReceivedRecord<HeartrateSample>;
  count?: number;
  /** Whether a getter has added these values. `count` is then only a high number. */
  isAdded?: boolean;
}

/** A meditation. */
export interface MindfulnessEntry {
  id: string;
  startTime: DateTime;
  endTime?: DateTime;
  /** "x" for the app's own recordings; `source` is then the recording's slug. */
  service?: string;
  source?: string;
  heartrates?: HeartrateExtremes;

  /** Seconds, added by the getters. */
  duration?: number;
}

export interface BloodsugarReading {
  id: string;
  time: DateTime;
  /** mg/dL. */
  glucose?: number;
  service?: string;
  source?: string;
}

export interface KetoneReading {
  id: string;
  time: DateTime;
  /** mmol/L. */
  ketone?: number;
  service?: string;
  source?: string;
}

export interface BloodPressureReading {
  id: string;
  time: DateTime;
  systolic?: number;
  diastolic?: number;
  service?: string;
}

/** A value of a blood test. */
export interface BloodLevel {
  id: string;
  levelType: string;
  value: number;
  units?: string;
  time?: DateTime;
  notes?: string;
}

export interface Photo {
  id: string;
  time: DateTime;
  likes?: number;
  favorites?: number;
  mediumUrl?: string;
}

/** Time spent in one app or on one site. */
export interface AppUse {
  activity: string;
  seconds: number;
  /** From -2, very distracting, to 2, very productive. */
  productivity?: number;
}

/** A day's computer use in a response. Screens get it from `TarrowStore` as a `ComputerDay`. */
export interface ComputerSummary {
  date: string;
  /** Seconds. */
  productive?: number;
  unproductive?: number;
  topPositive?: AppUse[];
  topNegative?: AppUse[];
  /** When the computer was last used. */
  latest?: DateTime;
}

export interface ComputerUseEntry extends AppUse {
  id: string;
  startTime: DateTime;
}

export interface WeatherReading {
  id: string;
  measuredTime: DateTime;
  temperatureCelsius?: number;
  icon?: string;
  summary?: string;

  /** Milliseconds between the reading and the requested time, added by `getWeatherForTime`. */
  diff?: number;
}

/** A run, a ride or a gym workout. */
export interface Sport {
  id: string;
  startTime: DateTime;
  endTime: DateTime;
  userId?: string;
  createdTime?: DateTime;
  /** Seconds. */
  duration?: number;
  meters?: number;
  distance?: number;
  climb?: number;
  calories?: number;
  caloriesBurned?: number;
  /** Such as "Running", "Cycling" or "Yoga". */
  workoutType?: string;
  name?: string;
  categoryName?: string;
  service?: string;
  source?: string;
  points?: { lat: number; lon: number }[];
  heartrates?: HeartrateExtremes;
  /** The place, if the workout was derived from a visit. */
  visit?: Visit;

  /** Added by the store: the group in which the workout was sent. */
  key?: SportGroupType;
  /** Added by `getSportsByDay`: overlaps with another workout of that day. */
  duplicate?: boolean;
}

/** The names of the groups in which workouts are sent. `sportKinds.ts` maps them to kinds. */
export type SportGroupType = 'runs' | 'running_workouts' | 'bikes' | 'biking_workouts' | 'workouts' | 'visits';

export interface SportGroup {
  type: SportGroupType;
  sport?: ReceivedRecord<Sport>[];
}

/** Where a run or ride took place. */
export interface SportLocation {
  id: string;
  city?: string;
  state?: string;
  country?: string;
}

interface ZoneShare {
  seconds: number;
  percent: number;
}

export interface HeartrateZones {
  /** Seven heart rates in rising order. Each zone lies between two of them. */
  edges?: number[];
  recovery?: ZoneShare;
  warmup?: ZoneShare;
  endurance?: ZoneShare;
  stamina?: ZoneShare;
  anaerobic?: ZoneShare;
  vo2max?: ZoneShare;
}

export interface Symptom {
  id: string;
  time: DateTime;
  kind?: string;
  /** 0 to 10; 0 records a recovery. */
  intensity?: number;
  note?: string;
}

export interface Injury {
  id: string;
  time: DateTime;
  bodyPart?: string;
  intensity?: number;
  note?: string;
}

/** How much data the back end has of a month. */
export interface MonthCounts {
  /** A date such as "2026-03-01". Its day has no meaning. */
  month?: string;
  stepCount?: number;
  visitCount?: number;
  cityCount?: number;
  photoCount?: number;
}
