import type { DateTime } from '@/core/time';
import { earliestFirst, endOf, latestFirst, startOf } from '../order';
import type { Travel, Visit } from '../records';
import type { Activity, MapTravel } from '../summaries';

interface Span {
  startTime: DateTime;
  endTime: DateTime;
}

/** The part between two times: a copy when something is cut off. */
export function clip<T extends Span>(span: T, from?: DateTime, to?: DateTime): T {
  const startTime = from && span.startTime.isBefore(from) ? from : span.startTime;
  const endTime = to && span.endTime.isAfter(to) ? to : span.endTime;
  return startTime === span.startTime && endTime === span.endTime ? span : { ...span, startTime, endTime };
}

/** Records that the store holds say already what they are. */
const isActivity = (record: Visit | Travel): record is Activity => record.type !== undefined;

const activities = (visits: readonly Visit[], travels: readonly Travel[]): Activity[] => [
  ...visits.map((visit) => (isActivity(visit) ? visit : { ...visit, type: 'visit' as const })),
  ...travels.map((travel) => (isActivity(travel) ? travel : { ...travel, type: 'travel' as const })),
];

/** The latest first. */
export const mergeDayActivitiesForDay = (visits: readonly Visit[], travels: readonly Travel[]): Activity[] =>
  latestFirst(activities(visits, travels), startOf);

/** The earliest first; visits show their part between the two times, travels all of theirs. */
export const mergeDayActivitiesForDayChronological = (
  visits: readonly Visit[],
  travels: readonly Travel[],
  from?: DateTime,
  to?: DateTime,
): Activity[] =>
  earliestFirst(
    activities(
      visits.map((visit) => clip(visit, from, to)),
      travels,
    ),
    startOf,
  );

/** By their end, the earliest first. None are joined into one. */
export const mergeContiguousVisits = (visits: readonly Visit[]): Visit[] => earliestFirst(visits, endOf);
export const mergeContiguousTravels = (travels: readonly Travel[]): Travel[] => earliestFirst(travels, endOf);

/** Without those of which no way is known. */
export const makeTravelsMappable = (travels: readonly Travel[]): MapTravel[] =>
  travels.flatMap((travel) =>
    travel.points?.length
      ? { ...travel, geoJsonCoordinates: travel.points.map(({ lat, lon }): [number, number] => [lon, lat]) }
      : [],
  );
