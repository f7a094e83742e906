import type { DayRangeEntry } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import { boundsOf } from '../clock';
import { endOf, latestFirst, startOf, uniqueBy } from '../order';
import type { Travel, Visit } from '../records';
import type { PlacesState, UserId } from '../state';
import type { Activity, EmptyDayItem, MapTravel, PlacesFeedItem } from '../summaries';
import { clip, makeTravelsMappable, mergeDayActivitiesForDay } from './merging';

type Days = readonly DayRangeEntry[];
const idOf = ({ id }: { id: string }): string => id;

function truncateTo({ from, to }: { from: DateTime; to: DateTime }, visit: Visit): Visit {
  const part = clip(visit, from, to);
  if (part.startTime !== visit.startTime) part.truncatedStart = true;
  if (part.endTime !== visit.endTime) part.truncatedEnd = true;
  return part;
}

/** The latest first. To `truncate` means to show of longer stays the part on the day of `dayTime`. */
export function getVisitsByDay(
  state: PlacesState,
  userId: UserId,
  date: string,
  dayTime?: DateTime,
  truncate = false,
): Visit[] {
  const visits = state.readDay(userId, date)?.visits ?? [];
  if (!truncate || !dayTime) return latestFirst(visits, startOf);
  const day = boundsOf(dayTime);
  return latestFirst(
    visits.map((visit) => truncateTo(day, visit)),
    startOf,
  );
}

/** The latest first. */
export function getTravelsByDay(state: PlacesState, userId: UserId, date: string): Travel[] {
  return latestFirst(state.readDay(userId, date)?.travels ?? [], startOf);
}

/** Only the days that have something. */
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

/** A day's visits and travels together, unless it has no visits. */
function readActivities(state: PlacesState, userId: UserId, { date, moment }: DayRangeEntry): Activity[] {
  const visits = getVisitsByDay(state, userId, date, moment, true);
  return visits.length ? mergeDayActivitiesForDay(visits, getTravelsByDay(state, userId, date)) : [];
}

export function getActivityForDaysByDay(state: PlacesState, userId: UserId, days: Days): Record<string, Activity[]> {
  return byDay(days, (day) => readActivities(state, userId, day));
}

/** The rows of a list of days: each begins with its date. */
export function getFeedItemsForDaysByDay(state: PlacesState, userId: UserId, days: Days): PlacesFeedItem[] {
  return days.flatMap((day): PlacesFeedItem[] => {
    const { date, moment } = day;
    const { from, to } = boundsOf(moment);
    const rows: PlacesFeedItem[] = readActivities(state, userId, day).map((activity) => ({
      ...clip(activity, from, to),
      key: date + activity.id,
    }));
    const id = `empty-${date}`;
    const empty: EmptyDayItem = {
      type: 'empty',
      key: id,
      id,
      date,
      moment,
      startTime: from,
      endTime: to,
      duration: 86_400,
    };
    return [{ type: 'timestamp', key: `timestamp-${date}`, date, moment }, ...(rows.length ? rows : [empty])];
  });
}

/** Whole stays, each once, by their end, the latest first. */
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
