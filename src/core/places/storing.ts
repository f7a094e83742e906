import type { Received } from '@/core/tarrow/records';
import { DateTime, dayOf } from '@/core/time';
import { addParentInfoToVisit } from './categories';
import { getLocationKey, samplePoints } from './geography';
import type { Travel, TravelPoint, Visit } from './records';
import type { PlacesState, UserPlaces } from './state';

const DAY = 86_400;
const MOST_STEPS = 29;
const UNNUMBERED = 'customtravel-';

const hasTimes = ({ startTime, endTime }: { startTime?: unknown; endTime?: unknown }): boolean =>
  startTime instanceof DateTime && endTime instanceof DateTime;
const isVisit = (visit: Received<Visit>): visit is Visit =>
  visit !== null && hasTimes(visit) && typeof visit.latitude === 'number' && typeof visit.longitude === 'number';
const isTravel = (travel: Received<Travel>): travel is Travel => travel !== null && hasTimes(travel);
const hasPosition = (point: Received<TravelPoint>): boolean =>
  Number.isFinite(point?.lat) && Number.isFinite(point?.lon);

/** What cannot be filed keeps nothing else out; the request that brought it reports the failure. */
function report(kind: string, unfiled: number): void {
  if (unfiled) throw new Error(`${unfiled} ${kind} came without a time or a position`);
}

const without = <T extends { id: string }>(records: readonly T[], id: string): T[] =>
  records.filter((record) => record.id !== id);

/** The first day, the last one, and those that steps of 24 hours lead to. */
function daysOf({ startTime, endTime, duration }: Visit): string[] {
  const days = new Set([dayOf(startTime), dayOf(endTime)]);
  if (days.size > 1)
    for (let step = 1; step <= MOST_STEPS && duration > step * DAY; step++)
      days.add(dayOf(startTime.add(24 * step, 'hour')));
  return [...days];
}

function takeOut(user: UserPlaces, visit: Visit): void {
  for (const date of daysOf(visit)) {
    const day = user.days.get(date);
    if (day) day.visits = without(day.visits, visit.id);
  }
}

/** A visit counts once for its venue, whether it came with the venue or was identified later. */
function count(state: PlacesState, { visitsPerPlace }: UserPlaces, visit: Visit): void {
  const counted = state.visits.get(visit.id)?.locationId;
  const { locationId } = visit;
  // A name that was taken back leaves no "been here" behind.
  if (counted && !locationId) visitsPerPlace.set(counted, (visitsPerPlace.get(counted) || 1) - 1);
  if (counted) return;
  if (locationId) visitsPerPlace.set(locationId, (visitsPerPlace.get(locationId) ?? 0) + 1);
  const location = getLocationKey(visit);
  state.visitsByLocation.set(location, (state.visitsByLocation.get(location) ?? new Set()).add(visit.id));
}

function fileVisit(state: PlacesState, user: UserPlaces, received: Visit): void {
  const { duration = received.endTime.diff(received.startTime) / 1000 }: Partial<Visit> = received;
  const visit: Visit = addParentInfoToVisit({ ...received, duration, type: 'visit' });
  const held = state.visits.get(visit.id);
  if (held) takeOut(user, held);
  for (const date of daysOf(visit)) user.day(date).visits.push(visit);
  count(state, user, visit);
  state.visits.set(visit.id, visit);
}

/** A visit that is held already is replaced, on all of its days. */
export function storeVisits(state: PlacesState, userId: string, received: readonly Received<Visit>[]): void {
  const withId = received.filter((visit) => visit?.id);
  const visits = withId.filter(isVisit);
  for (const visit of visits) fileVisit(state, state.user(userId), visit);
  report('visits', withId.length - visits.length);
}

export function removeVisit(state: PlacesState, userId: string, id: string): void {
  const user = state.users.get(userId);
  const held = state.visits.get(id);
  if (!user || !held) return;
  takeOut(user, held);
  state.visits.delete(id);
}

/** Filed under the day of its start only. */
function fileTravel(state: PlacesState, userId: string, received: Travel): void {
  // The way of this moment comes without an id: its start tells it apart.
  const id = received.id || `${UNNUMBERED}${received.startTime.unix()}`;
  // One point without a position would leave the map without any bounds.
  const points = received.points?.filter(hasPosition);
  const travel: Travel = { ...received, id, type: 'travel', points, sampled: points && samplePoints(points) };
  removeTravel(state, userId, id);
  state.user(userId).day(dayOf(travel.startTime)).travels.push(travel);
  state.travels.set(id, travel);
}

/** Takes the place of the same travel. */
export function storeTravels(state: PlacesState, userId: string, received: readonly Received<Travel>[]): void {
  const known = received.filter((travel) => travel?.id || travel?.points?.length);
  const travels = known.filter(isTravel);
  for (const travel of travels) fileTravel(state, userId, travel);
  report('travels', known.length - travels.length);
}

export function removeTravel(state: PlacesState, userId: string, id: string): void {
  const held = state.travels.get(id);
  const day = held && state.users.get(userId)?.days.get(dayOf(held.startTime));
  if (!day) return;
  day.travels = without(day.travels, id);
  state.travels.delete(id);
}

/** Takes out what exists no more. */
export function removeDeleted(state: PlacesState, ids: ReadonlySet<string>): void {
  for (const [userId, { days }] of state.users)
    for (const { visits, travels } of days.values()) {
      for (const { id } of visits) if (ids.has(id)) removeVisit(state, userId, id);
      for (const { id } of travels) if (ids.has(id)) removeTravel(state, userId, id);
    }
}

/** For somebody who does not share their places any more. */
export function removeUnshared(state: PlacesState, userId: string): void {
  for (const { visits, travels } of state.users.get(userId)?.days.values() ?? []) {
    for (const { id } of visits) state.visits.delete(id);
    for (const { id } of travels) state.travels.delete(id);
  }
  state.users.delete(userId);
}
