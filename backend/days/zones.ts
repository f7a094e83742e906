/*
 * Sorts the heart rates between start and end into six zones and reports for each zone its rounded
 * seconds and its share of the counted time.
 */
import type { HeartRate } from '../life';

const names = ['recovery', 'warmup', 'endurance', 'stamina', 'anaerobic', 'vo2max'] as const;
const edges = [90, 104, 121, 138, 152, 167, 185];

/** Returns the time in each heart rate zone. A heart rate counts until the next one was measured. */
export function heartZones(beats: readonly HeartRate[], start: number, end: number) {
  const seconds = names.map(() => 0);
  const within = beats.filter(({ time }) => time >= start && time <= end);
  for (const [i, { bpm }] of within.entries()) {
    // Below 90 the index is -1 and becomes zone 0; from 185 on it is 6 and becomes zone 5.
    const zone = Math.min(
      Math.max(
        edges.findLastIndex((edge) => bpm >= edge),
        0,
      ),
      names.length - 1,
    );
    const until = within[i + 1]?.time ?? end;
    // The first heart rate also covers the time since start. The list must be in order of time.
    seconds[zone] = (seconds[zone] ?? 0) + (until - (i ? (within[i]?.time ?? start) : start)) / 1000;
  }
  const whole = seconds.reduce((sum, part) => sum + part, 0) || 1;
  const zones = names.map((name, i): [string, object] => [
    name,
    { seconds: Math.round(seconds[i] ?? 0), percent: Math.round((100 * (seconds[i] ?? 0)) / whole) },
  ]);
  return { edges, ...Object.fromEntries(zones) };
}
