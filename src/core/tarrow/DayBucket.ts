import type { DateTime } from '@/core/time';
import type {
  AppUse,
  BloodPressureReading,
  BloodsugarReading,
  ComputerUseEntry,
  FoodItem,
  HeartrateSample,
  HrvSample,
  KetoneReading,
  MindfulnessEntry,
  Photo,
  RestingHeartrate,
  Sport,
  Water,
  WeatherReading,
  Weight,
} from './records';
import { Timeline } from './Timeline';

/** The kinds of records that a day has lists of. */
export interface DayRecordTypes {
  heartrates: HeartrateSample;
  restingHeartrates: RestingHeartrate;
  hrv: HrvSample;
  weights: Weight;
  waters: Water;
  food: FoodItem;
  mindfulness: MindfulnessEntry;
  bloodsugar: BloodsugarReading;
  ketones: KetoneReading;
  bloodpressure: BloodPressureReading;
  photos: Photo;
  rawComputer: ComputerUseEntry;
  weather: WeatherReading;
  runs: Sport;
  bikes: Sport;
  gyms: Sport;
}
export type DayRecordKind = keyof DayRecordTypes;

const byTime = (record: { time: DateTime }): DateTime => record.time;
const byStart = (record: { startTime: DateTime }): DateTime => record.startTime;

/** For each kind of record, a function that returns the time by which records are assigned to days. */
export const RECORD_TIME_GETTERS: { readonly [K in DayRecordKind]: (record: DayRecordTypes[K]) => DateTime } = {
  heartrates: byTime,
  restingHeartrates: byTime,
  hrv: byTime,
  weights: byTime,
  waters: byTime,
  food: byTime,
  mindfulness: byStart,
  bloodsugar: byTime,
  ketones: byTime,
  bloodpressure: byTime,
  photos: byTime,
  rawComputer: byStart,
  weather: (reading) => reading.measuredTime,
  runs: byStart,
  bikes: byStart,
  gyms: byStart,
};

export interface DaySteps {
  count: number;
  service?: string;
  latestTime?: DateTime;
}

export interface DayComputerUse {
  totalSeconds: number;
  productiveSeconds: number;
  productiveApps?: AppUse[];
  unproductiveApps?: AppUse[];
  latest?: DateTime;
}

/** A user's data of one day. */
export class DayBucket {
  steps?: DaySteps;
  computer?: DayComputerUse;
  latestHeartrate?: HeartrateSample;
  minHeartrate?: HeartrateSample;
  maxHeartrate?: HeartrateSample;
  /** A list is missing until it is first needed: `list` creates it. */
  readonly lists: { [K in DayRecordKind]?: Timeline<DayRecordTypes[K]> } = {};

  /** Returns the list of this kind, and creates it if it is missing. */
  list<K extends DayRecordKind>(kind: K): Timeline<DayRecordTypes[K]> {
    const existing: Timeline<DayRecordTypes[K]> | undefined = this.lists[kind];
    if (existing) return existing;
    const list = new Timeline<DayRecordTypes[K]>(RECORD_TIME_GETTERS[kind]);
    Object.assign(this.lists, { [kind]: list });
    return list;
  }
}
