import { type ReactNode, useEffect, useRef, useState } from 'react';
import { SleepStore } from '@/core/sleep/SleepStore';
import { useNavigation } from '@/shared/navigation';
import { useTimers } from '@/shared/useTimers';
import { handlersOf } from './handlers';
import { ReportDesign } from './ReportDesign';
import { requestsOf } from './requests';
import type { DayReportProps } from './types';
import { useDueFetches } from './useDueFetches';
import { useReportData } from './useReportData';

/** Today or yesterday of who is signed in, in the design of their choice. */
export function DayReport(props: DayReportProps) {
  const navigation = useNavigation();
  const timers = useTimers();
  const data = useReportData(props);
  const latest = useRef({ ...props, data, navigation });
  latest.current = { ...props, data, navigation };
  const [requests] = useState(() => requestsOf(() => latest.current, timers));
  const [handlers] = useState(() => handlersOf(() => latest.current));
  const [hasRefreshed, setHasRefreshed] = useState(false);

  const handleRefresh = () => {
    setHasRefreshed(true);
    if (props.demo) return;
    requests.refresh();
    props.triggerRefresh(true);
  };

  const before = useRef<DayReportProps>(undefined);
  const drawn = useRef<ReactNode>(null);
  const redraws = isSeen(before.current, props);
  before.current = props;
  if (redraws)
    drawn.current = (
      <ReportDesign
        report={props}
        data={data}
        handlers={handlers}
        navigate={navigation.navigate}
        hasRefreshed={hasRefreshed}
        handleRefresh={handleRefresh}
      />
    );

  useEffect(() => {
    const { demo, triggerRefresh } = latest.current;
    if (demo) return;
    requests.fetchData();
    triggerRefresh(false);
    const recheck = () => {
      if (latest.current.isFocused) requests.recheckSleepScore();
    };
    SleepStore.listen(recheck);
    return () => SleepStore.unlisten(recheck);
  }, [requests]);
  useDueFetches(props, redraws, requests.fetchData);

  return drawn.current;
}

/** While nobody looks at it, a report keeps what it drew last. */
function isSeen(before: DayReportProps | undefined, report: DayReportProps): boolean {
  if (!before) return true;
  const { dateString, design, light, lastRendered, isFocused, showing } = report;
  return (
    before.dateString !== dateString ||
    before.design !== design ||
    before.light !== light ||
    before.lastRendered !== lastRendered ||
    (!!isFocused && (showing || before.showing))
  );
}
