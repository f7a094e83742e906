import type { PlaceCategory, Visit } from '@/core/places/records';
import type { DateTime } from '@/core/time';
import { getSpanPercentOfDay } from '../axis';

/** A visit as a bar. Positions are in percent of the day. */
export interface VisitBar {
  id: string;
  left: number;
  right: number;
  width: number;
  /** Empty for a place that isn't identified yet. */
  name: string;
  category?: PlaceCategory;
}

/** The width of a visit without a duration, so that it is still visible. */
const LEAST = 5;

/** Returns the bar of a visit, clipped to the day. */
export function barOf(
  { id, startTime, endTime, ...visit }: Visit,
  date: DateTime,
  dayStart: DateTime,
  dayEnd: DateTime,
) {
  const [start, end] = [dayStart.withZoneOf(startTime), dayEnd.withZoneOf(startTime)];
  const span = getSpanPercentOfDay(
    { startTime: startTime.isBefore(start) ? start : startTime, endTime: endTime.isAfter(end) ? end : endTime },
    date,
  );
  const bar: VisitBar = { id, ...span, name: visit.name?.trim() ?? '', category: visit.categories?.[0] };
  return { ...bar, width: span.width || LEAST };
}

/**
 * Whether the place's name is shown above the bar. Three kinds of visits have none: short ones, those that end early in the
 * morning, and those that last from the evening into the night.
 */
export const showsName = ({ left, right, width }: VisitBar): boolean =>
  width > 2 && right > 20 && (right < 90 || left < 70);
