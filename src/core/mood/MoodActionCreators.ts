import { ApiClient, path } from '@/core/api';
import { MoodActions } from './MoodActions';
import type { MoodResult } from './records';

export const MoodActionCreators = {
  async fetchMoodsForDays(
    userId: string,
    from: string,
    to: string,
    force = false,
    callback?: () => void,
  ): Promise<void> {
    try {
      const { mood } = await ApiClient.getJson<{ mood: MoodResult[] }>(
        path`data/user/${userId}/days/${from}/${to}/mood/`,
        null,
        1800,
        force,
      );
      MoodActions.receiveMoodFetched();
      MoodActions.receiveMoods(mood);
      callback?.();
    } catch (error) {
      MoodActions.receiveError(error);
    }
  },
};
