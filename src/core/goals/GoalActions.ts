import { Flux, payload } from '@/core/flux';
import type { Goal } from './records';

export const GoalActions = Flux.createActions('GoalActions', {
  receiveGoals: payload<{ userId: string; goals: Goal[] }>(),
  receiveGoal: payload<{ userId: string; goal: Goal }>(),
  receiveGoalsFetched: payload(),
  receiveGoalDelete: payload<string>(),
  /** Ids of what another device has deleted. */
  receiveRemoteDeletions: payload<readonly string[]>(),
  receiveUserLogout: payload(),
  receiveError: payload<unknown>(),
});
