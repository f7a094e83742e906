/** A value as it lies on the disk. Without `json` the row is gone. */
export interface Row {
  table: string;
  key: string;
  json?: string;
  bytes?: ArrayBuffer;
}

/** Where a store lasts. */
export interface Disk {
  /** Every row in the order of first writing, without its bytes. */
  rows(): Row[];
  bytes(table: string, key: string): ArrayBuffer | undefined;
  /** Keeps all of them or, throwing, none. */
  save(rows: readonly Row[]): void;
}

/** Like a `Map`, but what is set lasts. Values are plain JSON and come back frozen: to change one, set it anew. */
export interface Table<T> {
  get(key: string): T | undefined;
  has(key: string): boolean;
  entries(): [key: string, value: T][];
  values(): T[];
  /** `bytes` stay on the disk until asked for. */
  set(key: string, value: T, bytes?: ArrayBuffer): T;
  /** Adds to a list. However many a request adds, the list is copied and stored once. */
  push(key: string, item: T extends readonly (infer Item)[] ? Item : never): void;
  delete(key: string): void;
  bytes(key: string): ArrayBuffer | undefined;
  /** Sample data, given anew at every start. It shows until somebody sets or deletes this key. */
  sample(key: string, value: T): void;
}

export class NotStoredError extends Error {}

/** The value null hides a sample that was deleted. */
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

/** Whether a row belongs to the person with this id, and goes with their account. */
const belongsTo = (id: string, key: string, value: unknown): boolean =>
  key.includes(id) || value === id || Object.values(value ?? {}).includes(id);

/** Whether several people share a row, in which this one has a member of their own. */
const hasFieldIn = (id: string, value: unknown): value is object => Object.hasOwn(value ?? {}, id);

/** A change in place would be lost at the next start, so it fails at once. */
function deepFreeze<T>(value: T): T {
  if (typeof value === 'object' && value !== null) for (const member of Object.values(value)) deepFreeze(member);
  return Object.freeze(value);
}

/** Through JSON also without a disk, so that tests get what a restart would give. */
const asStored = <T>(value: T): T => deepFreeze(JSON.parse(JSON.stringify(value)));

/** Everything that people write. It is read from memory; without a disk it ends with the process. */
export class Store {
  private readonly tables = new Map<string, TableData>();
  /** What the running piece of work has changed so far. */
  private changes: Change[] | undefined;
  /** Lists that it has copied to add to them. Nobody else has them yet, so they grow in place. */
  private readonly copiedLists = new Set<unknown>();
  private queue: Promise<unknown> = Promise.resolve();
  /**
   * Ids of what the running piece of work adds, where doing it again would add the same once more. `Written` and `Uploads`
   * note theirs.
   */
  readonly added = new Set<string>();

  constructor(private readonly disk?: Disk) {
    for (const { table, key, json = 'null' } of disk?.rows() ?? [])
      this.tableData(table).written.set(key, { value: deepFreeze(JSON.parse(json)) });
  }

  /** Everything in it goes with its owner's account, unless it is said to be `shared`: to belong to nobody alone. */
  table<T>(name: string, { shared = false } = {}): Table<T> {
    const tableData = this.tableData(name);
    const { written, samples } = tableData;
    const write = (key: string, entry: Entry) => {
      if (!shared) this.requireOwner(name, key, entry.value);
      this.write(tableData, key, entry);
    };
    const get = (key: string) => {
      const entry = written.get(key);
      // A table's name stands for one type, which the disk cannot vouch for.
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
   * Erases what somebody has written, and their part in what they share with others. Of accounts only their own goes:
   * somebody else may have taken the id as a username.
   */
  eraseOwnedBy(id: string): void {
    for (const [table, tableData] of this.tables)
      for (const [key, { value }] of [...tableData.written])
        if (table === 'accounts' ? key === id : belongsTo(id, key, value)) this.write(tableData, key, undefined);
        else if (hasFieldIn(id, value)) this.write(tableData, key, { value: asStored({ ...value, [id]: undefined }) });
  }

  /** Erases everything that anybody has written. */
  eraseAll(): void {
    for (const tableData of this.tables.values())
      for (const key of [...tableData.written.keys()]) this.write(tableData, key, undefined);
  }

  /** Before anybody has an account nothing is anybody's, and a new account belongs to itself. */
  private requireOwner(table: string, key: string, value: unknown): void {
    const accounts = this.table('accounts').entries();
    if (table === 'accounts' || !accounts.length) return;
    if (accounts.some(([id]) => belongsTo(id, key, value) || hasFieldIn(id, value))) return;
    throw new Error(
      `A row of "${table}" does not say whose it is, so it would outlive their account. Put the owner's id into its key, or into its value as user_id. If it belongs to nobody alone, say so: store.table('${table}', { shared: true }).`,
    );
  }

  /**
   * Runs pieces of work one after the other and keeps all that one writes, or nothing: nothing when it
   * answers false or throws, and nothing, with `NotStored`, when the disk won't take it.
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
