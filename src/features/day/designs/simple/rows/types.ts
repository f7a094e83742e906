import type { PictureName } from '@/pictures';
import type { DesignSection } from '../../types';
import type { RenderStats, SimpleDayProps } from '../stats';

export interface SimpleRow {
  title: string;
  icon: PictureName;
  dimmed?: boolean;
  /** The section that the row opens. Without it, the row as a whole can't be pressed. */
  section?: DesignSection;
  value?: string;
  /** Begins with the space between the value and the units. */
  units?: string;
  /** `crowded` makes the row small only on days with workouts. */
  size?: 'crowded' | 'small' | 'verySmall';
  valueLines?: number;
  details: string[];
  /** Shown below the details. */
  extra?: 'saveSleep' | 'checkMood' | 'stepChart';
}

/** Returns undefined if the day has no such data. */
export type BuildRow = (day: SimpleDayProps, stats: RenderStats) => SimpleRow | undefined;

export const NBSP = '\u00a0';

/** The detail lines, without the empty ones. */
export const nonEmptyLines = (...details: (string | false | null | undefined | 0)[]): string[] =>
  details.filter((detail) => typeof detail === 'string' && detail !== '') as string[];
