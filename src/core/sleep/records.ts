import type { DateTime } from '@/core/time';

export interface SleepItem {
  id?: string;
  startTime?: DateTime;
  endTime?: DateTime;
  service?: string;
  /** "InBed" is not asleep. */
  sleepType?: string;
}

export interface SleepScore {
  total?: number;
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
  items?: SleepItem[];
  /** There was no night on that day. */
  missing?: boolean;
  /** Attached by the getters. */
  score?: SleepScore;
}

export interface ScoredNight {
  score?: SleepScore;
  night?: Night;
}

export interface SleepPrediction {
  key?: string;
  startTime?: DateTime;
  endTime?: DateTime;
  duration?: number;
  daytimeSleep?: boolean;
}
