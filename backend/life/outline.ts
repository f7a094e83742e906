import { addDays, type Day, daysUntil, type Span, type Timestamp, timeAt } from './calendar';
import { type Character, type DayEvents, dayEventsOf, goesToBedAt, wakesAt } from './character';
import { type PlannedTrip, plannedTripsOf } from './plannedTrips';
import { type SeededRandom, seededId, seededRandom } from './seed';

/** The outline of a day, from which its records are generated. */
export interface DayOutline {
  day: Day;
  /** Days before `referenceDay`; negative after it. */
  ago: number;
  events: DayEvents;
  who: Character;
  /** When the person wakes up (`wake`) and goes to bed (`bed`), in hours of the day; 25 is 1 am of the next day. */
  wake: number;
  bed: number;
  plannedTrips: PlannedTrip[];
  time(hours: number): Timestamp;
  luck(about: string): SeededRandom;
  id(kind: string, number?: number): string;
}

export function dayOutlineOf(day: Day, referenceDay: Day, who: Character, offset: number): DayOutline {
  const events = dayEventsOf(day, referenceDay, who);
  const tomorrow = addDays(day, 1);
  const midnight = timeAt(day, 0, offset);
  const wake = wakesAt(day, events, who);
  const bed = goesToBedAt(day, events, dayEventsOf(tomorrow, referenceDay, who), who);
  return {
    day,
    ago: daysUntil(day, referenceDay),
    events,
    who,
    wake,
    bed,
    plannedTrips: plannedTripsOf(day, events, wake, bed, who),
    time: (hours) => midnight + Math.round(hours * 3600) * 1000,
    luck: (about) => seededRandom(who.seed, day, about),
    id: (kind, number = 0) => seededId(day, who.seed, kind, number),
  };
}

export const overlapDuration = (a: Span, b: Span): number =>
  Math.max(0, Math.min(a.end, b.end) - Math.max(a.start, b.start));
