import {
  ApiClient,
  createRequestHelpers,
  failureMessage,
  type Outcome,
  path,
  post,
  refusedError,
  rejectUnlessDeleted,
  withFailureAlert,
} from '@/core/api';
import { now } from '@/core/time';
import { UserStore } from '@/core/user/UserStore';
import { alert } from '@/platform/alert';
import { responseCache } from '@/platform/responseCache';
import { GoalActions } from './GoalActions';
import { GoalStore } from './GoalStore';
import type { Goal, NewGoal } from './records';

const { read, write } = createRequestHelpers(GoalActions.receiveError);

type Callback = () => void;

export const GoalActionCreators = {
  fetchGoalsForUser(userId: string, from: string, to: string, force = false, callback?: Callback): Promise<boolean> {
    return read(
      ApiClient.getJson<{ goals: Goal[] }>(path`data/user/${userId}/days/${from}/${to}/goals/`, null, 1200, force),
      ({ goals = [] }) => {
        GoalActions.receiveGoals({ userId, goals });
        callback?.();
      },
    );
  },

  /**
   * Creates the goal, and then fetches the goals of the last, the current and the next week again. Resolves after both
   * requests. `callback` runs then, too, but only if the goal was created.
   */
  async createGoalForUser(body: NewGoal, userId: string, callback?: Callback): Promise<Outcome> {
    const outcome = await write(async () => {
      const response = await post<{ goal: Goal }>('goal/create', body);
      if (!response.goal) throw refusedError(response);
      GoalActions.receiveGoal({ userId, goal: response.goal });
      const today = now();
      const lastWeek = today.startOf('week').subtract(1, 'week');
      await GoalActionCreators.fetchGoalsForUser(
        userId,
        lastWeek.dayKey(),
        today.add(7, 'days').dayKey(),
        true,
        callback,
      );
    });
    if (outcome.ok || outcome.reason !== 'refused') return outcome;
    return withFailureAlert(outcome, () => alert('Error making goal'));
  },

  /** Removes the goal from the lists at once, and restores it if the request fails. */
  async deleteGoal(goalId: string): Promise<Outcome> {
    const [goal, userId] = [GoalStore.getGoalById(goalId), UserStore.getViewer()?.id];
    GoalActions.receiveGoalDelete(goalId);
    const outcome = await write(async () => {
      await rejectUnlessDeleted(ApiClient.deleteJson(path`goal/delete/${goalId}`));
      // A response that arrived in the meantime may have contained the goal again.
      GoalActions.receiveGoalDelete(goalId);
    });
    if (!outcome.ok) {
      console.log('Error with deleting', failureMessage(outcome));
      if (userId && userId === UserStore.getViewer()?.id) GoalActions.receiveGoal({ userId, goal });
      // If only the response was lost, the back end may have deleted the goal, while cached responses still contain it.
      await responseCache?.clearAll();
    }
    return outcome;
  },
};
