import { type DateTime, getRecordDayKey, now } from '@/core/time';
import { getDistanceBetween, getLocationKey } from '../geography';
import type { Travel, Visit } from '../records';
import type { PlacesState, UserId } from '../state';
import { getAllVisitsForDays } from './days';

export function getFetched(state: PlacesState): boolean {
  return state.fetched;
}

export function getVisitById(state: PlacesState, id: string): Partial<Visit> {
  return state.visits.get(id) ?? {};
}

export function getTravelById(state: PlacesState, id: string): Partial<Travel> {
  return state.travels.get(id) ?? {};
}

/** Returns the visit whose end is nearest to `time`: before it if `direction` is -1, after it if 1. */
function nearestEnd(state: PlacesState, userId: UserId, time: DateTime | undefined, direction: 1 | -1): Partial<Visit> {
  if (!time) return {};
  let nearest: Visit | undefined;
  let least = Number.POSITIVE_INFINITY;
  // The visit before an arrival shortly after midnight may have ended on the previous day.
  const days = direction < 0 ? [time, time.subtract(1, 'day')] : [time];
  for (const visit of days.flatMap((day) => state.readDay(userId, getRecordDayKey(day))?.visits ?? [])) {
    const away = direction * visit.endTime.diff(time);
    if (away < 0 || away >= least) continue;
    nearest = visit;
    least = away;
  }
  return nearest ?? {};
}

export function getVisitBefore(state: PlacesState, userId: UserId, time?: DateTime): Partial<Visit> {
  return nearestEnd(state, userId, time, -1);
}

/** Returns the visit that ends next after `time`, even if it began before `time`. */
export function getVisitAfter(state: PlacesState, userId: UserId, time?: DateTime): Partial<Visit> {
  return nearestEnd(state, userId, time, 1);
}

/** Returns other visits that are at most `radius` metres away, and in the same grid cell of `getLocationKey`. */
export function getVisitsByLocation(state: PlacesState, visit: Partial<Visit>, radius: number): Visit[] {
  const { id, latitude, longitude } = visit;
  if (!id || !latitude || longitude === undefined) return [];
  const ids = state.visitsByLocation.get(getLocationKey({ latitude, longitude })) ?? [];
  return [...ids].flatMap((otherId) => {
    const other = state.visits.get(otherId);
    if (!other || otherId === id) return [];
    return getDistanceBetween(latitude, longitude, other.latitude, other.longitude) <= radius ? other : [];
  });
}

/** Returns visits of the last three days that have no name and were recorded more than `seconds` ago. */
function readUnnamed(state: PlacesState, userId: UserId, seconds: number): Visit[] {
  const present = now();
  const days = [2, 1, 0].map((back) => {
    const moment = present.subtract(back, 'day').startOf('day');
    return { date: moment.dayKey(), moment };
  });
  return getAllVisitsForDays(state, userId, days).filter(
    ({ name, createdTime }) => !name && createdTime && present.diff(createdTime, 'second') > seconds,
  );
}

/** Leaves out visits of a few minutes, because users hardly remember them. */
export function getUnidentifiedVisits(state: PlacesState, userId: UserId): Visit[] {
  return readUnnamed(state, userId, 600).filter(({ duration }) => duration > 240);
}

export function getUnidentifiedCount(state: PlacesState, userId: UserId): number {
  return readUnnamed(state, userId, 300).length;
}
