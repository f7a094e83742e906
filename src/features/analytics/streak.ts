/** From this length on, a streak survives one missed day. */
const FORGIVEN_FROM = 5;

/**
 * Returns the length of the streak that ends with the last day. A missed day that is forgiven does not count, and a second
 * one right after it ends the streak.
 */
export function forgivingStreak(days: readonly boolean[]): number {
  let streak = 0;
  let forgiven = false;
  for (const done of days) {
    forgiven = !done && !forgiven && streak >= FORGIVEN_FROM;
    if (done) streak += 1;
    else if (!forgiven) streak = 0;
  }
  return streak;
}
