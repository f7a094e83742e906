import { useEffect, useRef, useState } from 'react';
import { type DateTime, now } from '@/core/time';
import type { DayReportProps } from './types';

interface FetchPlan {
  /** The day has to be fetched again. */
  due: boolean;
  lastFetch?: DateTime;
  lastFetchedFor?: string;
}

interface Report {
  loaded?: boolean;
  dateString: string;
  /** The report's props at its first render. */
  atFirst: { dateString: string; showing: boolean };
}

const FIVE_HOURS = 18_000;

function planFetch(plan: FetchPlan, { loaded, dateString, atFirst }: Report, time = now()): FetchPlan {
  const { lastFetch, lastFetchedFor } = plan;
  if (!lastFetch && loaded) return { ...plan, due: true };
  if (!lastFetch || time.isBefore(lastFetch) || dateString !== atFirst.dateString || dateString !== lastFetchedFor)
    return { due: true, lastFetch: time, lastFetchedFor: dateString };
  const old = time.diff(lastFetch, 'second') > FIVE_HOURS;
  return old && atFirst.showing ? { ...plan, due: true } : plan;
}

/**
 * `DayReport` fetches the day when it mounts, but only if the report is focused at that time. In this case, the hook does
 * nothing. Otherwise, the hook fetches the day once the report is focused. If `loaded` isn't true and the report was on
 * screen when it mounted, the hook then fetches the day a second time: at the first re-render more than five hours later.
 */
export function useDueFetches(report: DayReportProps, drawn: boolean, fetchData: () => void): void {
  const { isFocused, demo, dateString, showing, loaded } = report;
  const [atFirst] = useState({ dateString, showing });
  const plan = useRef<FetchPlan>({ due: false });
  const wasDue = useRef(true);
  const decide = (before: FetchPlan) =>
    isFocused && !demo ? planFetch(before, { loaded, dateString, atFirst }) : before;
  plan.current = decide(plan.current);

  useEffect(() => {
    if (!drawn) return;
    const { due } = plan.current;
    if (due && !wasDue.current) {
      fetchData();
      plan.current = decide({ ...plan.current, due: false });
    }
    wasDue.current = plan.current.due;
  });
}
