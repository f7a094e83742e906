import { randomUUID } from 'node:crypto';
import type { Day } from './life/calendar';

interface Kept {
  id: string;
}

/** A new record's id. Like all ids of records here it begins with the record's day: see `dayOfId`. */
export const newId = (day: Day): string => day.replaceAll('-', '') + randomUUID().slice(8);

/**
 * What people wrote, changed and deleted while the back end runs, on top of what their lives hold.
 * It is kept in memory only: a restart brings the sample data back.
 */
export class Written {
  private readonly added = new Map<string, Kept[]>();
  private readonly changes = new Map<string, object>();
  private readonly deleted = new Set<string>();

  /** Files a record of a kind ("weight", "food" …) under its owner's day. */
  add<T extends Kept>(owner: Kept, kind: string, day: Day, record: T): T {
    const key = `${owner.id} ${kind} ${day}`;
    this.added.set(key, [...(this.added.get(key) ?? []), record]);
    return record;
  }

  change(id: string, members: object): void {
    this.changes.set(id, { ...this.changes.get(id), ...members });
  }

  delete(id: string): void {
    this.deleted.add(id);
  }

  isDeleted(id: string): boolean {
    return this.deleted.has(id);
  }

  /** The day's records as they stand: those of the person's life and the added ones, changed, without the deleted. */
  over<T extends Kept>(owner: Kept, kind: string, day: Day, lived: readonly T[]): T[] {
    const added = this.added.get(`${owner.id} ${kind} ${day}`) as T[] | undefined;
    const all = added ? [...lived, ...added] : lived;
    if (!this.deleted.size && !this.changes.size) return all as T[];
    return all
      .filter(({ id }) => !this.deleted.has(id))
      .map((record) => {
        const changed = this.changes.get(record.id);
        return changed ? { ...record, ...changed } : record;
      });
  }
}
