/**
 * Fetches what a person's days hold, from one day key to another. The website knows people by their name,
 * the back end by their id. `force` passes over kept answers. Gives whether there was an answer.
 */
export type FetchDays = (
  userId: string,
  username: string,
  from: string,
  to: string,
  force?: boolean,
  callback?: () => void,
) => Promise<boolean>;
