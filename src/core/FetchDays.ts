/**
 * Fetches a user's data from one day key to another. The website identifies users by username, the API by id. `force`
 * bypasses the cache. Resolves to whether the request succeeded.
 */
export type FetchDays = (
  userId: string,
  username: string,
  from: string,
  to: string,
  force?: boolean,
  callback?: () => void,
) => Promise<boolean>;
