/*
 * Summarizes computer use for one day, for each of several days, or for several days together. The
 * figures come from the `computer` part of a stored day, and unproductive time is whatever the
 * productive seconds leave of the total. App lists are read by `readApps`, merged by `sumApps`
 * when they span days, and sorted by `longestFirst`.
 */
import type { DayRangeEntry } from '@/core/text/TextUtils';
import { longestFirst, readApps, sumApps } from '../appUse';
import type { DayComputerUse } from '../DayBucket';
import { sum } from '../extremes';
import type { AppUse } from '../records';
import type { TarrowState, UserId } from '../state';
import type { ComputerDay, ComputerTotals } from '../summaries';

const PRODUCTIVE = 2;
const DISTRACTING = -2;

/**
 * Returns text with two decimals, such as "0.67" for 800 of 1200 seconds, but the number 0 if
 * there is no time to divide by.
 */
const shareOf = (productive: number, total: number): string | 0 => (total ? (productive / total).toFixed(2) : 0);

export function getComputerActivityByDay(state: TarrowState, userId: UserId, date: string): ComputerDay | null {
  const computer = state.readDay(userId, date)?.computer;
  if (!computer) return null;
  const { totalSeconds, productiveSeconds, productiveApps, unproductiveApps, latest } = computer;
  return {
    date,
    total: totalSeconds,
    productivity: productiveSeconds,
    unproductive: totalSeconds - productiveSeconds,
    ratio: shareOf(productiveSeconds, totalSeconds),
    productiveApps: longestFirst(readApps(productiveApps, PRODUCTIVE)),
    unproductiveApps: longestFirst(readApps(unproductiveApps, DISTRACTING)),
    latestTime: latest,
  };
}

export function getComputerActivityForDays(
  state: TarrowState,
  userId: UserId,
  days: readonly DayRangeEntry[],
): Record<string, ComputerDay | null> {
  // Each requested day gets a key, with null if it has no computer data.
  return Object.fromEntries(days.map(({ date }) => [date, getComputerActivityByDay(state, userId, date)]));
}

/** Returns null if nothing is known about the user. */
export function getTotalComputerActivityForDays(
  state: TarrowState,
  userId: UserId,
  days: readonly DayRangeEntry[],
): ComputerTotals | null {
  // A stored day of whatever date is enough, so a known user without computer use in this range
  // gets totals of 0 instead of null.
  if (!state.users.get(userId ?? '')?.days.size) return null;
  // Days without computer data drop out here and don't count in `dayCount`.
  const summaries = days.flatMap(({ date }) => state.readDay(userId, date)?.computer ?? []);
  const total = sum(summaries.map(({ totalSeconds }) => totalSeconds));
  const productivity = sum(summaries.map(({ productiveSeconds }) => productiveSeconds));
  const appsOf = (side: 'productiveApps' | 'unproductiveApps', level: number): AppUse[] => {
    const apps = summaries.flatMap((summary: DayComputerUse) => readApps(summary[side]));
    // The level is set after the sum, so each merged app has the fixed value of its side, which
    // still tells the two sides apart in `allApps`.
    return longestFirst(sumApps(apps).map((app) => ({ ...app, productivity: level })));
  };
  const productiveApps = appsOf('productiveApps', PRODUCTIVE);
  const unproductiveApps = appsOf('unproductiveApps', DISTRACTING);
  return {
    dayCount: summaries.length,
    total,
    productivity,
    unproductive: total - productivity,
    ratio: shareOf(productivity, total),
    productiveApps,
    unproductiveApps,
    allApps: longestFirst([...productiveApps, ...unproductiveApps]),
  };
}
