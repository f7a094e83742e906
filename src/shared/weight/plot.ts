import type { ForecastWeight } from '@/core/tarrow/records';
import type { DateTime } from '@/core/time';

export type Reading = Partial<ForecastWeight> | null | undefined;

/** The room that the axis leaves below the lowest and above the highest reading. */
const MARGIN = 2;

export interface Frame {
  startTime: DateTime;
  endTime: DateTime;
  /** The readings with the lowest and the highest weight. */
  min: Reading;
  max: Reading;
}

/** Percent of the way through the time shown; beyond it for times outside. */
export const acrossOf = (time: DateTime, { startTime, endTime }: Frame): number =>
  (100 * (time.unix() - startTime.unix())) / (endTime.unix() - startTime.unix());

/** Where a reading stands, in percent from the left and from below; nothing where it cannot be told. */
export function positionOf(reading: Reading, frame: Frame): { left: number; bottom: number } | undefined {
  const { time, pounds } = reading ?? {};
  const { min, max } = frame;
  if (!time || !pounds || min?.pounds === undefined || max?.pounds === undefined) return undefined;
  const lowest = min.pounds - MARGIN;
  const left = acrossOf(time, frame);
  const bottom = (100 * (pounds - lowest)) / (max.pounds + MARGIN - lowest);
  return Number.isFinite(left) && Number.isFinite(bottom) ? { left, bottom } : undefined;
}
