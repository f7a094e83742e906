import type { DateTime } from '@/core/time';
import { earliestFirst, endOf, latestFirst, startOf } from '../order';
import type { Travel, Visit } from '../records';
import type { MapTravel, VisitOrTravel } from '../summaries';

interface Span {
  startTime: DateTime;
  endTime: DateTime;
}

/** Returns the part between two times. Copies the record only if something is cut off. */
export function clipToPeriod<T extends Span>(span: T, from?: DateTime, to?: DateTime): T {
  const startTime = from && span.startTime.isBefore(from) ? from : span.startTime;
  const endTime = to && span.endTime.isAfter(to) ? to : span.endTime;
  return startTime === span.startTime && endTime === span.endTime ? span : { ...span, startTime, endTime };
}

/** Records from the store have their `type` already. */
const isActivity = (record: Visit | Travel): record is VisitOrTravel => record.type !== undefined;

const activities = (visits: readonly Visit[], travels: readonly Travel[]): VisitOrTravel[] => [
  ...visits.map((visit) => (isActivity(visit) ? visit : { ...visit, type: 'visit' as const })),
  ...travels.map((travel) => (isActivity(travel) ? travel : { ...travel, type: 'travel' as const })),
];

/** Latest first. */
export const mergeDayActivitiesForDay = (visits: readonly Visit[], travels: readonly Travel[]): VisitOrTravel[] =>
  latestFirst(activities(visits, travels), startOf);

/** Earliest first. Visits are cut to their part between the two times, travels are not. */
export const mergeDayActivitiesForDayChronological = (
  visits: readonly Visit[],
  travels: readonly Travel[],
  from?: DateTime,
  to?: DateTime,
): VisitOrTravel[] =>
  earliestFirst(
    activities(
      visits.map((visit) => clipToPeriod(visit, from, to)),
      travels,
    ),
    startOf,
  );

/** Sorts by end, earliest first. In spite of the names, nothing is merged. */
export const mergeContiguousVisits = (visits: readonly Visit[]): Visit[] => earliestFirst(visits, endOf);
export const mergeContiguousTravels = (travels: readonly Travel[]): Travel[] => earliestFirst(travels, endOf);

/** Leaves out travels without a path. */
export const makeTravelsMappable = (travels: readonly Travel[]): MapTravel[] =>
  travels.flatMap((travel) =>
    travel.points?.length
      ? { ...travel, geoJsonCoordinates: travel.points.map(({ lat, lon }): [number, number] => [lon, lat]) }
      : [],
  );
