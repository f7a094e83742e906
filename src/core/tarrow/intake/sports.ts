/*
 * Stores workouts in two places that must agree: by id in the user's `sports`, and in the lists of
 * the days they touch. A workout received again replaces its earlier copy in both.
 */
import { DateTime } from '@/core/time';
import type { ReceivedRecord, Sport, SportGroup, SportGroupType } from '../records';
import { sportKindOfGroup, workoutTypeOf } from '../sportKinds';
import type { TarrowState } from '../state';
import { storeHeartrates } from './heart';
import { hasIdAndTime } from './newRecords';

/** A workout that lasts past midnight belongs to both days. */
const daysOf = (sport: Sport): string[] => [...new Set([sport.startTime.dayKey(), sport.endTime.dayKey()])];

/** Adds values that the record lacks. */
function complete(sport: Sport, key: SportGroupType, workoutType: string | undefined): void {
  sport.key = key;
  // `||=` also replaces a 0, not just a missing value. A workout from 10:00 to 10:30 gets 1800
  // seconds.
  sport.duration ||= sport.endTime.diff(sport.startTime, 'second');
  sport.meters ||= sport.distance;
  sport.workoutType ||= workoutType;
}

function storeSport(state: TarrowState, userId: string, type: SportGroupType, received: ReceivedRecord<Sport>): void {
  const kind = sportKindOfGroup(type);
  const { minHeartrate = null, maxHeartrate = null } = received?.heartrates ?? {};
  // Runs before the checks below, so these two samples are stored even when the workout itself is
  // rejected.
  storeHeartrates(state, userId, [minHeartrate, maxHeartrate]);
  if (!kind || !hasIdAndTime<Sport>(received, ({ startTime }) => startTime)) return;
  if (!(received.endTime instanceof DateTime)) return;

  const user = state.user(userId);
  const before = user.sports[kind].get(received.id);
  // Uses the old copy's days, since an edited workout may have moved and would otherwise stay
  // listed there.
  if (before) for (const date of daysOf(before)) user.day(date).list(kind).remove(before.id);
  complete(received, type, workoutTypeOf(kind));
  // A `Map` keeps a key's old position on `set`, so deleting first moves the workout to the end.
  user.sports[kind].delete(received.id);
  user.sports[kind].set(received.id, received);
  for (const date of daysOf(received)) user.day(date).list(kind).add(received);
}

export function storeSports(state: TarrowState, userId: string, groups: readonly SportGroup[]): void {
  for (const { type, sport } of groups) for (const received of sport ?? []) storeSport(state, userId, type, received);
}
