import type { PictureName } from '@/pictures';
import type { DesignSection } from '../../types';
import type { RenderStats, SimpleDayProps } from '../stats';

export interface SimpleRow {
  title: string;
  icon: PictureName;
  dimmed?: boolean;
  /** What the row leads to. Without it the row as a whole can't be pressed. */
  section?: DesignSection;
  value?: string;
  /** Begins with the space that parts it from the value. */
  units?: string;
  /** `crowded` makes the row small only on days with workouts. */
  size?: 'crowded' | 'small' | 'verySmall';
  valueLines?: number;
  details: string[];
  /** What stands under the details. */
  extra?: 'saveSleep' | 'checkMood' | 'stepChart';
}

/** Nothing for a day that has no such data. */
export type BuildRow = (day: SimpleDayProps, stats: RenderStats) => SimpleRow | undefined;

export const NBSP = '\u00a0';

/** The detail lines, without the empty ones. */
export const listOf = (...details: (string | false | null | undefined | 0)[]): string[] =>
  details.filter((detail) => typeof detail === 'string' && detail !== '') as string[];
