/*
 * Renders one day's report and starts the requests that fill it. Each render stores the newest
 * props, data and navigation in a ref, and the request and handler objects, which are created
 * once, read that ref when they run. The drawn element is kept in a second ref, so a render that
 * nobody would see returns the old element and React skips the tree below it. Store updates come
 * back through `useReportData` and follow the same path.
 */
import { type ReactNode, useEffect, useRef, useState } from 'react';
import { SleepStore } from '@/core/sleep/SleepStore';
import { TextUtils } from '@/core/text/TextUtils';
import { now } from '@/core/time';
import { useTimers } from '@/shared/hooks/useTimers';
import { type Navigation, useNavigation } from '@/shared/navigation';
import { DaySimple } from '../designs/simple/DaySimple';
import { HelixDay } from '../helix';
import { createReportHandlers, type ReportHandlers } from './handlers';
import { ReportBottomButtons } from './ReportBottomButtons';
import { requestsOf } from './requests';
import { Meals, Objectives, Paragraph } from './sections';
import type { DayReportProps } from './types';
import { useDueFetches } from './useDueFetches';
import { type ReportData, useReportData } from './useReportData';

/** The signed-in user's report for today or yesterday, in the design that they have chosen. */
export function DayReport(props: DayReportProps) {
  const navigation = useNavigation();
  const timers = useTimers();
  const data = useReportData(props);
  const latest = useRef({ ...props, data, navigation });
  // Renewed during render, before any effect, timer or press can read it. Without this line, they
  // would keep working with the props of the first render.
  latest.current = { ...props, data, navigation };
  // The initializer runs once per mounted report. A new object on each render would forget which
  // scores were requested and whether a refresh is running.
  const [requests] = useState(() => requestsOf(() => latest.current, timers));
  const [handlers] = useState(() => createReportHandlers(() => latest.current));
  const [hasRefreshed, setHasRefreshed] = useState(false);

  const handleRefresh = () => {
    // In the demo, a pull changes nothing but this flag; it neither sends requests nor tells the
    // parent.
    setHasRefreshed(true);
    if (props.demo) return;
    requests.refresh();
    props.triggerRefresh(true);
  };

  const before = useRef<DayReportProps>(undefined);
  const drawn = useRef<ReactNode>(null);
  // Must be computed before `before` is overwritten, or the props would be compared with
  // themselves.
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
    // An unfocused report still calls `triggerRefresh(false)` here, but its `fetchData` returns at
    // once, and `useDueFetches` fetches later.
    const { demo, triggerRefresh } = latest.current;
    if (demo) return;
    requests.fetchData();
    triggerRefresh(false);
    // The listener stays registered until unmount, even while the report is out of focus, so it
    // checks the focus itself. The same function has to be passed to `unlisten`.
    const recheck = () => {
      if (latest.current.isFocused) requests.recheckSleepScore();
    };
    SleepStore.listen(recheck);
    return () => SleepStore.unlisten(recheck);
  }, [requests]);
  useDueFetches(props, redraws, requests.fetchData);

  return drawn.current;
}

/** Whether the report has to re-render. While it isn't visible, it keeps its last content. */
function isSeen(before: DayReportProps | undefined, report: DayReportProps): boolean {
  if (!before) return true;
  const { dateString, design, light, lastRendered, isFocused, showing } = report;
  // With focus, the render in which `showing` turns from true to false still counts as seen, so
  // the design learns that it is hidden. The next render, with false on both sides, keeps the old
  // content unless the date, design, `light` or `lastRendered` changes.
  return (
    before.dateString !== dateString ||
    before.design !== design ||
    before.light !== light ||
    before.lastRendered !== lastRendered ||
    (!!isFocused && (showing || before.showing))
  );
}

interface Props {
  report: DayReportProps;
  data: ReportData;
  handlers: ReportHandlers;
  navigate: Navigation['navigate'];
  hasRefreshed: boolean;
  handleRefresh: () => void;
}

function ReportDesign({ report, data, handlers, navigate, hasRefreshed, handleRefresh }: Props) {
  const { viewer, title, date, design, showing, light, multiplier, demo } = report;
  const day = { ...data, ...handlers, handleRefresh, viewer, title, date, showing, light, multiplier };
  // Yesterday is complete, so its percentage is fixed at 100; today's has its fraction cut off, so
  // 41.9 becomes 41.
  if (design === 'helix')
    return (
      <HelixDay
        {...day}
        dayStart={date.startOf('day')}
        dayEnd={date.endOf('day')}
        percent={title === 'today' ? Math.trunc(TextUtils.getTimePercentOfDay(now(), date)) : 100}
        today={title === 'today'}
        demo={demo}
      />
    );
  if (design !== 'simple') return null;
  return (
    <DaySimple
      {...day}
      hideMood={report.hideMood}
      hasRefreshedBefore={hasRefreshed}
      renderParagraph={() => <Paragraph report={report} data={data} />}
      renderObjectives={() => <Objectives report={report} data={data} handlers={handlers} navigate={navigate} />}
      renderMeals={() => <Meals data={data} handlers={handlers} />}
      renderBottomButtons={() =>
        !demo && <ReportBottomButtons viewer={viewer} color={report.color} light={light} navigate={navigate} />
      }
    />
  );
}
