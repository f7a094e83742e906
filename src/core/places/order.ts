import type { DateTime } from '@/core/time';

type TimeOf<T> = (record: T) => DateTime | undefined;

const secondOf = (time: DateTime | undefined): number => time?.unix() ?? Number.NEGATIVE_INFINITY;

/** Always new lists, by whole seconds; records of the same second keep their order. What has no time comes first … */
export const earliestFirst = <T>(records: readonly T[], timeOf: TimeOf<T>): T[] =>
  [...records].sort((a, b) => secondOf(timeOf(a)) - secondOf(timeOf(b)));

/** … and last here. */
export const latestFirst = <T>(records: readonly T[], timeOf: TimeOf<T>): T[] =>
  [...records].sort((a, b) => secondOf(timeOf(b)) - secondOf(timeOf(a)));

export const startOf = ({ startTime }: { startTime: DateTime }): DateTime => startTime;
export const endOf = ({ endTime }: { endTime: DateTime }): DateTime => endTime;

export const earlierOf = (a: DateTime, b: DateTime): DateTime => (b.isBefore(a) ? b : a);
export const laterOf = (a: DateTime, b: DateTime): DateTime => (b.isAfter(a) ? b : a);

/** The first record of each key. */
export function uniqueBy<T>(records: readonly T[], keyOf: (record: T) => string | undefined): T[] {
  const seen = new Set<string | undefined>();
  return records.filter((record) => seen.size < seen.add(keyOf(record)).size);
}
