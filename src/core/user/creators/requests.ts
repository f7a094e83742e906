import { createRequestHelpers } from '@/core/api';
import { UserActions } from '../UserActions';

export const { read, write } = createRequestHelpers(UserActions.receiveError);

/** Returns the same two functions, but these also log each failure, after the text `mark`. */
export const withErrorLogging = (mark: string) =>
  createRequestHelpers((error) => {
    console.log(mark, error);
    UserActions.receiveError(error);
  });
