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
