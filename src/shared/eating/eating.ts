import { breaksFast, MIN_EATING_SECONDS } from '@/core/tarrow/meals';
import type { FoodItem } from '@/core/tarrow/records';
import type { DateTime } from '@/core/time';
import type { Attribute } from '@/core/user/records';

const MINUTE = 60_000;
const DAY_SECONDS = 86_400;
/** Items that are less than this apart count as eaten together. */
const PAUSE = 90 * MINUTE;

export interface EatingTimes {
  start?: DateTime;
  end?: DateTime;
  clusters: FoodItem[][];
  /** 0 if nothing has broken the fast. */
  eatingSeconds: number;
  fastedSeconds: number;
}

function clustersOf(items: readonly FoodItem[]): FoodItem[][] {
  const clusters: FoodItem[][] = [];
  for (const item of items) {
    const cluster = clusters.at(-1);
    const latest = cluster?.at(-1);
    if (cluster && latest && item.time.diff(latest.time) < PAUSE) cluster.push(item);
    else clusters.push([item]);
  }
  return clusters;
}

/** Returns when the user ate on a day, and which items were eaten together. `items` are sorted by time, earliest first. */
export function eatingTimesOf(items: readonly FoodItem[]): EatingTimes {
  const clusters = clustersOf(items);
  const start = items.find(breaksFast)?.time;
  const end = items.at(-1)?.time;
  if (!start || !end) return { end, clusters, eatingSeconds: 0, fastedSeconds: 0 };
  const eatingSeconds = Math.max(MIN_EATING_SECONDS, end.diff(start, 'second'));
  return { start, end, clusters, eatingSeconds, fastedSeconds: DAY_SECONDS - eatingSeconds };
}

/** The hours in which the user wants to eat. Undefined unless both settings exist. */
export function eatingScheduleOf(
  attributes: Record<string, Attribute> = {},
): { start: number; hours: number } | undefined {
  const start = Number.parseInt(attributes.eating_window_start?.value ?? '', 10);
  const fasting = Number.parseInt(attributes.coach_fasting_duration?.value ?? '', 10);
  return start && fasting ? { start: start / 3600, hours: 24 - fasting } : undefined;
}
