const DAY = 86_400_000;
/** East of UTC: nearly nowhere do days begin earlier. */
const FAR_EAST = 13 * 3_600_000;

const dayAt = (instant: number): string => new Date(instant).toISOString().slice(0, 10);

/**
 * An experiment's first and last day; the back end goes by it, too. The experiment holds the instant at which its first
 * day began on the clock of whoever started it. `begun` is the day that began at that instant on the reader's clock, if
 * any did: that may be another clock after a flight, once the clocks have changed, or for a coach. By the time that a
 * day begins anywhere, it has begun in the far east, and goes on.
 */
export function experimentSpan(start: number, end: number, begun?: string): { from: string; to: string } {
  const from = begun ?? dayAt(start + FAR_EAST);
  // It ends in the afternoon or at the very end of its last day.
  const days = Math.max(Math.round((end - start) / DAY), 1);
  return { from, to: dayAt(Date.parse(from) + (days - 1) * DAY) };
}
