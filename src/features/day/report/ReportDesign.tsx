/*
 * Chooses the component for the report's design and hands it the day's data, the handlers and the
 * report's own props. The simple design gets its paragraph, objectives, meals and bottom buttons
 * as render functions, so it decides where they go, while the helix design gets plain values.
 */
import { TextUtils } from '@/core/text/TextUtils';
import { now } from '@/core/time';
import type { Navigation } from '@/shared/navigation';
import { DaySimple } from '../designs/simple/DaySimple';
import { HelixDay } from '../helix';
import type { ReportHandlers } from './handlers';
import { ReportBottomButtons } from './ReportBottomButtons';
import { Meals, Objectives, Paragraph } from './sections';
import type { DayReportProps } from './types';
import type { ReportData } from './useReportData';

interface Props {
  report: DayReportProps;
  data: ReportData;
  handlers: ReportHandlers;
  navigate: Navigation['navigate'];
  hasRefreshed: boolean;
  handleRefresh: () => void;
}

export function ReportDesign({ report, data, handlers, navigate, hasRefreshed, handleRefresh }: Props) {
  const { viewer, title, date, design, showing, light, multiplier, demo } = report;
  // The order of the spreads matters: a handler replaces a data field of the same name, and the
  // props listed last replace both.
  const day = { ...data, ...handlers, handleRefresh, viewer, title, date, showing, light, multiplier };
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
  // Any name other than the two known designs ends here and draws nothing.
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
