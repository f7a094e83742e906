import type { DateTime } from '@/core/time';
import type { User } from '@/core/user/records';

/** The props that the pager of reports passes on to each report. */
export interface CommonReportProps {
  /** The signed-in user. */
  viewer: User;
  /** "simple" or "helix". Nothing is rendered for any other name. */
  design: string;
  /** The tab that holds the report is on screen. */
  showing: boolean;
  isFocused?: boolean;
  light?: boolean;
  /** With "dark", the buttons below the report have a darker background. */
  color?: string;
  /** The system's font scale. */
  multiplier?: number;
  hideMood?: boolean;
  hideObjectives?: boolean;
  /** The report shows the demo's fixed days, of which only a few parts can be pressed. */
  demo?: boolean;
  handleDayPress: (section: string, date: DateTime, title: string, from: string, subsection: string) => void;
  /** Called with true when the user pulls to refresh, and with false when a report opens. */
  triggerRefresh: (asked: boolean) => void;
}

export interface DayReportProps extends CommonReportProps {
  title: 'today' | 'yesterday';
  /** The first instant of the day. */
  date: DateTime;
  /** `date` in the format "YYYY-MM-DD". */
  dateString: string;
  /** Whether the parent's data is loaded. The default is true. */
  loaded?: boolean;
  /** A new value re-renders the report. */
  lastRendered?: unknown;
}

/** Returns the latest report. Handlers and timers are created only once, so they need this function to see later props. */
export type GetReport = () => DayReportProps;
