/*
 * Reports computer use from a day's plan in two forms: the separate entries, and a summary that
 * adds them up by activity and splits them by productivity.
 */
import type { Person } from '../account/person';
import { type Day, formatUtc } from '../life';

/** Returns how long each app was used, with one entry for each app and hour. */
export const computerUse = ({ life }: Person, day: Day) =>
  life.planOf(day).apps.map(({ id, start, activity, seconds, productivity }) => ({
    id,
    start_time: formatUtc(start),
    activity,
    seconds,
    productivity,
  }));

/** The summary of a day; undefined without computer use. */
export function computerSummary({ life }: Person, day: Day) {
  const { apps } = life.planOf(day);
  const last = apps.at(-1);
  if (!last) return undefined;
  const uses = new Map<string, { activity: string; seconds: number; productivity: number }>();
  // Entries of the same activity are added up, and the productivity of the last one is kept.
  for (const { activity, seconds, productivity } of apps)
    uses.set(activity, { activity, productivity, seconds: seconds + (uses.get(activity)?.seconds ?? 0) });
  const sorted = [...uses.values()].sort((a, b) => b.seconds - a.seconds);
  // A productivity of exactly 0 counts as productive. Both lists keep the order of `sorted`, with
  // the longest use first.
  const positive = sorted.filter(({ productivity }) => productivity >= 0);
  const negative = sorted.filter(({ productivity }) => productivity < 0);
  const total = (list: typeof sorted) => list.reduce((sum, { seconds }) => sum + seconds, 0);
  return {
    date: day,
    productive: total(positive),
    unproductive: total(negative),
    top_positive: positive,
    top_negative: negative,
    latest: formatUtc(last.start + last.seconds * 1000),
  };
}
