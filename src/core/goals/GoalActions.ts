import { Flux, payload } from '@/core/flux';
import type { AskedDays } from '@/core/missing';
import type { Goal } from './records';

export const GoalActions = Flux.createActions('GoalActions', {
  receiveGoals: payload<{ userId: string; goals: Goal[]; days?: AskedDays }>(),
  receiveGoal: payload<{ userId: string; goal: Goal }>(),
  receiveGoalsFetched: payload(),
  receiveGoalDelete: payload<string>(),
  receiveUserLogout: payload(),
  receiveError: payload<unknown>(),
});
