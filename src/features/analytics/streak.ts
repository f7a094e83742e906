/** From this length on, a streak survives one missed day. */
const FORGIVEN_FROM = 5;

/**
 * Returns the length of the streak that ends with the last day. A single missed day does not end a streak of
 * `FORGIVEN_FROM` or more days, but two missed days in a row do. Missed days are not counted.
 */
export function getStreakLength(days: readonly boolean[]): number {
  let streak = 0;
  let forgiven = false;
  for (const done of days) {
    forgiven = !done && !forgiven && streak >= FORGIVEN_FROM;
    if (done) streak += 1;
    else if (!forgiven) streak = 0;
  }
  return streak;
}
