/*
 * Collects the row builders in display order and runs each of them on the day, so a new kind of
 * row needs an entry in this list.
 */
import type { RenderStats, SimpleDayProps } from '../stats';
import { foodRow, glucoseRow, weightRow } from './body';
import { heartNowRow, heartRangeRow, hrvRow, meditationRow } from './heart';
import { detectedSleepRow, moodRow, onlineTimeRow, sleepRow } from './mind';
import { placesRow, stepsRow } from './moving';
import type { BuildRow, SimpleRow } from './types';

export type { SimpleRow } from './types';

/** From top to bottom. */
const ROWS: readonly BuildRow[] = [
  sleepRow,
  detectedSleepRow,
  onlineTimeRow,
  moodRow,
  heartNowRow,
  meditationRow,
  heartRangeRow,
  hrvRow,
  weightRow,
  glucoseRow,
  foodRow,
  stepsRow,
  placesRow,
];

/**
 * A builder's undefined becomes an empty array, which `flatMap` flattens away, so the result holds
 * no gaps.
 */
export const rowsOf = (day: SimpleDayProps, stats: RenderStats): SimpleRow[] =>
  ROWS.flatMap((build) => build(day, stats) ?? []);
