import { TarrowStore } from '@/core/tarrow/TarrowStore';
import { toNumber } from '@/core/text/numeric';
import { nudgeAwayFromZero } from '@/core/text/rounding';
import { type DayRangeEntry, TextUtils } from '@/core/text/TextUtils';
import { type UserWithUnits, weighsInKilograms } from '@/core/text/units';
import { ActivityHelpers } from '@/shared/activities';

export interface SportTotals {
  count: number;
  /** In metres. */
  distance: number;
  /** In seconds. */
  time?: number;
}

/** What the user did last week. A new goal is a small step up from these figures. */
export interface LastWeek {
  /** The average of a day. */
  steps: number;
  runs: SportTotals;
  bikes: SportTotals;
  totalWorkouts: number;
  pounds?: number;
  fatPercent?: number;
  /** `total` and `productivity` are in seconds. `ratio` is the productive share, from 0 to 1. */
  computer: { productivity: number; total: number; ratio: number; apps: string[] };
  mindfulness: { duration: number; count: number };
}

/** Returns undefined until all of the days are known. Otherwise a goal could be stored that begins at 0. */
export function readLastWeek(userId: string | undefined, days: readonly DayRangeEntry[]): LastWeek | undefined {
  if (!TarrowStore.hasCompleteDays(userId, days)) return undefined;
  const sports = (kind: 'runs' | 'bikes' | 'gyms') => TarrowStore.getSportsForDays(userId, days, kind);
  const runs = ActivityHelpers.getActivityTotals(sports('runs'));
  const bikes = ActivityHelpers.getActivityTotals(sports('bikes'));
  const computer = TarrowStore.getTotalComputerActivityForDays(userId, days);
  return {
    steps: TarrowStore.getTotalStepsForDays(userId, days).average,
    runs,
    bikes,
    totalWorkouts: sports('gyms').length + runs.count + bikes.count,
    pounds: TarrowStore.getWeightsInfoForDays(userId, days).last?.pounds,
    fatPercent: TarrowStore.getBodyfatsInfoForDays(userId, days).last?.fatPercent,
    computer: {
      productivity: computer?.productivity ?? 0,
      total: computer?.total ?? 0,
      ratio: toNumber(computer?.ratio) || 0,
      apps: (computer?.productiveApps ?? []).map(({ activity }) => TextUtils.filteredAppName(activity)),
    },
    mindfulness: TarrowStore.getMindfulnessForDays(userId, days),
  };
}

export const distanceText = (meters: number | undefined, viewer: UserWithUnits): string =>
  TextUtils.formattedDistance(meters, true, viewer, 1, true);

export const roundedDistanceText = (meters: number, viewer: UserWithUnits): string =>
  TextUtils.formattedDistance(meters, true, viewer, 'int');

export const weightText = (pounds: number, viewer: UserWithUnits): string =>
  TextUtils.getFormattedWeight(nudgeAwayFromZero(pounds), weighsInKilograms(viewer), 1, true);
