import type { ReactNode } from 'react';
import type { HrvSample } from '@/core/tarrow/records';
import { DayRuler } from './DayRuler';
import type { HelixDayProps } from './types';

/** What the rows are drawn from: what the host gave, and what the frame made of it. */
export interface DrawnDay extends HelixDayProps {
  /** For rows that need not move with every minute. */
  wholePercent: number;
  minHrv: Partial<HrvSample>;
  maxHrv: Partial<HrvSample>;
}

export interface Row {
  id: string;
  /** How much of the day must have gone by, in percent. */
  from?: number;
  /** Without it the row is always in the list. */
  listed?: (day: DrawnDay) => boolean;
  draw: (day: DrawnDay) => ReactNode;
}

const ruler = ({ visits, light, percent }: DrawnDay): ReactNode =>
  !!visits?.length && <DayRuler light={light} dim={percent < 20} />;

/** The day from top to bottom. */
export const rows: readonly Row[] = [
  { id: 'dayRuler', draw: ruler },
  { id: 'dayRuler2', draw: ruler },
];
