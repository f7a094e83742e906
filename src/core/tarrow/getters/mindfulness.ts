/*
 * Sums up mindfulness sessions by day and over several days. `getMindfulnessByDay` works out the
 * durations, and both getters for several days build on its result. A day without a list gives an
 * empty object there, which the callers turn into zeros where they add up.
 */
import { createDictionary, type Dictionary } from '@/core/dictionary';
import type { DayRangeEntry } from '@/core/text/TextUtils';
import { maxBy, sum } from '../extremes';
import type { MindfulnessEntry } from '../records';
import type { TarrowState, UserId } from '../state';
import type { DayMindfulness, MindfulnessOfDays } from '../summaries';
import { oldestFirst } from '../Timeline';

/**
 * In seconds. A session without an end counts as 0.
 */
const secondsOf = ({ startTime, endTime }: MindfulnessEntry): number => (endTime ? endTime.diff(startTime) / 1000 : 0);

export function getMindfulnessByDay(state: TarrowState, userId: UserId, date: string): Partial<DayMindfulness> {
  const items = state.readList(userId, date, 'mindfulness')?.all();
  if (!items) return {};
  const durations = items.map((session) => {
    // Stored on the session as well, because the search for the longest one below reads it from
    // there.
    session.duration = secondsOf(session);
    return session.duration;
  });
  return { duration: sum(durations), items, longest: maxBy(items, ({ duration }) => duration) ?? {} };
}

function countBySlug(sessions: readonly MindfulnessEntry[]): Dictionary<number> {
  // The keys come from the data and may be names such as "constructor", which a plain object
  // already inherits. Counting must start from nothing for those too.
  const counts = createDictionary<number>();
  for (const { service, source } of sessions)
    if (service === 'x' && source !== undefined) counts[source] = (counts[source] ?? 0) + 1;
  return counts;
}

export function getMindfulnessForDays(
  state: TarrowState,
  userId: UserId,
  days: readonly DayRangeEntry[],
): MindfulnessOfDays {
  // The date and moment are present even for a day without data, whose `duration` and `items` stay
  // undefined.
  const byDay = days.map(({ date, moment }) => ({ ...getMindfulnessByDay(state, userId, date), date, moment }));
  const items = byDay.flatMap((day) => day.items ?? []);
  return {
    duration: sum(byDay.map(({ duration = 0 }) => duration)),
    count: items.length,
    items: oldestFirst(items, ({ startTime, endTime }) => endTime ?? startTime),
    days: byDay,
    countsBySlug: countBySlug(items),
  };
}

export function getMindfulnessByDays(
  state: TarrowState,
  userId: UserId,
  days: readonly DayRangeEntry[],
): Record<string, { duration: number; count: number }> {
  return Object.fromEntries(
    days.map(({ date }) => {
      const { duration = 0, items = [] } = getMindfulnessByDay(state, userId, date);
      return [date, { duration, count: items.length }];
    }),
  );
}
