import type { DateTime } from '@/core/time';

/** Returns a new list, oldest first by whole seconds. Records of the same second keep their order. */
export function oldestFirst<T>(records: readonly T[], timeOf: (record: T) => DateTime): T[] {
  const seconds = (record: T): number => timeOf(record).unix();
  const ordered = [...records];
  // Most lists are sorted already, and checking that is faster than sorting them again.
  let last = Number.NEGATIVE_INFINITY;
  for (const record of records) {
    const second = seconds(record);
    if (second < last) return ordered.sort((a, b) => seconds(a) - seconds(b));
    last = second;
  }
  return ordered;
}

/** Returns a new list, newest first by whole seconds. The order of records of the same second is reversed. */
export const newestFirst = <T>(records: readonly T[], timeOf: (record: T) => DateTime): T[] =>
  oldestFirst(records, timeOf).reverse();

/**
 * Records of one kind, in the order in which they arrived. A year of them arrives at once and is then read many times, so
 * they are sorted by time on the first read after a change.
 */
export class Timeline<T extends { id: string }> {
  private readonly records: T[] = [];
  private ordered: readonly T[] | undefined;

  constructor(private readonly timeOf: (record: T) => DateTime) {}

  add(record: T): void {
    this.records.push(record);
    this.ordered = undefined;
  }
  remove(id: string): void {
    const at = this.records.findIndex((record) => record.id === id);
    if (at < 0) return;
    this.records.splice(at, 1);
    this.ordered = undefined;
  }
  keep(stays: (record: T) => boolean): void {
    const kept = this.records.filter(stays);
    if (kept.length === this.records.length) return;
    this.clear();
    for (const record of kept) this.records.push(record);
  }
  clear(): void {
    this.records.length = 0;
    this.ordered = undefined;
  }
  /** Replaces a record with the same id, but adds the new one at the end. */
  put(record: T): void {
    this.remove(record.id);
    this.add(record);
  }
  /**
   * Returns the list without the records of these ids. If it contains none of them, returns the same object, so that it
   * needn't be sorted again.
   */
  without(ids: ReadonlySet<string>): Timeline<T> {
    if (!this.records.some(({ id }) => ids.has(id))) return this;
    const others = new Timeline(this.timeOf);
    for (const record of this.records) if (!ids.has(record.id)) others.add(record);
    return others;
  }
  /** In the order in which they arrived. */
  all(): T[] {
    return [...this.records];
  }
  /** All callers share this list: never change it, only a copy. */
  oldestFirst(): readonly T[] {
    this.ordered ??= oldestFirst(this.records, this.timeOf);
    return this.ordered;
  }
  newestFirst(): T[] {
    return [...this.oldestFirst()].reverse();
  }
}
