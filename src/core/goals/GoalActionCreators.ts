import { ApiClient, accepted, path } from '@/core/api';
import { now } from '@/core/time';
import { alert } from '@/platform/alert';
import { responseCache } from '@/platform/responseCache';
import { GoalActions } from './GoalActions';
import type { Goal, NewGoal } from './records';

type Callback = () => void;

export const GoalActionCreators = {
  async fetchGoalsForUser(userId: string, from: string, to: string, force = false, callback?: Callback): Promise<void> {
    try {
      const { goals = [] } = await ApiClient.getJson<{ goals: Goal[] }>(
        path`data/user/${userId}/days/${from}/${to}/goals/`,
        null,
        1200,
        force,
      );
      GoalActions.receiveGoals({ userId, goals });
      callback?.();
    } catch (error) {
      GoalActions.receiveError(error);
    }
  },

  async createGoalForUser(body: NewGoal, userId: string, callback?: Callback): Promise<void> {
    try {
      const answer = await ApiClient.postJson<{ goal: Goal }>('goal/create', null, body);
      if (!answer.goal) {
        console.log('The goal was not made', answer.error);
        alert('Error making goal');
        return;
      }
      await responseCache?.clearAll();
      GoalActions.receiveGoal({ userId, goal: answer.goal });
      const today = now();
      const lastWeek = today.startOf('week').subtract(1, 'week');
      await GoalActionCreators.fetchGoalsForUser(
        userId,
        lastWeek.dayKey(),
        today.add(7, 'days').dayKey(),
        true,
        callback,
      );
    } catch (error) {
      GoalActions.receiveError(error);
    }
  },

  /** The goal leaves the lists at once, whatever becomes of the request. */
  async deleteGoal(goalId: string): Promise<void> {
    GoalActions.receiveGoalDelete(goalId);
    try {
      await accepted(ApiClient.deleteJson(path`goal/delete/${goalId}`));
      // An answer that was on its way meanwhile may have brought it back.
      GoalActions.receiveGoalDelete(goalId);
    } catch (error) {
      console.log('Error with deleting', error);
      GoalActions.receiveError(error);
    }
    await responseCache?.clearAll();
  },
};
