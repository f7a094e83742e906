/*
 * Fetches a user's steps in short periods, for one day or a range, and dispatches them with the
 * user's id so that `StepStore` can file them. Both public methods share `fetchChunks` and differ
 * only in their range and cache time.
 */
import { ApiClient, createRequestHelpers, path } from '@/core/api';
import type { StepChunk } from './records';
import { StepChunkActions } from './StepChunkActions';

const { read } = createRequestHelpers(StepChunkActions.receiveError);

function fetchChunks(
  userId: string,
  from: string,
  to: string,
  type: string | undefined,
  cacheSeconds: number,
  force: boolean,
): Promise<boolean> {
  return read(
    ApiClient.getJson<{ steps: StepChunk[] }>(
      path`data/user/${userId}/days/${from}/${to}/steps/chunked/`,
      { type },
      cacheSeconds,
      force,
    ),
    ({ steps }) => {
      StepChunkActions.receiveChunkedSteps({ userId, steps });
    },
  );
}

/** `type` is the service whose steps are fetched, such as the user's `stepsService`. */
export const StepChunkActionCreators = {
  // One day is a range that starts and ends on the same date. Without `type`, the query stays
  // empty.
  fetchChunkedStepsForDay: (userId: string, date: string, type?: string, force = false): Promise<boolean> =>
    fetchChunks(userId, date, date, type, 800, force),

  fetchChunkedStepsForDays: (
    userId: string,
    from: string,
    to: string,
    type?: string,
    force = false,
  ): Promise<boolean> => fetchChunks(userId, from, to, type, 1600, force),
};
