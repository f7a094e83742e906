/*
 * Reads runs, bike rides and gym workouts, which the state keeps both by day and by user and id.
 * `getSportsByDay` cleans up the list of one day, and `readEachOnce` uses it to cover several days
 * without repeating a workout. The daily distances and counts are measured on the day lists
 * directly. The latest workouts and the lookup by id use the user's own collection instead and
 * need no date.
 */
import type { DayRangeEntry } from '@/core/text/TextUtils';
import { sum } from '../extremes';
import type { HeartrateZones, Sport, SportLocation } from '../records';
import { kindOfSport, type SportKind } from '../sportKinds';
import { addMissingHeartrates, removeDuplicateSports } from '../sportsOfDay';
import type { TarrowState, UserId } from '../state';
import { newestFirst } from '../Timeline';
import { getFetchedByDays } from './fetched';
import { getAllHeartratesForDay } from './heart';

export function getSportsByDay(
  state: TarrowState,
  userId: UserId,
  date: string,
  kind: SportKind,
  skipHeartrates = false,
): Sport[] {
  let sports = state.readList(userId, date, kind)?.all() ?? [];
  // Gym workouts are not checked for duplicates.
  if (kind !== 'gyms') sports = removeDuplicateSports(sports);
  // Comes after the removal of duplicates, so only the workouts that are returned are filled in.
  // Callers that do not need heart rates can skip this and the reading of the day's samples.
  if (!skipHeartrates) addMissingHeartrates(sports, getAllHeartratesForDay(state, userId, date));
  return sports;
}

/**
 * Reads the workouts of each day. One that lasts past midnight is stored under both days, but is returned only for the
 * first.
 */
function readEachOnce(state: TarrowState, userId: UserId, days: readonly DayRangeEntry[], kind: SportKind): Sport[][] {
  // One set for all the days, filled in the order of `days`. The days must therefore be in
  // ascending order for a workout past midnight to stay with its first day.
  const seen = new Set<string>();
  // The left size is read before `add` runs, so the comparison holds only for a new id. The first
  // "a" gives 0 < 1 and is kept, the second gives 1 < 1 and is dropped.
  return days.map(({ date }) =>
    getSportsByDay(state, userId, date, kind, true).filter(({ id }) => seen.size < seen.add(id).size),
  );
}

export function getSportsForDays(
  state: TarrowState,
  userId: UserId,
  days: readonly DayRangeEntry[],
  kind: SportKind,
): Sport[] {
  return readEachOnce(state, userId, days, kind).flat();
}

/** Empty until the days have been fetched. */
export function getSportsSplitByDays(
  state: TarrowState,
  userId: UserId,
  days: readonly DayRangeEntry[],
  kind: SportKind,
): Record<string, Sport[]> {
  if (!getFetchedByDays(state, userId, days)) return {};
  const byDay = readEachOnce(state, userId, days, kind);
  // `byDay` has one entry for each of `days` in the same order, which is why the index can pair
  // them.
  return Object.fromEntries(days.map(({ date }, i) => [date, byDay[i] ?? []]));
}

function measureDays(
  state: TarrowState,
  userId: UserId,
  days: readonly DayRangeEntry[],
  kind: SportKind,
  measure: (sports: Sport[]) => number,
): Record<string, number> {
  // A date without workouts is measured as an empty list, so each date gets a number.
  return Object.fromEntries(days.map(({ date }) => [date, measure(state.readList(userId, date, kind)?.all() ?? [])]));
}

/** Metres a day. */
export function getDailyDistanceForDays(
  state: TarrowState,
  userId: UserId,
  days: readonly DayRangeEntry[],
  kind: SportKind,
): Record<string, number> {
  // A user without any days gets an empty object here, whereas the daily counts below are 0 for
  // each date.
  if (!state.users.get(userId ?? '')?.days.size) return {};
  return measureDays(state, userId, days, kind, (sports) => sum(sports.map(({ meters = 0 }) => meters)));
}

export function getDailyCountForDays(
  state: TarrowState,
  userId: UserId,
  days: readonly DayRangeEntry[],
  kind: SportKind,
): Record<string, number> {
  return measureDays(state, userId, days, kind, (sports) => sports.length);
}

function getLatest(state: TarrowState, userId: UserId, kind: SportKind): Sport[] {
  // This collection can still hold deleted workouts, so they are filtered out below.
  const sports = [...(state.users.get(userId ?? '')?.sports[kind].values() ?? [])];
  return newestFirst(
    sports.filter(({ id }) => !state.deletedIds.has(id)),
    ({ endTime }) => endTime,
  );
}

export function getLatestRuns(state: TarrowState, userId: UserId): Sport[] {
  return getLatest(state, userId, 'runs');
}
export function getLatestBikes(state: TarrowState, userId: UserId): Sport[] {
  return getLatest(state, userId, 'bikes');
}
export function getLatestGyms(state: TarrowState, userId: UserId): Sport[] {
  return getLatest(state, userId, 'gyms');
}

/** `name` is "run", "bike" or "gym". */
export function getSportById(state: TarrowState, id: string, userId: UserId, name: string): Partial<Sport> {
  const kind = kindOfSport(name);
  // An unknown name, user or id each lead to the same empty object.
  return (kind && state.users.get(userId ?? '')?.sports[kind].get(id)) ?? {};
}

/**
 * Locations, like the heart rate zones below, are looked up by workout id alone, without a user.
 */
export function getLocation(state: TarrowState, sportId: string): Partial<SportLocation> {
  return state.locations.get(sportId) ?? {};
}

export function getHeartrateZonesForWorkout(state: TarrowState, id: string): HeartrateZones {
  return state.zones.get(id) ?? {};
}
