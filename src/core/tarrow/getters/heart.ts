/*
 * Reads heart rates, resting heart rates and heart rate variability by day. The latest, lowest and
 * highest samples are taken ready-made from the day's record, while the full lists come from
 * `readList`. The getters for several days call those for one day, so both treat missing data
 * alike: lists become empty and a summary becomes an empty object.
 */
import type { DayRangeEntry } from '@/core/text/TextUtils';
import type { HeartrateSample, HrvSample, RestingHeartrate } from '../records';
import type { TarrowState, UserId } from '../state';
import type { DayHeartrates, HeartrateRange } from '../summaries';

export function getHeartratesByDay(state: TarrowState, userId: UserId, date: string): DayHeartrates {
  const day = state.readDay(userId, date);
  return day ? { latest: day.latestHeartrate, min: day.minHeartrate, max: day.maxHeartrate } : {};
}

export function getAllHeartratesForDay(state: TarrowState, userId: UserId, date: string): HeartrateSample[] {
  return state.readList(userId, date, 'heartrates')?.all() ?? [];
}

export function getLatestHeartrateByDay(state: TarrowState, userId: UserId, date: string): HeartrateSample | null {
  return state.readDay(userId, date)?.latestHeartrate ?? null;
}

export function getHeartratesForDays(
  state: TarrowState,
  userId: UserId,
  days: readonly DayRangeEntry[],
): Record<string, DayHeartrates> {
  // Each requested date gets a key, with an empty object if the day has no data.
  return Object.fromEntries(days.map(({ date }) => [date, getHeartratesByDay(state, userId, date)]));
}

export function getHeartrateRangeForDays(
  state: TarrowState,
  userId: UserId,
  days: readonly DayRangeEntry[],
): HeartrateRange {
  const range: HeartrateRange = { latest: null, min: null, max: null, days: 0 };
  for (const { date } of days) {
    const { latest, min, max } = getHeartratesByDay(state, userId, date);
    // Overwritten on each pass, so it ends up as the latest sample of the last day in `days`, or
    // null if that day has none.
    range.latest = latest ?? null;
    // Strict comparisons keep the sample of the earlier day in `days` when two are equal.
    if (max && (!range.max || max.bpm > range.max.bpm)) range.max = max;
    if (min && (!range.min || min.bpm < range.min.bpm)) range.min = min;
    // Counts only days with a real spread. A day with samples of 50 and 150 counts, but one whose
    // only sample is 150 does not.
    if (min && max && min.bpm !== max.bpm) range.days += 1;
  }
  return range;
}

export function getRestingHeartrateByDay(state: TarrowState, userId: UserId, date: string): RestingHeartrate[] {
  return state.readList(userId, date, 'restingHeartrates')?.all() ?? [];
}

export function getHrvByDay(state: TarrowState, userId: UserId, date: string): HrvSample[] {
  return state.readList(userId, date, 'hrv')?.all() ?? [];
}

export function getHrvForDays(state: TarrowState, userId: UserId, days: readonly DayRangeEntry[]): HrvSample[] {
  return days.flatMap(({ date }) => getHrvByDay(state, userId, date));
}

export function getHrvForDaysByDay(
  state: TarrowState,
  userId: UserId,
  days: readonly DayRangeEntry[],
): Record<string, HrvSample[]> {
  return Object.fromEntries(days.map(({ date }) => [date, getHrvByDay(state, userId, date)]));
}
