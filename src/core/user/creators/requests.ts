// The client imports these creators by way of `UserStore`, so its index is not complete yet when this file runs.
import { requestsOf } from '@/core/api/outcome';
import { UserActions } from '../UserActions';

export const { read, write } = requestsOf(UserActions.receiveError);

/** Operations give nothing back: whatever fails on the way is reported to the store. */
export function run(work: () => Promise<void>): void {
  work().catch(UserActions.receiveError);
}

/** The same for operations whose failures are also logged. */
export function runLogged(mark: string, work: () => Promise<void>): void {
  work().catch((error: unknown) => {
    console.log(mark, error);
    UserActions.receiveError(error);
  });
}

export const messageOf = (error: unknown): string => (error instanceof Error ? error.message : String(error));
