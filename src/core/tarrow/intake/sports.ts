import { DateTime } from '@/core/time';
import type { Received, Sport, SportGroup, SportGroupType } from '../records';
import { kindOfGroup, workoutTypeOf } from '../sportKinds';
import type { TarrowState } from '../state';
import { dayKeyOf } from './dayKeys';
import { fileHeartrates } from './heart';
import { canBeFiled } from './once';

/** A workout past midnight belongs to both days. */
const daysOf = (sport: Sport): string[] => [...new Set([dayKeyOf(sport.startTime), dayKeyOf(sport.endTime)])];

/** What the record leaves to be worked out. */
function complete(sport: Sport, key: SportGroupType, workoutType: string | undefined): Sport {
  return {
    ...sport,
    key,
    duration: sport.duration || sport.endTime.diff(sport.startTime, 'second'),
    meters: sport.meters || sport.distance,
    workoutType: sport.workoutType || workoutType,
  };
}

function fileSport(state: TarrowState, userId: string, type: SportGroupType, received: Received<Sport>): void {
  const kind = kindOfGroup(type);
  const { minHeartrate = null, maxHeartrate = null } = received?.heartrates ?? {};
  fileHeartrates(state, userId, [minHeartrate, maxHeartrate]);
  if (!kind || !canBeFiled<Sport>(received, ({ startTime }) => startTime)) return;
  if (!(received.endTime instanceof DateTime)) return;

  const user = state.user(userId);
  const before = user.sports[kind].get(received.id);
  if (before) for (const date of daysOf(before)) user.day(date).list(kind)?.remove(before.id);
  const sport = complete(received, type, workoutTypeOf(kind));
  user.sports[kind].put(sport);
  for (const date of daysOf(sport)) user.day(date).put(kind, sport);
}

export function fileSports(state: TarrowState, userId: string, groups: readonly SportGroup[]): void {
  for (const { type, sport } of groups) for (const received of sport ?? []) fileSport(state, userId, type, received);
}
