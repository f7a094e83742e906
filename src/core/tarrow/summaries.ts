import type { NutrientWorkspace } from '@/core/food/records';
import type { DayRangeEntry } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import type { DaySteps } from './DayBucket';
import type {
  AppUse,
  BloodPressureReading,
  BloodsugarReading,
  ComputerUseEntry,
  FoodItem,
  HeartrateSample,
  KetoneReading,
  Meal,
  MindfulnessEntry,
  Sport,
  Water,
  WeatherReading,
  Weight,
} from './records';

/** The types that the getters of `TarrowStore` return. Without data, most getters return an empty object. */

interface Readings {
  count: number;
  min?: Weight;
  max?: Weight;
  first?: Weight;
  last?: Weight;
}

export interface WeightsInfo extends Readings {
  /** Oldest first. */
  items: Weight[];
  /** The changes from the first to the last reading, in pounds and milliseconds. */
  poundsDelta: number;
  timeDelta: number;
  byDay: Record<string, Weight[]>;
}

export interface BodyfatsInfo extends Readings {
  /** The changes from the first to the last reading, in percent and milliseconds. */
  fatDelta?: number;
  timeDelta?: number;
}

export interface DayHeartrates {
  latest?: HeartrateSample;
  min?: HeartrateSample;
  max?: HeartrateSample;
}

export interface HeartrateRange {
  /** The latest heart rate of the last requested day. Null if that day has none, even if earlier days do. */
  latest: HeartrateSample | null;
  min: HeartrateSample | null;
  max: HeartrateSample | null;
  /** The number of days whose lowest and highest heart rate differ. */
  days: number;
}

export interface DayBloodsugar {
  /** Newest first. */
  items: BloodsugarReading[];
  latest: Partial<BloodsugarReading>;
  min: Partial<BloodsugarReading>;
  max: Partial<BloodsugarReading>;
  range: number;
  /** The range of the chart's axis, with a minimum so that noise doesn't look like peaks. */
  displayRange: number;
}

export interface DayKetones {
  /** Newest first. */
  items: KetoneReading[];
  latest: Partial<KetoneReading>;
  min: Partial<KetoneReading>;
  max: Partial<KetoneReading>;
}

export interface DayBloodPressure {
  /** Newest first. */
  items: BloodPressureReading[];
  latest: Partial<BloodPressureReading>;
  /** "low" is the band below "elevated", not a pressure below normal. */
  status: 'high' | 'elevated' | 'low' | '';
  min_systolic: Partial<BloodPressureReading>;
  max_systolic: Partial<BloodPressureReading>;
  min_diastolic: Partial<BloodPressureReading>;
  max_diastolic: Partial<BloodPressureReading>;
}

export interface DayMindfulness {
  /** Seconds. */
  duration: number;
  items: MindfulnessEntry[];
  longest: Partial<MindfulnessEntry>;
}

export interface MindfulnessOfDays {
  /** Seconds. */
  duration: number;
  count: number;
  /** Sorted by their end, oldest first. */
  items: MindfulnessEntry[];
  days: (Partial<DayMindfulness> & DayRangeEntry)[];
  /** How often each of the app's own recordings was played. */
  countsBySlug: Record<string, number>;
}

export interface StepTotals {
  count: number;
  /** The average of the days that have steps. */
  average: number;
  topDay?: DaySteps & { date: DateTime; moment: DateTime };
  service: string;
}

export interface ExerciseDay extends DayRangeEntry {
  key: string;
  /** Seconds. */
  duration: number;
  runDuration: number;
  bikeDuration: number;
  gymDuration: number;
  categories: never[];
  runs: Sport[];
  bikes: Sport[];
  gyms: Sport[];
}

export interface DayWeather {
  min?: WeatherReading;
  max?: WeatherReading;
  latest: WeatherReading;
  icon?: string;
  count: number;
}

/** A category of places that the user has visited. */
export interface VisitCategory {
  shortName?: string;
  name?: string;
  icon?: string;
  /** Seconds. */
  time: number;
  /** The number of visits. */
  count: number;
  places: number;
  /** The wider category that this one belongs to. */
  parent: string;
  parentIcon: string;
}

export interface FoodTag {
  type: 'caffeine' | 'keto' | 'carbs' | 'low_carb' | 'high_protein' | 'low_protein' | 'alcohol';
  label: string;
}

/** A day's food by meal. The items of each meal are sorted by time, oldest first. */
export interface DayFood extends Record<Meal, FoodItem[]> {
  /** All items except the skipped ones. */
  food: FoodItem[];
  totals: NutrientWorkspace & { needAnalysis: number };
  tags: FoodTag[];
  /** The number of items that were not analyzed yet. */
  needAnalysis: number;
}

export type MealTrackingState = false | 'food' | 'fasting';

/** A day's meals at a glance. */
export interface FoodDayInfo extends DayRangeEntry, Record<Meal, MealTrackingState> {
  breakfastUnidentified: boolean;
  lunchUnidentified: boolean;
  dinnerUnidentified: boolean;
  calories: number;
  carbohydrates: number;
  protein: number;
  fat: number;
  fiber: number;
  alcohol: number;
  caffeine: number;
  sugar: number;
  /** Without the skipped meals, oldest first. */
  items: FoodItem[];
  /** Hours without food before the first meal; only when there were many. */
  fasting?: number;
  /** All three meals were skipped. */
  skipped?: true;
}

export interface DayWater {
  /** Millilitres. */
  totalWater: number;
  drinks: Water[];
}

export interface ComputerDay {
  date: string;
  /** Seconds, like `productivity` and `unproductive`. */
  total: number;
  productivity: number;
  unproductive: number;
  /** The productive share, with two decimals. */
  ratio: string | 0;
  productiveApps: AppUse[];
  unproductiveApps: AppUse[];
  latestTime?: DateTime;
}

export interface ComputerTotals extends Omit<ComputerDay, 'date' | 'latestTime'> {
  dayCount: number;
  allApps: AppUse[];
}

export interface RawComputerDay {
  date: string;
  /** Seconds. */
  total: number;
  productive: number;
  unproductive: number;
  /** The productive share, from 0 to 1. */
  ratio: number;
  productiveApps: ComputerUseEntry[];
  unproductiveApps: ComputerUseEntry[];
}

export interface RawComputerTotals {
  byDay: Record<string, RawComputerDay | null>;
  /** The apps that were used longest. */
  apps: AppUse[];
}
