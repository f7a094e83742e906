import { randomUUID } from 'node:crypto';
import type { Day } from './life/calendar';
import type { Store, Table } from './store/store';

interface Kept {
  id: string;
}

/** A new record's id. Like all ids of records here it begins with the record's day: see `dayOfId`. */
export const newId = (day: Day): string => day.replaceAll('-', '') + randomUUID().slice(8);

/** In place of a day, for kinds of which a person has few and which are always read together. */
export const UNDATED: Day = 'undated';

interface Edit {
  members?: object;
  /** Members that were set to undefined, which JSON would drop. */
  cleared?: string[];
  deleted?: boolean;
}

/**
 * What people wrote, changed and deleted, on top of what their lives hold. Everything is filed under its
 * owner, so that nobody's id reaches another one's record.
 */
export class Written {
  /** By owner, kind and day. */
  private readonly added: Table<Kept[]>;
  /** By owner and record. */
  private readonly edits: Table<Edit>;

  constructor(store: Store) {
    this.added = store.table('records');
    this.edits = store.table('edits');
  }

  /** Files a record of a kind ("weight", "food" …) under its day. */
  add<T extends Kept>(owner: Kept, kind: string, day: Day, record: T): T {
    this.added.push(`${owner.id} ${kind} ${day}`, record);
    return record;
  }

  change(owner: Kept, id: string, changed: object): void {
    const edit = this.editOf(owner, id);
    const members = { ...membersOf(edit), ...changed };
    const cleared = Object.entries(members).flatMap(([name, value]) => (value === undefined ? [name] : []));
    this.edits.set(`${owner.id} ${id}`, { ...edit, members, cleared });
  }

  delete(owner: Kept, id: string): void {
    this.edits.set(`${owner.id} ${id}`, { ...this.editOf(owner, id), deleted: true });
  }

  restore(owner: Kept, id: string): void {
    if (this.isDeleted(owner, id)) this.edits.set(`${owner.id} ${id}`, { ...this.editOf(owner, id), deleted: false });
  }

  isDeleted(owner: Kept, id: string): boolean {
    return this.editOf(owner, id)?.deleted ?? false;
  }

  /** A record as it stands: with its changes, or undefined once it was deleted. */
  latest<T extends Kept>(owner: Kept, record: T): T | undefined {
    const edit = this.editOf(owner, record.id);
    if (!edit) return record;
    return edit.deleted ? undefined : { ...record, ...membersOf(edit) };
  }

  /** All that somebody has added and not deleted, or only that of a kind. */
  all<T extends Kept>(owner: Kept, kind = ''): T[] {
    return this.added.entries().flatMap(([key, records]) => {
      const isMeant = key.startsWith(`${owner.id} ${kind}`);
      return isMeant ? (records as T[]).flatMap((record) => this.latest(owner, record) ?? []) : [];
    });
  }

  /** The day's records as they stand: those of the person's life and the added ones. */
  over<T extends Kept>(owner: Kept, kind: string, day: Day, lived: T[]): T[] {
    const added = (this.added.get(`${owner.id} ${kind} ${day}`) ?? []) as T[];
    return [...lived, ...added].flatMap((record) => this.latest(owner, record) ?? []);
  }

  private editOf(owner: Kept, id: string): Edit | undefined {
    return this.edits.get(`${owner.id} ${id}`);
  }
}

const membersOf = ({ members, cleared = [] }: Edit = {}): object => ({
  ...Object.fromEntries(cleared.map((name) => [name, undefined])),
  ...members,
});
