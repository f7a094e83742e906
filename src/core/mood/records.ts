import type { DateTime } from '@/core/time';

/** One answered card of the mood survey. */
export interface MoodResult {
  id?: string;
  trait?: string;
  /** "true" for yes. */
  value?: string;
  /** The speed of the swipe. */
  velocity?: number;
  /** Milliseconds. */
  timeToDecide?: number;
  createdTime?: DateTime;
}

/** The same result in the format in which the survey sends it. */
export interface MoodAnswer {
  value: boolean;
  /** The speed of the swipe, in points per millisecond. 0 for a button. */
  v: number;
  timeToDecide: number;
}

export type MoodDimension = 'happiness' | 'energy' | 'social' | 'wellness';

/** The result of one survey. The dimensions have no upper limit, the total is at most 100. */
export interface MoodScore extends Record<MoodDimension, number> {
  results: MoodResult[];
  /** The time of the first result. Missing while a survey is being answered. */
  time?: DateTime;
  key: string;
  emojis: string;
  /** Set by `calculateTotal`. */
  total?: number;
}

export interface MoodDay {
  /** "YYYY-MM-DD". */
  key: string;
  moment: DateTime;
  /** Newest first. */
  data: MoodScore[];
}

/** How often a card was answered with yes. */
export interface MoodFrequency {
  card: string;
  yes: number;
  no: number;
  requested: number;
  percentage: number;
}
