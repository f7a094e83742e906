/*
 * Summarises a range of days, either as places ready for the map or as totals per travel mode.
 * Both start from the day getters that return each record once, so a record that spans midnight
 * isn't counted twice.
 */
import type { DayRangeEntry } from '@/core/text/TextUtils';
import { removeSmoothedSuffix } from '@/core/text/tables/travels';
import type { PlacesState, UserId } from '../state';
import type { MarkerAppearance, Place, TravelStat } from '../summaries';
import { getAllTravelsForDays, getAllVisitsForDays } from './days';
import { getPlacesFromVisits } from './grouping';

export function getPlacesForDays(
  state: PlacesState,
  userId: UserId,
  days: readonly DayRangeEntry[],
): (Place & MarkerAppearance)[] {
  return getPlacesFromVisits(getAllVisitsForDays(state, userId, days), true);
}

/** Sums up travels by mode, the one with the longest duration first. Leaves out travels of an unknown mode. */
export function getTravelStatsForDays(
  state: PlacesState,
  userId: UserId,
  days: readonly DayRangeEntry[],
): TravelStat[] {
  const stats = new Map<string, TravelStat>();
  for (const { activity: received, startTime, endTime, distance } of getAllTravelsForDays(state, userId, days)) {
    // Travels whose mode differs only by this suffix add up in one row.
    const activity = removeSmoothedSuffix(received);
    if (!activity) continue;
    const stat = stats.get(activity) ?? { activity, count: 0, duration: 0, distance: 0 };
    stat.count += 1;
    stat.duration += endTime.diff(startTime) / 1000;
    // A missing distance would otherwise turn the whole sum into `NaN`.
    stat.distance += distance || 0;
    stats.set(activity, stat);
  }
  // Compares whole seconds: 90.2 and 90.9 tie, and tied modes stay in the order first met.
  return [...stats.values()].sort((a, b) => Math.trunc(b.duration) - Math.trunc(a.duration));
}
