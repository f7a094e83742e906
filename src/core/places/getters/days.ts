import type { DayRangeEntry } from '@/core/text/TextUtils';
import { type DateTime, type DayBounds, dayBoundsOf } from '@/core/time';
import { endOf, latestFirst, startOf, uniqueBy } from '../order';
import type { Travel, Visit } from '../records';
import type { PlacesState, UserId } from '../state';
import type { MapTravel, PlacesFeedItem, VisitOrTravel } from '../summaries';
import { clipToPeriod, makeTravelsMappable, mergeDayActivitiesForDay } from './merging';

type Days = readonly DayRangeEntry[];
const idOf = ({ id }: { id: string }): string => id;

function truncateTo({ from, to }: DayBounds, visit: Visit): Visit {
  const part = clipToPeriod(visit, from, to);
  if (part.startTime !== visit.startTime) part.truncatedStart = true;
  if (part.endTime !== visit.endTime) part.truncatedEnd = true;
  return part;
}

/** Latest first. A visit that began before the day or ended after it is clipped to the day. */
function readParts(state: PlacesState, userId: UserId, date: string, day: DayBounds): Visit[] {
  const visits = state.readDay(userId, date)?.visits ?? [];
  return latestFirst(
    visits.map((visit) => truncateTo(day, visit)),
    startOf,
  );
}

/**
 * Latest first. With `truncate`, a visit that began before the day of `dayTime` or ended after it is clipped to that day.
 */
export function getVisitsByDay(
  state: PlacesState,
  userId: UserId,
  date: string,
  dayTime?: DateTime,
  truncate = false,
): Visit[] {
  return truncate && dayTime
    ? readParts(state, userId, date, dayBoundsOf(dayTime))
    : latestFirst(state.readDay(userId, date)?.visits ?? [], startOf);
}

/** Latest first. */
export function getTravelsByDay(state: PlacesState, userId: UserId, date: string): Travel[] {
  return latestFirst(state.readDay(userId, date)?.travels ?? [], startOf);
}

/** Leaves out days without records. */
function byDay<T>(days: Days, read: (day: DayRangeEntry) => T[]): Record<string, T[]> {
  const entries = days.map((day) => [day.date, read(day)] as const);
  return Object.fromEntries(entries.filter(([, records]) => records.length));
}

export function getVisitsForDaysByDay(state: PlacesState, userId: UserId, days: Days): Record<string, Visit[]> {
  return byDay(days, ({ date, moment }) => getVisitsByDay(state, userId, date, moment, true));
}

export function getTravelsForDaysByDay(state: PlacesState, userId: UserId, days: Days): Record<string, Travel[]> {
  return byDay(days, ({ date }) => getTravelsByDay(state, userId, date));
}

/** Returns a day's visits and travels together, or nothing if it has no visits. */
function readActivities(state: PlacesState, userId: UserId, date: string, day: DayBounds): VisitOrTravel[] {
  const visits = readParts(state, userId, date, day);
  return visits.length ? mergeDayActivitiesForDay(visits, getTravelsByDay(state, userId, date)) : [];
}

export function getActivityForDaysByDay(
  state: PlacesState,
  userId: UserId,
  days: Days,
): Record<string, VisitOrTravel[]> {
  return byDay(days, ({ date, moment }) => readActivities(state, userId, date, dayBoundsOf(moment)));
}

/** Returns the rows of a list of days. Each day begins with a row for its date. */
export function getFeedItemsForDaysByDay(state: PlacesState, userId: UserId, days: Days): PlacesFeedItem[] {
  return days.flatMap(({ date, moment }): PlacesFeedItem[] => {
    const day = dayBoundsOf(moment);
    const { from: startTime, to: endTime } = day;
    const rows = readActivities(state, userId, date, day).map((activity): PlacesFeedItem => {
      const part = clipToPeriod(activity, startTime, endTime);
      return { ...part, key: date + part.id };
    });
    const id = `empty-${date}`;
    if (!rows.length) rows.push({ type: 'empty', key: id, id, date, moment, startTime, endTime, duration: 86_400 });
    return [{ type: 'timestamp', key: `timestamp-${date}`, date, moment }, ...rows];
  });
}

/** Returns each visit once, even if it lasted for several days, and doesn't clip it. Sorted by end time, latest first. */
export function getAllVisitsForDays(state: PlacesState, userId: UserId, days: Days): Visit[] {
  return latestFirst(
    uniqueBy(
      days.flatMap(({ date }) => getVisitsByDay(state, userId, date)),
      idOf,
    ),
    endOf,
  );
}

export function getAllTravelsForDays(state: PlacesState, userId: UserId, days: Days): Travel[] {
  return uniqueBy(
    days.flatMap(({ date }) => getTravelsByDay(state, userId, date)),
    idOf,
  );
}

export function getMapTravelsForDays(state: PlacesState, userId: UserId, days: Days): MapTravel[] {
  return makeTravelsMappable(getAllTravelsForDays(state, userId, days));
}
