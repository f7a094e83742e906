import type { DateTime } from '@/core/time';

/** Oldest first by whole seconds; records of the same second keep their order. Always a new list. */
export function oldestFirst<T>(records: readonly T[], timeOf: (record: T) => DateTime): T[] {
  const seconds = (record: T): number => timeOf(record).unix();
  const ordered = [...records];
  // Most lists come in order, and the days of a range do once each day is.
  let last = Number.NEGATIVE_INFINITY;
  for (const record of records) {
    const second = seconds(record);
    if (second < last) return ordered.sort((a, b) => seconds(a) - seconds(b));
    last = second;
  }
  return ordered;
}

/** The reverse of the above, so of the same second the last one comes first. */
export const newestFirst = <T>(records: readonly T[], timeOf: (record: T) => DateTime): T[] =>
  oldestFirst(records, timeOf).reverse();

/**
 * Records of one kind, in the order in which they came. A year of them arrives at once and is then read
 * again and again: they are put in order of time when first asked for, once per change.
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
  /** Takes the place of a record with the same id, but at the end. */
  put(record: T): void {
    this.remove(record.id);
    this.add(record);
  }
  /** Itself when it holds none of these, so that its order in time is not worked out again. */
  without(ids: ReadonlySet<string>): Timeline<T> {
    if (!this.records.some(({ id }) => ids.has(id))) return this;
    const others = new Timeline(this.timeOf);
    for (const record of this.records) if (!ids.has(record.id)) others.add(record);
    return others;
  }
  /** In the order in which they came. */
  all(): T[] {
    return [...this.records];
  }
  /** Shared with everybody who asks: change a copy only. */
  oldestFirst(): readonly T[] {
    this.ordered ??= oldestFirst(this.records, this.timeOf);
    return this.ordered;
  }
  newestFirst(): T[] {
    return [...this.oldestFirst()].reverse();
  }
}
