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
  /** `results` are by trait. The answer does not hold the survey: it shows with the next fetch. */
  saveSurvey(results: Record<string, MoodAnswer | undefined>): Promise<Outcome> {
    return write(async () => {
      const answer = await post('create/mood', { results });
      if (answer.status !== 'ok') throw refusedError(answer);
    });
  },
};
