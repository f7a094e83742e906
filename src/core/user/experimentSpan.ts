const DAY = 86_400_000;
/** UTC+13: almost nowhere do days begin earlier. */
const FAR_EAST = 13 * 3_600_000;

const dayAt = (instant: number): string => new Date(instant).toISOString().slice(0, 10);

/**
 * Returns an experiment's first and last day. The back end uses this function, too.
 *
 * `start` is midnight in the time zone of the user who started the experiment. If it is also midnight in the reader's time
 * zone, `begun` is the day that begins then. Otherwise `begun` is missing: after a flight, after a clock change, or if the
 * reader is a coach in another time zone.
 *
 * Without `begun`, the first day is the date that clocks at UTC+13 show at `start`. In almost all time zones, this is the
 * day that began at `start`: midnight in New York, for example, is 18:00 of the same date at UTC+13.
 */
export function experimentSpan(start: number, end: number, begun?: string): { from: string; to: string } {
  const from = begun ?? dayAt(start + FAR_EAST);
  // The experiment ends in the afternoon or at the very end of its last day, so its length is rounded to whole days.
  const days = Math.max(Math.round((end - start) / DAY), 1);
  return { from, to: dayAt(Date.parse(from) + (days - 1) * DAY) };
}
