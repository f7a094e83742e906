import { type Answer, isRefused, refusal } from '@/core/api';
import { responseCache } from '@/platform/responseCache';
import { TarrowActions } from '../TarrowActions';

/** Whatever goes wrong on the way is the store's to log; no caller has to catch anything. */
export async function attempt(run: () => Promise<void>): Promise<void> {
  try {
    await run();
  } catch (error) {
    TarrowActions.receiveError(error);
  }
}

/** Gives the answer to a change; a refusal is thrown, since then nothing was stored. */
export async function accepted<T>(request: Promise<Answer<T>>): Promise<Answer<T>> {
  const answer = await request;
  if (isRefused(answer)) throw refusal(answer);
  return answer;
}

/** Kept answers still tell of the time before a change. */
export async function forgetAnswers(): Promise<void> {
  await responseCache?.clearAll().catch((error: unknown) => console.log('Kept answers remain:', error));
}
