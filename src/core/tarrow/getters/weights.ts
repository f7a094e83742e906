/*
 * Reads weights and body fat from the state, by day, over a list of days, or for the whole user.
 * Both values sit in the same `Weight` records, so the getters differ mainly in which value they
 * test. Lists run newest first, and the single-record getters rely on that by taking index 0. The
 * two summaries turn the list round to oldest first before they compare its ends.
 */
import type { DayRangeEntry } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import { maxBy, minBy } from '../extremes';
import type { Weight, WeightForecastPoint } from '../records';
import type { TarrowState, UserId } from '../state';
import type { BodyfatsInfo, WeightsInfo } from '../summaries';
import { newestFirst } from '../Timeline';

const timeOf = (weight: Weight): DateTime => weight.time;

function readDay(state: TarrowState, userId: UserId, date: string, counts: (weight: Weight) => boolean): Weight[] {
  return (state.readList(userId, date, 'weights')?.newestFirst() ?? []).filter(counts);
}

/** Leaves out impossible weights. */
export function getWeightsByDay(state: TarrowState, userId: UserId, date: string): Weight[] {
  // A record without `pounds` counts as 0 and drops out, as does one of exactly 20.
  return readDay(state, userId, date, ({ pounds = 0 }) => pounds > 20);
}

export function getBodyfatsByDay(state: TarrowState, userId: UserId, date: string): Weight[] {
  // The limits themselves are left out: 1 and 90 are rejected, 1.5 and 89 pass.
  return readDay(state, userId, date, ({ fatPercent = 0 }) => fatPercent > 1 && fatPercent < 90);
}

export function getLatestWeightByDay(state: TarrowState, userId: UserId, date: string): Weight | null {
  return getWeightsByDay(state, userId, date)[0] ?? null;
}

export function getLatestBodyfatByDay(state: TarrowState, userId: UserId, date: string): Weight | null {
  return getBodyfatsByDay(state, userId, date)[0] ?? null;
}

function readAll(state: TarrowState, userId: UserId): Weight[] {
  return state.users.get(userId ?? '')?.weights.newestFirst() ?? [];
}

export function getLatestWeightsForUser(state: TarrowState, userId: UserId): Weight[] {
  // Looser than the reading by day: a weight of 15 passes here, as only a missing or zero value is
  // dropped. Deleted ids are filtered out explicitly.
  return readAll(state, userId).filter(({ id, pounds }) => pounds && !state.deletedIds.has(id));
}

export function getLatestBodyfatsForUser(state: TarrowState, userId: UserId): Weight[] {
  return readAll(state, userId).filter(({ id, fatPercent }) => fatPercent && !state.deletedIds.has(id));
}

export function getLatestWeightForUser(state: TarrowState, userId: UserId): Weight | null {
  return getLatestWeightsForUser(state, userId)[0] ?? null;
}

export function getWeightsForDays(
  state: TarrowState,
  userId: UserId,
  days: readonly DayRangeEntry[],
  bodyfat = false,
): Weight[] {
  const read = bodyfat ? getBodyfatsByDay : getWeightsByDay;
  // `reverse` changes its array in place, which is harmless here because the `filter` in `readDay`
  // has just made a new one.
  const oldestFirst = days.flatMap(({ date }) => read(state, userId, date).reverse());
  // The `Set` compares by identity, so a day that is listed twice does not bring its records
  // twice.
  return newestFirst([...new Set(oldestFirst)], timeOf);
}

export function getWeightsBetweenDays(state: TarrowState, userId: UserId, from: DateTime, to: DateTime): Weight[] {
  return getLatestWeightsForUser(state, userId).filter(({ time }) => time.isAfter(from) && time.isBefore(to));
}

export function getFutureWeights(state: TarrowState, userId: UserId): WeightForecastPoint[] {
  // Hands out a copy, so a caller that sorts or extends the list leaves the state's own array
  // alone.
  return [...(state.users.get(userId ?? '')?.futureWeights ?? [])];
}

export function getWeightsInfoForDays(state: TarrowState, userId: UserId, days: readonly DayRangeEntry[]): WeightsInfo {
  // Oldest first, so the deltas below are last minus first: 150 pounds followed by 153 gives 3,
  // and a loss comes out negative. A single record gives 0.
  const items = getWeightsForDays(state, userId, days).reverse();
  const first = items[0];
  const last = items.at(-1);
  return {
    items,
    count: items.length,
    min: minBy(items, ({ pounds }) => pounds),
    max: maxBy(items, ({ pounds }) => pounds),
    first,
    last,
    poundsDelta: (last?.pounds ?? 0) - (first?.pounds ?? 0),
    timeDelta: first && last ? last.time.diff(first.time) : 0,
    byDay: Object.fromEntries(days.map(({ date }) => [date, getWeightsByDay(state, userId, date).reverse()])),
  };
}

export function getBodyfatsInfoForDays(
  state: TarrowState,
  userId: UserId,
  days: readonly DayRangeEntry[],
): BodyfatsInfo {
  const items = getWeightsForDays(state, userId, days, true).reverse();
  const first = items[0];
  const last = items.at(-1);
  // With no items the result holds just the count, whereas the weights summary still returns an
  // empty list and zero deltas.
  if (!first || !last) return { count: 0 };
  return {
    count: items.length,
    min: minBy(items, ({ fatPercent }) => fatPercent),
    max: maxBy(items, ({ fatPercent }) => fatPercent),
    first,
    last,
    fatDelta: (last.fatPercent ?? 0) - (first.fatPercent ?? 0),
    timeDelta: last.time.diff(first.time),
  };
}
