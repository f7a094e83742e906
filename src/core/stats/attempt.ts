import { StatActions } from './StatActions';

/** Whatever goes wrong on the way is the store's to log; no caller has to catch anything. */
export async function attempt(run: () => Promise<void>): Promise<void> {
  try {
    await run();
  } catch (error) {
    StatActions.receiveError(error);
  }
}
