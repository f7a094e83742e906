import { requestsOf } from '@/core/api';
import { UserActions } from '../UserActions';

export const { read, write } = requestsOf(UserActions.receiveError);

/** The same for requests whose failures are also logged. */
export const logged = (mark: string) =>
  requestsOf((error) => {
    console.log(mark, error);
    UserActions.receiveError(error);
  });
