import { randomUUID } from 'node:crypto';
import type { Day } from './life/calendar';

interface Kept {
  id: string;
}

/** A new record's id. Like all ids of records here it begins with the record's day: see `dayOfId`. */
export const newId = (day: Day): string => day.replaceAll('-', '') + randomUUID().slice(8);

interface Notes {
  /** By kind and day. */
  added: Map<string, Kept[]>;
  changes: Map<string, object>;
  deleted: Set<string>;
}

/**
 * What people wrote, changed and deleted while the back end runs, on top of what their lives hold.
 * It is kept in memory only: a restart brings the sample data back. Everything is filed under its
 * owner, so that nobody's id reaches another one's record.
 */
export class Written {
  private readonly notes = new Map<string, Notes>();

  private of({ id }: Kept): Notes {
    const notes = this.notes.get(id) ?? { added: new Map(), changes: new Map(), deleted: new Set() };
    this.notes.set(id, notes);
    return notes;
  }

  /** Files a record of a kind ("weight", "food" …) under its day. */
  add<T extends Kept>(owner: Kept, kind: string, day: Day, record: T): T {
    const { added } = this.of(owner);
    const key = `${kind} ${day}`;
    added.set(key, [...(added.get(key) ?? []), record]);
    return record;
  }

  change(owner: Kept, id: string, members: object): void {
    const { changes } = this.of(owner);
    changes.set(id, { ...changes.get(id), ...members });
  }

  delete(owner: Kept, id: string): void {
    this.of(owner).deleted.add(id);
  }

  restore(owner: Kept, id: string): void {
    this.of(owner).deleted.delete(id);
  }

  isDeleted(owner: Kept, id: string): boolean {
    return this.notes.get(owner.id)?.deleted.has(id) ?? false;
  }

  /** A record as it stands: with its changes, or undefined once it was deleted. */
  latest<T extends Kept>(owner: Kept, record: T): T | undefined {
    const notes = this.notes.get(owner.id);
    if (notes?.deleted.has(record.id)) return undefined;
    const changes = notes?.changes.get(record.id);
    return changes ? { ...record, ...changes } : record;
  }

  /** The day's records as they stand: those of the person's life and the added ones. */
  over<T extends Kept>(owner: Kept, kind: string, day: Day, lived: T[]): T[] {
    const notes = this.notes.get(owner.id);
    if (!notes) return lived;
    const added = (notes.added.get(`${kind} ${day}`) ?? []) as T[];
    return [...lived, ...added].flatMap((record) => this.latest(owner, record) ?? []);
  }
}
