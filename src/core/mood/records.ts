import type { DateTime } from '@/core/time';

/** One answered card of the mood survey. */
export interface MoodResult {
  id?: string;
  trait?: string;
  /** "true" for yes. */
  value?: string;
  /** Of the swipe. */
  velocity?: number;
  /** Milliseconds. */
  timeToDecide?: number;
  createdTime?: DateTime;
}

/** The same answer as the survey sends it. */
export interface MoodAnswer {
  value: boolean;
  /** Of the swipe, in points a millisecond; 0 for a button. */
  v: number;
  timeToDecide: number;
}

export type MoodDimension = 'happiness' | 'energy' | 'social' | 'wellness';

/** What one survey came to. The dimensions have no upper end, the total ends at 100. */
export interface MoodScore extends Record<MoodDimension, number> {
  results: MoodResult[];
  /** Of the first result; absent while a survey is being answered. */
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
