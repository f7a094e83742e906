import { ApiClient, path, requestsOf } from '@/core/api';
import { MoodActions } from './MoodActions';
import type { MoodResult } from './records';

const { read } = requestsOf(MoodActions.receiveError);

export const MoodActionCreators = {
  fetchMoodsForDays(userId: string, from: string, to: string, force = false, callback?: () => void): Promise<boolean> {
    return read(
      ApiClient.getJson<{ mood: MoodResult[] }>(path`data/user/${userId}/days/${from}/${to}/mood/`, null, 1800, force),
      ({ mood }) => {
        MoodActions.receiveMoodFetched();
        MoodActions.receiveMoods(mood);
        callback?.();
      },
    );
  },
};
