import type { Dictionary } from '@/core/dictionary';
import type { LeaderboardEntry, StoredUser, User } from '../records';

/** Highest value first. Of equal values, the last row comes first. */
function ranked(rows: LeaderboardEntry[], value: (row: LeaderboardEntry) => number): LeaderboardEntry[] {
  return [...rows].sort((a, b) => value(a) - value(b)).reverse();
}

/** Returns the best `limit` rows, and the viewer's own row whatever its rank. */
function withOwnRow(
  rows: LeaderboardEntry[],
  own: LeaderboardEntry | undefined,
  limit: number,
  value: (row: LeaderboardEntry) => number,
): LeaderboardEntry[] {
  const best = ranked(rows, value).slice(0, Math.max(0, limit));
  return ranked(own?.steps ? [...best, own] : best, value);
}

function bestOfDay(entry: StoredUser, date: string): LeaderboardEntry {
  let best: LeaderboardEntry = { person: entry.user };
  for (const { date: day, steps, service, endTime } of entry.steps ?? [])
    if (day === date && (steps ?? 0) > (best.steps ?? 0)) best = { person: entry.user, steps, service, endTime };
  return best;
}

export function leaderboardForDay(
  entries: (StoredUser | undefined)[],
  date: string,
  limit: number,
  viewerId: string | undefined,
  ownRow?: LeaderboardEntry,
): LeaderboardEntry[] {
  let own = ownRow;
  const others: LeaderboardEntry[] = [];
  for (const entry of entries) {
    if (!entry?.user || !entry.steps) continue;
    const row = bestOfDay(entry, date);
    if (!row.steps) continue;
    if (entry.user.id === viewerId) own = { ...row, person: ownRow?.person ?? row.person, self: true, you: true };
    else others.push(row);
  }
  return withOwnRow(others, own, limit, (row) => row.steps ?? 0);
}

function averageOf(entry: StoredUser, days: number): LeaderboardEntry {
  // The back end sends a month of days for friends, but only a week for the viewer. To compare them, only each user's
  // latest days count.
  const counted = [...(entry.steps ?? [])].sort((a, b) => (b.date ?? '').localeCompare(a.date ?? '')).slice(0, days);
  const steps = counted.reduce((sum, day) => sum + Math.trunc(Number(day.steps) || 0), 0);
  return {
    person: entry.user,
    steps,
    endTime: counted.find((day) => day.endTime)?.endTime,
    dayCount: counted.length,
    average: counted.length ? steps / counted.length : 0,
  };
}

export interface Averages {
  rows: LeaderboardEntry[];
  /** Users who have no steps, and so no row. */
  others: { person: StoredUser }[];
}

export function leaderboardByAverage(
  users: Dictionary<StoredUser>,
  ids: string[],
  days: number,
  limit: number,
  viewer: User,
): Averages {
  let own: LeaderboardEntry | undefined;
  const rows: LeaderboardEntry[] = [];
  const others: { person: StoredUser }[] = [];
  for (const id of viewer.id ? [...ids, viewer.id] : ids) {
    const entry = users[id];
    if (!entry?.user) continue;
    const row = averageOf(entry, days);
    if (!row.steps) others.push({ person: entry });
    else if (id === viewer.id) own = { ...row, person: viewer, self: true, you: true };
    else rows.push(row);
  }
  return { rows: withOwnRow(rows, own, limit - 1, (row) => row.average ?? 0), others };
}
