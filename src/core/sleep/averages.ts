import type { Night, SleepAverages } from './records';

/** Sleeps of up to this many seconds are naps, and don't count as nights. */
const NAP = 1800;
/**
 * Times are shifted by this many hours, to count them from six in the evening. Otherwise bedtimes before and after midnight
 * would have an average around noon.
 */
const EVENING = 6;

export function averagesOf(nights: readonly Night[]): SleepAverages {
  let [totalDuration, days, starts, ends] = [0, 0, 0, 0];
  for (const { startTime, endTime, duration = 0 } of nights) {
    if (!startTime || !endTime || duration <= NAP) continue;
    totalDuration += duration;
    days += 1;
    starts += startTime.add(EVENING, 'hours').hour();
    ends += endTime.add(EVENING, 'hours').hour();
  }
  const meanHour = (sum: number): number => (days ? sum / days - EVENING : 0);
  return {
    totalDuration,
    averageDuration: totalDuration / (days || 1),
    days,
    averageStart: meanHour(starts),
    averageEnd: meanHour(ends),
  };
}
