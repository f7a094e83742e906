import { TarrowActions } from '../TarrowActions';

/** Whatever goes wrong on the way, a refusal included, is the store's to log; no caller has to catch anything. */
export async function attempt(run: () => Promise<void>): Promise<void> {
  try {
    await run();
  } catch (error) {
    TarrowActions.receiveError(error);
  }
}
