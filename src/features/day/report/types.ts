import type { DateTime } from '@/core/time';
import type { User } from '@/core/user/records';

/** What a report and the pager of reports are both given by their host. */
export interface ReportHost {
  /** Who is signed in. */
  viewer: User;
  /** "simple" and "helix" are drawn; nothing is for any other name. */
  design: string;
  /** The tab that holds the report is on screen. */
  showing: boolean;
  isFocused?: boolean;
  light?: boolean;
  /** The app's colour. */
  color?: string;
  /** How much larger than usual the system draws text. */
  multiplier?: number;
  hideMood?: boolean;
  hideObjectives?: boolean;
  /** Canned days, of which little can be pressed. */
  demo?: boolean;
  handleDayPress: (section: string, date: DateTime, title: string, from: string, subsection: string) => void;
  /** Called with true when the person refreshes, and with false when a report opens. */
  triggerRefresh: (asked: boolean) => void;
}

export interface DayReportProps extends ReportHost {
  title: 'today' | 'yesterday';
  /** The first instant of the day. */
  date: DateTime;
  /** The same as "YYYY-MM-DD". */
  dateString: string;
  /** The host's data is loaded. Left out, it counts as loaded. */
  loaded?: boolean;
  /** A new value draws the report anew. */
  lastRendered?: unknown;
}

/** Handlers and timers outlive a draw, so they read the latest report through this. */
export type GetReport = () => DayReportProps;
