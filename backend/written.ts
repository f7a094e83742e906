import { randomUUID } from 'node:crypto';
import type { Life } from './life';
import { addDays, type Day } from './life/calendar';
import { dayOfId } from './life/seed';
import { deleteStoredResponses } from './store/responses';
import type { Store, Table } from './store/store';

interface Identified {
  id: string;
}

interface Owner extends Identified {
  life: Pick<Life, 'at'>;
}

/**
 * Creates the id of a new record. Like all ids of records it begins with the day under which the record is stored: see
 * `findRecord`.
 */
export const newRecordId = (day: Day): string => day.replaceAll('-', '') + randomUUID().slice(8);

/** Takes the place of a day for kinds with few records per user, which are always read together. */
export const NO_DAY: Day = 'undated';

/**
 * Every kind of record, with the field that contains its time. A new record is stored under the day of this time in the
 * owner's time zone. Later it is listed on the day that the time has in the owner's current time zone, so travel or summer
 * time may move it to another day.
 *
 * Kinds without a time field here are always listed on the day under which they were stored. Food is one of them, although
 * it has a time: the user chooses its day, because a late dinner may be eaten after midnight.
 */
const TIMES = {
  weight: 'time',
  bodyfat: 'time',
  heartrate: 'time',
  hrv: 'time',
  resting: 'time',
  bloodpressure: 'time',
  bloodlevel: 'time',
  bloodsugar: 'time',
  ketones: 'time',
  symptom: 'time',
  injury: 'time',
  mood: 'time',
  run: 'start_time',
  bike: 'start_time',
  workout: 'start_time',
  mindfulsession: 'start_time',
  visit: 'start_time',
  travel: 'start_time',
  sleep: 'end_time',
  chat: 'created_time',
  food: undefined,
  said: undefined,
  goal: undefined,
  insight: undefined,
  'sleep-stretch': undefined,
  place: undefined,
  feeditem: undefined,
  stat: undefined,
  experiment: undefined,
} as const;
export type RecordKind = keyof typeof TIMES;
export type RecordKindWithTime = {
  [Kind in RecordKind]: (typeof TIMES)[Kind] extends string ? Kind : never;
}[RecordKind];

/** A request needs the same days for every kind of record, so they are computed once. */
const daysAroundCache = new Map<Day, Day[]>();

/**
 * Returns the days under which the records of a day may be stored. Time zones differ by up to 26 hours, so a change of time
 * zone may move a record by two days.
 */
function daysAround(day: Day): Day[] {
  const days = daysAroundCache.get(day) ?? [-2, -1, 0, 1, 2].map((by) => addDays(day, by));
  if (daysAroundCache.size > 10_000) daysAroundCache.clear();
  daysAroundCache.set(day, days);
  return days;
}

/**
 * Finds a record by its id: on the day in the id, or on a day to which a change of time zone has moved it. `recordsOn`
 * returns the records of a day.
 */
export function findRecord<T extends Identified>(id: string, recordsOn: (day: Day) => readonly T[]): T | undefined {
  for (const day of possibleDaysOfRecord(id)) {
    const record = recordsOn(day).find((one) => one.id === id);
    if (record) return record;
  }
  return undefined;
}

/** Returns the days on which a record may be listed, the likeliest first, or none if `id` is not the id of a record. */
export function possibleDaysOfRecord(id: string): Day[] {
  const day = dayOfId(id);
  return day ? [0, -1, 1, -2, 2].map((days) => addDays(day, days)) : [];
}

interface TimeSpan {
  start_time: string;
  end_time: string;
}

/**
 * Finds an existing record with the same start and end, so that it is not stored twice. The app may offer to add the same
 * travel as a workout again, and two devices may add the same night.
 */
export const findRecordWithSameTimes = <T extends TimeSpan>(
  records: readonly T[],
  { start_time, end_time }: TimeSpan,
): T | undefined => records.find((one) => one.start_time === start_time && one.end_time === end_time);

interface Edit {
  members?: object;
  /** Names of fields that were set to undefined, which JSON would drop. */
  cleared?: string[];
  deleted?: boolean;
}

/**
 * The records that users have added, and their changes and deletions, also of sample records. Everything is stored under
 * the id of its owner, so a user can't reach another user's record by its id.
 */
export class WrittenRecords {
  /** The added records by owner, kind and day. */
  private readonly added: Table<Identified[]>;
  /** Changes and deletions by owner and record. */
  private readonly edits: Table<Edit>;

  constructor(private readonly store: Store) {
    this.added = store.table('records');
    this.edits = store.table('edits');
  }

  /**
   * Stores a new record from a client under its day. It also notes the record's id, so that the same request adds nothing
   * when the client repeats it.
   */
  add<T extends Identified>(owner: Identified, kind: RecordKind, day: Day, record: T): T {
    this.store.added.add(record.id);
    return this.addDerived(owner, kind, day, record);
  }

  /** Stores a record that the back end has created by itself, and that no client has sent. */
  addDerived<T extends Identified>(owner: Identified, kind: RecordKind, day: Day, record: T): T {
    this.added.push(`${owner.id} ${kind} ${day}`, record);
    return record;
  }

  change(owner: Identified, id: string, changed: object): void {
    const edit = this.editOf(owner, id);
    const members = { ...fieldsOf(edit), ...changed };
    const cleared = Object.entries(members).flatMap(([name, value]) => (value === undefined ? [name] : []));
    this.edits.set(`${owner.id} ${id}`, { ...edit, members, cleared });
    deleteStoredResponses(this.store, id);
  }

  delete(owner: Identified, id: string): void {
    this.edits.set(`${owner.id} ${id}`, { ...this.editOf(owner, id), deleted: true });
    deleteStoredResponses(this.store, id);
  }

  restore(owner: Identified, id: string): void {
    if (this.isDeleted(owner, id)) this.edits.set(`${owner.id} ${id}`, { ...this.editOf(owner, id), deleted: false });
  }

  isDeleted(owner: Identified, id: string): boolean {
    return this.editOf(owner, id)?.deleted ?? false;
  }

  /** Returns a record with its changes, or undefined if it was deleted. */
  withEdits<T extends Identified>(owner: Identified, record: T): T | undefined {
    const edit = this.editOf(owner, record.id);
    if (!edit) return record;
    return edit.deleted ? undefined : { ...record, ...fieldsOf(edit) };
  }

  /** All records that a user has added and not deleted, of one kind or of all. */
  all<T extends Identified>(owner: Identified, kind: RecordKind | '' = ''): T[] {
    return this.added.entries().flatMap(([key, records]) => {
      const isMeant = key.startsWith(`${owner.id} ${kind}`);
      return isMeant ? (records as T[]).flatMap((record) => this.withEdits(owner, record) ?? []) : [];
    });
  }

  /** Returns all days on which the records that a user has added may be listed. Records without a day are left out. */
  possibleDays(owner: Identified): Day[] {
    const keys = this.added.entries().map(([key]) => key.split(' '));
    const days = new Set(keys.flatMap(([id, , day = NO_DAY]) => (id === owner.id && day !== NO_DAY ? day : [])));
    return [...new Set([...days].flatMap(daysAround))];
  }

  /**
   * Returns the owner's records of a day with all changes: the sample records in `samples`, and those that were added. If
   * the kind has a time field and any were added, all are sorted by time, since callers often take the last record as the
   * latest.
   */
  recordsOn<T extends Identified>(owner: Owner, kind: RecordKind, day: Day, samples: T[]): T[] {
    const now = (records: T[]) => records.flatMap((record) => this.withEdits(owner, record) ?? []);
    const addedUnder = (under: Day) => this.addedUnder<T>(owner, kind, under);
    const member = TIMES[kind];
    if (!member) return [...now(samples), ...addedUnder(day)];
    const near = daysAround(day).flatMap(addedUnder);
    if (!near.length) return now(samples);
    const [from, to] = [owner.life.at(day, 0), owner.life.at(day, 24)];
    const timeOf = (record: T) => Number(new Date(record[member as keyof T] as string | number));
    const here = near.filter((record) => timeOf(record) >= from && timeOf(record) < to);
    if (!here.length) return now(samples);
    const timed = [...now(samples), ...here].map((record) => ({ record, time: timeOf(record) }));
    return timed.sort((a, b) => a.time - b.time).map(({ record }) => record);
  }

  /** The records that were added under a day, with their changes. */
  private addedUnder<T extends Identified>(owner: Identified, kind: RecordKind, day: Day): T[] {
    const records = (this.added.get(`${owner.id} ${kind} ${day}`) ?? []) as T[];
    return records.flatMap((record) => this.withEdits(owner, record) ?? []);
  }

  private editOf(owner: Identified, id: string): Edit | undefined {
    return this.edits.get(`${owner.id} ${id}`);
  }
}

const fieldsOf = ({ members, cleared = [] }: Edit = {}): object => ({
  ...Object.fromEntries(cleared.map((name) => [name, undefined])),
  ...members,
});
