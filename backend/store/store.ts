/** A row of the database. If `json` is undefined, `Disk.save` deletes the row. */
export interface Row {
  table: string;
  key: string;
  json?: string;
  bytes?: ArrayBuffer;
}

/** Persistent storage for a store. */
export interface Disk {
  /** All rows in the order in which they were first written, without their bytes. */
  rows(): Row[];
  bytes(table: string, key: string): ArrayBuffer | undefined;
  /** Saves all rows or, if it throws, none. */
  save(rows: readonly Row[]): void;
}

/** Like a `Map`, but persistent. Values are plain JSON and are returned frozen: to change one, set a new value. */
export interface Table<T> {
  get(key: string): T | undefined;
  has(key: string): boolean;
  entries(): [key: string, value: T][];
  values(): T[];
  /** `bytes` are not held in memory, but read from the disk when needed. */
  set(key: string, value: T, bytes?: ArrayBuffer): T;
  /** Appends to a list. However many items a request appends, the list is copied and saved once. */
  push(key: string, item: T extends readonly (infer Item)[] ? Item : never): void;
  delete(key: string): void;
  bytes(key: string): ArrayBuffer | undefined;
  /**
   * Sets sample data, which are not saved but set again at every start. They are returned until this key is set or deleted.
   */
  sample(key: string, value: T): void;
}

export class NotStoredError extends Error {}

/** The value null marks sample data as deleted. */
interface Entry {
  value: unknown;
  bytes?: ArrayBuffer;
}

interface TableData {
  name: string;
  written: Map<string, Entry>;
  samples: Map<string, unknown>;
}

interface Change {
  tableData: TableData;
  key: string;
  before: Entry | undefined;
}

/** Whether a row belongs to the user with this id, and is deleted with their account. */
const belongsTo = (id: string, key: string, value: unknown): boolean =>
  key.includes(id) || value === id || Object.values(value ?? {}).includes(id);

/** Whether the value has a field for this user, as in rows that several users share. */
const hasFieldIn = (id: string, value: unknown): value is object => Object.hasOwn(value ?? {}, id);

/** Freezes a value with all its fields. A change in place would not be saved, so it has to throw at once. */
function deepFreeze<T>(value: T): T {
  if (typeof value === 'object' && value !== null) for (const member of Object.values(value)) deepFreeze(member);
  return Object.freeze(value);
}

/** Values go through JSON even without a disk, so that tests get the same values as after a restart. */
const asStored = <T>(value: T): T => deepFreeze(JSON.parse(JSON.stringify(value)));

/** Everything that users write. Reads come from memory. Without a disk, the data are lost when the process ends. */
export class Store {
  private readonly tables = new Map<string, TableData>();
  /** The changes of the running transaction so far. */
  private changes: Change[] | undefined;
  /**
   * Lists that the running transaction has copied to append to them. Nothing else refers to these copies yet, so they are
   * changed in place.
   */
  private readonly copiedLists = new Set<unknown>();
  private queue: Promise<unknown> = Promise.resolve();
  /**
   * Ids of the records and files that the running transaction has added. If there are any, the response to the request is
   * stored together with these ids. A client that repeats the request gets the stored response, so nothing is added twice.
   */
  readonly added = new Set<string>();

  constructor(private readonly disk?: Disk) {
    for (const { table, key, json = 'null' } of disk?.rows() ?? [])
      this.tableData(table).written.set(key, { value: deepFreeze(JSON.parse(json)) });
  }

  /**
   * Returns a table. Its rows are deleted with their owner's account, unless it is `shared`: then they belong to no single
   * user.
   */
  table<T>(name: string, { shared = false } = {}): Table<T> {
    const tableData = this.tableData(name);
    const { written, samples } = tableData;
    const write = (key: string, entry: Entry) => {
      if (!shared) this.requireOwner(name, key, entry.value);
      this.write(tableData, key, entry);
    };
    const get = (key: string) => {
      const entry = written.get(key);
      // The disk can't guarantee the type, but each table name is used with one type only.
      return ((entry ? entry.value : samples.get(key)) ?? undefined) as T | undefined;
    };
    const entries = () =>
      [...new Set([...samples.keys(), ...written.keys()])].flatMap((key): [string, T][] => {
        const value = get(key);
        return value === undefined ? [] : [[key, value]];
      });
    return {
      get,
      entries,
      has: (key) => get(key) !== undefined,
      values: () => entries().map(([, value]) => value),
      set: (key, value, bytes) => {
        const set = asStored(value);
        write(key, { value: set, bytes });
        return set;
      },
      push: (key, item) => {
        const list = get(key);
        if (Array.isArray(list) && this.copiedLists.has(list)) list.push(asStored(item));
        else {
          const longer = [...(Array.isArray(list) ? list : []), asStored(item)];
          if (this.changes) this.copiedLists.add(longer);
          write(key, { value: longer });
        }
      },
      delete: (key) => {
        if (get(key) !== undefined) this.write(tableData, key, samples.has(key) ? { value: null } : undefined);
      },
      bytes: (key) => written.get(key)?.bytes ?? this.disk?.bytes(name, key),
      sample: (key, value) => void samples.set(key, deepFreeze(value)),
    };
  }

  /**
   * Deletes everything that a user has written. In rows that several users share, only this user's field is deleted.
   * Accounts are found by their key alone: another user may have chosen this id as their username, and must not lose their
   * account.
   */
  eraseOwnedBy(id: string): void {
    for (const [table, tableData] of this.tables)
      for (const [key, { value }] of [...tableData.written])
        if (table === 'accounts' ? key === id : belongsTo(id, key, value)) this.write(tableData, key, undefined);
        else if (hasFieldIn(id, value)) this.write(tableData, key, { value: asStored({ ...value, [id]: undefined }) });
  }

  /** Deletes everything that users have written. */
  eraseAll(): void {
    for (const tableData of this.tables.values())
      for (const key of [...tableData.written.keys()]) this.write(tableData, key, undefined);
  }

  /** Throws if a row has no owner. Without any accounts there are no owners yet, and a new account belongs to itself. */
  private requireOwner(table: string, key: string, value: unknown): void {
    const accounts = this.table('accounts').entries();
    if (table === 'accounts' || !accounts.length) return;
    if (accounts.some(([id]) => belongsTo(id, key, value) || hasFieldIn(id, value))) return;
    throw new Error(
      `A row of "${table}" does not say whose it is, so it would outlive their account. Put the owner's id into its key, or into its value as user_id. If it belongs to nobody alone, say so: store.table('${table}', { shared: true }).`,
    );
  }

  /**
   * Runs `work` as a transaction, once all earlier ones have ended. Its changes are saved together, or undone if `work`
   * throws or resolves to false. If the disk can't save them, they are undone as well, and the returned promise rejects
   * with a `NotStoredError`.
   */
  transaction(work: () => Promise<boolean>): Promise<void> {
    const turn = this.queue.then(async () => {
      const changes: Change[] = [];
      this.changes = changes;
      this.added.clear();
      let keep = false;
      try {
        keep = await work();
      } finally {
        this.changes = undefined;
        for (const list of this.copiedLists) Object.freeze(list);
        this.copiedLists.clear();
        if (keep) this.save(changes);
        else this.undo(changes);
      }
    });
    this.queue = turn.catch(() => undefined);
    return turn;
  }

  private tableData(name: string): TableData {
    const tableData = this.tables.get(name) ?? { name, written: new Map(), samples: new Map() };
    this.tables.set(name, tableData);
    return tableData;
  }

  private write(tableData: TableData, key: string, entry: Entry | undefined): void {
    const change = { tableData, key, before: tableData.written.get(key) };
    if (entry) tableData.written.set(key, entry);
    else tableData.written.delete(key);
    if (this.changes) this.changes.push(change);
    else this.save([change]);
  }

  private save(changes: Change[]): void {
    if (!this.disk || !changes.length) return;
    const latest = [...new Map(changes.map((change) => [`${change.tableData.name} ${change.key}`, change])).values()];
    try {
      this.disk.save(
        latest.map(({ tableData, key }) => {
          const entry = tableData.written.get(key);
          return { table: tableData.name, key, json: entry && JSON.stringify(entry.value), bytes: entry?.bytes };
        }),
      );
    } catch (cause) {
      this.undo(changes);
      throw new NotStoredError(cause instanceof Error ? cause.message : String(cause));
    }
    for (const { tableData, key } of latest) delete tableData.written.get(key)?.bytes;
  }

  private undo(changes: Change[]): void {
    for (const { tableData, key, before } of changes.reverse())
      if (before) tableData.written.set(key, before);
      else tableData.written.delete(key);
  }
}
