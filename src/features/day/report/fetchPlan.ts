/*
 * Decides whether a day's data is due to be fetched again: `planFetch` takes the former plan and
 * the report, and returns the plan to keep without changing its input.
 */
import { type DateTime, now } from '@/core/time';

export interface FetchPlan {
  /** The day should be asked for anew. */
  due: boolean;
  lastFetch?: DateTime;
  lastFetchedFor?: string;
}

interface Report {
  loaded?: boolean;
  dateString: string;
  /** As the report was when it was made. */
  atFirst: { dateString: string; showing: boolean };
}

const FIVE_HOURS = 18_000;

export function planFetch(plan: FetchPlan, { loaded, dateString, atFirst }: Report, time = now()): FetchPlan {
  const { lastFetch, lastFetchedFor } = plan;
  if (!lastFetch && loaded) return { ...plan, due: true };
  if (!lastFetch || time.isBefore(lastFetch) || dateString !== atFirst.dateString || dateString !== lastFetchedFor)
    return { due: true, lastFetch: time, lastFetchedFor: dateString };
  // The comparison is strict: after exactly 18,000 seconds, the plan is returned as it was.
  const old = time.diff(lastFetch, 'second') > FIVE_HOURS;
  return old && atFirst.showing ? { ...plan, due: true } : plan;
}
