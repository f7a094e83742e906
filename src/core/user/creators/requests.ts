import { createRequestHelpers } from '@/core/api';
import { UserActions } from '../UserActions';

export const { read, write } = createRequestHelpers(UserActions.receiveError);

/** The same for requests whose failures are also logged. */
export const withLogging = (mark: string) =>
  createRequestHelpers((error) => {
    console.log(mark, error);
    UserActions.receiveError(error);
  });
