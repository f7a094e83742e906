/** How a leaderboard converts steps to the lengths of its bars. */
export interface BarScale {
  /** The length of the longest bar, and the length of the shortest one, which still has space for a name. */
  full: number;
  least: number;
  /** A person with at least this fraction of the leader's steps gets a bar of full length. */
  topFactor: number;
  /**
   * If the leader's steps are unknown or 0, a bar of full length stands for this number of steps. The default is 10,000.
   */
  topFallback?: number;
}

/**
 * Returns the length of a bar. The scale begins at 30 per cent of the last row's steps and not at zero, so that close
 * counts can be told apart.
 */
export function stepCountBarLength(
  steps: number,
  first: number | undefined,
  last: number | undefined,
  scale: BarScale,
): number {
  const top = scale.topFactor * (first ?? 0) || (scale.topFallback ?? 10_000);
  const floor = 0.3 * (last ?? 0) || 500;
  const fraction = (steps - floor) / (top - floor) || 0;
  return Math.max(scale.least, scale.full * Math.min(0.99, fraction));
}
