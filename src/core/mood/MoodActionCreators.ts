import { ApiClient, createRequestHelpers, type Outcome, path, post, refusedError } from '@/core/api';
import { MoodActions } from './MoodActions';
import type { MoodAnswer, MoodResult } from './records';

const { read, write } = createRequestHelpers(MoodActions.receiveError);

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
  /**
   * The keys of `results` are traits. The response doesn't contain the survey, so screens show it only after the next
   * fetch.
   */
  saveSurvey(results: Record<string, MoodAnswer | undefined>): Promise<Outcome> {
    return write(async () => {
      const response = await post('create/mood', { results });
      if (response.status !== 'ok') throw refusedError(response);
    });
  },
};
