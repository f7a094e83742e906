/*
 * Splits the computer use of a day into productive and unproductive time, and ranks the apps used
 * over several days. The totals of a day are taken from all its entries, before short ones are
 * dropped from the lists. The ranking is built from those shortened lists, so short entries are
 * missing there too.
 */
import type { DayRangeEntry } from '@/core/text/TextUtils';
import { longestFirst, sumApps } from '../appUse';
import { sum } from '../extremes';
import type { ComputerUseEntry } from '../records';
import type { TarrowState, UserId } from '../state';
import type { RawComputerDay, RawComputerTotals } from '../summaries';

/** Seconds. Shorter entries count towards the totals, but are not listed. */
const LISTED_FROM = 300;
const MOST_APPS = 16;

const secondsOf = (entries: readonly ComputerUseEntry[]): number => sum(entries.map(({ seconds }) => seconds));

export function getRawComputerActivityByDay(state: TarrowState, userId: UserId, date: string): RawComputerDay | null {
  const entries = state.readList(userId, date, 'rawComputer')?.all();
  if (!entries) return null;
  // A productivity of 0 counts as productive, a missing one as unproductive.
  const isProductive = ({ productivity }: ComputerUseEntry): boolean => (productivity ?? -1) >= 0;
  const productiveApps = entries.filter(isProductive);
  const unproductiveApps = entries.filter((entry) => !isProductive(entry));
  const productive = secondsOf(productiveApps);
  const unproductive = secondsOf(unproductiveApps);
  const total = productive + unproductive;
  // Entries of 400 s with productivity 1, 300 s with 0 and 300 s without any give 700 productive
  // and 300 unproductive seconds, a ratio of 0.7. Only the first is listed, as 300 itself is not
  // above the limit. Without any time the ratio is 1, which avoids dividing by zero.
  return {
    date,
    total,
    productive,
    unproductive,
    ratio: total ? productive / total : 1,
    productiveApps: productiveApps.filter(({ seconds }) => seconds > LISTED_FROM),
    unproductiveApps: unproductiveApps.filter(({ seconds }) => seconds > LISTED_FROM),
  };
}

export function getRawComputerForDays(
  state: TarrowState,
  userId: UserId,
  days: readonly DayRangeEntry[],
): Record<string, RawComputerDay | null> {
  return Object.fromEntries(days.map(({ date }) => [date, getRawComputerActivityByDay(state, userId, date)]));
}

/** Returns null if nothing is known about the user. */
export function getTotalRawComputerActivityForDays(
  state: TarrowState,
  userId: UserId,
  days: readonly DayRangeEntry[],
): RawComputerTotals | null {
  if (!state.users.get(userId ?? '')?.days.size) return null;
  const byDay = getRawComputerForDays(state, userId, days);
  const apps = days.flatMap(({ date }) => [
    ...(byDay[date]?.productiveApps ?? []),
    ...(byDay[date]?.unproductiveApps ?? []),
  ]);
  // Sums the entries before sorting and cutting, so an app is ranked by its time over all the
  // days.
  return { byDay, apps: longestFirst(sumApps(apps)).slice(0, MOST_APPS) };
}
