/*
 * Declares the actions that carry loaded goals and deletions from `GoalActionCreators` to
 * `GoalStore`, whose handlers take the same payloads; `receiveError` is handed to the request
 * helpers instead.
 */
import { declareAction, Flux } from '@/core/flux';
import type { Goal } from './records';

export const GoalActions = Flux.createActions('GoalActions', {
  receiveGoals: declareAction<{ userId: string; goals: Goal[] }>(),
  receiveGoal: declareAction<{ userId: string; goal: Goal }>(),
  receiveGoalsFetched: declareAction(),
  receiveGoalDelete: declareAction<string>(),
  /** Ids of records that were deleted on another device. */
  receiveRemoteDeletions: declareAction<readonly string[]>(),
  receiveUserLogout: declareAction(),
  receiveError: declareAction<unknown>(),
});
