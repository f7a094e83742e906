import { useEffect, useRef, useState } from 'react';
import { type FetchPlan, planFetch } from './fetchPlan';
import type { DayReportProps } from './types';

/** Asks for the day when the report opens before the person, and when one that was open already comes to the front. */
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
