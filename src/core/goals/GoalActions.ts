import { Flux, payloadType } from '@/core/flux';
import type { Goal } from './records';

export const GoalActions = Flux.createActions('GoalActions', {
  receiveGoals: payloadType<{ userId: string; goals: Goal[] }>(),
  receiveGoal: payloadType<{ userId: string; goal: Goal }>(),
  receiveGoalsFetched: payloadType(),
  receiveGoalDelete: payloadType<string>(),
  /** Ids of records that were deleted on another device. */
  receiveRemoteDeletions: payloadType<readonly string[]>(),
  receiveUserLogout: payloadType(),
  receiveError: payloadType<unknown>(),
});
