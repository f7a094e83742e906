import type { Night, SleepAverages } from './records';

/** Seconds: shorter sleeps are naps and say nothing about the nights. */
const NAP = 1800;
/** Counted from six in the evening, bedtimes on both sides of midnight have a meaningful mean. */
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
