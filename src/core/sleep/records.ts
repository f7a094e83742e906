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
  /** "InBed" does not count as asleep. */
  sleepType?: string;
}

/** The quality of a night: a total of up to 100 points, and its parts. */
export interface NightScore {
  total?: number;
  /** A sentence that sums up the night. */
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
  /** Has 36 characters if the user entered the night, and more if it was assembled from recorded data. */
  id?: string;
  /** The day key under which the night is stored. */
  key?: string;
  date?: string;
  /** "predicted" if the back end's model inferred the night. */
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
  /** The back end knows of no night on that day. */
  missing?: boolean;
  /** `SleepStore` adds the score when the night is read. */
  score?: NightScore;
}

export interface ScoredNight {
  score?: NightScore;
  night?: Night;
}

export interface SleepPrediction {
  key?: string;
  /** Always "predicted". */
  service?: string;
  startTime?: DateTime;
  endTime?: DateTime;
  duration?: number;
  daytimeSleep?: boolean;
}

/** Times are in hours after midnight, from -6 to below 18: -1.5 is 22:30. */
export interface SleepAverages {
  /** Seconds. */
  totalDuration: number;
  averageDuration: number;
  /** The number of nights that were counted. */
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
