import type { ReceivedRecord } from '@/core/tarrow/records';
import { DateTime, getRecordDayKey } from '@/core/time';
import { addParentInfoToVisit } from './categories';
import { getLocationKey, samplePoints } from './geography';
import type { Travel, TravelPoint, Visit } from './records';
import type { PlacesState, UserPlaces } from './state';

const DAY = 86_400;
const MOST_STEPS = 29;
const UNNUMBERED = 'customtravel-';

const hasTimes = ({ startTime, endTime }: { startTime?: unknown; endTime?: unknown }): boolean =>
  startTime instanceof DateTime && endTime instanceof DateTime;
const isVisit = (visit: ReceivedRecord<Visit>): visit is Visit =>
  visit !== null && hasTimes(visit) && typeof visit.latitude === 'number' && typeof visit.longitude === 'number';
const isTravel = (travel: ReceivedRecord<Travel>): travel is Travel => travel !== null && hasTimes(travel);
const hasPosition = (point: ReceivedRecord<TravelPoint>): boolean =>
  Number.isFinite(point?.lat) && Number.isFinite(point?.lon);

/**
 * Throws if a response contained invalid records, so that its request fails. Call this after the valid records have been
 * stored.
 */
function throwIfInvalid(kind: string, invalid: number): void {
  if (invalid) throw new Error(`${invalid} ${kind} came without a time or a position`);
}

const without = <T extends { id: string }>(records: readonly T[], id: string): T[] =>
  records.filter((record) => record.id !== id);

/** Returns the days on which a visit is listed: its first and last one, and up to 29 in between. */
function daysOf({ startTime, endTime, duration }: Visit): string[] {
  const days = new Set([getRecordDayKey(startTime), getRecordDayKey(endTime)]);
  if (days.size > 1)
    for (let step = 1; step <= MOST_STEPS && duration > step * DAY; step++)
      days.add(getRecordDayKey(startTime.add(24 * step, 'hour')));
  return [...days];
}

function removeFromDays(user: UserPlaces, visit: Visit): void {
  for (const date of daysOf(visit)) {
    const day = user.days.get(date);
    if (day) day.visits = without(day.visits, visit.id);
  }
}

function storeVisit(state: PlacesState, user: UserPlaces, received: Visit): void {
  const { duration = received.endTime.diff(received.startTime) / 1000 }: Partial<Visit> = received;
  const visit: Visit = addParentInfoToVisit({ ...received, duration, type: 'visit' });
  const existing = state.visits.get(visit.id);
  if (existing) removeFromDays(user, existing);
  for (const date of daysOf(visit)) user.day(date).visits.push(visit);
  const location = getLocationKey(visit);
  state.visitsByLocation.set(location, (state.visitsByLocation.get(location) ?? new Set()).add(visit.id));
  state.visits.set(visit.id, visit);
}

/** Visits that are already stored are replaced, on all of their days. */
export function storeVisits(state: PlacesState, userId: string, received: readonly ReceivedRecord<Visit>[]): void {
  const withId = received.filter((visit) => visit?.id);
  const visits = withId.filter(isVisit);
  for (const visit of visits) storeVisit(state, state.user(userId), visit);
  throwIfInvalid('visits', withId.length - visits.length);
}

export function removeVisit(state: PlacesState, userId: string, id: string): void {
  const user = state.users.get(userId);
  const existing = state.visits.get(id);
  if (!user || !existing) return;
  removeFromDays(user, existing);
  state.visits.delete(id);
}

/** Travels are listed only on the day of their start. */
function storeTravel(state: PlacesState, userId: string, received: Travel): void {
  // A travel that is still going on has no id yet, so its start identifies it.
  const id = received.id || `${UNNUMBERED}${received.startTime.unix()}`;
  // Leaves out points without a position, because a single one would make the bounds of the map invalid.
  const points = received.points?.filter(hasPosition);
  const travel: Travel = { ...received, id, type: 'travel', points, sampled: points && samplePoints(points) };
  removeTravel(state, userId, id);
  state.user(userId).day(getRecordDayKey(travel.startTime)).travels.push(travel);
  state.travels.set(id, travel);
}

/** Travels that are already stored are replaced. */
export function storeTravels(state: PlacesState, userId: string, received: readonly ReceivedRecord<Travel>[]): void {
  const known = received.filter((travel) => travel?.id || travel?.points?.length);
  const travels = known.filter(isTravel);
  for (const travel of travels) storeTravel(state, userId, travel);
  throwIfInvalid('travels', known.length - travels.length);
}

export function removeTravel(state: PlacesState, userId: string, id: string): void {
  const existing = state.travels.get(id);
  const day = existing && state.users.get(userId)?.days.get(getRecordDayKey(existing.startTime));
  if (!day) return;
  day.travels = without(day.travels, id);
  state.travels.delete(id);
}

/** Removes records that were deleted on another device. */
export function removeDeleted(state: PlacesState, ids: ReadonlySet<string>): void {
  for (const [userId, { days }] of state.users)
    for (const { visits, travels } of days.values()) {
      for (const { id } of visits) if (ids.has(id)) removeVisit(state, userId, id);
      for (const { id } of travels) if (ids.has(id)) removeTravel(state, userId, id);
    }
}

/** Removes the places of a user who no longer shares them. */
export function removeUserPlaces(state: PlacesState, userId: string): void {
  for (const { visits, travels } of state.users.get(userId)?.days.values() ?? []) {
    for (const { id } of visits) state.visits.delete(id);
    for (const { id } of travels) state.travels.delete(id);
  }
  state.users.delete(userId);
}
