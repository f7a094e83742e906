// The client imports these creators by way of `UserStore`, so its index is not complete yet when this file runs.
import { requestsOf } from '@/core/api/outcome';
import { UserActions } from '../UserActions';

export const { read, write } = requestsOf(UserActions.receiveError);

/** The same for requests whose failures are also logged. */
export const logged = (mark: string) =>
  requestsOf((error) => {
    console.log(mark, error);
    UserActions.receiveError(error);
  });
