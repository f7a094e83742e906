import type { PlaceCategory, Visit } from '@/core/places/records';
import type { DateTime } from '@/core/time';
import { spanOf } from '../axis';

/** A visit on its day, in percent of it. */
export interface VisitBar {
  id: string;
  left: number;
  right: number;
  width: number;
  /** Empty for a place that nobody has identified yet. */
  name: string;
  category?: PlaceCategory;
}

/** A stay without an extent still leaves a mark. */
const LEAST = 5;

/** What lies on other days is cut off. */
export function barOf(
  { id, startTime, endTime, ...visit }: Visit,
  date: DateTime,
  dayStart: DateTime,
  dayEnd: DateTime,
) {
  const [start, end] = [dayStart.withZoneOf(startTime), dayEnd.withZoneOf(startTime)];
  const span = spanOf(
    { startTime: startTime.isBefore(start) ? start : startTime, endTime: endTime.isAfter(end) ? end : endTime },
    date,
  );
  const bar: VisitBar = { id, ...span, name: visit.name?.trim() ?? '', category: visit.categories?.[0] };
  return { ...bar, width: span.width || LEAST };
}

/** Short stays, the night's end and what reaches into the night have no name. */
export const isNamed = ({ left, right, width }: VisitBar): boolean =>
  width > 2 && right > 20 && (right < 90 || left < 70);
