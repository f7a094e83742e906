/*
 * Reads blood sugar, ketones, blood pressure and blood levels from the state. The getters for one
 * day take its list with the newest reading first and add the latest, lowest and highest reading.
 * Those for several days join the daily lists through `readDays` and sort the result anew. They
 * don't change the state.
 */
import type { DayRangeEntry } from '@/core/text/TextUtils';
import type { DateTime } from '@/core/time';
import type { DayRecordKind, DayRecordTypes } from '../DayBucket';
import { maxBy, minBy } from '../extremes';
import type { BloodLevel, BloodPressureReading, BloodsugarReading, KetoneReading } from '../records';
import type { TarrowState, UserId } from '../state';
import type { DayBloodPressure, DayBloodsugar, DayKetones } from '../summaries';
import { newestFirst } from '../Timeline';

/** mg/dL. */
const LEAST_DISPLAY_RANGE = 40;

/**
 * Returns the highest reading, and of several equal ones the oldest. `maxBy` alone would return the newest of them, because
 * the list begins with it.
 */
const highestOf = <T>(newestFirst: readonly T[], numberOf: (reading: T) => number | undefined): T | undefined =>
  maxBy([...newestFirst].reverse(), numberOf);

/** Given both `from` and `to`, counts only the readings between them. */
export function getBloodsugarByDay(
  state: TarrowState,
  userId: UserId,
  date: string,
  from?: DateTime | null,
  to?: DateTime | null,
): Partial<DayBloodsugar> {
  const readings = state.readList(userId, date, 'bloodsugar')?.newestFirst();
  // A day without a list gives an empty object, whereas a day whose readings all lie outside the
  // period gives an empty `items` with the other fields filled in.
  if (!readings) return {};
  // One bound alone filters nothing.
  const items = from && to ? readings.filter(({ time }) => time.isAfter(from) && time.isBefore(to)) : readings;
  // The list begins with the newest reading, so of several equal lows this is the newest, unlike
  // the highest below.
  const min = minBy(items, ({ glucose }) => glucose);
  const max = highestOf(items, ({ glucose }) => glucose);
  // Readings from 95 to 140 give a range of 45, which is also displayed. Readings from 95 to 105
  // give 10, displayed as 40. Without readings the range is 0.
  const range = (max?.glucose ?? 0) - (min?.glucose ?? 0);
  return {
    items,
    latest: items[0] ?? {},
    min: min ?? {},
    max: max ?? {},
    range,
    displayRange: Math.max(range, LEAST_DISPLAY_RANGE),
  };
}

export function getKetonesByDay(state: TarrowState, userId: UserId, date: string): Partial<DayKetones> {
  const items = state.readList(userId, date, 'ketones')?.newestFirst();
  if (!items) return {};
  return {
    items,
    latest: items[0] ?? {},
    min: minBy(items, ({ ketone }) => ketone) ?? {},
    max: highestOf(items, ({ ketone }) => ketone) ?? {},
  };
}

/**
 * One of the two values is enough for a status, and the highest level is checked first: 120 over
 * 85 is "elevated" because of the 85. Missing values count as 0, so a day with an empty list has
 * no status.
 */
function statusOf({ systolic = 0, diastolic = 0 }: Partial<BloodPressureReading>): DayBloodPressure['status'] {
  if (systolic > 140 || diastolic > 90) return 'high';
  if (systolic > 125 || diastolic > 80) return 'elevated';
  return systolic > 110 || diastolic > 60 ? 'low' : '';
}

export function getBloodpressureByDay(state: TarrowState, userId: UserId, date: string): Partial<DayBloodPressure> {
  const items = state.readList(userId, date, 'bloodpressure')?.newestFirst();
  if (!items) return {};
  const latest = items[0] ?? {};
  // Each extreme is searched for separately, so the lowest systolic and the lowest diastolic value
  // may come from different readings.
  return {
    items,
    latest,
    status: statusOf(latest),
    min_systolic: minBy(items, ({ systolic }) => systolic) ?? {},
    max_systolic: highestOf(items, ({ systolic }) => systolic) ?? {},
    min_diastolic: minBy(items, ({ diastolic }) => diastolic) ?? {},
    max_diastolic: highestOf(items, ({ diastolic }) => diastolic) ?? {},
  };
}

function readDays<K extends DayRecordKind>(
  state: TarrowState,
  userId: UserId,
  days: readonly DayRangeEntry[],
  kind: K,
): DayRecordTypes[K][] {
  // Days without a list add nothing. Within a day the oldest reading comes first, and the days
  // keep the order of `days`.
  const byDay = days.map(({ date }) => state.readList(userId, date, kind)?.oldestFirst() ?? []);
  // A year has a hundred thousand glucose readings. For so many, `flat` takes ten times as long as `concat`.
  return ([] as DayRecordTypes[K][]).concat(...byDay);
}

export function getBloodsugarForDays(
  state: TarrowState,
  userId: UserId,
  days: readonly DayRangeEntry[],
): { items: BloodsugarReading[] } {
  // The joined list is only in order within each day, so it has to be sorted as a whole.
  return { items: newestFirst(readDays(state, userId, days, 'bloodsugar'), ({ time }) => time) };
}

export function getKetonesForDays(
  state: TarrowState,
  userId: UserId,
  days: readonly DayRangeEntry[],
): { items: KetoneReading[] } {
  return { items: newestFirst(readDays(state, userId, days, 'ketones'), ({ time }) => time) };
}

export function getBloodByType(state: TarrowState, userId: UserId, levelType: string): BloodLevel[] {
  // Returns a new array, so a caller may sort it without changing the state.
  return [...(state.users.get(userId ?? '')?.bloodLevels.get(levelType) ?? [])];
}
