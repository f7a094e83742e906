import { Flux, payload } from '@/core/flux';
import type { Goal } from './records';

export const GoalActions = Flux.createActions('GoalActions', {
  receiveGoals: payload<{ userId: string; goals: Goal[] }>(),
  receiveGoal: payload<{ userId: string; goal: Goal }>(),
  receiveGoalsFetched: payload(),
  receiveGoalDelete: payload<string>(),
  /** Ids of records that were deleted on another device. */
  receiveRemoteDeletions: payload<readonly string[]>(),
  receiveUserLogout: payload(),
  receiveError: payload<unknown>(),
});
