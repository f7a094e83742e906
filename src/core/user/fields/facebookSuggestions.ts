import type { FacebookFriendEntry } from '../records';

const NEWCOMER_DAYS = 30;
const ENOUGH = 10;

/** If there are many candidates, suggests only those with many `accounts`, because they use the app the most. */
function forNewcomer(candidates: FacebookFriendEntry[]): FacebookFriendEntry[] {
  if (candidates.length < 20) return candidates;
  const accounts = candidates.length > 60 ? 6 : candidates.length > 30 ? 3 : Number.POSITIVE_INFINITY;
  return candidates.filter((row) => (row.accounts?.length ?? 0) > accounts && !row.requested);
}

export function suggestFriends(
  candidates: FacebookFriendEntry[],
  daysSinceSignup: number | undefined,
): FacebookFriendEntry[] {
  if (daysSinceSignup === undefined || daysSinceSignup >= NEWCOMER_DAYS) return candidates;
  const chosen = forNewcomer(candidates);
  return chosen.length > ENOUGH ? chosen : candidates;
}
