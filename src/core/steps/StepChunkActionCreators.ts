import { ApiClient, path } from '@/core/api';
import type { StepChunk } from './records';
import { StepChunkActions } from './StepChunkActions';

async function fetchChunks(
  userId: string,
  from: string,
  to: string,
  type: string | undefined,
  cacheSeconds: number,
  force: boolean,
): Promise<void> {
  try {
    const { steps } = await ApiClient.getJson<{ steps: StepChunk[] }>(
      path`data/user/${userId}/days/${from}/${to}/steps/chunked/`,
      { type },
      cacheSeconds,
      force,
    );
    StepChunkActions.receiveChunkedSteps({ userId, steps });
  } catch (error) {
    StepChunkActions.receiveError(error);
  }
}

/** `type` is the service whose steps are wanted, such as the person's `stepsService`. */
export const StepChunkActionCreators = {
  fetchChunkedStepsForDay: (userId: string, date: string, type?: string, force = false): Promise<void> =>
    fetchChunks(userId, date, date, type, 800, force),

  fetchChunkedStepsForDays: (userId: string, from: string, to: string, type?: string, force = false): Promise<void> =>
    fetchChunks(userId, from, to, type, 1600, force),
};
