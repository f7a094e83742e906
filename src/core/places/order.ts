import type { DateTime } from '@/core/time';

type TimeOf<T> = (record: T) => DateTime | undefined;

const secondOf = (time: DateTime | undefined): number => time?.unix() ?? Number.NEGATIVE_INFINITY;

/** Reads each time only once, which makes sorting a year of visits much faster. */
function sortBy<T>(records: readonly T[], timeOf: TimeOf<T>, direction: 1 | -1): T[] {
  const timed = records.map((record) => ({ record, second: secondOf(timeOf(record)) }));
  return timed.sort((a, b) => direction * (a.second - b.second)).map(({ record }) => record);
}

/**
 * Returns a new list, sorted by whole seconds. Records of the same second keep their order. Those without a time come
 * first.
 */
export const earliestFirst = <T>(records: readonly T[], timeOf: TimeOf<T>): T[] => sortBy(records, timeOf, 1);

/** Like `earliestFirst`, but reversed: records without a time come last. */
export const latestFirst = <T>(records: readonly T[], timeOf: TimeOf<T>): T[] => sortBy(records, timeOf, -1);

export const startOf = ({ startTime }: { startTime: DateTime }): DateTime => startTime;
export const endOf = ({ endTime }: { endTime: DateTime }): DateTime => endTime;

export const earlierOf = (a: DateTime, b: DateTime): DateTime => (b.isBefore(a) ? b : a);
export const laterOf = (a: DateTime, b: DateTime): DateTime => (b.isAfter(a) ? b : a);

/** Returns the first record of each key. */
export function uniqueBy<T>(records: readonly T[], keyOf: (record: T) => string | undefined): T[] {
  const seen = new Set<string | undefined>();
  return records.filter((record) => seen.size < seen.add(keyOf(record)).size);
}
