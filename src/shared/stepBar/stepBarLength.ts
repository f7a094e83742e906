/** How one leaderboard turns steps into lengths. */
export interface BarScale {
  /** The length of the longest bar, and of the shortest bar that still holds a name. */
  full: number;
  least: number;
  /** The share of the leader's steps at which a bar has its full length. */
  topFactor: number;
  /** Used instead while the leader has no steps. */
  topFallback?: number;
}

/** Bars begin well below the last row and not at zero, so that close counts can be told apart. */
export function stepBarLength(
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
