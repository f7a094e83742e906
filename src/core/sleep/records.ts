import type { Dictionary } from '@/core/dictionary';
import type { DayRangeEntry } from '@/core/text/days';
import type { DateTime } from '@/core/time';

export interface SleepItem {
  id?: string;
  startTime?: DateTime;
  endTime?: DateTime;
  service?: string;
  /** The device or app that recorded it. */
  source?: string;
  heartrates?: { avgHeartrate?: number; count?: number };
  /** "InBed" is not asleep. */
  sleepType?: string;
}

/** How good a night was, out of 100 in all and by what was measured. */
export interface NightScore {
  total?: number;
  /** The verdict in a sentence. */
  label?: string;
  durationScore?: number;
  rhrScore?: number;
  hrvScore?: number;
  hrvMaxScore?: number;
  /** Beats per minute. */
  rhrValue?: number;
  /** Milliseconds. */
  hrvMaxValue?: number;
  interruptions?: number;
  sleep?: { overlaps?: boolean };
}

export interface Night {
  /** 36 characters when the person entered the night; longer when it was assembled from raw data. */
  id?: string;
  /** The day key under which the night is filed. */
  key?: string;
  date?: string;
  /** "predicted" when the back end inferred the night. */
  service?: string;
  source?: string;
  /** Seconds asleep. */
  duration?: number;
  startTime?: DateTime;
  endTime?: DateTime;
  restingActual?: number;
  /** Heart rate variability in milliseconds and resting heart rate in beats per minute. */
  hrv?: { average?: number } | false;
  rhr?: { average?: number } | false;
  heartrates?: { avgHeartrate?: number };
  items?: SleepItem[];
  /** There was no night on that day. */
  missing?: boolean;
  /** Attached by the getters. */
  score?: NightScore;
}

export interface ScoredNight {
  score?: NightScore;
  night?: Night;
}

export interface SleepPrediction {
  key?: string;
  /** "predicted". */
  service?: string;
  startTime?: DateTime;
  endTime?: DateTime;
  duration?: number;
  daytimeSleep?: boolean;
}

/** Times are hours after midnight, from -6 to below 18: -1.5 is 22:30. */
export interface SleepAverages {
  /** Seconds. */
  totalDuration: number;
  averageDuration: number;
  /** The nights that counted. */
  days: number;
  averageStart: number;
  averageEnd: number;
}

export interface SleepOfDays {
  /** Oldest first. */
  nights: Night[];
  nightsTracked: number;
  missing: DayRangeEntry[];
  nightsByDay: Dictionary<Night>;
  averages: SleepAverages;
}
