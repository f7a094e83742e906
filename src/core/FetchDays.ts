/**
 * Fetches a user's data for the days from `from` to `to`, which are texts such as "2026-10-01". The website identifies
 * users by username, the API by id. `force` bypasses the cache. Resolves to whether the request succeeded.
 */
export type FetchDays = (
  userId: string,
  username: string,
  from: string,
  to: string,
  force?: boolean,
  callback?: () => void,
) => Promise<boolean>;
